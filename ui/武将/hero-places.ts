/*
 * Builds two pages of the controller 标签, each with a line of help and three places in a row.
 */
import { button, column, type Element, paragraph, row, use } from '#design';
import { inside } from '../公用0组件/cell';

/** Where books and immortal weapons lie. */
export function heroPlaces(): Element[] {
  return [
    places('兵书', 'war', '按钮_战法说明', '研读兵书，习得主动与被动战法。'),
    places('神兵', 'immportals_', '按钮_神兵_说明', '佩戴神兵，激发武将的专属之力。'),
  ];
}

function places(page: string, name: string, help: string, words: string): Element {
  // The index is appended to `name`, which gives `war0` to `war2` and `immportals_0` to
  // `immportals_2`.
  return column({ ...inside(0), gap: 26, padding: [20, 8], on: { 标签: page } }, [
    row({ gap: 16 }, [paragraph(words, { grow: 1, size: 24 }), button.help(help)]),
    row(
      { main: 'around' },
      [0, 1, 2].map(at => use(`${name}${at}`, 'ui://武将/组件_武将信息_位置')),
    ),
  ]);
}
