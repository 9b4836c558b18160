/** Thrown to refuse a request. See `refuse`. */
export class Refusal extends Error {}

/**
 * Refuses the current request and undoes its changes. The client shows the text.
 *
 * ```ts
 * if (player.role.level < 30) refuse('等级不足');
 * ```
 */
export function refuse(text: string): never {
  throw new Refusal(text);
}
