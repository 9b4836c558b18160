/*
 * Shows what the given heroes would return, without sending any request to dismiss them. The
 * button merely closes the dialog.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { Int64 } from '#framework/proto/int64';
import { showReturnedGoods } from './returned-goods';

/** Preview of the goods that dismissed heroes would give back. */
export class HeroRecyclePreview extends GameLayerProxy<Int64[]> {
  override getUIClass = () => LayerHeroRecyclePreview;
  override getUrl = () => 'ui://武将回收/组件_预览tips';
}

class LayerHeroRecyclePreview extends GameLayer<HeroRecyclePreview> {
  override readonly closesForOthers = true;

  override init(heroIds: Int64[]): void {
    this.com.tm('btn_sure').setClick(this.unload, this);
    void showReturnedGoods(this, heroIds);
  }

  override enter(): void {
    // Once heroes have been dismissed, the preview may list goods of heroes that no longer exist,
    // so it closes.
    this.listen(DI.DIEvent, DIEventType.HERO_SPLIT, this.unload);
  }
}
