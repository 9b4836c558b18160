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
/** Marks such as that of a critical blow stand above its number. */
const markHeight = 44;
const markScale = 0.7;
/** From one mark to the next, and to the number that goes with it. */
const markWay = 60;
/** Numbers that follow each other quickly don't hide each other. */
const places = [
  [0, 0],
  [-20, -16],
  [18, -26],
] as const;
/** No number stands nearer to the display's edge, also while it pops up. */
const edge = 122;
const fieldWidth = 720;
/** Numbers stand that far to the right of where they are asked for. */
const ownShift = 30;
/** The upper edge of a line. That of pictures is the same by itself. */
const top = -30;

/**
 * Numbers and words that float up above a fighter's place, one after the other. They stay there while he is elsewhere.
 */
export class FloatingSigns {
  /** When the next number may appear, */
  private freeAt = 0;
  /** and when nothing is left to be read there. */
  private clearAt = 0;
  private count = 0;
  /** Where marks float, by their distances from the middle. */
  private readonly lines = new Map<number, Component>();

  constructor(
    private readonly air: Component,
    private readonly tools: ToolSet,
  ) {}

  showNum(value: number, kind: NumberKind): void {
    if (!value) return;
    const [x, y] = places[this.count++ % places.length];
    const left = this.within(x) - ownShift;
    const wait = this.waitFor(this.freeAt);
    this.freeAt = frames.now + wait + numberTime;
    this.clearAt = frames.now + wait + numberLife;
    this.showIn(wait, () =>
      DI.CtrlMgr.CtrlTip.showResNumAni2(
        this.air,
        left,
        top + y,
        inWords(value),
        kind,
        false,
        prefixes[kind],
        true,
      ),
    );
  }

  /** A mark that belongs to a number. @param hasNeighbour - what a shield has taken stands beside it */
  showIconByUrl(icon: string, hasNeighbour = false): void {
    DI.CtrlMgr.CtrlTip.showResNumAniIcon(this.lineAt(hasNeighbour ? -markWay : 0), icon);
  }

  /** What a shield has taken of a blow. @param hasNeighbour - a mark of the blow stands beside it */
  showAbsorbed(value: number, icon: string, hasNeighbour: boolean): void {
    const { CtrlTip } = DI.CtrlMgr;
    const x = hasNeighbour ? 0 : -markWay / 2;
    const place = this.lineAt(x + markWay);
    CtrlTip.showResNumAniIcon(this.lineAt(x), icon);
    CtrlTip.showResNumAni2(place, -ownShift, top, inWords(value), NumberKind.shielded, false, '', true);
  }

  /** Words that are a picture. They wait until the numbers have gone. */
  showWords(icon: string): void {
    const wait = this.waitFor(this.clearAt);
    if (wait > longestWait) return;
    this.clearAt = frames.now + wait + wordTime;
    this.showIn(wait, () => DI.CtrlMgr.CtrlTip.showResNumAniIcon2(this.air, 0, 0, icon));
  }

  /** A place above the head, or beside that if it is too near to the edge. */
  private within(x: number): number {
    return Math.min(Math.max(this.air.x + x, edge), fieldWidth - edge) - this.air.x;
  }

  private lineAt(x: number): Component {
    const known = this.lines.get(x);
    if (known) return known;
    const line = new Component();
    line.setPosition(this.within(0) + x, -markHeight);
    line.setScale(markScale, markScale);
    this.lines.set(x, line);
    return this.air.addChild(line);
  }

  private waitFor(moment: number): number {
    return Math.max(0, moment - frames.now);
  }

  private showIn(wait: number, show: () => void): void {
    if (wait) this.tools.addDelay(wait, show, this);
    else show();
  }
}

function inWords(value: number): string {
  return Math.abs(value).toLocaleString('en');
}
