import type { UIObject } from '#platform/ui/ui-object';

/** Milliseconds between two steps. */
export const sealInterval = 200;

/** Number of camps: 魏, 蜀, 吴, 神 and 魔. */
const camps = 5;
const restTurns = 7;

/** Seal of a relief who can count for several camps. It runs through all of them and pauses at the selected one. */
export class TurningSeal {
  private shown = 1;
  private rested = 1;

  constructor(private readonly seal: UIObject) {}

  turn(camp: number): void {
    if (this.shown === camp && ++this.rested % restTurns) return;
    this.shown = (this.shown % camps) + 1;
    this.seal.setSelectedIndex('阵容', this.shown);
  }
}
