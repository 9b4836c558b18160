/*
 * Writes the current round with its limit to the HUD, and a line of attribute bonuses if the table
 * has an effect for this battle type and round. `show` remembers the last round and returns early
 * when it is repeated, so it may be called for every action.
 */
import { DI } from '#app/controller/di';
import type { enumBattleType } from '#app/enum/battle-type';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';

const defaultLimit = 20;

/** Shows the round, and the attribute bonus that all fighters get in it. */
export class RoundLine {
  private round: number | undefined;

  constructor(
    private readonly com: Component,
    private readonly type: enumBattleType,
  ) {}

  /** Ignores 0 and `undefined`: actions before the first round belong to it. */
  show(round: number | undefined): void {
    if (!round || round === this.round) return;
    this.round = round;
    // With `||` a limit of 0 falls back to 20 too, not just a missing row.
    const limit = DI.Ref.RefMgrfightRef.getRef('type', this.type)?.limitRound || defaultLimit;
    this.com.tm('lb_round').text = `${round}/${limit}`;
    this.showBonus(round);
  }

  private showBonus(round: number): void {
    const { effect } = DI.Ref.RefMgrfightRoundRef.getRef(['type', 'round'], this.type, round) ?? {};
    // Set without a bonus too, or the line of an earlier round would stay.
    this.com.setSelectedPage('伤害加深', !!effect);
    if (effect) this.com.tm('com_prop.lab_prop').text = effect.map(bonusText).join('  ');
  }
}

function bonusText([attribute, value]: readonly [attribute: number, value: number]): string {
  const isPercent = GameConsts.isPercent(undefined, attribute);
  // Percentages are divided by 100 first, so 1250 means 12.5%.
  const amount = isPercent ? `${StringUtil.numbebrToFloatStr(value / 100, 2, true)}%` : value;
  return `${FW.G_W(GameConsts.getAttrName(attribute))}: +${amount}`;
}
