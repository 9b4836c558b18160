import { requestJson } from '#platform/host/http';

export interface TextCheckSettings {
  /** Address of the service that checks players' texts. */
  checkForbidUrl?: string;
}

/** Asks the publisher's service whether a text is allowed. Without an address, every text is. */
export async function allowsText(address: string | undefined, content: string): Promise<boolean> {
  if (!address) return true;
  const headers = { 'Content-Type': 'application/json;charset=UTF-8' };
  const answer = (await requestJson(address, { json: { content }, headers })) as {
    status: number;
    suggestion: number;
  };
  return answer.status === 1 && answer.suggestion === 0;
}
