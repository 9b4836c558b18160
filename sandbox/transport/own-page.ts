import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';

/**
 * Returns whether a request comes from a page of this server, or from no page. Other pages in the developer's browser
 * could otherwise send requests as the player. The host name alone isn't sufficient: any domain can point to this
 * machine.
 */
export function isFromOwnPage({ headers }: IncomingMessage): boolean {
  const { origin, host } = headers;
  if (origin === undefined) return true;
  if (!URL.canParse(origin) || new URL(origin).host !== host) return false;
  const { hostname } = new URL(origin);
  return /^(?:.*\.)?localhost$/.test(hostname) || isIP(hostname.replace(/^\[|\]$/g, '')) > 0;
}
