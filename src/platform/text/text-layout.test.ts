/*
 * Checks wrapping, cutting and shrinking by joining the characters of each line into a string, and
 * checks baselines by the positions of the units. Widths are multiples of the font size, which is
 * the width of one Chinese character, so the expected lines can be counted by hand.
 */
import { describe, expect, it } from 'vitest';
import { textStyles } from '../look/text-styles';
import { shrinkText } from './shrink-text';
import { type LayoutOptions, layOut, type TextLayout } from './text-layout';

const style = textStyles.second;
const em = style.size;

function linesOf({ lines }: TextLayout): string[] {
  return lines.map(({ units }) => units.map(({ character }) => character).join(''));
}

function linesIn(text: string, characters: number, tooLong: LayoutOptions['tooLong'] = 'wrap'): string[] {
  return linesOf(layOut([{ text, style }], { width: characters * em, tooLong }));
}

describe('a text that is longer than its line', () => {
  // In the second row, four characters fill the line and the comma is the fifth. No line may break
  // before it, so the break moves back by one and 队 is carried over with it.
  it.each([
    ['breaks between any two characters', '北地商队入城', 4, ['北地商队', '入城']],
    ['begins no line with a closing mark', '北地商队，入城', 4, ['北地商', '队，入城']],
    ['ends no line with an opening mark', '北地商（队）入城', 4, ['北地商', '（队）入', '城']],
    ['keeps numbers and their signs whole', '共需12,345.6%粮草', 5.5, ['共需', '12,345.6%', '粮草']],
    ['keeps words whole and lets blanks stand out', 'come back soon', 5.5, ['come back ', 'soon']],
    ['breaks a word that is longer than a line', 'Remembrance', 3, ['Reme', 'mbra', 'nce']],
    ['breaks where it is told to', '北地\n\n商队', 4, ['北地', '', '商队']],
  ])('%s', (_, text, width, lines) => expect(linesIn(text, width)).toEqual(lines));

  it('ends each cut line with an ellipsis', () => {
    // Each paragraph is cut on its own: the first gives up its fourth character for the ellipsis,
    // while the second fits and stays whole.
    expect(linesIn('北地商队入城\n入城', 4, 'cut')).toEqual(['北地商…', '入城']);
  });

  it('shrinks only as much as necessary, and is cut before it becomes unreadable', () => {
    const shrink = (text: string, width: number, height: number) =>
      shrinkText([{ text, style }], { width: width * em, height });
    const smaller = shrink('北地商队入城了', 6, 38);
    expect(linesOf(smaller)).toEqual(['北地商队入城了']);
    // The lower limit fails if the size drops further than the first step at which seven
    // characters fit.
    expect(smaller.width).toBeGreaterThan(5 * em);
    expect(smaller.width).toBeLessThanOrEqual(6 * em);
    expect(linesOf(shrink('北地商队入城了', 6, 80)), 'two lines before small letters').toHaveLength(2);
    expect(linesOf(shrink('北'.repeat(100), 6, 38))[0]).toMatch(/北…$/);
  });
});

it('aligns pieces of different sizes at one baseline, with enough space for the highest', () => {
  const large = { ...style, size: 52 };
  const picture = { address: '', width: 100, height: 100 };
  // Without `tooLong` nothing wraps, so a width of 0 still gives a single line.
  const [line] = layOut(
    [
      { text: '小', style },
      { text: '大', style: large },
      { text: '', style, picture },
    ],
    { width: 0 },
  ).lines;
  const [small, big, image] = line.units;
  expect(small.y).toBe(big.y);
  expect(big.x).toBe(em);
  expect(image.y, 'the highest reaches from edge to edge').toBe(0);
  // The picture extends beyond both texts above and below the baseline, so it alone sets the
  // height.
  expect(line.height).toBeCloseTo(100);
});
