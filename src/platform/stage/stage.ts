import { Container } from 'pixi.js';
import { Signal } from '../signal';
import { displaySize } from '../ui/display-size';
import { fitView, type ViewFit } from './fit-view';
import type { PointerSink } from './pointer-sink';

/**
 * What is drawn, how large it is and who takes the player's touches. It exists without a screen, too: a test
 * adds to the `scene`, calls `resize` and hands pointers to `pointers` itself.
 *
 * ```ts
 * stage.scene.addChild(root.view);
 * stage.pointers = root;
 * stage.resized.add(() => root.setSize(stage.view.width, stage.view.height));
 * ```
 */
export class Stage {
  /** Everything that is drawn, in UI units from the top left corner. */
  readonly scene = new Container({ label: 'scene' });
  /** Raised after the window changed its size and `view` follows it. */
  readonly resized = new Signal();
  pointers: PointerSink | undefined;
  view: ViewFit = fitView(720, 1280);

  /** Fits the view into a window of this size, in CSS pixels. */
  resize(windowWidth: number, windowHeight: number): void {
    // A hidden frame reports no size: the last one stays.
    if (windowWidth <= 0 || windowHeight <= 0) return;
    this.view = fitView(windowWidth, windowHeight);
    displaySize.width = this.view.width;
    displaySize.height = this.view.height;
    this.resized.raise();
  }
}

export const stage = new Stage();
