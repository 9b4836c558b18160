import { goodsTables } from '#app/ref/goods-ranges';
import type { Player } from '#sandbox/core/player';
import type { Random } from '#sandbox/core/random';
import { Refusal } from '#sandbox/core/refusal';
import { rows } from '#sandbox/core/tables';
import { findGoods } from '#sandbox/economy/goods';
import { allGrown } from '#sandbox/hero/handlers-growth';
import { trainHeroes } from '#test/net/strengthen';

/** Nobody has set a team before: what a player lines up first has to work, too. */
export const playerKinds = {
  /** Has just entered the city for the first time. */
  new: () => {},

  /** Has played for some weeks, with the few heroes that everybody has. */
  grown(player: Player, chance: Random) {
    reachLevel(player, 60);
    player.gain([
      { refId: 100001, number: 2_000_000 },
      { refId: 100002, number: 3000 },
    ]);
    gainHeroes(player, chance, 6);
    trainHeroes(player, { level: 60, star: 6 });
  },

  /** Has some of everything there is. */
  rich(player: Player, chance: Random) {
    reachLevel(player, 120);
    Object.assign(player.role, { vipLevel: 10, maxMonsterCount: 1000 });
    player.gain([
      { refId: 100001, number: 1_000_000_000 },
      { refId: 100002, number: 500_000 },
    ]);
    gainHeroes(player, chance, 40);
    for (const table of goodsTables()) {
      if (table === 'monsterRef') continue;
      for (const { refId } of rows(table).rows as readonly { refId: number }[]) {
        if (findGoods(refId)) gainIfPossible(player, refId, table.startsWith('itemRef') ? 500 : 3);
      }
    }
    for (const hero of player.records.CmdMonsterVO.all()) {
      Object.assign(hero, { level: 100, star: chance.pick([4, 5, 6, 9, 10, 13]) });
    }
    allGrown(player);
  },
} satisfies Record<string, (player: Player, chance: Random) => void>;

export type PlayerKind = keyof typeof playerKinds;

function reachLevel({ role, records }: Player, level: number): void {
  role.level = level;
  Object.assign(records.CmdMainStageVO.get(), { currentStageId: 10_010_310, battleStageId: 10_010_401 });
}

/** Heroes of a kind that can grow. */
function gainHeroes(player: Player, chance: Random, count: number): void {
  const kinds = rows('monsterRef').rows.filter(
    ({ refId, camp }) =>
      findGoods(refId) && camp <= 5 && !!rows('monsterRankRef').where('monsterRefId', refId),
  );
  for (const { refId } of chance.pickSome(kinds, count)) gainIfPossible(player, refId, 2);
}

/** Some goods come only in another way, or are full. */
function gainIfPossible(player: Player, refId: number, number: number): void {
  try {
    player.gain({ refId, number });
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
  }
}
