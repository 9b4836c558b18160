import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';

/**
 * Whether a request comes from a page of this server, or from no page at all. Any other page that a developer has
 * open could play in his name. A name that leads here is not enough, since anybody can give one to this machine.
 */
export function isFromOwnPage({ headers }: IncomingMessage): boolean {
  const { origin, host } = headers;
  if (origin === undefined) return true;
  if (!URL.canParse(origin) || new URL(origin).host !== host) return false;
  const { hostname } = new URL(origin);
  return /^(?:.*\.)?localhost$/.test(hostname) || isIP(hostname.replace(/^\[|\]$/g, '')) > 0;
}
