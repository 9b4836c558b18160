/*
 * Checks how typed chat text turns into what players see. The text goes through the chat
 * conversion and then the platform's markup parser, and the resulting pieces are written out as a
 * readable string for comparison. The services and tables must be loaded first, because emojis and
 * equipment are looked up by number or name.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { textStyles } from '#platform/look/text-styles';
import { parseMarkup } from '#platform/text/markup';
import { startServices } from '#test/net/in-process-server';
import { checkIsEmoji, getEmojiNum, parseCmdChatMsgToShow, parseJsonContent, textOf } from './chat-markup';

beforeAll(async () => {
  await startServices();
  await DI.Ref.preload('chatFaceRef', 'equipmentRef');
});

/** Converts a typed text to a readable form of what players see, including link targets. */
function shown(typed: string): string {
  // Parsing the result again shows whether markup really takes effect, which comparing the
  // converted strings wouldn't.
  const pieces = parseMarkup(parseCmdChatMsgToShow(typed), textStyles.body);
  return pieces
    .map(({ text, picture, link, underlined }) => {
      if (picture) return `(${picture.address})`;
      // Drops the invisible joiners that escaping puts after brackets, so that expected texts can
      // be written as typed.
      const words = text.replaceAll('\u2060', '');
      return link ? `${words}→${link}` : underlined ? `_${words}_` : words;
    })
    .join('');
}

// `#99#` fits the pattern but has no table row, and `#123#` has too many digits. Both stay as
// typed.
it.each([
  ['早！#7#', '早！(ui://聊天/表情_7)'],
  ['#99# #123#', '#99# #123#'],
  ['要{求贤令*10}', '要[求贤令*10]→event:good+200001*10'],
  ['{没有的东西*3}{也没有}', '{没有的东西*3}{也没有}'],
  ['[u]@云长[/u] 在吗', '_@云长_ 在吗'],
])('%s shows emojis, mentions and links', (typed, expected) => {
  expect(shown(typed)).toBe(expected);
});

// Covers links, images, HTML, styles, an underlined text without @, a server template and a very
// long text.
it.each([
  '[url=event:noticeGuild+7]点我[/url]',
  "<a href='event:battle+1'>点我</a>",
  '[img]http://example.com/a.png[/img]',
  "<img src='x'/><br/>",
  '[color=#ffffff]看不见[/color][size=80]大[/size]',
  '[u]不是名字[/u]',
  '{"content":"%s","param":["[b]x[/b]"]}',
  '长'.repeat(1000),
])('%s stays plain text', typed => {
  expect(shown(typed)).toBe(typed);
});

it('replaces control characters that could reverse or hide text', () => {
  // A line break counts as a control character too and becomes a space.
  expect(shown('甲\u202E乙\u0000丙\n丁\u200B')).toBe('甲 乙 丙 丁 ');
});

it('accepts markup only in notices and shares', () => {
  const msg = '[b]捷报[/b]';
  // In order: a notice without sender, a share, and an ordinary message, the only one whose markup
  // is escaped.
  const texts = [{ sender: null }, { chatType: 3 }, {}].map(more =>
    textOf({ msg, sender: {} as never, chatType: 0, ...more }),
  );
  expect(texts.map(text => text === msg)).toEqual([true, true, false]);
});

it('counts emojis and detects images', () => {
  // Adjacent emojis count separately, while ` 3#` lacks its opening sign: 1, 2 and 4 make three.
  expect(getEmojiNum('#1##2# 3# #4#')).toBe(3);
  expect([checkIsEmoji('[img]a[/img]'), checkIsEmoji('[img]a')]).toEqual([true, false]);
});

// Texts that aren't a template object, including broken JSON, come back unchanged.
it.each([
  ['{"content":"%s 攻下 %s","param":["玄德","洛阳"]}', '玄德 攻下 洛阳'],
  ['123', '123'],
  ['null', 'null'],
  ['{坏的', '{坏的'],
])('fills templates: %s', (text, filled) => {
  expect(parseJsonContent(text)).toBe(filled);
});
