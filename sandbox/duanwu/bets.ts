/*
 * Keeps the players' bets on dragon boat races from payment to reward. placeBet takes the tokens
 * and stores an open bet; settleBets later removes those whose race is over and mails goods for
 * them. A bet stores only the start of its race, because Race computes the same course and ranking
 * from it each time.
 */
import { Currency, Item } from '#app/enum/goods';
import type { Goods } from '#app/ref/row-shapes';
import { betToken } from '#features/duanwu/table-names';
import { boatGoods } from '#ref/shared/duanwu-goods';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { sendMail } from '#sandbox/mail/mails';
import { boatNames } from './boats';
import { Race } from './race';

interface Bet {
  /** Start of the race, which identifies it, in seconds. */
  race: number;
  boat: number;
  tokens: number;
}

const bets = playerState('dragonBoatBets', () => ({ open: [] as Bet[] }));

/** Rewards per token for boats that come in first, second and last. */
const winnings: readonly (readonly Goods[])[] = [
  [
    { refId: boatGoods.zongzi, number: 1 },
    { refId: Currency.diamonds, number: 10 },
  ],
  [{ refId: Item.ascensionPill, number: 8 }],
  [{ refId: Item.ascensionPill, number: 3 }],
];

/** Returns the player's bets on a race. */
export const betsOn = (player: Player, { start }: Race): Bet[] =>
  bets(player).open.filter(({ race }) => race === start);

/**
 * The checks come before the payment, so a bet that fails one of them costs nothing.
 */
export function placeBet(player: Player, race: Race, boat: number, tokens: number): void {
  if (!boatNames[boat - 1]) refuse('配置不存在');
  if (tokens < 1) refuse('数量错误');
  if (player.world.seconds >= race.betsEnd) refuse('竞猜已截止');
  player.pay({ refId: betToken, number: 1 }, tokens);
  // Further tokens on the same boat join the earlier bet, giving one mail per boat and race; this
  // changes the stored bet itself.
  const earlier = betsOn(player, race).find(bet => bet.boat === boat);
  if (earlier) earlier.tokens += tokens;
  else bets(player).open.push({ race: race.start, boat, tokens });
}

/** Mails rewards for the player's bets on completed races. */
export function settleBets(player: Player): void {
  const { open } = bets(player);
  const { seconds } = player.world;
  const isOver = ({ race }: Bet) => new Race(race).end <= seconds;
  const settled = open.filter(isOver);
  if (!settled.length) return;
  // Bets leave the state before their mails are sent, so a later call cannot reward them again.
  bets(player).open = open.filter(bet => !isOver(bet));
  for (const { race, boat, tokens } of settled) {
    // From 0 to 2, and the index of both the text and the winnings: 5 tokens on the winner give 5
    // zongzi and 50 diamonds, on the last boat 15 pills.
    const place = new Race(race).ranking.indexOf(boat);
    sendMail(player, {
      title: '龙舟竞渡',
      content: `${boatNames[boat - 1]}第${'一二三'[place]}个到达终点。主公投入${tokens}张竞猜券，所得随信奉上。`,
      goods: winnings[place].map(({ refId, number }) => ({ refId, number: number * tokens })),
    });
  }
}
