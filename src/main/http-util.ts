import { requestJson } from '#platform/host/http';

/** Requests to the publisher's services, which answer with JSON. */
export class HttpUtil {
  static readonly __cname = 'HttpUtil';

  /** Gives the answer, or nothing when the request fails. */
  static async httpGet(url: string, parameters: Record<string, unknown> = {}): Promise<unknown> {
    try {
      return await requestJson(url, { query: parameters });
    } catch (error) {
      console.warn('httpGet', error);
      return undefined;
    }
  }

  /** Gives the answer. Rejects when the request fails. */
  static httpPost(url: string, parameters: Record<string, unknown> = {}): Promise<unknown> {
    return requestJson(url, { form: parameters });
  }
}
