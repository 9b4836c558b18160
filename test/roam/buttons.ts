import { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';
import { buttonsIn, isTappable } from '#test/headless/buttons';

/** Buttons that close or go back. */
export const exits = /close|back|return|cancel|main_city|返回|关闭|取消/i;
/** Buttons that trigger an action. */
export const promising =
  /btn_(get|fight|sure|auto|go|up|do|yes|buy|use|receive|reward|challenge)|领取|挑战|出战|开战|升级|一键|扫荡|合成|觉醒|购买|使用|前往|召唤|赠送|点赞|like|确定/;
/** Buttons that only show information. */
export const explaining =
  /help|com_(item|goods|head|skill)|list_(desc|skill|hero)|btn_(rank|discuss|from|nature)/;
/** Buttons that would log out. The random player ignores them. */
const untouched = /切换账号|注销|退出登录|btn_login/;

/** All buttons that a player can tap now. */
export const buttonsOnDisplay = (): UIObject[] =>
  buttonsIn(root).filter(button => !untouched.test(nameOf(button)));

/**
 * The last two names on the path to a button, with its text. Numbers are masked, so that rows of a list share a name.
 */
export function nameOf(button: UIObject): string {
  const names = [...button.selfAndParents()]
    .map(({ name }) => name)
    .filter(name => name && !name.startsWith('ui://'));
  const path = names.slice(0, 2).reverse().join('.');
  return `${path}${button.text ? `「${button.text.slice(0, 12)}」` : ''}`.replace(/[\d.:/万亿]+/g, match =>
    /\d/.test(match) ? '#' : match,
  );
}

/** Whether an object shows a red dot of its own, not one of a button inside it. */
export function isLit(object: UIObject): boolean {
  if (!(object instanceof Component) || !object.shown) return false;
  const hasDot = [...object.controllers].some(
    ([name, { selectedPage }]) =>
      name.includes('红点') && !!selectedPage && !/^(无|否|0)$/.test(selectedPage),
  );
  return hasDot || object.children.some(child => !isTappable(child) && isLit(child));
}
