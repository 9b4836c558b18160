import { appendFileSync } from 'node:fs';
import { beforeAll, expect, it } from 'vitest';
import { RandomPlayer } from './roam/player';
import { type PlayerKind, playerKinds } from './roam/player-kinds';

/** Set by `tools/roam.mjs`. The defaults make a run of a few seconds. */
const { ROAM_SEED = '1', ROAM_TAPS = '40', ROAM_PLAYER, ROAM_LARGE_IDS, ROAM_FILE } = process.env;

const kinds = Object.keys(playerKinds) as PlayerKind[];
let player: RandomPlayer;

beforeAll(async () => {
  player = await RandomPlayer.start(Number(ROAM_SEED), !!ROAM_LARGE_IDS);
  if (ROAM_FILE) player.watcher.onFault = fault => appendFileSync(ROAM_FILE, `${fault}\n\n`);
});

it.each(kinds.filter(kind => !ROAM_PLAYER || kind === ROAM_PLAYER))(
  'a %s player can tap anything without a fault',
  async kind => {
    await player.become(kind);
    await player.play(Number(ROAM_TAPS));
    expect([...player.watcher.faults.values()].join('\n')).toBe('');
  },
  // Long runs need more time on a busy machine.
  300_000 + Number(ROAM_TAPS) * 1000,
);
