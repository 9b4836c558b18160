import { guarded } from '#platform/guarded';
import { ToolSet } from '../tool-set';

/** What a screen has started and must not leave behind. All of it ends together. */
export class ScreenSpan {
  readonly toolSet = new ToolSet();
  private undos: (() => void)[] = [];

  /** Keeps what takes something back: a listener, a mark on another object. */
  add(undo: () => void): void {
    this.undos.push(undo);
  }

  end(): void {
    this.toolSet.removeAll();
    const { undos } = this;
    this.undos = [];
    for (const undo of undos) guarded(undo);
  }
}
