import { DI } from '#app/controller/di';
import type { CmdChatContent } from '#app/generated/messages';
import { Utils } from '#app/utils/utils';
import { escapeMarkup } from '#platform/text/markup';

/**
 * What players can mean by what they type. Each may stand in a text whose markup has been made harmless, which puts an
 * invisible character behind its brackets.
 */
const joiner = '\u2060?';
const name = '[\\u4E00-\\u9FA5A-Za-z0-9]';
const faces = /#(\d{1,2})#/g;
const equipment = new RegExp(`\\{${joiner}(${name}{1,10})\\}`, 'g');
const goods = new RegExp(`\\{${joiner}(${name}{1,10})\\*(\\d+)\\}`, 'g');
const mentions = new RegExp(`\\[${joiner}u\\](@${name}{1,12})\\[${joiner}/u\\]`, 'g');

/** Characters that nobody sees, but that could turn words around or hide them. */
const invisible = /[\p{Cc}\p{Cf}\p{Zl}\p{Zp}]+/gu;

/** So many faces can stand in one message. */
export const mostFaces = 5;

export function getEmojiNum(text: string): number {
  return text.match(faces)?.length ?? 0;
}

export function checkIsEmoji(shown: string): boolean {
  return /\[img\].*?\[\/img\]/.test(shown);
}

// What the tables don't know stays as it was typed.

/** `#7#` is a face. */
export function parseEmoji(text: string): string {
  return text.replace(faces, (typed, number) => {
    const row = DI.Ref.RefMgrchatFaceRef.getRef('refId', Number(number));
    return row ? `[img]ui://聊天/${row.faceIcon.replace(/\.\w+$/, '')}[/img]` : typed;
  });
}

/** `{青龙剑}` leads to a piece of equipment. */
export function parseEquip(text: string): string {
  return text.replace(equipment, (typed, name) => {
    const row = DI.Ref.RefMgrequipmentRef.getRef('name', name);
    return row ? link(`equip+${row.refId}`, name, row.precious) : typed;
  });
}

/** `{求贤令*10}` leads to goods. */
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
 * Makes rich text of what a player has typed. Only faces, mentions, and names of equipment and goods come to life:
 * all other markup shows as it was written, so that nobody can lay links or pictures before others.
 */
export function parseCmdChatMsgToShow(typed: string): string {
  const harmless = escapeMarkup(typed.replace(invisible, ' ')).replace(mentions, '[u]$1[/u]');
  return parseGood(parseEquip(parseEmoji(harmless)));
}

/** The rich text of any message: notices and shares are the server's own markup. */
export function textOf({
  msg,
  sender,
  chatType,
}: Pick<CmdChatContent, 'msg' | 'sender' | 'chatType'>): string {
  if (!sender) return parseJsonContent(msg);
  return chatType ? msg : parseCmdChatMsgToShow(msg);
}

/** A text, or where it is a template with its parameters, the template filled in. */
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
