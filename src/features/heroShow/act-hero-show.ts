import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';
import { showSkills } from './show-skills';
import { ShowcaseLayer } from './showcase-layer';
import { ActHeroShowRef, numberIn } from './showcase-tables';

/** Event screen that presents a hero whom players can obtain. */
export class ActHeroShow extends GameLayerProxy {
  override getUIClass = () => LayerActHeroShow;
  override getUrl = () => 'ui://武将展示/组件_武将展示';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerActHeroShow extends ShowcaseLayer<void> {
  override readonly tables = ['monsterRef', 'skillRef'] as const;
  protected override readonly presents = 'hero';

  private monsterRefId = 0;
  private jumpId = 0;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    const rows = await DI.ModelMgr.ModelHeroShow.getRefByName(ActHeroShowRef.HeroShowConfig);
    this.monsterRefId = numberIn(rows, 'monsterShow');
    this.jumpId = numberIn(rows, 'monsterGetAwayId');
  }

  override init(): void {
    const { com, monsterRefId } = this;
    for (const part of ['name', 'title', 'desc']) {
      this.showTextPicture(`img_${part}`, `hero_${part}_${monsterRefId}`);
    }
    const row = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId);
    this.showPortrait(row?.bone, row?.cardUrl);
    showSkills(com.tm('list_skill', List), this.proxy, monsterRefId, ids => ids[0]);
    this.setUpGetButton(this.jumpId);
    com.tm('btn_show').setClick(() => DI.CtrlMgr.CtrlHeroShow!.openHeroPreview(monsterRefId));
  }
}
