import { ink } from '../colours';
import { type Box, insetBox } from '../paint/box';
import { down } from '../paint/fill';
import { fitted, type Layer, outline } from '../paint/layer';
import { outlineOf } from './icon-outlines';
import { type Tint, tints } from './tints';

/** The side of the square in which icons are drawn. */
const side = 512;

/** An icon in enamel: an ink outline, a small shadow, and its tint from light to dark. */
export function enamel(icon: string, tint: Tint, box: Box): Layer {
  return fittedIcon(icon, box, path => [
    outline(path, {
      line: ink,
      lineWidth: 0.088 * side,
      shadow: { colour: 'rgba(8, 14, 18, 0.5)', blur: 0.05 * side },
    }),
    outline(path, { fill: down(...tints[tint]) }),
  ]);
}

/** An icon in one colour, for small keys and marks. */
export function flatIcon(icon: string, colour: string, box: Box): Layer {
  return fittedIcon(icon, box, path => [outline(path, { fill: colour })]);
}

/** The outline is looked up when it is drawn: icons may arrive after a picture was asked for. */
function fittedIcon(icon: string, box: Box, layersOf: (path: string) => Layer[]): Layer {
  const roomForOutline = 0.045 * box.width;
  return (context, place) => {
    const path = outlineOf(icon);
    if (path) fitted(side, side, insetBox(box, roomForOutline), layersOf(path))(context, place);
  };
}
