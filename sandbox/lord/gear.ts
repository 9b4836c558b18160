import type { CmdCompomentPlayerVO, CmdCompomentVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect, Goods } from '#app/ref/row-shapes';
import type { Player } from '#sandbox/core/player';
import type { Random } from '#sandbox/core/random';
import { getRow, rows, settingsOf } from '#sandbox/core/tables';
import { withDefaults } from '#sandbox/core/wire';
import { pickByWeight } from '#sandbox/economy/draws';

export const setting = settingsOf('compomentConfigRef');

/** Default settings for forging automatically: keep everything. */
const defaultForging = { times: 1, order: 1, attributeMatchType: 1 };

/** The player's record as a lord. Creates it if necessary. */
export function lordOf({ id, records }: Player): CmdCompomentPlayerVO {
  const lords = records.CmdCompomentPlayerVO;
  return lords.find(id) ?? lords.put({ playerId: id, level: 1, offical: 1, makeAutoInfo: defaultForging });
}

export function wornPieces({ records }: Player): CmdCompomentVO[] {
  return records.CmdCompomentVO.all().filter(({ on }) => on);
}

/** The piece that the lord wears in the same slot. */
export function equippedInSlotOf(player: Player, { refId }: CmdCompomentVO): CmdCompomentVO | undefined {
  const { type } = kindOf(refId);
  return wornPieces(player).find(piece => kindOf(piece.refId).type === type);
}

export function kindOf(refId: number): RefRow<'compomentRef'> {
  return getRow('compomentRef', refId);
}

/** Creates a random piece. Its grade depends on the lord's office, its quality on the forge's level. */
export function forgePiece(player: Player): CmdCompomentVO {
  const { world } = player;
  const { random } = world;
  const kind = drawKind(random, lordOf(player));
  const vary = (effect: AttributeEffect) => varied(random, effect);
  const base = kind.effect.map(vary);
  const special = specialTypes(random, kind).map(type => vary({ type, incValue: kind.special.value }));
  return withDefaults('CmdCompomentVO', {
    id: world.newId(),
    refId: kind.refId,
    score: Math.round([...base, ...special].reduce((sum, effect) => sum + powerOf(effect), 0)),
    tlCmdCompomentAttribute: [
      { site: 0, info: base },
      { site: 1, info: special },
    ],
  });
}

function drawKind(random: Random, { level, offical }: CmdCompomentPlayerVO): RefRow<'compomentRef'> {
  const [ratio] = getRow('compomentLevelRef', level, 'id').ratio;
  const chances = Object.entries(ratio).map(([order, weight]) => ({ order: Number(order), weight }));
  const { order } = pickByWeight(random, chances);
  return random.pick(rows('compomentRef').where('grade', offical)!.where('order', order)!.rows);
}

/** Rolls the special attributes: either all for attack or all for defence. */
function specialTypes(random: Random, { special }: RefRow<'compomentRef'>): number[] {
  const kind = random.pick(['atk', 'def'] as const);
  const lists = [setting(`${kind}PropList1`), setting(`${kind}PropList2`)];
  return lists.slice(0, special.count).map(types => random.pick(types.filter(({ refId }) => refId)).refId);
}

function varied(random: Random, { type, incValue = 0 }: AttributeEffect): { type: number; incValue: number } {
  return { type, incValue: Math.max(Math.round((incValue * (85 + random.below(31))) / 100), 1) };
}

/** Power that an attribute adds to a hero. */
function powerOf({ type, incValue = 0 }: AttributeEffect): number {
  return incValue * (getRow('attributeRef', type).fightPowerAdd ?? 0);
}

/** Goods for dismantling pieces. */
export function dismantlingGoods(pieces: readonly CmdCompomentVO[]): Goods[] {
  return pieces.flatMap(({ refId }) => kindOf(refId).price);
}
