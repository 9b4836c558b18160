/*
 * Names the heroes that are about to be dismissed, shows the goods they give back and sends the
 * request once the player confirms. Names and goods are both derived from the ids that the dialog
 * was opened with. It closes on the event for finished dismissals, not on the tap.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { heroMaterials } from '#app/game/hero/materials/hero-materials';
import { lossText } from '#app/widgets/choices/ask-before-loss';
import type { Int64 } from '#framework/proto/int64';
import { showReturnedGoods } from './returned-goods';

interface HeroRecycleConfirmParams {
  /** Page of 状态. 珍稀 warns the player that there are rare heroes in the list. */
  readonly type: '普通' | '珍稀';
  readonly monsterUniqueIds: Int64[];
}

/** Confirmation dialog before heroes are dismissed. */
export class HeroRecycleConfirm extends GameLayerProxy<HeroRecycleConfirmParams> {
  override getUIClass = () => LayerHeroRecycleConfirm;
  override getUrl = () => 'ui://武将回收/组件_一键回收tips';
}

class LayerHeroRecycleConfirm extends GameLayer<HeroRecycleConfirm> {
  override readonly closesForOthers = true;

  override init({ type, monsterUniqueIds }: HeroRecycleConfirmParams): void {
    const { com } = this;
    const { ModelHero } = DI.ModelMgr;
    // The most valuable heroes are named first.
    const heroes = monsterUniqueIds
      .flatMap(id => ModelHero.getCmdHeroByUid(id) ?? [])
      .sort((left, right) => heroMaterials.order(right, left));
    com.setSelectedPage('状态', type);
    com.tm('lb_names').text = lossText(heroes.map(heroMaterials.nameOf));
    com.tm('btn_cancel').setClick(this.unload, this);
    // Sends the ids as they were passed in. The sorted heroes serve only for the text.
    com.tm('btn_recycle').setClick(() => ModelHero.CmdMonsterSplitReqMsg(monsterUniqueIds));
    // Not awaited, so the buttons work while the goods are still being fetched.
    void showReturnedGoods(this, monsterUniqueIds);
  }

  override enter(): void {
    // Any finished dismissal closes the dialog, since its list of heroes is then out of date.
    this.listen(DI.DIEvent, DIEventType.HERO_SPLIT, this.unload);
  }
}
