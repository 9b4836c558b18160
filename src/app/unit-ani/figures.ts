import { SoldierAni } from '#app/unit-ani/soldier-ani';
import type { Component } from '#platform/ui/component';

const youngLord = 330001;
const defaultScale = 0.85;
/** Sorting order that keeps figures behind everything else at their points. */
const behindOrder = -10_000_000;

/** Shows players' figures on a screen, each at a point of its own. Call `clear` when the screen closes. */
export class Figures {
  private readonly figures = new Map<Component, { refId: number; figure: SoldierAni | undefined }>();

  /** @param refId - ornament that the player wears as figure */
  show(point: Component, refId: number, size = defaultScale): void {
    const before = this.figures.get(point);
    if (before?.refId === refId) return;
    before?.figure?.destroy();
    const figure = (refId && SoldierAni.createHero2(refId)) || SoldierAni.createHero2(youngLord);
    this.figures.set(point, { refId, figure });
    if (!figure) return;
    figure.container.setScale(size, size);
    figure.container.sortingOrder = behindOrder;
    point.addChild(figure.container);
    figure.playBigIdle();
  }

  clear(): void {
    for (const { figure } of this.figures.values()) figure?.destroy();
    this.figures.clear();
  }
}
