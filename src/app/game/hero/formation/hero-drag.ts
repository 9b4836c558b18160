import type { CmdMonsterVO } from '#app/generated/messages';
import type { Point } from '#platform/point';
import { makeDraggable } from '#platform/ui/drag';
import type { UIObject } from '#platform/ui/ui-object';
import { allSlots } from './line-up';
import type { TeamField } from './team-field';
import type { TeamFigure } from './team-figure';
import type { Trail } from './trail';

interface DragOptions {
  field: TeamField;
  trail: Trail;
  /** Area in which heroes can be dragged. */
  bounds: UIObject;
  /** Returns the hero to drag from a slot, or `undefined` if he can't be moved. */
  take(place: number): CmdMonsterVO | undefined;
  /** Called when the finger is lifted. `to` equals `from` if the hero returns to his slot. */
  drop(from: number, to: number): void;
}

/** Lets the player drag a hero from one slot to another. */
export class HeroDrag {
  private readonly grip: UIObject;
  private readonly others: readonly number[];
  /** Original position of the draggable area. */
  private home: Point = { x: 0, y: 0 };
  private carried: TeamFigure | undefined;

  constructor(
    private readonly place: number,
    private readonly options: DragOptions,
  ) {
    this.grip = options.field.gripAt(place);
    this.others = allSlots.filter(other => other !== place);
    makeDraggable(this.grip, { bounds: options.bounds });
    this.grip.setOn('dragStart', this.begin, this);
    this.grip.setOn('dragMove', this.follow, this);
    this.grip.setOn('dragEnd', this.end, this);
  }

  private begin(): void {
    const { field, take } = this.options;
    this.home = { x: this.grip.x, y: this.grip.y };
    const hero = take(this.place);
    this.carried = hero && field.pickUp(this.place, hero);
  }

  private follow(): void {
    const { field, trail } = this.options;
    if (!this.carried) return;
    const from = field.footAt(this.place);
    const foot = { x: from.x + this.grip.x - this.home.x, y: from.y + this.grip.y - this.home.y };
    field.carry(this.carried, foot);
    field.markTarget(this.target(), this.place);
    trail.show(from, foot);
  }

  private end(): void {
    const target = this.target();
    this.grip.setPosition(this.home.x, this.home.y);
    if (!this.carried) return;
    this.carried = undefined;
    this.options.trail.hide();
    this.options.drop(this.place, target ?? this.place);
  }

  /** Returns the slot below the dragged hero. */
  private target(): number | undefined {
    const reach = this.grip.width / 2;
    const own = middleOf(this.grip);
    return this.others.find(place => {
      const grip = this.options.field.gripAt(place);
      const { x, y } = middleOf(grip);
      return grip.shown && Math.abs(x - own.x) < reach && Math.abs(y - own.y) < reach;
    });
  }
}

function middleOf({ x, y, width, height }: UIObject): Point {
  return { x: x + width / 2, y: y + height / 2 };
}
