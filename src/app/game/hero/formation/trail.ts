import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';
import { Shape } from '#platform/ui/shape';

/** Number of dots between two points, and their sizes, which grow on the way. */
const stepCount = 8;
const smallest = 8;
const growth = 10;
/** Sideways curve of the path, as a share of its length. */
const bend = 0.12;

/** Dotted path from a dragged hero's slot to the target. */
export class Trail {
  private readonly steps: readonly Shape[];

  constructor(private readonly ground: Component) {
    this.steps = Array.from({ length: stepCount }, () => ground.addChild(new Shape('trail')));
    this.hide();
  }

  /** Both points are in the coordinates of the component that contains the path. */
  show(from: Point, to: Point): void {
    const { ground } = this;
    ground.visible = true;
    const way = { x: to.x - from.x, y: to.y - from.y };
    this.steps.forEach((step, index) => {
      const share = (index + 0.5) / stepCount;
      const size = smallest + growth * share;
      const aside = 4 * share * (1 - share) * bend;
      step.setSize(size, size);
      step.setPosition(
        from.x - ground.x + way.x * share + way.y * aside - size / 2,
        from.y - ground.y + way.y * share - way.x * aside - size / 2,
      );
    });
  }

  hide(): void {
    this.ground.visible = false;
  }
}
