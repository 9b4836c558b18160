import { SoldierAni } from '#app/unit-ani/soldier-ani';
import type { Component } from '#platform/ui/component';

const youngLord = 330001;
const usualSize = 0.85;
/** Whatever else stands on their points is in front of them. */
const behind = -10_000_000;

/** Players who stand on a screen as they look, each on a point of his own. They go with the screen: call `clear`. */
export class Figures {
  private readonly standing = new Map<Component, { refId: number; figure: SoldierAni | undefined }>();

  /** @param refId - the ornament that he wears as his figure */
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
