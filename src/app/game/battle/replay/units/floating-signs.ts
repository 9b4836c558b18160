import { DI } from '#app/controller/di';
import type { ToolSet } from '#framework/tool-set';
import { frames } from '#platform/time/time';
import { Component } from '#platform/ui/component';

/** The styles of numbers. */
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

/** How long numbers and words keep the place above a head to themselves, in milliseconds. */
const numberTime = 150;
const wordTime = 480;
/** Until a number has faded away. */
const numberLife = 760;
/** What would come later than that is left out: the icons beside his life say the same. */
const longestWait = 1000;

/** What comes while something is still to be read stands above it: on one of so many lines. */
const mostLines = 4;
const lineHeight = 52;
/** Marks stand a little higher above a number, which may be a large one. From one mark to the next it is so far. */
const markLift = 8;
const markScale = 0.7;
const markWay = 60;

/** How wide digits are, about, and the pictures of marks. */
const digitWidth = 26;
const criticalDigitWidth = 33;
const markWidth = 110;
/** What tells of a heavy blow is so much larger. */
const heavyScale = 1.2;
/** What pops up is larger for a moment. */
const popScale = 1.5;
/** So much stays free beside it: the camera trembles and comes closer. */
const edge = 20;
const fieldWidth = 720;
/** Numbers stand that far to the right of where they are asked for. */
const ownShift = 30;
/** The upper edge of a line. That of pictures is the same by itself. */
const top = -30;

/** A picture of words, such as "critical", or a number that belongs to the words before it. */
export type Mark = string | number;

/**
 * Numbers and words that float up above a fighter's place, one after the other. They stay there while he is elsewhere.
 */
export class FloatingSigns {
  /** When the next number may appear. */
  private freeAt = 0;
  /** When nothing is left to be read there. */
  private clearAt = 0;
  /** Until when each line is taken, the lowest first. */
  private readonly lines: number[] = Array(mostLines).fill(0);
  private largeNumbers: Component | undefined;
  /** Where marks float, by their lines and their distances from the middle. */
  private readonly markPlaces = new Map<string, Component>();

  constructor(
    private readonly air: Component,
    private readonly tools: ToolSet,
  ) {}

  /** @param marks - stand above the number, or alone where it is 0 */
  showNum(value: number, kind: NumberKind, marks: readonly Mark[] = [], isHeavy = false): void {
    if (!value && !marks.length) return;
    const wait = this.waitFor(this.freeAt);
    const start = frames.now + wait;
    const line = this.takeLines(start, value && marks.length ? 2 : 1);
    this.freeAt = start + numberTime;
    this.clearAt = start + numberLife;
    const placed = marks.map((mark, index) => ({ mark, x: (index - (marks.length - 1) / 2) * markWay }));
    const scale = isHeavy ? heavyScale : 1;
    const reach = scale * reachOfNumber(value, kind);
    const middle = this.middleFor(Math.max(reach, ...placed.map(reachOfMark)));
    this.showIn(wait, () => {
      if (value) this.floatNumber(value, kind, middle, line, scale);
      for (const { mark, x } of placed) this.showMark(mark, middle + x, value ? line + 1 : line);
    });
  }

  private floatNumber(value: number, kind: NumberKind, middle: number, line: number, scale: number): void {
    const air = scale > 1 ? this.placeOfLarge : this.air;
    const x = middle / scale - ownShift;
    const y = (top - line * lineHeight) / scale;
    DI.CtrlMgr.CtrlTip.showResNumAni2(air, x, y, inWords(value), kind, false, prefixes[kind], true);
  }

  private get placeOfLarge(): Component {
    if (!this.largeNumbers) {
      this.largeNumbers = this.air.addChild(new Component());
      this.largeNumbers.setScale(heavyScale, heavyScale);
    }
    return this.largeNumbers;
  }

  private showMark(mark: Mark, x: number, line: number): void {
    if (typeof mark === 'string') DI.CtrlMgr.CtrlTip.showResNumAniIcon(this.markPlace(x, line), mark);
    else this.floatShielded(this.markPlace(x - markWay / 2, line), mark);
  }

  /** Begins where it is asked for: it may be long. */
  private floatShielded(place: Component, value: number): void {
    const words = inWords(value);
    DI.CtrlMgr.CtrlTip.showResNumAni2(place, -ownShift, top, words, NumberKind.shielded, false);
  }

  /** Words that are a picture. They wait until the numbers have gone. */
  showWords(icon: string): void {
    const wait = this.waitFor(this.clearAt);
    if (wait > longestWait) return;
    this.clearAt = frames.now + wait + wordTime;
    this.lines[0] = frames.now + wait + numberLife;
    this.showIn(wait, () => DI.CtrlMgr.CtrlTip.showResNumAniIcon2(this.air, 0, 0, icon));
  }

  /** Takes the lowest lines that are free from a moment on. */
  private takeLines(start: number, count: number): number {
    const { lines } = this;
    const isFree = (line: number): boolean => lines.slice(line, line + count).every(end => end <= start);
    const free = lines.findIndex((_end, line) => line + count <= mostLines && isFree(line));
    const line = Math.max(free, 0);
    lines.fill(start + numberLife, line, line + count);
    return line;
  }

  /** Where the middle of something is that stands above the head, seen from there. @param reach - to either side */
  private middleFor(reach: number): number {
    const nearest = reach + edge;
    return Math.min(Math.max(this.air.x, nearest), fieldWidth - nearest) - this.air.x;
  }

  private markPlace(x: number, line: number): Component {
    const key = `${line} ${x}`;
    const known = this.markPlaces.get(key);
    if (known) return known;
    const place = new Component();
    place.setPosition(x, -line * lineHeight - markLift);
    place.setScale(markScale, markScale);
    this.markPlaces.set(key, place);
    return this.air.addChild(place);
  }

  private waitFor(moment: number): number {
    return Math.max(0, moment - frames.now);
  }

  private showIn(wait: number, show: () => void): void {
    if (wait) this.tools.addDelay(wait, show, this);
    else show();
  }
}

/** How far a number reaches to either side while it pops up. */
function reachOfNumber(value: number, kind: NumberKind): number {
  const width = kind === NumberKind.critical ? criticalDigitWidth : digitWidth;
  return (popScale * width * (prefixes[kind] + inWords(value)).length) / 2;
}

/** The same for a mark that stands beside the middle. */
function reachOfMark({ mark, x }: { mark: Mark; x: number }): number {
  if (typeof mark === 'string') return Math.abs(x) + (popScale * markScale * markWidth) / 2;
  const width = markScale * digitWidth * inWords(mark).length;
  return x - markWay / 2 + (width * (1 + popScale)) / 2;
}

function inWords(value: number): string {
  return Math.abs(value).toLocaleString('en');
}
