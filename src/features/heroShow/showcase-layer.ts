import { GameLayer, type GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { Bone } from '#app/ref/row-shapes';
import { showBreathing } from '#app/unit-ani/show-breathing';
import type { SkeletonSpAni } from '#app/unit-ani/skeleton-sp-ani';
import { ResourceMgr } from '#engine/resource-mgr';
import { Component } from '#platform/ui/component';

const checkInterval = 2000;

/** End time of each showcase, and how to close all of its screens. */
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

/** Base of the screens that present a hero or a skin for a limited time. Closes when that time is over. */
export abstract class ShowcaseLayer<Params> extends GameLayer<GameLayerProxy<Params>> {
  private portrait: SkeletonSpAni | undefined;

  protected abstract readonly presents: keyof typeof showcases;

  override enter(_params: Params): void {
    this.toolSet.addTimer(checkInterval, this.checkTime, this);
  }

  private checkTime(): void {
    const { endTime, close } = showcases[this.presents];
    if (endTime() <= DI.ModelMgr.ModelTime.serverTime) void close();
  }

  /** Sets up the button that leads to where the hero or skin can be obtained. */
  protected setUpGetButton(jumpId: number): void {
    this.com.tm('btn_get').setClick(() => {
      if (!jumpId) return;
      void DI.ModelMgr.ModelTask.openFuncByJumpId(jumpId);
      this.unload();
    });
  }

  /** Shows a text about the hero or skin. Such texts are pictures with the id in their names. */
  protected showTextPicture(child: string, name: string): void {
    this.com.tm2(child).icon = ResourceMgr.handlePath(name);
  }

  /** Shows an animated figure if there is a skeleton, or else the picture. */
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
