import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';

const figureScale = 1.15;
const body = { width: 110, height: 170 };

/** Somebody on the map whom the player can meet: an enemy, or one who has something to say. */
export class ExpeditionNPC {
  readonly com: Component;
  /** Nothing once it is destroyed. */
  ani: SoldierAni | undefined;

  constructor(parent: Component, animation: string) {
    this.com = FW.UIPackageMgr.createCom('ui://将军远征/组件_远征_场景NPC')!;
    this.com.touchable = false;
    parent.addChild(this.com);
    this.ani = SoldierAni.createHeroByUrl(animation);
    this.ani.container.setPosition(40, 45);
    this.ani.container.setScale(figureScale, figureScale);
    this.com.tm('pos', Component).addChild(this.ani.container);
  }

  /** 1 for somebody who talks, 0 for an enemy. */
  setNpcType(type: number): void {
    this.com.setSelectedPage('talk', type);
    // Enemies look towards the player, who comes from the left and from below.
    this.ani?.container.setScale(type ? figureScale : -figureScale, figureScale);
  }

  /** 0 while clouds hide him. */
  setShowType(type: number): void {
    if (!this.com.destroyed) this.com.setSelectedPage('显示', type);
  }

  /** Hides him below the clouds, or shows him. */
  setSoldierVisible(visible: boolean): void {
    if (!this.ani) return;
    this.ani.container.visible = visible;
    this.setShowType(Number(visible));
  }

  /** Whether a point of the stage lies on his body. */
  isAt(x: number, y: number): boolean {
    const feet = { x: this.com.x + 79, y: this.com.y + 45 };
    return Math.abs(x - feet.x) < body.width / 2 && y < feet.y && y > feet.y - body.height;
  }

  stopMove(): void {
    this.ani?.playIdle();
  }

  destroy(): void {
    this.ani?.destroy();
    this.ani = undefined;
    FW.UIPackageMgr.deleteObject(this.com, 'destroy');
  }
}
