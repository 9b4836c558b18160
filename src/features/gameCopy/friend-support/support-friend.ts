/*
 * Lists the player's own heroes for one mode and lends them to friends until the daily limit is
 * reached. Entering requests the list, and the events that follow bring the `MutualAidVO` to
 * `showList`. That method draws the rows and also notes whether the limit is reached, which `lend`
 * reads on the next tap, so the limit is as current as the last list shown.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { FriendSupportType } from '#app/enum/friend-support';
import { AidList } from '#app/game/hero/teams/friend-aid';
import type { MutualAidVO } from '#app/game/hero/teams/mutual-aid-vo';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { aidOf } from './aid-of-mode';
import { showHeroOf } from './show-hero-of';

/** Tab with the player's own heroes, who can be lent to friends. */
export class GameCopySupportFriend extends GameTabProxy<{ type: FriendSupportType }> {
  override getUIClass = () => TabGameCopySupportFriend;
  override getUrl = () => 'ui://战役/组件_战役_神将试炼_派遣武将';
}

class TabGameCopySupportFriend extends GameTab<GameCopySupportFriend> {
  override readonly tables = ['expeditionConfigRef', 'endlessTrialConfigRef'] as const;

  /** Whether no more heroes can be lent today. */
  private isLimitReached = false;

  override init(): void {
    this.com.tm('list_mid', List).initVirtualList(this, this.showHero);
  }

  override enter({ type }: { type: FriendSupportType }): void {
    this.listen(DI.DIEvent, DIEventType.MUTUALAID_FRIEND_INFO, this.showList);
    this.listen(DI.DIEvent, DIEventType.MUTUALAID_FRIEND_UPDATE, this.showList);
    const ask = () => void aidOf(type).ask(AidList.own);
    this.whenDayBegins(ask);
    ask();
  }

  private showList(aid: MutualAidVO): void {
    const { com } = this;
    const { sortHero } = DI.ModelMgr.ModelHero;
    const heroes = aid.getSupportFriend().toSorted((one, other) => {
      // Lent heroes come first: if `other` is lent and `one` isn't, 1 - 0 is positive and `other`
      // goes ahead. Two heroes in the same state give 0, which leaves the order to `sortHero`.
      // `toSorted` works on a copy, so the list in `aid` keeps its order.
      return Number(other.selected) - Number(one.selected) || sortHero(one, other);
    });
    const lent = heroes.filter(({ selected }) => selected);
    // With a limit of 2, a second lent hero makes this true, and the next tap gives a tip in place
    // of a request.
    this.isLimitReached = lent.length >= aid.maxDispatch;
    com.setSelectedPage('状态', heroes.length ? '有武将' : '无武将');
    com.tm('list_mid', List).update(heroes);
    com.tm('lb_dispatch_num').text = `${lent.length}/${aid.maxDispatch}`;
  }

  private showHero(_index: number, row: Component, hero: CmdMonsterVO): void {
    showHeroOf(row, hero);
    row.tm('btn_dispatch').setClick(() => this.lend(hero));
  }

  /** The hero then moves to the top, and another one takes his place. */
  private lend({ selected, monsterUniqueId }: CmdMonsterVO): void {
    if (selected) return;
    // Answered here without a request. Below the limit, `decideOnce` keeps a double tap from
    // lending two heroes, since the list may already have moved another hero under the finger.
    if (this.isLimitReached) DI.showTipFW('派遣武将已达上限');
    else void this.decideOnce(() => aidOf(this.proxy.initParams.type).lend(monsterUniqueId));
  }
}
