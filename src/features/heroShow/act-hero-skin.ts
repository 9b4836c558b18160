import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { LayerOrder } from '#framework/ui/layer-order';
import { showBonuses } from './show-bonuses';
import { ShowcaseLayer } from './showcase-layer';
import { ActHeroSkinRef, numberIn } from './showcase-tables';

/** Event screen that presents a skin that players can obtain. */
export class ActHeroSkin extends GameLayerProxy {
  override getUIClass = () => LayerActHeroSkin;
  override getUrl = () => 'ui://武将展示/组件_武将皮肤展示';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const figureScale = 0.65;

class LayerActHeroSkin extends ShowcaseLayer<void> {
  override readonly tables = ['skinRef', 'skinLevelRef'] as const;
  protected override readonly presents = 'skin';

  private skinRefId = 0;
  private jumpId = 0;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    const rows = await DI.ModelMgr.ModelHeroSkin.getRefByName(ActHeroSkinRef.HeroSkinConfig);
    this.skinRefId = numberIn(rows, 'monsterSkinShow');
    this.jumpId = numberIn(rows, 'monsterSkinGetAwayId');
  }

  override init(): void {
    const { com, skinRefId } = this;
    for (const part of ['name', 'title', 'desc'])
      this.showTextPicture(`img_${part}`, `skin_${part}_${skinRefId}`);
    const row = DI.Ref.RefMgrskinRef.getRef('refId', skinRefId);
    this.showPortrait(row?.bone2, row?.bustUrl, figureScale);
    showBonuses(com, DI.Ref.RefMgrskinLevelRef.getRef(['refId', 'level'], skinRefId, 1));
    this.setUpGetButton(this.jumpId);
    com.tm('btn_show').setClick(() => DI.CtrlMgr.CtrlHeroShow!.openSkinPreview(skinRefId));
  }
}
