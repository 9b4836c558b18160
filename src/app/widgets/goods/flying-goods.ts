import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';

const url = 'ui://公用1/组件_空图片';

/** Maximum distance in each direction between dropped goods and the point where they drop. */
const spread = 150;

/** Animates goods that an enemy has dropped: they fly to the bag. */
export class FlyingGoods {
  private readonly flying = new Set<Component>();

  /** @param parent - container of the flying goods. The points are in its coordinates */
  constructor(private readonly parent: Component) {
    // Load it now, so that the first goods needn't wait.
    FW.UIPackageMgr.loadByPkgNameAsync('公用1').catch(reportError);
  }

  fly(goods: readonly { refId: number }[], from: Point, to: Point): void {
    for (const { refId } of goods) {
      const picture = FW.UIPackageMgr.createCom(url, 'pool');
      if (!picture) return;
      DI.ModelMgr.ModelBag.setResIcon(picture.tm('icon'), refId);
      this.send(picture, { x: from.x + scatter(), y: from.y + scatter() }, to);
    }
  }

  private send(picture: Component, from: Point, to: Point): void {
    this.flying.add(picture);
    this.parent.addChild(picture);
    picture.setPosition(from.x, from.y);
    picture.tmt('t0').play();
    Tween.to([from.x, from.y], [to.x, to.y], 1 + Math.random(), {
      target: picture,
      ease: 'expoIn',
      onStep: (x, y) => picture.setPosition(x, y),
      onEnd: () => this.land(picture),
    });
  }

  private land(picture: Component): void {
    this.flying.delete(picture);
    FW.UIPackageMgr.deleteObject(picture);
  }

  /** Ends all animations. */
  clear(): void {
    for (const picture of this.flying) {
      Tween.kill(picture);
      this.land(picture);
    }
  }
}

function scatter(): number {
  return (Math.random() * 2 - 1) * spread;
}
