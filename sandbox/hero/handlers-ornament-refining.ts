/*
 * Rolls the attributes of ornaments and rerolls them on request. A reroll writes its results to
 * `tempRefId` and sets the status, and saving moves them to `refId` and clears both. Until then
 * the old attributes stay in place. The exported helpers serve the code that creates, converts and
 * equips ornaments.
 */
import type { CmdDecorationRefineItem, CmdDecorationVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingsOf } from '#sandbox/core/tables';
import { pickByWeight } from '#sandbox/economy/draws';
import { refreshHero } from './handlers-growth';

const setting = settingsOf('decorationConfigRef');

export type Ornament = CmdDecorationVO;
type Kind = RefRow<'decorationRef'>;
type Attribute = CmdDecorationRefineItem;

const hasNewAttributes = 1;

export default handlers({
  /** Rerolls all attributes that aren't locked. The player has to confirm the result. */
  CmdDecorationRefineReqMsg(player, { decorationId, items }) {
    const piece = player.records.CmdDecorationVO.get(decorationId);
    const kind = kindOf(piece);
    const { refine } = piece;
    if (!kind.refine || !refine?.item.length) refuse('该灵饰不能洗练');
    // Locks are matched by position, and an attribute without an entry in the request counts as
    // unlocked. This comes before the payment because the number of locks sets the surcharge.
    for (const [at, item] of refine.item.entries()) item.lock = !!items[at]?.lock;
    const locked = refine.item.filter(({ lock }) => lock).length;
    player.pay(setting('qualityRefineConsume')[kind.quality]);
    if (locked) player.pay(setting('refineLockConsume')[locked][0]);
    // Locked attributes are collected before any roll, so that an unlocked one earlier in the list
    // can't duplicate them.
    const kept = refine.item.filter(({ lock }) => lock).map(({ refId }) => refId);
    for (const item of refine.item) {
      item.tempRefId = item.lock ? item.refId : roll(player, kind, kept);
      // Each result is excluded from the next rolls, which keeps the attributes of one ornament
      // distinct.
      kept.push(item.tempRefId);
    }
    refine.times++;
    refine.status = hasNewAttributes;
    refreshWearer(player, piece);
  },

  CmdDecorationRefineSaveReqMsg(player, { decorationId }) {
    const piece = player.records.CmdDecorationVO.get(decorationId);
    const { refine } = piece;
    if (refine?.status !== hasNewAttributes) refuse('没有可保存的洗炼结果');
    for (const item of refine.item) {
      // Locked attributes are safe to copy as well, since the reroll gave them their own `refId`
      // as the result.
      item.refId = item.tempRefId;
      item.tempRefId = 0;
    }
    refine.status = 0;
    refreshWearer(player, piece);
  },
});

export function kindOf({ refId }: Ornament): Kind {
  return getRow('decorationRef', refId);
}

/** Attributes of a new ornament. Their number depends on its quality. */
export function newAttributes(player: Player, kind: Kind): Attribute[] {
  const rolled: number[] = [];
  // Quality 4 gives three attributes and quality 1 none. Kinds that can't be refined get none
  // either.
  for (let left = kind.refine ? kind.quality - 1 : 0; left > 0; left--) {
    rolled.push(roll(player, kind, rolled));
  }
  return rolled.map(refId => ({ refId, tempRefId: 0, lock: false }));
}

/** The equivalent attribute for another kind of ornament. */
export function attributeLike(refId: number, { type, star }: Kind): number {
  // The last two digits of `attributeType` identify the attribute and the rest is the ornament
  // type: 305 becomes 205 for type 2.
  const number = getRow('decorationRefineRef', refId).attributeType % 100;
  const likes = rows('decorationRefineRef').where('type', type)?.where('star', star);
  return likes?.where('attributeType', type * 100 + number)?.rows[0].refId ?? refuse('配置不存在');
}

/** Rolls an attribute that the ornament doesn't have yet. */
function roll({ world }: Player, { type, star }: Kind, taken: readonly number[]): number {
  const all = rows('decorationRefineRef').where('type', type)?.where('star', star)?.rows ?? [];
  const free = all.filter(({ refId }) => !taken.includes(refId));
  return pickByWeight(world.random, free).refId;
}

/** Updates the hero who wears the ornament. Call it when the ornament's attributes change. */
export function refreshWearer(player: Player, { monsterUniqueId }: Ornament): void {
  // An ornament in the bag has no wearer, so there is nothing to update.
  if (monsterUniqueId) refreshHero(player, player.records.CmdMonsterVO.get(monsterUniqueId));
}
