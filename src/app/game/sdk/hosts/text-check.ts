import { requestJson } from '#platform/host/http';

export interface TextCheckSettings {
  /** The service that looks through what players write. */
  checkForbidUrl?: string;
}

/** Asks the publisher's service whether others may read a text. Without an address they may read any. */
export async function allowsText(address: string | undefined, content: string): Promise<boolean> {
  if (!address) return true;
  const headers = { 'Content-Type': 'application/json;charset=UTF-8' };
  const answer = (await requestJson(address, { json: { content }, headers })) as {
    status: number;
    suggestion: number;
  };
  return answer.status === 1 && answer.suggestion === 0;
}
