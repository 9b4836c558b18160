import { FillGradient, Text, type TextStyleOptions } from 'pixi.js';
import { fontStack } from '../look/fonts';
import { type TextLook, type TextStyleName, textStyles } from '../look/text-styles';
import type { PageChange, TextChild } from './design-data';
import { defineKind } from './factory';
import { UIObject } from './ui-object';

/** A line or a paragraph in one of the skin's text styles. */
export class Label extends UIObject<Text> {
  private currentStyle: TextStyleName = 'body';
  size: number | undefined;
  align: NonNullable<TextChild['align']> = 'left';

  constructor() {
    super(new Text({ resolution: 2 }));
  }

  override get text(): string {
    return this.view.text;
  }
  override set text(text: string) {
    this.view.text = text;
  }

  get style(): TextStyleName {
    return this.currentStyle;
  }
  set style(style: TextStyleName) {
    this.currentStyle = style;
    this.view.style = styleOptions(textStyles[style], this.size);
  }

  override applyChange(change: PageChange): void {
    if (change.style) this.style = change.style;
    super.applyChange(change);
  }
}

function styleOptions(look: TextLook, size = look.size): TextStyleOptions {
  const { fill } = look;
  return {
    fontFamily: fontStack(look.family),
    fontSize: size,
    letterSpacing: look.letterSpacing ?? 0,
    fill:
      typeof fill === 'string'
        ? fill
        : new FillGradient({
            type: 'linear',
            start: { x: 0, y: 0.2 },
            end: { x: 0, y: 0.85 },
            colorStops: fill.map((color, index) => ({ offset: index / (fill.length - 1), color })),
            textureSpace: 'local',
          }),
    ...(look.stroke
      ? { stroke: { color: look.stroke, width: look.strokeWidth ?? 0, join: 'round' as const } }
      : {}),
  };
}

defineKind('text', data => {
  const label = new Label();
  label.size = data.size;
  label.align = data.align ?? 'left';
  label.style = data.style;
  label.text = data.text;
  return label;
});
