/** Time constant of the slowdown after a throw, in milliseconds. */
const glideTime = 325;
/** Time constants beyond an edge, in milliseconds: for the slowdown, and for the way back to the edge. */
const edgeGlideTime = 40;
const edgeReturnTime = 90;
/** Pixels per millisecond. */
const minSpeed = 0.02;
const maxSpeed = 6;

/** One axis of a scroll pane: position, limits, and the movement after a throw. */
export class ScrollAxis {
  /** Scrolled distance in pixels. Lies outside of the limits while the content is pulled or springs back. */
  position = 0;
  /** Pixels per millisecond. */
  speed = 0;
  /** Lower limit of the position. Below 0 while the header is held open. */
  min = 0;
  max = 0;

  private room = 0;
  private measuredAt = 0;

  /** The position, limited to the valid range. */
  get limitedPosition(): number {
    return this.limit(this.position);
  }

  /** Overscroll in pixels: negative before the start, positive beyond the end. */
  get overscroll(): number {
    return this.position - this.limitedPosition;
  }

  /**
   * Updates the upper limit of the position.
   *
   * @param room - length of the visible area
   * @param content - length of the content
   */
  setLengths(room: number, content: number): void {
    this.room = room;
    this.max = Math.max(Math.ceil(content - room), 0);
  }

  limit(position: number): number {
    return clamp(position, this.min, this.max);
  }

  jump(position: number): void {
    this.position = this.limit(position);
    this.speed = 0;
  }

  /** Moves the position without affecting a running throw, after content before the visible area was resized. */
  shift(distance: number): void {
    this.position += distance;
    this.measuredAt += distance;
  }

  /** Follows a finger. Beyond an edge the resistance grows with the distance. */
  drag(distance: number): void {
    const wanted = this.position + distance;
    const free = clamp(wanted, Math.min(this.position, this.min), Math.max(this.position, this.max));
    const yielding = Math.max(0.5 - Math.abs(this.overscroll) / (this.room || 1), 0);
    this.position = free + (wanted - free) * yielding;
  }

  /** Measures the finger's speed for a throw. Called every frame while a finger holds the content. */
  measure(elapsed: number): void {
    const current = (this.position - this.measuredAt) / Math.max(elapsed, 1);
    this.measuredAt = this.position;
    this.speed = clamp(0.7 * current + 0.3 * this.speed, -maxSpeed, maxSpeed);
  }

  /** Stops the movement, because a finger has touched the content. */
  hold(): void {
    this.speed = 0;
    this.measuredAt = this.position;
  }

  /** Continues a throw. Returns false once the content rests. */
  turn(elapsed: number): boolean {
    const glide = this.overscroll * this.speed > 0 ? edgeGlideTime : glideTime;
    const left = Math.exp(-elapsed / glide);
    this.position += this.speed * glide * (1 - left);
    this.speed *= left;
    this.position = this.limitedPosition + this.overscroll * Math.exp(-elapsed / edgeReturnTime);
    if (Math.abs(this.speed) > minSpeed || Math.abs(this.overscroll) > 0.5) return true;
    this.speed = 0;
    this.position = Math.round(this.limitedPosition);
    return false;
  }
}

function clamp(value: number, least: number, most: number): number {
  return Math.min(Math.max(value, least), most);
}
