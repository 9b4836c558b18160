/** Milliseconds in which a thrown content loses most of its speed. */
const glideTime = 325;
/** The same beyond an edge, and for the way back to it. */
const edgeGlideTime = 40;
const edgeReturnTime = 90;
/** Pixels per millisecond. */
const slowest = 0.02;
const fastest = 6;

/**
 * One direction of a scroll pane: where it stands, how far it may go, and how it moves on by itself after a
 * finger threw it.
 */
export class ScrollAxis {
  /** Pixels that the content is shifted. Beyond the edges while it is pulled or swings back. */
  position = 0;
  /** Pixels per millisecond. */
  speed = 0;
  /** Below 0 while room is held open before the content. */
  least = 0;
  most = 0;

  private room = 0;
  private measuredAt = 0;

  /** The position without what it is pulled beyond the edges. */
  get settled(): number {
    return this.limit(this.position);
  }

  /** How far it is pulled beyond an edge; below 0 before the start. */
  get beyond(): number {
    return this.position - this.settled;
  }

  /** Takes in how much of how long a content is seen. */
  setLengths(room: number, content: number): void {
    this.room = room;
    this.most = Math.max(Math.ceil(content - room), 0);
  }

  limit(position: number): number {
    return clamp(position, this.least, this.most);
  }

  jump(position: number): void {
    this.position = this.limit(position);
    this.speed = 0;
  }

  /** Moves everything, also a throw that is under way, since the content before the view grew. */
  shift(distance: number): void {
    this.position += distance;
    this.measuredAt += distance;
  }

  /** Follows a finger, the more unwillingly the further it is beyond an edge. */
  drag(distance: number): void {
    const wanted = this.position + distance;
    const free = clamp(wanted, Math.min(this.position, this.least), Math.max(this.position, this.most));
    const yielding = Math.max(0.5 - Math.abs(this.beyond) / (this.room || 1), 0);
    this.position = free + (wanted - free) * yielding;
  }

  /** Called every frame while a finger holds it: learns how fast it would fly. */
  measure(elapsed: number): void {
    const current = (this.position - this.measuredAt) / Math.max(elapsed, 1);
    this.measuredAt = this.position;
    this.speed = clamp(0.7 * current + 0.3 * this.speed, -fastest, fastest);
  }

  /** Forgets all speed: a finger has stopped it. */
  hold(): void {
    this.speed = 0;
    this.measuredAt = this.position;
  }

  /** Moves on by itself. False once it rests. */
  turn(elapsed: number): boolean {
    const glide = this.beyond * this.speed > 0 ? edgeGlideTime : glideTime;
    const left = Math.exp(-elapsed / glide);
    this.position += this.speed * glide * (1 - left);
    this.speed *= left;
    this.position = this.settled + this.beyond * Math.exp(-elapsed / edgeReturnTime);
    if (Math.abs(this.speed) > slowest || Math.abs(this.beyond) > 0.5) return true;
    this.speed = 0;
    this.position = Math.round(this.settled);
    return false;
  }
}

function clamp(value: number, least: number, most: number): number {
  return Math.min(Math.max(value, least), most);
}
