import type { AttributeType } from '#app/enum/fight';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import { effects } from './shared/battle-effects';

const good = 1;
const bad = 2;

interface Buff extends Pick<RefRow<'skillBuffRef'>, 'id' | 'lastingUrl' | 'stops' | 'eachTurn' | 'absorbs'> {
  name: string;
  dec: string;
  upOrDown: number;
  /** Animation when a fighter gets the buff. */
  effect: string | string[];
}

/** Buffs with special rules. Their icons appear on the fighter. */
const buffs = {
  stunned: {
    id: 2,
    name: '眩晕',
    dec: '无法行动',
    upOrDown: bad,
    effect: effects.stun,
    lastingUrl: effects.seesStars,
    stops: 1,
  },
  burning: {
    id: 3,
    name: '灼烧',
    dec: '行动前损失生命',
    upOrDown: bad,
    effect: effects.burning,
    lastingUrl: effects.burns,
    eachTurn: 'hurt',
  },
  poisoned: {
    id: 4,
    name: '中毒',
    dec: '行动前损失生命',
    upOrDown: bad,
    effect: effects.poison,
    lastingUrl: effects.fumes,
    eachTurn: 'hurt',
  },
  recovering: {
    id: 5,
    name: '自愈',
    dec: '行动前恢复生命',
    upOrDown: good,
    effect: effects.heal,
    eachTurn: 'heal',
  },
  shielded: {
    id: 11,
    name: '护盾',
    dec: '抵挡伤害',
    upOrDown: good,
    effect: effects.shield,
    lastingUrl: effects.ward,
    absorbs: 1,
  },
  /** The client draws a fighter with this id as a lotus. */
  inLotus: {
    id: 83,
    name: '荷花',
    dec: '在荷花中歇息',
    upOrDown: good,
    effect: [effects.lotusBehind, effects.lotus],
    stops: 1,
  },
} satisfies Record<string, Buff>;

/** The buff that changes attributes. It uses the attribute's icon. */
const changeOfAttributes = 1;
const raisedResource = 101;
const loweredResource = 102;

/** Columns of `skillEffectRef` for an effect with a buff. */
type BuffColumns = Pick<
  RefRow<'skillEffectRef'>,
  'type' | 'name' | 'dec' | 'group' | 'upOrDown' | 'resId' | 'args' | 'buffUrl'
>;

export function leaves(name: keyof typeof buffs): BuffColumns {
  const { id, effect: _, ...buff }: Buff = buffs[name];
  return { type: id, group: id, resId: id, name: buff.name, dec: buff.dec, upOrDown: buff.upOrDown };
}

/** The columns for a buff that changes an attribute by a percentage, which may be negative. */
export function changes(attribute: AttributeType, name: string, percentage: number): BuffColumns {
  const isRaised = percentage > 0;
  const title = `${name}${isRaised ? '提升' : '降低'}`;
  return {
    type: changeOfAttributes,
    // Raising and lowering an attribute are separate groups: only buffs of the same group replace each other.
    group: 100 + attribute * 2 + (isRaised ? 0 : 1),
    resId: isRaised ? raisedResource : loweredResource,
    name: title,
    dec: `${title}${Math.abs(percentage)}%`,
    upOrDown: isRaised ? good : bad,
    buffUrl: `战斗_文字_${title}.png`,
    args: { attribute: [{ type: attribute, addValue: percentage * 100 }] },
  };
}

export default {
  skillBuffRef: [
    { id: changeOfAttributes },
    ...Object.values<Buff>(buffs).map(({ id, name, upOrDown, lastingUrl, stops, eachTurn, absorbs }) => ({
      id,
      strUrl: `战斗_文字_${name}.png`,
      icon: `状态_${name}_${upOrDown === good ? '绿' : '红'}`,
      lastingUrl,
      stops,
      eachTurn,
      absorbs,
    })),
  ],

  skillEffResRef: [
    { id: raisedResource, resUrl: [effects.buffUp] },
    { id: loweredResource, resUrl: [effects.buffDown] },
    ...Object.values<Buff>(buffs).map(({ id, effect }) => ({ id, resUrl: [effect].flat() })),
  ],
} satisfies Tables;
