/*
 * Hosts the four tabs of the pavilion and the row of buttons that switches them. Taps, the first
 * opening and a reload all end in `showTab`, which stores the choice, switches the page and
 * redraws the buttons. Badge changes redraw the buttons alone, so the open page isn't switched by
 * them.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import { enterContest } from '#app/game/contest/enter-contest';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { WifeHeart } from './team/wife-heart';
import { WifeBook } from './wife-book';
import { WifeInfos } from './wife-infos';
import { WifeMenu } from './wife-menu';

/** Tabs of the pavilion, in their order. */
export enum wifeTabType {
  /**
   * The values are used as indexes into `tabs` and compared with list positions, so both must keep
   * the same order: `heart` is 2 and selects the third entry.
   */
  myWife,
  book,
  heart,
  infos,
}

const tabs = [
  { title: '美人', page: WifeMenu },
  { title: '芳华鉴', page: WifeBook },
  { title: '同心策', page: WifeHeart },
  { title: '总览', page: WifeInfos },
];

export class WifeMain extends GameLayerProxy<wifeTabType> {
  override getUIClass = () => LayerWifeMain;
  override getUrl = () => 'ui://凝香阁/组件_凝香阁_主界面';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override GetIsGameLayer = () => true;
}

class LayerWifeMain extends GameLayer<WifeMain> {
  override readonly closesForOthers = true;

  override readonly tables = [
    'maidRef',
    'maidConfigRef',
    'maidGradeRef',
    'maidLevelRef',
    'maidSkillRef',
    'maidStarRef',
    'maidTeamRef',
    'skillRef',
    'attributeRef',
  ] as const;

  private chosen = wifeTabType.myWife;

  override init(tab: wifeTabType): void {
    const { com, proxy } = this;
    // The pages have to be registered before `showTab` switches to one of them below.
    for (const { page } of tabs) proxy.addTab(page);
    com.tm('list', List).init(this, this.showKey, this.choose);
    com.tm('btn_road').setClick(this.goToSilkRoad, this);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.GIRL));
    this.showTab(tab);
  }

  override enter(): void {
    watchBadges(this, [RedDotType.RDWife], this.showButtons);
  }

  /**
   * Lets a new request for the pavilion change the tab of the existing layer, for example when it
   * asks for `book` while `myWife` is shown.
   */
  override onReload(tab: wifeTabType): void {
    this.showTab(tab);
  }

  private choose(tab: number): void {
    // A tap on the current tab does nothing, so it neither plays the sound nor switches the page
    // again.
    if (tab === this.chosen) return;
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    this.showTab(tab);
  }

  private showTab(tab: wifeTabType): void {
    // Must be set before `showButtons`, because `showKey` compares against it to mark the selected
    // button.
    this.chosen = tab;
    this.proxy.switchTab(tabs[tab].page);
    this.showButtons();
  }

  private showButtons(): void {
    this.com.tm('list', List).update(tabs);
  }

  private showKey(tab: number, key: Component, { title }: (typeof tabs)[number]): void {
    key.tm('title').text = FW.G_W(title);
    key.setSelectedPage('选中', tab === this.chosen);
    // Only the first tab can carry a badge; for the others the comparison fails before the model
    // is asked.
    key.setSelectedPage('红点', tab === wifeTabType.myWife && DI.ModelMgr.ModelWife.checkShowRP());
  }

  private async goToSilkRoad(): Promise<void> {
    const isThere = await enterContest(eCARD_FUNCTION_TYPE.silkroad);
    // The layer may have been closed during the wait, so `isValid` is checked before unloading. If
    // the contest wasn't entered, the pavilion stays open.
    if (isThere && this.isValid) this.unload();
  }
}
