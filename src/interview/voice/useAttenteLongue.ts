import { useDepuis } from '../../design/kit/useDepuis';

/** True once she has waited so long that she should be able to go on without the answer. */
export function useAttenteLongue(attend: boolean): boolean {
  return useDepuis(attend, 10_000);
}
