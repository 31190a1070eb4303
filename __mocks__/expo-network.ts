/** Nothing is known of the network until a test tells it, to whoever listens. */
export const getNetworkStateAsync = jest.fn(() => new Promise(() => {}));
export const addNetworkStateListener = jest.fn();
