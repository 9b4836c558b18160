import { type Bounds, Graphics, type GraphicsContext } from 'pixi.js';
import { drawText } from './draw-text';
import type { TextLayout } from './text-layout';

/**
 * Display object of a text. Draws the text only when it becomes visible, because code changes most texts of a new
 * screen right away, and others are on pages that are never opened.
 */
export class TextGraphics extends Graphics {
  private undrawn: { readonly layout: TextLayout } | undefined;

  constructor() {
    super({ roundPixels: true });
    this.context.batchMode = 'batch';
  }

  /** Sets the text to draw. Call it again after every change. */
  setText(text: { readonly layout: TextLayout }): void {
    this.undrawn = text;
    this.onViewUpdate();
  }

  /** Read by the renderer when it draws. */
  override get context(): GraphicsContext {
    const text = this.undrawn;
    this.undrawn = undefined;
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
