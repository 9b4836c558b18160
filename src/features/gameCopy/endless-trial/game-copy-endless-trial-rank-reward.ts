/*
 * Lists the rewards of the endless trial by bands of places. The rows come straight from the
 * reward table when the tab is created, and showBand fills each of them. Nothing is requested from
 * the server.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/show-goods';
import { showPlace } from '#app/widgets/show-place';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** The page with what each place brings. */
export class GameCopyEndlessTrialRankReward extends GameTabProxy {
  static override __cname = 'GameCopyEndlessTrialRankReward';

  override getUIClass = () => TabGameCopyEndlessTrialRankReward;
  override getUrl = () => 'ui://战役/组件_战役_神将试炼_排行奖励';
}

type Band = RefRow<'endlessTrialRankRewardRef'>;

class TabGameCopyEndlessTrialRankReward extends GameTab<GameCopyEndlessTrialRankReward> {
  static override __cname = 'TabGameCopyEndlessTrialRankReward';

  override readonly tables = ['endlessTrialRankRewardRef'] as const;

  override init(): void {
    const list = this.com.tm('list', List);
    // The renderer is a plain function that uses no state of the tab, so the list needs no object
    // to call it on.
    list.initVirtualList(undefined, showBand);
    list.update(DI.Ref.RefMgrendlessTrialRankRewardRef.getRefAll());
  }
}

function showBand(_index: number, row: Component, { rangeMin, rangeMax, reward }: Band): void {
  // A band from 4 to 10 reads "4-10". showPlace also gets the lower bound as the place itself.
  const places = StringUtil.format(FW.G_W('{0}-{1}'), rangeMin, rangeMax);
  showPlace(row, rangeMin, 'text_rank', places);
  showGoods(row.tm('list_reward', List), reward);
}
