import { type Element, part, row, shape, text } from '#design';

const maxStars = 10;
const pages = Array.from({ length: maxStars + 1 }, (_, count) => `${count}`);

/** A row of up to ten stars, by the page of the controller 星星. `lb_star` shows the number of further ones. */
export function starRow(name: string, size: number, place: object): Element {
  const stars = pages
    .slice(1)
    .map((_page, at) => shape('star', { width: size, height: size, on: { 星星: pages.slice(at + 1) } }));
  return part(name, { height: size, ...place, pages: { 星星: pages } }, [
    row({ left: 0, right: 0, top: 0, bottom: 0, main: 'centre', live: true }, [
      ...stars,
      text.name('lb_star', '', { margin: [0, 0, 0, 4] }),
    ]),
  ]);
}
