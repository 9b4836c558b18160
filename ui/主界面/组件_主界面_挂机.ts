import { column, component, type Element, part, picture, shape, stack } from '#design';
import { barHeight, buttonsHeight, landHeight, roadHeight } from '../征战/view';
import { slot } from './march-slot';

/** Folders of the landscapes, in the order of their scene ids. */
const lands = ['plain', 'tomb', 'forest', 'grassland', 'river', 'desert', 'snow'];

/** Designed size. Code scales the landscape to the free height of the display. */
const land = { left: 0, top: 0, width: 720, height: 520 };

/** Width after which a scrolling layer repeats, in pixels. */
const loop = 9600;

/** A scrolling layer. It consists of four tiles, each half as wide as `loop`. */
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

/** Home view of the idle campaign: the player's team marches and meets enemies. */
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
    // Drawing order from back to front, and from right to left, so that no fighter covers another one's speech bubble.
    [1, 3, 5, 2, 4].flatMap(place => [slot('R', place), slot('L', place)]),
  ),
  part('前景', land, []),
  column({ left: 0, right: 0, top: 0, bottom: barHeight + buttonsHeight }, [
    stack({ grow: landHeight }, [shape('silk', { name: 'effect', alpha: 0 })]),
    stack({ grow: roadHeight }, []),
  ]),
  // Covers the area below the landscape.
  shape('strip', { name: 'ground', left: 0, right: 0, top: landHeight, bottom: 0 }),
]);
