import { GameLayer, type GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { Bone } from '#app/ref/row-shapes';
import { showBreathing } from '#app/unit-ani/show-breathing';
import type { SkeletonSpAni } from '#app/unit-ani/skeleton-sp-ani';
import { ResourceMgr } from '#engine/resource-mgr';
import { Component } from '#platform/ui/component';

const timeCheck = 2000;

/** Until when something is presented, and what closes all of its screens. */
const showcases = {
  hero: {
    endTime: () => DI.ModelMgr.ModelHeroShow.endTime,
    close: () => DI.CtrlMgr.CtrlHeroShow!.closeHeroShow(),
  },
  skin: {
    endTime: () => DI.ModelMgr.ModelHeroSkin.endTime,
    close: () => DI.CtrlMgr.CtrlHeroShow!.closeHeroSkin(),
  },
};

/** A screen that presents somebody for a while, and closes when that is over. */
export abstract class ShowcaseLayer<Params> extends GameLayer<GameLayerProxy<Params>> {
  private portrait: SkeletonSpAni | undefined;

  protected abstract readonly presents: keyof typeof showcases;

  override enter(_params: Params): void {
    this.toolSet.addTimer(timeCheck, this.checkTime, this);
  }

  private checkTime(): void {
    const { endTime, close } = showcases[this.presents];
    if (endTime() <= DI.ModelMgr.ModelTime.serverTime) void close();
  }

  /** Lets a button lead to where it can be won. */
  protected wireWay(jumpId: number): void {
    this.com.tm('btn_get').setClick(() => {
      if (!jumpId) return;
      void DI.ModelMgr.ModelTask.openFuncByJumpId(jumpId);
      this.unload();
    });
  }

  /** Shows words about who is presented: their pictures have his id in their names. */
  protected showWords(child: string, name: string): void {
    this.com.tm2(child).icon = ResourceMgr.handlePath(name);
  }

  /** Lets him stand on the stage: as a figure that breathes, or in his large picture. */
  protected showPortrait(bone: Bone | undefined, picture = '', scale = 1): void {
    const place = this.com.tm('dg_pos', Component);
    place.tm('img_hero').icon = bone ? '' : ResourceMgr.handlePath(picture);
    if (!bone) return;
    this.portrait = showBreathing(place, bone);
    this.portrait.container.setScale(scale, scale);
  }

  override release(): void {
    this.portrait?.destroy();
  }
}
