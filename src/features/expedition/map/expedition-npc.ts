import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';

const figureScale = 1.15;
const body = { width: 110, height: 170 };

/** Figure on the map: an enemy, or somebody to talk to. */
export class ExpeditionNPC {
  readonly com: Component;
  /** `undefined` after `destroy`. */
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

  /** @param type - 1 for a figure that talks, 0 for an enemy */
  setNpcType(type: number): void {
    this.com.setSelectedPage('talk', type);
    // Enemies face the player, who comes from the lower left.
    this.ani?.container.setScale(type ? figureScale : -figureScale, figureScale);
  }

  /** @param type - 0 while clouds hide the figure, or else 1 */
  setShowType(type: number): void {
    if (!this.com.destroyed) this.com.setSelectedPage('显示', type);
  }

  /** Shows the figure, or hides it below the clouds. */
  setSoldierVisible(visible: boolean): void {
    if (!this.ani) return;
    this.ani.container.visible = visible;
    this.setShowType(Number(visible));
  }

  /** Whether a point of the stage hits the figure. */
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
