import type { CmdSummonCrazyThousandInfoRspMsg } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import type { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { heroOf, openBook } from './hero-card';

type State = CmdSummonCrazyThousandInfoRspMsg;

/** How many queues the player may take in this period. */
export const takesAllowed = ({ round }: State) => (round === 1 ? 1 : 2);

export const hasTaken = (state: State) => state.takeIndex.length >= takesAllowed(state);

/** After he has taken his heroes he draws no more in this period. */
export const drawsLeft = (state: State) => (hasTaken(state) ? 0 : state.times);

export const heroesIn = ({ group }: State, queue: number): Goods[] => group[queue - 1]?.tlCmdGoods ?? [];

/** A setting of the event. */
export const settingOf = settingsOf('poolConfigRef');

/** The numbers of all queues. */
export const queues = (): number[] =>
  Array.from({ length: settingOf('crazyThousandGroup') }, (_queue, at) => at + 1);

/** What a queue is called on all screens. */
export const nameOf = (queue: number) => StringUtil.format(FW.G_W('第{0}队'), '一二三'[queue - 1]);

/** Shows a hero who waits in a queue, and tells about him on a tap unless it means something else. */
export function showWaiting(
  item: ViewHeroItem,
  { refId, number }: Goods,
  onTap = () => openBook(heroOf(refId)),
) {
  const { initialStar, level } = heroOf(refId);
  item.updateByRefId(refId, initialStar, level, number > 1 ? number : undefined);
  item.setClick(onTap);
}
