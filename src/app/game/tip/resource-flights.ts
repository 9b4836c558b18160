import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { UIOrder } from '#framework/ui/ui-order';
import type { Point } from '#platform/point';
import { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import { root } from '#platform/ui/ui-root';

interface Flight {
  from: Point;
  to: Point;
  type: string;
  count?: number;
}

const defaultCount = 4;
/** Flights of a kind have fewer coins if they start within this many milliseconds. */
const minInterval = 200;
const reducedCount = 3;

/** Seconds that a coin flies, and additional milliseconds before each further one. */
const flightTime = 0.8;
const pause = 50;

/** Pictures of currencies other than coins. */
const pictures: Readonly<Record<string, string | undefined>> = { diamond: '货币_元宝' };

/** Animates coins that fly across the screen. */
export class ResourceFlights {
  private holder: Component | undefined;
  private readonly lastAsked = new Map<string, number>();

  /** Container above everything else, in the coordinates of the screen. */
  get root(): Component {
    if (!this.holder || this.holder.destroyed) {
      this.holder = new Component();
      this.holder.sortingOrder = UIOrder.tipRes;
      this.holder.touchable = false;
      this.holder.toFullCenterParent(root);
    }
    return this.holder;
  }

  /** Resolves to `true` when the first coin has arrived. */
  async fly({ from, to, type, count }: Flight): Promise<true> {
    let hasArrived = false;
    const arrived = () => {
      hasArrived = true;
    };
    const coins = this.limitCoins(type, count || defaultCount);
    for (let number = 1; number <= coins; number++) {
      const coin = await FW.UIPackageMgr.createComAsync(
        `ui://公用_资源飘动动画/组件_资源收集_${number}`,
        'pool',
      );
      if (!coin) return true;
      coin.tm('icon').icon = pictures[type] ?? 'fx/coin';
      coin.setPosition(from.x, from.y);
      this.root.addChild(coin);
      coin.tmt('t0').play();
      await FW.Task.delay(number * pause);
      this.send(coin, from, to, arrived);
    }
    await FW.Task.waitUntil(() => hasArrived);
    return true;
  }

  private send(coin: Component, from: Point, to: Point, arrived: () => void): void {
    Tween.to([from.x, from.y], [to.x, to.y], flightTime, {
      ease: 'expoInOut',
      onStep: (x, y) => coin.setPosition(x, y),
      onEnd: () => {
        FW.UIPackageMgr.deleteObject(coin);
        arrived();
      },
    });
  }

  /** Returns the number of coins, which is reduced for flights in quick succession. */
  private limitCoins(type: string, count: number): number {
    if (count <= reducedCount) return count;
    const now = TimeUtil.now();
    const last = this.lastAsked.get(type) ?? Number.NEGATIVE_INFINITY;
    this.lastAsked.set(type, now);
    return now - last < minInterval ? reducedCount : count;
  }
}
