/*
 * Builds a marker and a row of camp buttons from the same origin, size and gap, so that the
 * controller 阵型 can move the marker to the chosen camp's button.
 */
import { customButton, type Element, part, row, shape } from '#design';
import { campNames, seals } from '../公用0组件/camp-seal';

const size = 46;
const gap = 24;

/** Filter buttons for the camps. */
export function campFilter({ left, top }: { left: number; top: number }): Element[] {
  // Same step as in the row below: the third camp gets x = 2 * (46 + 24) = 140.
  const places = campNames.map((name, at) => [name, { x: at * (size + gap) }]);
  return [
    part('com', { left, top, width: size, height: size, pages: { 阵型: campNames } }, [
      shape('campChosen', { width: size, height: size, when: { 阵型: Object.fromEntries(places) } }),
    ]),
    row(
      { left, top, gap },
      seals.map((seal, at) => customButton(`btn_${at}`, { width: size, height: size }, [shape(seal)])),
    ),
  ];
}
