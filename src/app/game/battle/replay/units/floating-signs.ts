import type { ToolSet } from '#framework/tool-set';
import { frames } from '#platform/time/time';
import { Component } from '#platform/ui/component';
import { DI } from '../../../../controller/di';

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

/** Between two signs that appear on their own, in milliseconds. */
const interval = 100;
const lineHeight = 42;
/** How long a sign keeps its line to itself, in milliseconds. */
const lineTime = 650;
/** Nearer to the middle of the field, so that no number leaves the display. */
const inwards = 14;
/** Numbers stand that far to the right of where they are asked for. */
const ownShift = 30;
/** The upper edge of a line. That of pictures is the same by itself. */
const top = -30;

/** Gives each sign a line. What appears at nearly the same time stands above each other. */
class LineCount {
  private line = 0;
  private newestAt = Number.NEGATIVE_INFINITY;

  constructor(private readonly first: number) {}

  take(): number {
    const { now } = frames;
    this.line = now - this.newestAt < lineTime ? this.line + 1 : this.first;
    this.newestAt = now;
    return this.line;
  }
}

/**
 * Numbers and marks that float up above a fighter's place, and words above them. They stay there while he is elsewhere.
 */
export class FloatingSigns {
  private readonly lines: Component[] = [];
  private readonly numbers = new LineCount(0);
  private readonly words = new LineCount(2);
  private waiting = 0;

  constructor(
    private readonly air: Component,
    private readonly isLeft: boolean,
    private readonly tools: ToolSet,
  ) {}

  /** A staggered number waits for the signs before it. */
  showNum(value: number, kind: NumberKind, staggered = false): void {
    if (!value) return;
    const words = Math.abs(value).toLocaleString('en');
    const x = (this.isLeft ? inwards : -inwards) - ownShift;
    const line = this.lineAt(this.numbers.take());
    const show = (): void =>
      DI.CtrlMgr.CtrlTip.showResNumAni2(line, x, top, words, kind, false, prefixes[kind], true);
    if (staggered) this.stagger(show);
    else show();
  }

  showIconByUrl(icon: string): void {
    const line = this.lineAt(this.numbers.take());
    this.stagger(() => DI.CtrlMgr.CtrlTip.showResNumAniIcon(line, icon));
  }

  /** Words that are a picture. */
  showWords(icon: string): void {
    DI.CtrlMgr.CtrlTip.showResNumAniIcon2(this.lineAt(this.words.take()), 0, 0, icon);
  }

  private lineAt(index: number): Component {
    let line = this.lines[index];
    if (!line) {
      line = new Component();
      line.y = -index * lineHeight;
      this.lines[index] = this.air.addChild(line);
    }
    return line;
  }

  private stagger(show: () => void): void {
    this.waiting++;
    const appear = (): void => {
      this.waiting--;
      show();
    };
    this.tools.addDelay(this.waiting * interval, appear, this);
  }
}
