import { component, type Element, part, shape } from '#design';
import { beautiesStage, beautyStage, ployStage } from './companions';
import { hpWidget } from './hp-widget';

/** x of the battlefield's centre. */
const middle = 360;

/** Position of the feet of the left team's fighters, by location. The right team is mirrored. */
const feet = [
  [254, 668],
  [254, 898],
  [108, 556],
  [108, 786],
  [108, 1016],
] as const;

/** Distance from the feet to the top of the head, where numbers appear. */
const head = 228;
const slotWidth = 120;

function slot(side: 'L' | 'R', location: number): Element {
  const [x, y] = feet[location - 1];
  const place = { left: side === 'L' ? x : 2 * middle - x, top: y - head, width: slotWidth, height: 200 };
  return part(`pos${side}${location}`, place, [
    part('di', { left: 0, top: 0, width: 168, height: 56, hidden: true }, [
      shape(side === 'L' ? 'placeOurs' : 'placeTheirs', {
        width: 138,
        height: 44,
        centre: 'both',
      }),
    ]),
    point('pos', 0, head),
    hpWidget(side === 'L' ? 'ours' : 'theirs'),
    part('touchCom', { left: -72, top: 30, width: 144, height: 206 }, []),
  ]);
}

/** A position for effects and figures that code adds. */
function point(name: string, left: number, top: number): Element {
  return part(name, { left, top, width: 1, height: 1 }, []);
}

/** x of effects for the whole field, the left and the right side. `…_D` lies below the fighters. */
const parts = { posM: middle, posLM: 157, posRM: 2 * middle - 157 };
const partsHeight = 800;

/** 200 pixels higher than the display: the battle moves its centre down by 100, so that the upper edges match. */
export default component({ width: 720, height: 1280 + 2 * 100 }, [
  ...Object.entries(parts).map(([name, x]) => point(`${name}_D`, x, partsHeight)),
  ...[3, 1, 4, 2, 5].flatMap(location => [slot('L', location), slot('R', location)]),
  ...Object.entries(parts).map(([name, x]) => point(name, x, partsHeight)),
  point('skillEffect', 0, 0),
  beautyStage(),
  ployStage(),
  beautiesStage(),
]);
