import { SoldierAni } from '#app/unit-ani/soldier-ani';
import type { Component } from '#platform/ui/component';

const youngLord = 330001;
const usualSize = 0.85;
/** Sorting order that keeps figures behind everything else at their points. */
const behind = -10_000_000;

/** Shows players' figures on a screen, each at a point of its own. Call `clear` when the screen closes. */
export class Figures {
  private readonly standing = new Map<Component, { refId: number; figure: SoldierAni | undefined }>();

  /** @param refId - ornament that the player wears as figure */
  show(point: Component, refId: number, size = usualSize): void {
    const before = this.standing.get(point);
    if (before?.refId === refId) return;
    before?.figure?.destroy();
    const figure = (refId && SoldierAni.createHero2(refId)) || SoldierAni.createHero2(youngLord);
    this.standing.set(point, { refId, figure });
    if (!figure) return;
    figure.container.setScale(size, size);
    figure.container.sortingOrder = behind;
    point.addChild(figure.container);
    figure.playBigIdle();
  }

  clear(): void {
    for (const { figure } of this.standing.values()) figure?.destroy();
    this.standing.clear();
  }
}
