import type { TextStyle } from '../look/text-styles';

/** Returns the style in another size, with adapted outline and line height. */
export function resizeStyle(style: TextStyle, size: number | undefined): TextStyle {
  if (!size || size === style.size) return style;
  const share = size / style.size;
  const { lineHeight, strokeWidth } = style;
  return {
    ...style,
    size,
    ...(lineHeight && { lineHeight: lineHeight * share }),
    ...(strokeWidth && { strokeWidth: Math.round(strokeWidth * share) }),
  };
}

export function embolden(style: TextStyle): TextStyle {
  return style.family === 'sans500' ? { ...style, family: 'sans700' } : style;
}
