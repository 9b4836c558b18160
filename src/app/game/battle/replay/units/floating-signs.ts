import { DI } from '#app/controller/di';
import type { ToolSet } from '#framework/tool-set';
import { frames } from '#platform/time/time';
import { Component } from '#platform/ui/component';

/** Styles of numbers. The values are indexes for `showResNumAni2`. */
export enum NumberKind {
  hurt = 0,
  healed = 1,
  shielded = 2,
  critical = 3,
}

const prefixes: Record<NumberKind, string> = {
  [NumberKind.hurt]: '-',
  [NumberKind.healed]: '+',
  [NumberKind.shielded]: '+',
  [NumberKind.critical]: '-',
};

/** Milliseconds before the next number or text may appear. */
const numberTime = 150;
const wordTime = 480;
/** Milliseconds until a number has faded out. */
const numberLife = 760;
/** Maximum delay of texts in milliseconds. Later ones are skipped, because the buff icons show the same. */
const maxTextDelay = 1000;

/** New numbers appear above those that are still visible, on up to this many lines. */
const maxLines = 4;
const lineHeight = 52;
/** Marks are placed a little above the number's line. `markDistance` is the distance between two marks. */
const markLift = 8;
const markScale = 0.7;
const markDistance = 60;

/** Approximate widths in pixels. */
const digitWidth = 26;
const criticalDigitWidth = 33;
const markWidth = 110;
/** Scale of the numbers of heavy hits. */
const heavyScale = 1.2;
/** Initial scale of numbers and marks when they pop up. */
const popScale = 1.5;
/** Minimum distance from the screen's edge, because the camera shakes and zooms. */
const edge = 20;
const fieldWidth = 720;
/** `showResNumAni2` draws numbers this far to the right. */
const ownShift = 30;
/** Vertical offset of numbers in their line. Pictures include it already. */
const top = -30;

/** Picture of a text such as "critical", or a number that follows one. */
export type Mark = string | number;

/** Floating numbers and texts above a fighter's position in the formation. They don't follow the fighter. */
export class FloatingSigns {
  /** Time when the next number may appear. */
  private freeAt = 0;
  /** Time when all numbers and texts have faded out. */
  private clearAt = 0;
  /** Time until which each line is occupied, from bottom to top. */
  private readonly lines: number[] = Array(maxLines).fill(0);
  private largeNumbers: Component | undefined;
  /** Containers of marks, by line and horizontal position. */
  private readonly markContainers = new Map<string, Component>();

  constructor(
    private readonly air: Component,
    private readonly tools: ToolSet,
  ) {}

  /** @param marks - shown above the number. Without a number (0) they take its line. */
  showNum(value: number, kind: NumberKind, marks: readonly Mark[] = [], isHeavy = false): void {
    if (!value && !marks.length) return;
    const wait = this.delayUntil(this.freeAt);
    const start = frames.now + wait;
    const line = this.takeLines(start, value && marks.length ? 2 : 1);
    this.freeAt = start + numberTime;
    this.clearAt = start + numberLife;
    const placed = marks.map((mark, index) => ({ mark, x: (index - (marks.length - 1) / 2) * markDistance }));
    const scale = isHeavy ? heavyScale : 1;
    const reach = scale * reachOfNumber(value, kind);
    const middle = this.middleFor(Math.max(reach, ...placed.map(reachOfMark)));
    this.showIn(wait, () => {
      if (value) this.floatNumber(value, kind, middle, line, scale);
      for (const { mark, x } of placed) this.showMark(mark, middle + x, value ? line + 1 : line);
    });
  }

  private floatNumber(value: number, kind: NumberKind, middle: number, line: number, scale: number): void {
    const air = scale > 1 ? this.largeContainer : this.air;
    const x = middle / scale - ownShift;
    const y = (top - line * lineHeight) / scale;
    DI.CtrlMgr.CtrlTip.showResNumAni2(air, x, y, formatNumber(value), kind, false, prefixes[kind], true);
  }

  private get largeContainer(): Component {
    if (!this.largeNumbers) {
      this.largeNumbers = this.air.addChild(new Component());
      this.largeNumbers.setScale(heavyScale, heavyScale);
    }
    return this.largeNumbers;
  }

  private showMark(mark: Mark, x: number, line: number): void {
    if (typeof mark === 'string') DI.CtrlMgr.CtrlTip.showResNumAniIcon(this.markContainer(x, line), mark);
    else this.floatShielded(this.markContainer(x - markDistance / 2, line), mark);
  }

  /** Aligned to the left, because the number may be long. */
  private floatShielded(place: Component, value: number): void {
    const words = formatNumber(value);
    DI.CtrlMgr.CtrlTip.showResNumAni2(place, -ownShift, top, words, NumberKind.shielded, false);
  }

  /** Shows a picture of a text after all numbers have faded out. */
  showWords(icon: string): void {
    const wait = this.delayUntil(this.clearAt);
    if (wait > maxTextDelay) return;
    this.clearAt = frames.now + wait + wordTime;
    this.lines[0] = frames.now + wait + numberLife;
    this.showIn(wait, () => DI.CtrlMgr.CtrlTip.showResNumAniIcon2(this.air, 0, 0, icon));
  }

  /** Reserves the lowest lines that are free from this time on. Returns the first. */
  private takeLines(start: number, count: number): number {
    const { lines } = this;
    const isFree = (line: number): boolean => lines.slice(line, line + count).every(end => end <= start);
    const free = lines.findIndex((_end, line) => line + count <= maxLines && isFree(line));
    const line = Math.max(free, 0);
    lines.fill(start + numberLife, line, line + count);
    return line;
  }

  /** Horizontal offset that keeps something on the screen. @param reach - half of its width */
  private middleFor(reach: number): number {
    const nearest = reach + edge;
    return Math.min(Math.max(this.air.x, nearest), fieldWidth - nearest) - this.air.x;
  }

  private markContainer(x: number, line: number): Component {
    const key = `${line} ${x}`;
    const known = this.markContainers.get(key);
    if (known) return known;
    const place = new Component();
    place.setPosition(x, -line * lineHeight - markLift);
    place.setScale(markScale, markScale);
    this.markContainers.set(key, place);
    return this.air.addChild(place);
  }

  private delayUntil(moment: number): number {
    return Math.max(0, moment - frames.now);
  }

  private showIn(wait: number, show: () => void): void {
    if (wait) this.tools.addDelay(wait, show, this);
    else show();
  }
}

/** Half of a number's width while it pops up. */
function reachOfNumber(value: number, kind: NumberKind): number {
  const width = kind === NumberKind.critical ? criticalDigitWidth : digitWidth;
  return (popScale * width * (prefixes[kind] + formatNumber(value)).length) / 2;
}

/** Distance between the centre and a mark's outer edge. */
function reachOfMark({ mark, x }: { mark: Mark; x: number }): number {
  if (typeof mark === 'string') return Math.abs(x) + (popScale * markScale * markWidth) / 2;
  const width = markScale * digitWidth * formatNumber(mark).length;
  return x - markDistance / 2 + (width * (1 + popScale)) / 2;
}

function formatNumber(value: number): string {
  return Math.abs(value).toLocaleString('en');
}
