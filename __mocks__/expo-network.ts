/** Nothing is known of the network until a test tells it. */
export const useNetworkState = jest.fn(() => ({}));
