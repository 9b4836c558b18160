import { type Bounds, Graphics, type GraphicsContext } from 'pixi.js';
import { drawText } from './draw-text';
import type { TextLayout } from './text-layout';

/**
 * What a text is drawn on. It is drawn when it is first seen, however often it changed before: code writes most texts
 * of a screen anew as soon as they are made, and others stand on pages that nobody opens.
 */
export class Letters extends Graphics {
  private unwritten: { readonly layout: TextLayout } | undefined;

  constructor() {
    super({ roundPixels: true });
    this.context.batchMode = 'batch';
  }

  /** Shows a text as it is laid out by then. To be called again when it has changed. */
  write(text: { readonly layout: TextLayout }): void {
    this.unwritten = text;
    this.onViewUpdate();
  }

  /** The renderer asks for it when it draws what has changed. */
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
