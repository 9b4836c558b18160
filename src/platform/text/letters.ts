import { type Bounds, Graphics, type GraphicsContext } from 'pixi.js';
import { drawText } from './draw-text';
import type { TextLayout } from './text-layout';

/**
 * Display object of a text. Draws the text only when it becomes visible, because code changes most texts of a new
 * screen right away, and others are on pages that are never opened.
 */
export class Letters extends Graphics {
  private unwritten: { readonly layout: TextLayout } | undefined;

  constructor() {
    super({ roundPixels: true });
    this.context.batchMode = 'batch';
  }

  /** Sets the text to draw. Call it again after every change. */
  write(text: { readonly layout: TextLayout }): void {
    this.unwritten = text;
    this.onViewUpdate();
  }

  /** Read by the renderer when it draws. */
  override get context(): GraphicsContext {
    const text = this.unwritten;
    this.unwritten = undefined;
    if (text) drawText(super.context, text.layout);
    return super.context;
  }
  override set context(context: GraphicsContext) {
    super.context = context;
  }

  override get bounds(): Bounds {
    return this.context.bounds;
  }
}
