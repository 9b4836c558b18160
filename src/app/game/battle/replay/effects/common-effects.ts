/*
 * Builds the URLs of effects that battles share whatever skills are used. Those of basic attacks
 * are put together from the kind of hit, and the complete list lets `BattlePackages` draw them
 * ahead.
 */
import type { HitKind } from '#platform/look/figure/hit-kind';

/** Effects that don't depend on skills. */
export const commonEffects = {
  newRound: 'ui://绝技/组件_特效_战鼓',
  hurry: 'ui://通用技能/组件_特效_烟尘',
  rush: 'ui://绝技/组件_特效_疾行',
  gathering: 'ui://绝技/组件_特效_蓄势',
  reinforcementsOfOurs: 'ui://绝技/组件_特效_援军_我',
  reinforcementsOfTheirs: 'ui://绝技/组件_特效_援军_敌',
  death: 'ui://卡牌_死亡/组件_特效_死亡',
  cheering: 'ui://绝技/组件_身后_欢呼',
  victory: 'ui://绝技/组件_特效_凯旋',
  behindTheDead: 'ui://卡牌_死亡/组件_身后_死亡',
};

const blows: Record<HitKind, string> = { cut: '斩', thrust: '刺', crush: '砸', shot: '射', spell: '法' };

/** Effect of a basic attack with this kind of weapon. */
export function weaponEffect(kind: HitKind, isCritical = false): string {
  return `ui://绝技/组件_特效_${blows[kind]}${isCritical ? '_重' : ''}`;
}

export function allCommonEffects(): string[] {
  // Taken from `blows`, so a kind added there is also drawn ahead.
  const kinds = Object.keys(blows) as HitKind[];
  return [
    ...Object.values(commonEffects),
    ...kinds.flatMap(kind => [weaponEffect(kind), weaponEffect(kind, true)]),
  ];
}
