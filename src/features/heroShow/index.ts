import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { ActHeroShow } from './act-hero-show';
import { ActHeroShowPreview } from './act-hero-show-preview';
import { ActHeroSkin } from './act-hero-skin';
import { ActHeroSkinPreview } from './act-hero-skin-preview';

/** Controller of the events that present a hero or a skin. */
export class CtrlHeroShow extends CtrlBehavior {
  declare static readonly instance: CtrlHeroShow;

  private readonly heroShow = this.createUI(ActHeroShow);
  private readonly heroPreview = this.createUI(ActHeroShowPreview);
  private readonly heroSkin = this.createUI(ActHeroSkin);
  private readonly skinPreview = this.createUI(ActHeroSkinPreview);

  openHeroShow(): void {
    this.heroShow.load();
  }

  openHeroPreview(monsterRefId: number): void {
    this.heroPreview.load(monsterRefId);
  }

  closeHeroShow(): void {
    close(this.heroPreview, this.heroShow);
  }

  openHeroSkin(): void {
    this.heroSkin.load();
  }

  openSkinPreview(skinRefId: number): void {
    this.skinPreview.load(skinRefId);
  }

  closeHeroSkin(): void {
    close(this.skinPreview, this.heroSkin);
  }
}

function close(...screens: AnyProxy[]): void {
  for (const screen of screens) if (screen.isLoad) screen.unload();
}

DI.CtrlMgr.initCtrl(CtrlHeroShow);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlHeroShow: CtrlHeroShow;
  }
}
