import type { CmdSummonCrazyThousandInfoRspMsg } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import type { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { heroOf, openBook } from './hero-card';

type State = CmdSummonCrazyThousandInfoRspMsg;

/** Returns the number of queues that the player can take in this period. */
export const maxQueues = ({ round }: State) => (round === 1 ? 1 : 2);

export const hasTaken = (state: State) => state.takeIndex.length >= maxQueues(state);

/** Returns the remaining draws. None are left once the player has taken his heroes. */
export const drawsLeft = (state: State) => (hasTaken(state) ? 0 : state.times);

export const heroesIn = ({ group }: State, queue: number): Goods[] => group[queue - 1]?.tlCmdGoods ?? [];

/** Reads a setting of the event. `poolConfigRef` must be loaded. */
export const settingOf = settingsOf('poolConfigRef');

/** Returns the numbers of all queues, from 1. */
export const queues = (): number[] =>
  Array.from({ length: settingOf('crazyThousandGroup') }, (_queue, at) => at + 1);

export const nameOf = (queue: number) => StringUtil.format(FW.G_W('第{0}队'), '一二三'[queue - 1]);

/** Shows a hero of a queue. By default a tap opens the hero's details. */
export function showQueuedHero(
  item: ViewHeroItem,
  { refId, number }: Goods,
  onTap = () => openBook(heroOf(refId)),
) {
  const { initialStar, level } = heroOf(refId);
  item.updateByRefId(refId, initialStar, level, number > 1 ? number : undefined);
  item.setClick(onTap);
}
