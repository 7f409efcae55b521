import { requestOK } from './results';

/** Whether every result, paired with its request, was fulfilled. @public */
export function allRequestsOK(...pairs: Parameters<typeof requestOK>[]) {
  const isOK = pairs.every(([result, request]) => requestOK(result, request));
  if (!isOK) console.error('Check carefully your result and action pair!!');
  return isOK;
}
