/** Ends a request that a player may not make. */
export class Refusal extends Error {}

/**
 * Refuses the request at hand. What it has changed so far is undone, and the player reads the text.
 *
 * ```ts
 * if (player.role.level < 30) refuse('等级不足');
 * ```
 */
export function refuse(text: string): never {
  throw new Refusal(text);
}
