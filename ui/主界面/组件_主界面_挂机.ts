import { column, component, type Element, part, picture, shape, stack } from '#design';
import { barHeight, buttonsHeight, landHeight, roadHeight } from '../征战/view';
import { slot } from './march-slot';

/** The lands by the ids of their scenes. */
const lands = ['plain', 'tomb', 'forest', 'grassland', 'river', 'desert', 'snow'];

/** As large as lands are drawn. On the display they are as high as there is room for them. */
const land = { left: 0, top: 0, width: 720, height: 520 };

/** After so many pixels each layer begins anew. Each half of that repeats its drawing whole. */
const loop = 9600;

/** A layer that moves: four halves side by side, so that it never ends at the right. */
function layer(name: string, number: number, drawingWidth = 960): Element {
  const half = loop / 2;
  const drawings = Array.from({ length: half / drawingWidth }, (_, index) =>
    picture('', { ...land, left: index * drawingWidth, width: drawingWidth }),
  );
  const tiles = [1, 2, 3, 4].map((tile, index) =>
    part(`back${number}_${tile}`, { ...land, left: index * half, width: half }, drawings),
  );
  return part(name, { ...land, width: 2 * loop }, tiles);
}

/** The own team marches through a land, and through whoever stands in its way. */
export default component({ width: 720, height: 1280 }, [
  part('scence', { ...land, pages: { 类型: lands } }, [
    picture('sky', '', {
      ...land,
      when: { 类型: Object.fromEntries(lands.map(name => [name, { icon: `march/${name}-1` }])) },
    }),
    layer('背景', 1),
    layer('远景', 2),
    layer('中景', 3, 1200),
    layer('地表', 4),
  ]),
  part(
    'team',
    land,
    // From back to front, and from right to left, so that nobody stands before the words of the next one.
    [1, 3, 5, 2, 4].flatMap(place => [slot('R', place), slot('L', place)]),
  ),
  part('前景', land, []),
  column({ left: 0, right: 0, top: 0, bottom: barHeight + buttonsHeight }, [
    stack({ grow: landHeight }, [shape('silk', { name: 'effect', alpha: 0 })]),
    stack({ grow: roadHeight }, []),
  ]),
  // Below the land.
  shape('strip', { name: 'ground', left: 0, right: 0, top: landHeight, bottom: 0 }),
]);
