import { DI } from '#app/controller/di';
import { closeIfOpen } from '#app/utils/close-if-open';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { GearTabs } from '../gear/gear-tabs';

/** What the player chooses a gem for. */
export enum GemListGemType {
  /** To wear it. */
  GEM_PUT_ON = 0,
  /** To make another one of it. */
  GEM_CHOOSE = 1,
  /** The kind that it is to become. */
  GEM_CHOOSE_LEVEL = 2,
}

export interface GemListGemMsg {
  type: GemListGemType;
  /** The place in the mount of a hero. */
  pos?: number;
  monsterUid?: Int64;
  /** The level of a gem that becomes another one, and its kind. */
  level?: number;
  levelrefId?: number;
  /** The family that is shown first. */
  chooseTab?: string;
}

/** The tabs of the families, with the one that was asked for. */
export function showFamilies(com: Component, { chooseTab }: GemListGemMsg, changed: () => void): GearTabs {
  const names = DI.ModelMgr.ModelGem.getGemAllTypeRef().map(({ name }) => name);
  const tabs = new GearTabs(com.tm('list_tab', List), changed);
  tabs.show(names, Math.max(names.indexOf(chooseTab ?? ''), 0));
  return tabs;
}

/** Gems are mined, and sold there, too. */
export async function openMine(): Promise<void> {
  const { CtrlHero } = DI.CtrlMgr;
  const mine = await DI.CtrlMgr.getCtrlMine();
  if (!mine) return;
  mine.mineShop.load();
  if (!mine.mineShop.isLoad) return;
  CtrlHero.HeroGemList.unload();
  closeIfOpen(CtrlHero.HeroGemMain);
}
