import { DI } from '#app/controller/di';
import type { CmdChatContent } from '#app/generated/messages';
import { Utils } from '#app/utils/utils';
import { escapeMarkup } from '#platform/text/markup';

/** Patterns in typed text. `escapeMarkup` adds an invisible character after each bracket, which `joiner` matches. */
const joiner = '\u2060?';
const name = '[\\u4E00-\\u9FA5A-Za-z0-9]';
const faces = /#(\d{1,2})#/g;
const equipment = new RegExp(`\\{${joiner}(${name}{1,10})\\}`, 'g');
const goods = new RegExp(`\\{${joiner}(${name}{1,10})\\*(\\d+)\\}`, 'g');
const mentions = new RegExp(`\\[${joiner}u\\](@${name}{1,12})\\[${joiner}/u\\]`, 'g');

/** Invisible characters, which could reverse or hide text. */
const invisible = /[\p{Cc}\p{Cf}\p{Zl}\p{Zp}]+/gu;

/** Maximum number of emojis in a message. */
export const maxEmojis = 5;

export function getEmojiNum(text: string): number {
  return text.match(faces)?.length ?? 0;
}

export function checkIsEmoji(shown: string): boolean {
  return /\[img\].*?\[\/img\]/.test(shown);
}

// Names and numbers without a table row stay plain text.

/** Converts `#7#` to an emoji. */
export function parseEmoji(text: string): string {
  return text.replace(faces, (typed, number) => {
    const row = DI.Ref.RefMgrchatFaceRef.getRef('refId', Number(number));
    return row ? `[img]ui://聊天/${row.faceIcon.replace(/\.\w+$/, '')}[/img]` : typed;
  });
}

/** Converts `{青龙剑}` to a link to equipment. */
export function parseEquip(text: string): string {
  return text.replace(equipment, (typed, name) => {
    const row = DI.Ref.RefMgrequipmentRef.getRef('name', name);
    return row ? link(`equip+${row.refId}`, name, row.precious) : typed;
  });
}

/** Converts `{求贤令*10}` to a link to goods. */
export function parseGood(text: string): string {
  return text.replace(goods, (typed, name, count) => {
    const row = DI.Ref.RefMgritemRef_2.getRef('name', name) ?? DI.Ref.RefMgritemRef_30.getRef('name', name);
    return row ? link(`good+${row.refId}*${count}`, `${name}*${count}`, row.order) : typed;
  });
}

function link(target: string, name: string, quality = 0): string {
  return `[color=${Utils.getItemColor(quality)}][url=event:${target}][${name}][/url][/color]`;
}

/**
 * Converts typed text to rich text with emojis, mentions, and links to equipment and goods. Escapes all other markup,
 * so that players can't send their own links or images.
 */
export function parseCmdChatMsgToShow(typed: string): string {
  const harmless = escapeMarkup(typed.replace(invisible, ' ')).replace(mentions, '[u]$1[/u]');
  return parseGood(parseEquip(parseEmoji(harmless)));
}

/** Rich text of a message. Notices and shares contain markup of the server. */
export function textOf({
  msg,
  sender,
  chatType,
}: Pick<CmdChatContent, 'msg' | 'sender' | 'chatType'>): string {
  if (!sender) return parseJsonContent(msg);
  return chatType ? msg : parseCmdChatMsgToShow(msg);
}

/** Fills in a template such as `{"content":"%s","param":["…"]}`. Returns other texts unchanged. */
export function parseJsonContent(text: string): string {
  const template = readTemplate(text);
  if (!template) return text;
  const left = [...template.param];
  return template.content.replace(/%\w/g, placeholder => String(left.shift() ?? placeholder));
}

function readTemplate(text: string): { content: string; param: unknown[] } | undefined {
  if (!text.startsWith('{')) return undefined;
  try {
    const { content, param } = JSON.parse(text);
    return typeof content === 'string' ? { content, param: [param ?? []].flat() } : undefined;
  } catch {
    return undefined;
  }
}
