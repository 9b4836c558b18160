import { DI } from '#app/controller/di';
import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { jumpTarget } from '#app/game/system-task/jump-targets';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { screensSettled, tap } from './screens';

export { openScreen } from './screens';

/** Component of an open screen. */
export const uiOf = (screen: AnyProxy): Component => screen.ui!.com;

/** Component of the open screen with this class name. */
export const screen = (name: string): Component => uiOf(UIMgr.instance.getProxyByName(name)!);

/** Component of the current tab of a screen. */
export const tabOn = (name: string): Component => UIMgr.instance.getProxyByName(name)!.ui!.runingTab!.com;

/** Whether a screen is open, by its class name. */
export const isOpen = (name: string): boolean => !!UIMgr.instance.getProxyByName(name)?.isLoad;

/** Visible rows of a list. */
export const rowsOf = (com: Component, list = 'list'): Component[] =>
  com.tm(list, List).children.filter(({ visible }) => visible) as Component[];

/** Confirms the open question and returns its text. */
export const agree = (): Promise<string> => answer('按钮_确定');

/** Declines the open question and returns its text. */
export const refuse = (): Promise<string> => answer('按钮_取消');

async function answer(key: string): Promise<string> {
  await screensSettled();
  const dialog = screen('ProxyTip');
  const question = ['文本_内容', '富文本_内容'].map(name => dialog.tm(name)).find(({ shown }) => shown)!.text;
  await tap(dialog.tm(key));
  return question;
}

const editorOfTeams = () => uiOf(DI.CtrlMgr.CtrlHero.heroFormation);

/** Starts the battle with the current team of the formation screen. */
export const fightWithTeam = (): Promise<void> => tap(editorOfTeams().tm('btn_fight'));

/** Starts the battle with the team that the formation screen suggests. */
export async function fightWithProposedTeam(): Promise<void> {
  await screensSettled();
  await tap(editorOfTeams().tm('btn_auto'));
  await fightWithTeam();
}

/** Opens a function like its button does, even if the player hasn't unlocked it. */
export async function openFunction(id: eCARD_FUNCTION_TYPE, parameter?: unknown): Promise<void> {
  await jumpTarget(id)!({ id: 0, parameter });
  await screensSettled();
}
