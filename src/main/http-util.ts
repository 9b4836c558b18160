import { requestJson } from '#platform/host/http';

/** Requests to the publisher's web services, which answer with JSON. */
export class HttpUtil {
  static readonly __cname = 'HttpUtil';

  /** Returns the answer, or `undefined` if the request fails. */
  static async httpGet(url: string, parameters: Record<string, unknown> = {}): Promise<unknown> {
    try {
      return await requestJson(url, { query: parameters });
    } catch (error) {
      console.warn('httpGet', error);
      return undefined;
    }
  }

  /** Returns the answer. Rejects if the request fails. */
  static httpPost(url: string, parameters: Record<string, unknown> = {}): Promise<unknown> {
    return requestJson(url, { form: parameters });
  }
}
