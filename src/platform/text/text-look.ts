import type { TextLook } from '../look/text-styles';

/** Returns the look in another size, with adapted outline and line height. */
export function resizeLook(look: TextLook, size: number | undefined): TextLook {
  if (!size || size === look.size) return look;
  const share = size / look.size;
  const { lineHeight, strokeWidth } = look;
  return {
    ...look,
    size,
    ...(lineHeight && { lineHeight: lineHeight * share }),
    ...(strokeWidth && { strokeWidth: Math.round(strokeWidth * share) }),
  };
}

export function embolden(look: TextLook): TextLook {
  return look.family === 'sans500' ? { ...look, family: 'sans700' } : look;
}
