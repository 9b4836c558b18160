import { Container } from 'pixi.js';
import { Signal } from '../signal';
import { displaySize } from '../ui/display-size';
import { fitView, type ViewFit } from './fit-view';
import type { PointerSink } from './pointer-sink';

/**
 * The scene, its size and the receiver of pointer events. Works without a page: tests add objects to `scene`, call
 * `resize` and send pointer events to `pointers` themselves.
 *
 * ```ts
 * stage.scene.addChild(root.view);
 * stage.pointers = root;
 * stage.resized.add(() => root.setSize(stage.view.width, stage.view.height));
 * ```
 */
export class Stage {
  /** Root of all display objects, in UI units from the upper left corner. */
  readonly scene = new Container({ label: 'scene' });
  /** Raised after the window was resized and `view` was updated. */
  readonly resized = new Signal();
  pointers: PointerSink | undefined;
  view: ViewFit = fitView(720, 1280);

  /** Fits the view into a window of this size, in CSS pixels. */
  resize(windowWidth: number, windowHeight: number): void {
    // A hidden frame has no size. Keep the last one.
    if (windowWidth <= 0 || windowHeight <= 0) return;
    this.view = fitView(windowWidth, windowHeight);
    displaySize.width = this.view.width;
    displaySize.height = this.view.height;
    this.resized.raise();
  }
}

export const stage = new Stage();
