/*
 * Checks how marked-up text becomes styled pieces, and how template variables and escaped player
 * texts pass through. `read` flattens a piece into one string, so that a row of the table can list
 * its expected pieces compactly.
 */
import { describe, expect, it } from 'vitest';
import { textStyles } from '../look/text-styles';
import { escapeMarkup, type MarkupOptions, parseMarkup } from './markup';
import { fillTemplate } from './template';

const style = textStyles.onTeal;

/** Returns the visible pieces, each followed by its formatting. */
function read(text: string, options?: MarkupOptions): string[] {
  return parseMarkup(text, style, options).map(piece => {
    const { fill, family, size } = piece.style;
    // Lists differences from the base style; unchanged properties yield `false` or `undefined` and
    // are filtered out.
    const marks = [
      fill !== style.fill && fill,
      family !== style.family && 'bold',
      size !== style.size && size,
      piece.underlined && 'line',
      piece.link,
      piece.picture && `${piece.picture.address} ${piece.picture.width}×${piece.picture.height}`,
    ];
    return [piece.text, ...marks.filter(Boolean)].join('|');
  });
}

describe('markup', () => {
  // Unclosed tags apply to the end, overlapping ones end independently, and unknown tag names stay
  // as text. Web links lose their formatting and web pictures vanish.
  it.each([
    ['[color=#18bc1c]120[/color]元宝', ['120|#18bc1c', '元宝']],
    ['<color=#18bc1c>120</color>元宝', ['120|#18bc1c', '元宝']],
    ["<font color='#18bc1c' size=30>大</font>小", ['大|#18bc1c|30', '小']],
    ['[color=fec13f]金[/color]', ['金|#fec13f']],
    ['[color=gold]金[/color]', ['金']],
    ['[b]粗[u]线[/b]完[/u]。', ['粗|bold', '线|bold|line', '完', '。']],
    ['一<br/>二', ['一', '\n', '二']],
    ['[color=#18bc1c]没有结束', ['没有结束|#18bc1c']],
    ['花[img]ui://公用0/元宝[/img]5', ['花', '|ui://公用0/元宝 34×34', '5']],
    ["<img src='道具_金币' width=40 height='30'/>", ['|道具_金币 40×30']],
    ['[img]https://example.com/a.png[/img]。', ['。']],
    ['【1服】[关山] [constructor] 3<5', ['【1服】[关山] [constructor] 3<5']],
    ['[U][url=event:good+7*2][刀*2][/url][/U]', ['[刀*2]|bold|line|event:good+7*2']],
    ['[url=https://example.com]来[/url]', ['来']],
  ])('%s', (text, pieces) => expect(read(text)).toEqual(pieces));

  it('shows only allowed links', () => {
    const text = '[url=event:equip+1]剑[/url][url=event:goto+1]去[/url]';
    // A refused link keeps its text but loses bold and underline too.
    expect(read(text, { links: ['equip'] })).toEqual(['剑|bold|line|event:equip+1', '去']);
  });
});

it("shows players' texts as they were typed", () => {
  const name = '[color=#ff0000]<b>{num=7}[/color]';
  // Escaping comes before filling the template, otherwise `{num=7}` would turn into 7.
  const [marked, rest] = parseMarkup(fillTemplate(`[u]${escapeMarkup(name)}[/u]！`), style);
  // Takes out U+2060, an invisible word joiner, before comparing.
  expect(marked.text.replaceAll('\u2060', '')).toBe(name);
  expect([marked.style, marked.underlined, rest.text]).toEqual([style, true, '！']);
});

it('replaces variables, uses their defaults and keeps other braces', () => {
  const values = new Map([['num', '12']]);
  // `num` has a value, which wins over the default 5; `time` has none and falls back to 02:00.
  expect(fillTemplate('{num=5}置换 {time=02:00} {num} {0} {剑*2}', values)).toBe(
    '12置换 02:00 12 {0} {剑*2}',
  );
});
