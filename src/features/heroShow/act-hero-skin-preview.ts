import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { showBonuses } from './show-bonuses';
import { ShowcaseLayer } from './showcase-layer';

/** Preview of a skin, with its bonuses at the maximum level. Opens with the skin's id. */
export class ActHeroSkinPreview extends GameLayerProxy<number> {
  override getUIClass = () => LayerActHeroSkinPreview;
  override getUrl = () => 'ui://武将展示/组件_武将皮肤展示_预览';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const figureScale = 0.4;

class LayerActHeroSkinPreview extends ShowcaseLayer<number> {
  override readonly tables = ['skinRef', 'skinLevelRef'] as const;
  protected override readonly presents = 'skin';

  override init(skinRefId: number): void {
    const row = DI.Ref.RefMgrskinRef.getRef('refId', skinRefId);
    this.showTextPicture('icon', `skin_title_${skinRefId}`);
    this.com.tm('title').text = FW.G_W(row?.name ?? '');
    this.showPortrait(row?.bone2, row?.bustUrl, figureScale);
    const levels = DI.Ref.RefMgrskinLevelRef.getTlRef('refId', skinRefId);
    showBonuses(this.com, levels.toSorted((left, right) => right.level - left.level)[0]);
  }
}
