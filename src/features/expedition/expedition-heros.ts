/*
 * Lists the player's own heroes together with those lent by friends, filtered by camp. Opening the
 * screen requests their state on the journey, and the answer selects tab 0, which fills the list
 * for the first time. Later taps on a tab filter the data at hand without a new request.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { isOwn } from '#app/game/hero/hero-order';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showLife } from './show-life';

/** Heroes who can fight on the journey, with their remaining HP. */
export class ExpeditionHeros extends GameLayerProxy {
  override getUIClass = () => LayerExpeditionHeros;
  override getUrl = () => 'ui://将军远征/组件_将军远征_武将列表';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Tab 0 shows all heroes, each other tab those of one camp. */
const tabs = [0, 1, 2, 3, 4, 5, 6];

class LayerExpeditionHeros extends GameLayer<ExpeditionHeros> {
  override readonly closesForOthers = true;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showHero);
    // The number of a tab is both part of its button's name and the camp to filter by: `btn_3`
    // shows camp 3.
    for (const camp of tabs) this.com.tm(`com_camp.btn_${camp}`).setClick(() => this.choose(camp));
  }

  override enter(): void {
    // Each such answer goes back to tab 0, even if the player has picked another one meanwhile.
    this.listen(DI.DIEvent, DIEventType.EXPEDITION_EPIC_PLAYER_MONSTER_INFO, () => this.choose(0));
    void DI.ModelMgr.ModelExpediton.CmdEpicPlayerMonsterReqMsg(false);
  }

  private choose(camp: number): void {
    this.com.tm('com_camp').setSelectedIndex('分类', camp);
    const { ModelExpediton, ModelHero } = DI.ModelMgr;
    const heroes = [...DI.CacheMgr.getTlCmdHero(), ...ModelExpediton.mutualAidVO.getFriendSupport()];
    const campOf = ({ monsterRefId }: CmdMonsterVO) =>
      DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.camp;
    // Camp 0 lets every hero pass. For another camp, a hero without a table row has no camp and
    // drops out.
    const shown = heroes.filter(hero => !camp || campOf(hero) === camp).sort(ModelHero.sortHero);
    this.com.tm('list', List).update(shown);
  }

  private showHero(_index: number, row: Component, hero: CmdMonsterVO): void {
    row.tm('com_hero', ViewHeroItem).updateByVo(hero);
    row.setSelectedPage('援军', !isOwn(hero));
    const state = DI.ModelMgr.ModelExpediton.getMapById(hero.monsterUniqueId, hero.playerId);
    // A hero without a record for this journey is shown with its own data; the last argument tells
    // `showLife` which of the two it got.
    showLife(row, state ?? hero, !!state);
  }
}
