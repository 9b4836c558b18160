/*
 * Keeps the week cards a player has activated and pays one reward per card and day. Activation
 * stores a card, claiming updates it, and the reply and badges are worked out from this state at
 * each request. Expired cards stay stored, but the common lookup hides them, so that they can be
 * activated again.
 */
import { CmdRedPointType } from '#app/generated/enums';
import { secondsPerDay } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { setBadge } from '#sandbox/red-dot/badges';

/** A week card. Times are in seconds. */
interface Card {
  startTime: number;
  endTime: number;
  totalTakeNum: number;
  lastTaken: number;
}

const days = 7;

const badges: Readonly<Record<number, CmdRedPointType>> = {
  10001: CmdRedPointType.ac_normal_week_card_day,
  10002: CmdRedPointType.ac_vip_week_card_day,
};

const cards = playerState('weekCards', () => ({}) as Record<number, Card | undefined>);

export default handlers({
  CmdWeekCardInfoReqMsg: player => ({
    weekCardInfo: rows('limitTimeCardRef').rows.map(({ refId }) => {
      const card = cardOf(player, refId);
      if (!card) return { refId, active: false };
      // The claim time stays out of the reply, which has `takeToday` instead.
      const { lastTaken: _, ...shown } = card;
      return { refId, active: true, takeToday: isTaken(player, card), ...shown };
    }),
  }),

  CmdWeekCardActiveReqMsg(player, { refId }) {
    getRow('limitTimeCardRef', refId);
    if (cardOf(player, refId)) refuse('已激活');
    // Counting from midnight makes the day of activation the first of the seven: a card activated
    // on the 1st at 15:00 ends when the 8th begins, after 6 days and 9 hours.
    const today = todayOf(player);
    cards(player)[refId] = {
      startTime: player.world.seconds,
      endTime: today + days * secondsPerDay,
      totalTakeNum: 0,
      lastTaken: 0,
    };
  },

  CmdWeekCardTakeDayRewardReqMsg(player, { refId }) {
    const card = cardOf(player, refId) ?? refuse('周卡未激活');
    if (isTaken(player, card)) refuse('今日已领取');
    card.lastTaken = player.world.seconds;
    card.totalTakeNum++;
    return { reward: player.gain(getRow('limitTimeCardRef', refId).dayReward) };
  },
});

/** Lights the badge for unclaimed goods, and for cards that can be activated: they are free. */
export function afterRequest(player: Player): void {
  for (const { refId } of rows('limitTimeCardRef').rows) {
    const card = cardOf(player, refId);
    setBadge(player, badges[refId], Number(!card || !isTaken(player, card)));
  }
}

/** Returns `undefined` if the card has expired. */
function cardOf(player: Player, refId: number): Card | undefined {
  const card = cards(player)[refId];
  return card && player.world.seconds < card.endTime ? card : undefined;
}

/**
 * A new card's `lastTaken` of 0 lies before today's start, so its first reward is available at
 * once.
 */
const isTaken = (player: Player, { lastTaken }: Card): boolean => lastTaken >= todayOf(player);

/**
 * `world.today` is in milliseconds, but cards use seconds.
 */
const todayOf = ({ world }: Player): number => world.today / 1000;
