import { DI } from '#app/controller/di';
import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { jumpTarget } from '#app/game/system-task/jump-targets';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { screensSettled, tap } from './screens';

export { openScreen } from './screens';

/** What is seen of an open screen. */
export const uiOf = (screen: AnyProxy): Component => screen.ui!.com;

/** What is seen of the open screen whose class has this name. */
export const screen = (name: string): Component => uiOf(UIMgr.instance.getProxyByName(name)!);

/** What is seen of the tab that this screen shows. */
export const tabOn = (name: string): Component => UIMgr.instance.getProxyByName(name)!.ui!.runingTab!.com;

/** Whether a screen is open, by its class name. */
export const isOpen = (name: string): boolean => !!UIMgr.instance.getProxyByName(name)?.isLoad;

/** The rows of a list that are in view. */
export const rowsOf = (com: Component, list = 'list'): Component[] =>
  com.tm(list, List).children.filter(({ visible }) => visible) as Component[];

/** Agrees to what the player is asked, and gives the question. */
export const agree = (): Promise<string> => answer('按钮_确定');

/** Refuses what the player is asked, and gives the question. */
export const refuse = (): Promise<string> => answer('按钮_取消');

async function answer(key: string): Promise<string> {
  await screensSettled();
  const dialog = screen('ProxyTip');
  const question = ['文本_内容', '富文本_内容'].map(name => dialog.tm(name)).find(({ shown }) => shown)!.text;
  await tap(dialog.tm(key));
  return question;
}

const editorOfTeams = () => uiOf(DI.CtrlMgr.CtrlHero.heroFormation);

/** Fights with the team that stands in the editor of teams. */
export const fightWithTeam = (): Promise<void> => tap(editorOfTeams().tm('btn_fight'));

/** Fights with the team that the editor of teams proposes. */
export async function fightWithProposedTeam(): Promise<void> {
  await screensSettled();
  await tap(editorOfTeams().tm('btn_auto'));
  await fightWithTeam();
}

/** Opens a function as its button does, whatever the player has reached. */
export async function openFunction(id: eCARD_FUNCTION_TYPE, parameter?: unknown): Promise<void> {
  await jumpTarget(id)!({ id: 0, parameter });
  await screensSettled();
}
