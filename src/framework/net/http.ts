import { type HttpOptions, request } from '#platform/host/http';
import { EventProxy } from '../event-proxy';
import { Func } from '../func';
import { FW } from '../fw';
import { Log } from '../log';

declare module '../fw' {
  namespace FW {
    let Http: Http;
  }
}

/** Raised before and after calls to the center server. */
interface HttpEvents {
  send: [address: string, record: unknown];
  receive: [address: string];
}

/** Names and values of headers, alternating: `['Authorization', token]`. */
type HeaderList = readonly string[] | null;

/**
 * HTTP requests to the web services around the game, reached as `FW.Http`. Each returns the answer, parsed if it is
 * JSON and as text otherwise, or `undefined` if the request fails.
 *
 * ```ts
 * const answer = await FW.Http.get<{ status: number }>(url, { channel: 'h5' });
 * if (answer?.status === 1) …
 * ```
 */
export class Http {
  static readonly instance = new Http();

  /** Timeout of calls to the center server, in milliseconds. */
  readonly maxTime = 15_000;
  readonly msgEventProxy = new EventProxy<HttpEvents>();

  /** Sends a GET request with the parameters in the URL. */
  get<Answer>(
    address: string,
    query?: Record<string, unknown> | null,
    headers?: HeaderList,
  ): Promise<Answer | undefined> {
    return ask(address, { query: query ?? undefined, headers: toHeaders(headers) });
  }

  /** Sends a form. */
  post<Answer>(
    address: string,
    form: Record<string, unknown>,
    headers?: HeaderList,
  ): Promise<Answer | undefined> {
    return ask(address, { form, headers: toHeaders(headers) });
  }

  postJson<Answer>(address: string, json: unknown, headers?: HeaderList): Promise<Answer | undefined> {
    return ask(address, { json, headers: toHeaders(headers) });
  }

  /** Returns the message for the player about a failed request, or `undefined` after a timeout. */
  httpError(error: unknown): string | undefined {
    const isTimeout = error instanceof Error && error.name === 'TimeoutError';
    return isTimeout ? undefined : FW.G_W('网络连接失败，请检查网络后重试');
  }
}

FW.Http = Http.instance;

async function ask<Answer>(address: string, options: HttpOptions): Promise<Answer | undefined> {
  try {
    const text = await (await request(address, options)).text();
    return Func.getJsonDataByStr<Answer>(text) ?? (text as Answer);
  } catch (error) {
    Log.instance.warn('Http', address, error);
    return undefined;
  }
}

function toHeaders(list: HeaderList | undefined): Record<string, string> {
  const headers: Record<string, string> = {};
  for (let at = 0; at < (list?.length ?? 0); at += 2) headers[list![at]] = list![at + 1];
  return headers;
}
