import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showSkills } from './show-skills';
import { ShowcaseLayer } from './showcase-layer';

/** Preview of a hero's figure, with all skills at their maximum level. Opens with the hero's `monsterRef` id. */
export class ActHeroShowPreview extends GameLayerProxy<number> {
  override getUIClass = () => LayerActHeroShowPreview;
  override getUrl = () => 'ui://武将展示/组件_武将展示_预览';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Vertical position of the figure. */
const feet = 40;

class LayerActHeroShowPreview extends ShowcaseLayer<number> {
  override readonly tables = ['ornamentRef', 'monsterRef', 'skillRef'] as const;
  protected override readonly presents = 'hero';

  private figure: SoldierAni | undefined;

  override init(monsterRefId: number): void {
    const { com } = this;
    const name = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.name ?? '';
    this.showTextPicture('icon', `hero_title_${monsterRefId}`);
    com.tm('title').text = FW.G_W(name);
    showSkills(com.tm('list_skill', List), this.proxy, monsterRefId, ids => ids.at(-1));

    const look = DI.Ref.RefMgrornamentRef.getRef(['name', 'type'], name, ORNAMENT_TYPE.style);
    this.figure = look && SoldierAni.createHero2(look.refId);
    if (!this.figure) return;
    com.tm('dg_pos', Component).addChild(this.figure.container);
    this.figure.container.setPosition(0, feet);
    this.figure.playBigIdle();
  }

  override release(): void {
    this.figure?.destroy();
    super.release();
  }
}
