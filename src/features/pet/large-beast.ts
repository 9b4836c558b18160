import { boxOf } from '#platform/look/drawings/art-folders';
import type { Picture } from '#platform/ui/picture';

interface Appearance {
  drawing: string;
  /** Lies over the colours of the drawing. */
  tint?: string;
}

const drawings: Readonly<Record<string, Appearance>> = {
  白虎: { drawing: 'beast/白虎' },
  青龙: { drawing: 'company/青龙' },
  朱雀: { drawing: 'company/朱雀' },
  玄武: { drawing: 'company/玄武' },
  麒麟: { drawing: 'board/麒麟' },
  白泽: { drawing: 'board/獬豸' },
  穷奇: { drawing: 'beast/白虎', tint: '#E39A8C' },
  凤凰: { drawing: 'company/朱雀', tint: '#FFE08A' },
  应龙: { drawing: 'company/青龙', tint: '#FFC890' },
  墨麒麟: { drawing: 'board/獬豸', tint: '#6470A0' },
  辟邪: { drawing: 'board/獬豸', tint: '#FFDF96' },
  火麒麟: { drawing: 'board/麒麟' },
};

/** Shows a beast or an illusion by its name, as large as it is admired. Its feet stand on the origin of what holds it. */
export function showLargeBeast(picture: Picture, name: string, scale: number): void {
  const { drawing, tint = '#FFFFFF' } = drawings[name] ?? drawings.白虎;
  const [left, top, width, height] = boxOf(drawing);
  picture.setPosition(left * scale, top * scale);
  picture.setSize(width * scale, height * scale);
  picture.icon = drawing;
  picture.color = tint;
}
