import { boxOf } from '#platform/look/drawings/art-folders';
import { companions } from '#platform/look/figure/companions';
import type { Picture } from '#platform/ui/picture';

/** Shows a large beast or illusion by its name. Its feet are at the origin of the picture's parent. */
export function showLargeBeast(picture: Picture, name: string, scale: number): void {
  const { drawing, tint = '#FFFFFF' } = companions[name] ?? companions.白虎!;
  const [left, top, width, height] = boxOf(drawing);
  picture.setPosition(left * scale, top * scale);
  picture.setSize(width * scale, height * scale);
  picture.icon = drawing;
  picture.color = tint;
}
