import type { Riddle } from '#app/game/festival/riddles/riddles';
import type { CmdMidAutumnInfo } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { type EventContext, EventTable } from '#sandbox/events/event-table';
import { actionsSince } from '#sandbox/task/actions';

/** The correct answer comes first. */
export type RiddleText = readonly [
  question: string,
  answer: string,
  ...others: readonly [string, string, string],
];

/**
 * Conditions that each give a riddle per day: to log in, to collect points from daily tasks, and to pay at least 6
 * yuan.
 */
const sources: readonly ((player: Player) => boolean)[] = [
  () => true,
  ({ role }) => role.activePoints >= 60,
  player => actionsSince(player, 'recharge', player.world.today) >= 60,
];

/**
 * Creates an activity's table of riddles. The player has one attempt for each. Riddles only repeat after all were
 * asked.
 */
export const riddles = (texts: readonly RiddleText[], reward: readonly Goods[]): Riddles =>
  new Riddles(texts, reward);

export class Riddles extends EventTable<Riddle> {
  constructor(
    private readonly texts: readonly RiddleText[],
    reward: readonly Goods[],
  ) {
    super(
      texts.map(([question, ...answers], index) => ({
        refId: index + 1,
        question,
        options: turned(answers, index),
        reward: [...reward],
      })),
    );
  }

  override update(context: EventContext): void {
    const state = this.state(context);
    const today = context.player.world.today;
    for (const [source, isEarned] of sources.entries()) {
      if (state.earned[source] === today || !isEarned(context.player)) continue;
      state.earned[source] = today;
      state.left++;
    }
  }

  override unclaimedCount(context: EventContext): number {
    const { left, open } = this.state(context);
    return left + Number(!!open);
  }

  /** Returns the player's state in the form that clients expect. */
  info(context: EventContext) {
    const { left, open, earned } = this.state(context);
    const today = context.player.world.today;
    const [byLogin, byTasks, byPayment] = sources.map((_, source) => earned[source] === today);
    const cmdMidAutumnInfo: Body<CmdMidAutumnInfo> = {
      questionByLogin: byLogin,
      questionByTaskDaiyActivePoints: byTasks,
      questionByRechargeAccum: byPayment,
      questionOpenTimes: left,
    };
    return { cmdMidAutumnInfo, ...(open && { cmdQuestionInfo: { refId: open } }) };
  }

  /** Opens a random riddle, unless the player hasn't answered the current one. */
  open(context: EventContext): void {
    const state = this.state(context);
    if (state.open) return;
    if (!state.left) refuse('暂无可猜的灯谜');
    const fresh = this.rows.filter(({ refId }) => !state.asked.includes(refId));
    state.open = context.player.world.random.pick(fresh.length ? fresh : this.rows).refId;
    state.asked.push(state.open);
    state.left--;
  }

  /** Returns the correct answer, and the reward if the player's answer is correct. */
  answer(context: EventContext, given: string): { refId: number; answer: string; reward: readonly Goods[] } {
    const state = this.state(context);
    const row = this.rows.find(({ refId }) => refId === state.open) ?? refuse('灯谜不存在');
    if (!row.options.includes(given)) refuse('答案不存在');
    state.open = 0;
    const { refId } = row;
    const [, answer] = this.texts[refId - 1];
    return { refId, answer, reward: given === answer ? row.reward : [] };
  }

  private state(context: EventContext) {
    return context.state('riddles', () => ({
      left: 0,
      open: 0,
      asked: [] as number[],
      /** Start of the day on which each condition last gave a riddle. */
      earned: [] as number[],
    }));
  }
}

/** Rotates the answers, so that the correct one isn't always first. */
function turned(answers: readonly string[], riddle: number): string[] {
  const places = (riddle * 7 + 3) % answers.length;
  return [...answers.slice(places), ...answers.slice(0, places)];
}
