import { ActivityKyLinDiceType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { secondsPerHour } from '#sandbox/core/durations';
import { refuse } from '#sandbox/core/refusal';
import { type Attempts, recover, spend } from '#sandbox/economy/recovery';
import { type EventContext, EventTable } from '#sandbox/events/event-table';

interface Field {
  refId: number;
  /** The stage that players can fight on this field, or 0. */
  stageRefId: number;
  reward: readonly Goods[];
}

interface BoardRules {
  /** The stage of the holy land, which opens after all mountains are won. */
  boss: number;
  /** Prices of golden dice, one for each purchase. */
  goldDice: readonly Goods[];
}

/** Maximum number of common dice. Used ones are restored one by one. */
const maxDice = 10;
const restoreTime = 2 * secondsPerHour;
const faces = 6;
const firstGoldDice = 1;

/** A circular board on which players move by rolling dice. */
export class DiceBoard extends EventTable<Field> {
  constructor(
    rows: readonly Field[],
    private readonly rules: BoardRules,
  ) {
    super(rows);
  }

  override unclaimedCount(context: EventContext): number {
    return this.info(context).ordinaryDice;
  }

  private state(context: EventContext) {
    const state = context.state('board', () => ({
      /** Index of the player's field. */
      place: 0,
      dice: { spent: 0, recovered: 0 } as Attempts,
      gold: firstGoldDice,
      bought: 0,
      won: [] as number[],
      /** Whether the enemy on this field is defeated. It can be fought again on the next visit. */
      isBeaten: false,
    }));
    recover(state.dice, restoreTime, context.player.world.seconds);
    return state;
  }

  info(context: EventContext) {
    const { place, dice, gold, bought, won } = this.state(context);
    return {
      position: place + 1,
      ordinaryDice: maxDice - dice.spent,
      specialDice: gold,
      winStageRefIds: won,
      restoreCountdown: dice.spent ? (dice.recovered + restoreTime) * 1000 : 0,
      diceBuyNumber: bought,
    };
  }

  /**
   * Rolls a die and moves the player.
   *
   * @param wanted result of a golden die, which the player can choose
   */
  roll(context: EventContext, kind: number, wanted: number) {
    const state = this.state(context);
    const number =
      kind === ActivityKyLinDiceType.KyLinDice_Special
        ? this.rollGold(context, wanted)
        : this.rollCommon(context);
    state.place = (state.place + number) % this.rows.length;
    state.isBeaten = false;
    const { reward } = this.rows[state.place];
    return { number, reward: reward.length ? context.player.gain(reward) : undefined };
  }

  private rollCommon(context: EventContext): number {
    const { dice } = this.state(context);
    const { seconds, random } = context.player.world;
    if (dice.spent >= maxDice) refuse('骰子数量不足');
    spend(dice, seconds);
    return random.below(faces) + 1;
  }

  private rollGold(context: EventContext, wanted: number): number {
    const state = this.state(context);
    if (!Number.isInteger(wanted) || wanted < 1 || wanted > faces) refuse('请选择点数');
    if (!state.gold) refuse('骰子数量不足');
    state.gold--;
    return wanted;
  }

  buyGoldDie(context: EventContext) {
    const state = this.state(context);
    context.player.pay(this.rules.goldDice[state.bought] ?? refuse('购买次数已达上限'));
    state.bought++;
    state.gold++;
    return { specialDice: state.gold, diceBuyNumber: state.bought };
  }

  // ---- Battles

  /** Refuses battles that aren't possible on the player's field. */
  checkFight(context: EventContext, stageRefId: number): void {
    const { place, won, isBeaten } = this.state(context);
    if (stageRefId === this.rules.boss) {
      if (won.includes(stageRefId)) refuse('圣地已通关');
      if (won.length < this.mountains.length) refuse('五岳皆胜后圣地开启');
      return;
    }
    if (this.rows[place].stageRefId !== stageRefId) refuse('需停在山脚方可挑战');
    if (isBeaten) refuse('守将已败退，下次停在此处方可再战');
  }

  isWon(context: EventContext, stageRefId: number): boolean {
    return this.state(context).won.includes(stageRefId);
  }

  /** Records a victory and returns all stages won so far. */
  win(context: EventContext, stageRefId: number): readonly number[] {
    const state = this.state(context);
    if (this.rows[state.place].stageRefId === stageRefId) state.isBeaten = true;
    if (!state.won.includes(stageRefId)) state.won.push(stageRefId);
    return state.won;
  }

  private get mountains(): readonly Field[] {
    return this.rows.filter(({ stageRefId }) => stageRefId);
  }
}
