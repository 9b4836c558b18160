/*
 * Fills the two pages of a ranking: the standings with the player's own row below them, and the
 * goods that each place earns. Both functions get a finished page, give its virtual list a
 * renderer for single rows and then pass the data to the list. They request nothing: rankings and
 * prizes come from the caller, and only the player's own details are read from the cache.
 */
import { DI } from '#app/controller/di';
import type {
  CmdGetTargetRankInfoRspMsg,
  CmdPlayerSimpleInfo,
  CmdRankDataInfo,
} from '#app/generated/messages';
import type { RankReward } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/show-goods';
import { showHead } from '#app/widgets/show-head';
import { showPlace } from '#app/widgets/show-place';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/**
 * Shows who went furthest on a side front, and the player's own place, on a page made with `bestPage`.
 *
 * @param write - says how far that is
 */
export function showStandings(
  page: Component,
  { rankInfos, myRank, myScore }: CmdGetTargetRankInfoRspMsg,
  write: (score: number) => string,
): void {
  const showPlayer = (row: Component, info: CmdPlayerSimpleInfo | null, power: number, score: number) => {
    showHead(row.tm('com_head'), info);
    row.tm('lb_name').text = info?.name ?? '';
    row.tm('lb_power').text = BigNum.shortNumNew(power);
    row.tm('lb_score').text = write(score);
  };
  page.setSelectedPage('状态', rankInfos.length ? '有数据' : '无数据');
  const list = page.tm('list', List);
  list.initVirtualList(undefined, (index, row: Component, entry: CmdRankDataInfo) => {
    showPlayer(row, entry.info, Number(entry.power), Number(entry.playerScore));
    // Rows count from 0 and places from 1. The place is the position in the answer, so `rankInfos`
    // must arrive in ranking order.
    showPlace(row, index + 1);
  });
  list.update(rankInfos);

  const player = DI.CacheMgr.getCmdPlayer()!;
  // The cached player names these four fields differently from `CmdPlayerSimpleInfo`, so they are
  // renamed to let `showPlayer` serve both kinds of row.
  const { playerId: id, nickname: name, avatarId: avatarRefId, avatarFrameId: avatarFrameRefId } = player;
  const own = page.tm<Component>('com_own');
  own.visible = true;
  own.setSelectedPage('我的排名', true);
  showPlayer(
    own,
    { ...player, id, name, avatarRefId, avatarFrameRefId },
    Number(player.power),
    Number(myScore),
  );
  // A place of 0 or less means unranked and shows a text instead of the number.
  showPlace(own, myRank, 'lb_rank', myRank > 0 ? String(myRank) : FW.G_W('未上榜'));
}

/** Shows what the places of a ranking bring, on a page made with `prizePage`. */
export function showPrizes(page: Component, prizes: readonly RankReward[]): void {
  const list = page.tm('list', List);
  list.initVirtualList(undefined, (_index, row: Component, { min, max, reward }: RankReward) => {
    // Places 4 to 10 show "4-10", a single place only its number. `showPlace` gets the lower end
    // of the range, here 10.
    showPlace(row, max, 'text_rank', min === max ? String(max) : `${min}-${max}`);
    showGoods(row.tm('list_reward', List), reward);
  });
  list.update(prizes);
}
