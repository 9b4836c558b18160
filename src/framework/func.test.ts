/*
 * Calls the static helpers of `Func` and `StringUtil` directly and compares their results. No
 * state is shared between cases, so they can run in any order. The tables passed to `it.each` run
 * one body per row, mixing ordinary input with malformed input.
 */
import { describe, expect, it } from 'vitest';
import { Func } from './func';
import { StringUtil } from './string-util';

describe('Func', () => {
  it('copies records with their defaults and nested values', () => {
    class Goods {
      declare number: number;
      list = [{ refId: 7 }];
      bytes = new Uint8Array(2);
    }
    // The default sits on the prototype and `declare` creates no own field that would hide it.
    // `deepClone` copies only own keys, so `copy.number` reads 5 through the kept prototype.
    Goods.prototype.number = 5;
    const goods = new Goods();
    const copy = Func.deepClone(goods);
    copy.list[0].refId = 8;
    copy.list.push({ refId: 9 });
    expect(goods.list).toEqual([{ refId: 7 }]);
    expect(copy.number).toBe(5);
    // `toBe` compares identity: the bytes are shared, unlike the list above.
    expect(copy.bytes).toBe(goods.bytes);
    expect(Func.deepClone(null)).toBeNull();
  });

  it.each([
    ['97', 97],
    [' 1.5 ', 1.5],
    [3n, 3],
    ['', undefined],
    [null, undefined],
    ['12px', undefined],
    [Number.NaN, undefined],
  ])('converts %o to the number %s', (value, number) => {
    expect(Func.toNum(value)).toBe(number);
    // Only rows that expect `undefined` fall back to 44.
    expect(Func.toNum(value, 44)).toBe(number ?? 44);
  });

  it('parses JSON and query parameters, also malformed ones', () => {
    expect(Func.getJsonDataByStr('{"a":[1]}')).toEqual({ a: [1] });
    expect(Func.getJsonDataByStr('{"a":')).toBeUndefined();
    // The query ends at `#`, so `e=f` is dropped. Each "+" is escaped before parsing, or the token
    // would read "x y==".
    expect(Func.getUrlParams('https://a.b/c?sdk=3&token=x+y==&name=%E5%88%98&bad=%&flag#d?e=f')).toEqual({
      sdk: '3',
      token: 'x+y==',
      name: '刘',
      bad: '%',
      flag: '',
    });
    expect(Func.getUrlParams('https://a.b/c')).toEqual({});
  });

  it.each([
    ['1.2.9', '1.2.10', -1],
    ['2.0.0', '1.9.9', 1],
    ['1.2', '1.2.0', 0],
  ])('compares version %s with %s', (first, second, sign) => {
    // Only the sign matters, as the result is the first differing part's difference: 9 - 10 gives
    // -1. A missing part counts as 0, so 1.2 equals 1.2.0.
    expect(Math.sign(Func.compareVersion(first, second))).toBe(sign);
  });

  it('recognises a well-formed version', () => {
    const versions = ['1.2.3', '1.2', '1.2.3.4', '1..3', '1.2.x', ''];
    expect(versions.filter(version => Func.checkFormatVersion(version, 3))).toEqual(['1.2.3']);
  });

  it('creates unique ids', () => {
    // A null radix selects all 62 characters; radix 2 draws only from the first two, 0 and 1.
    expect(Func.uuid(17, null)).toMatch(/^[0-9A-Za-z]{17}$/);
    expect(Func.uuid(40, 2)).toMatch(/^[01]{40}$/);
    expect(Func.generateUUID()).toMatch(
      /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/,
    );
    expect(new Set(Array.from({ length: 100 }, () => Func.generateUUID())).size).toBe(100);
  });
});

describe('StringUtil', () => {
  it('fills templates without replacing placeholders inside the values', () => {
    expect(StringUtil.format('{0}/{1} {0}', 3, 10)).toBe('3/10 3');
    // Inserted values must stay literal, although `{1}` looks like a placeholder and `$&` is a
    // special pattern in `String.replace`.
    expect(StringUtil.format('{0}对{1}说{2}', '{1}', '$&')).toBe('{1}对$&说{2}');
    expect(StringUtil.formatS('已在阵容%s上阵%s', ['%s'])).toBe('已在阵容%s上阵%s');
  });

  it('formats decimals', () => {
    expect(StringUtil.numbebrToFloatStr(6, 2)).toBe('6.00');
    expect(StringUtil.numbebrToFloatStr(1250 * 0.01, 2, true)).toBe('12.5');
    // Dropping trailing zeros applies to decimals only: 100 must not become 1.
    expect(StringUtil.numbebrToFloatStr(100, 0, true)).toBe('100');
  });

  it('removes emoji and nothing else', () => {
    expect(StringUtil.forbidEmoji('关羽😀 1️⃣2#*👨‍👩‍👧★♥️👍🏽🇨🇳©，！')).toBe('关羽 2#*★©，！');
  });
});
