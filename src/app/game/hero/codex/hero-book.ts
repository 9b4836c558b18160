/*
 * Lists the codex entries of one camp at a time and claims the rewards that wait on them. The tab
 * draws itself from the tables and the known rewards, then draws again once the rewards have been
 * asked for, claimed here or claimed on a hero's page. All these paths end in `refresh`, and the
 * red dots and the claim button all rely on `hasReward`.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { strangerPicture } from '../stranger';
import { askForRewards, claimableRewards, takeRewards } from './codex-rewards';

type Entry = RefRow<'collectRef'>;

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The reward on a hero's codex page was claimed. */
    [DIEventType.BOOK_GET_GIFT]: [];
  }
}

const firstCamp = 1;
const camps = [firstCamp, 2, 3, 4, 5, 6];

/** Tab of the hero screen that lists all existing heroes by camp. */
export class HeroBook extends GameTabProxy {
  override getUIClass = () => TabHeroBook;
  override getUrl = () => 'ui://武将/组件_图鉴';
}

class TabHeroBook extends GameTab<HeroBook> {
  override readonly tables = ['monsterRef', 'collectRef'] as const;

  override init(): void {
    const { com } = this;
    com.tm('list', List).initVirtualList(this, this.showEntry, this.openEntry);
    // The first button has no camp in this tab, so camp 1 uses `btn_2` and camp 6 uses `btn_7`.
    com.tm2('com_camp.btn_1').visible = false;
    for (const camp of camps) com.tm2(`com_camp.btn_${camp + 1}`).setClick(() => this.showCamp(camp));
    com.tm('btn_get').setClick(this.takeAll, this);
    this.refresh();
    // Not awaited: the tab is usable with the known rewards, and is drawn again when the answer
    // comes.
    void this.askAgain();
  }

  override enter(): void {
    this.listen(DI.CtrlMgr.CtrlRedDot, RedDotType.RDHeroTabBookAll, this.askAgain);
    this.listen(DI.DIEvent, DIEventType.BOOK_GET_GIFT, this.refresh);
  }

  private async askAgain(): Promise<void> {
    // The tab may have been closed during the request, so it is checked after the await and before
    // its components are touched.
    if ((await askForRewards()) && this.isValid) this.refresh();
  }

  private refresh(): void {
    // Each refresh returns to the first camp, even if the player was looking at another one.
    this.showCamp(firstCamp);
    for (const camp of camps) {
      const isWaiting = entriesOf(camp).some(hasReward);
      this.com.tm2(`com_camp.btn_${camp + 1}`).setSelectedPage('红点', isWaiting);
    }
  }

  private showCamp(camp: number): void {
    const { com } = this;
    // The page index is the camp number itself, without the offset of the buttons.
    com.setSelectedIndex('分类', camp);
    // Sorting in place is fine here because `entriesOf` returns a new array, not the rows of the
    // table. Entries with equal stars keep their order from the table.
    const entries = entriesOf(camp).sort((left, right) => right.star - left.star);
    com.tm('list', List).update(entries);
    // Looks at the entries of every camp, since the button claims them all, whichever camp is
    // shown.
    com.tm('btn_get').visible = DI.Ref.RefMgrcollectRef.getRefAll().some(hasReward);
  }

  private showEntry(_index: number, scroll: Component, entry: Entry): void {
    const card = scroll.tm('com', ViewHeroItem);
    card.updateByRefId(entry.monsterRefId, entry.star, entry.level);
    if (!isMet(entry)) {
      card.setIcon(strangerPicture(DI.Ref.RefMgrmonsterRef.getRef('refId', entry.monsterRefId)!));
    }
    scroll.setSelectedPage('红点', hasReward(entry));
  }

  private openEntry(_index: number, _scroll: Component, data: Entry): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    // Hands over the list as sorted here, so the arrows of the page follow the order the player
    // sees.
    DI.CtrlMgr.CtrlHero.bookInfo.load({ data, list: this.com.tm('list', List).getItemDatas<Entry>() });
  }

  private async takeAll(): Promise<void> {
    if ((await takeRewards(claimableRewards())) && this.isValid) this.refresh();
  }
}

function entriesOf(camp: number): Entry[] {
  const { ModelHero } = DI.ModelMgr;
  return DI.Ref.RefMgrcollectRef.getRefAll().filter(
    ({ monsterRefId }) => ModelHero.getCampById(monsterRefId) === camp,
  );
}

/**
 * Compares kinds, not copies, with the heroes the player has now.
 */
function isMet({ monsterRefId }: Entry): boolean {
  return DI.CacheMgr.getTlCmdHero().some(hero => hero.monsterRefId === monsterRefId);
}

function hasReward({ monsterRefId }: Entry): boolean {
  return claimableRewards().includes(monsterRefId);
}
