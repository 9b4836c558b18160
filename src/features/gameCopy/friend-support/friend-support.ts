/*
 * Lists the heroes whom friends offer in one mode and lets the player hire them. Entering the tab
 * requests the list, and the answer comes back as an event that carries the `MutualAidVO`, from
 * which `showList` draws the rows and the count. A click on a row's button sends the hire request
 * and changes nothing on the screen itself; the rows change when such an event arrives.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { FriendSupportType } from '#app/enum/friend-support';
import { AidList } from '#app/game/hero/teams/friend-aid';
import type { MutualAidVO } from '#app/game/hero/teams/mutual-aid-vo';
import type { CmdMonsterVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { aidOf } from './aid-of-mode';
import { showHeroOf } from './show-hero-of';

/** Tab with the heroes that friends lend. */
export class GameCopyFriendSupport extends GameTabProxy<{ type: FriendSupportType }> {
  override getUIClass = () => TabGameCopyFriendSupport;
  override getUrl = () => 'ui://战役/组件_战役_神将试炼_好友支援';

  getUi(): this['ui'] {
    return this.ui;
  }

  updateView(): void {
    // Before the tab is built there is nothing to refresh, and `enter` requests the list anyway.
    if (this.ui?.isInit) this.ui.refresh();
  }
}

class TabGameCopyFriendSupport extends GameTab<GameCopyFriendSupport> {
  override readonly tables = ['poolInfoRef', 'expeditionConfigRef', 'endlessTrialConfigRef'] as const;

  override init({ type }: { type: FriendSupportType }): void {
    const { com } = this;
    com.tm('list_mid', List).initVirtualList(this, this.showHero);
    const limit = FW.G_W('超出拥有最高战力武将{0}战力的支援武将不可选择');
    // `ratio` is in permille, so dividing by 10 gives percent: 1200 is shown as 120%.
    com.tm('lb_tip').text = StringUtil.format(limit, `${aidOf(type).ratio() / 10}%`);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.MUTUALAID_FRIEND_INFO, this.showList);
    this.listen(DI.DIEvent, DIEventType.MUTUALAID_FRIEND_UPDATE, this.showList);
    // Offers and hires belong to a day, so a tab left open over midnight asks again.
    this.whenDayBegins(this.refresh);
    this.refresh();
  }

  /** Requests the list. `showList` runs when the answer has arrived. */
  refresh(): void {
    void aidOf(this.proxy.initParams.type).ask(AidList.ofFriends);
  }

  private showList(aid: MutualAidVO): void {
    const { com } = this;
    const heroes = aid.getFriendSupport().sort(DI.ModelMgr.ModelHero.sortHero);
    const hired = heroes.filter(({ selected }) => selected);
    com.setSelectedPage('雇佣数量', aid.maxSupport > 1 ? '大于1' : '等于1');
    com.setSelectedPage('状态', heroes.length ? '有支援' : '无支援');
    com.tm('list_mid', List).update(heroes);
    com.tm('lb_employ_num').text = `${hired.length}/${aid.maxSupport}`;
  }

  private showHero(_index: number, row: Component, hero: CmdMonsterVO): void {
    showHeroOf(row, hero);
    row.tm('lb_from').text = StringUtil.format(FW.G_W('来自好友:{0}'), hero.playerName);
    row.tm('btn_employ').setClick(() => {
      // A hero already hired sends no second request. Power and number aren't checked here.
      if (!hero.selected) void aidOf(this.proxy.initParams.type).hire(hero.playerId, hero.monsterUniqueId);
    });
  }
}
