import { DI } from '#app/controller/di';
import { closeIfOpen } from '#app/utils/close-if-open';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { GearTabs } from '../gear/gear-tabs';

/** Purpose of selecting a gem. */
export enum GemListGemType {
  /** To put it into a hero's slot. */
  GEM_PUT_ON = 0,
  /** To convert it. */
  GEM_CHOOSE = 1,
  /** To select the target of a conversion. */
  GEM_CHOOSE_LEVEL = 2,
}

export interface GemListGemMsg {
  type: GemListGemType;
  /** Slot of the hero's gem mount. */
  pos?: number;
  monsterUid?: Int64;
  /** Level and kind of the gem that is converted. */
  level?: number;
  levelrefId?: number;
  /** Name of the family to show first. */
  chooseTab?: string;
}

/** Shows the tabs of the families and selects the requested one. */
export function showFamilies(com: Component, { chooseTab }: GemListGemMsg, changed: () => void): GearTabs {
  const names = DI.ModelMgr.ModelGem.getGemAllTypeRef().map(({ name }) => name);
  const tabs = new GearTabs(com.tm('list_tab', List), changed);
  tabs.show(names, Math.max(names.indexOf(chooseTab ?? ''), 0));
  return tabs;
}

/** Opens the mine's shop, which sells gems. */
export async function openMine(): Promise<void> {
  const { CtrlHero } = DI.CtrlMgr;
  const mine = await DI.CtrlMgr.getCtrlMine();
  if (!mine) return;
  mine.mineShop.load();
  if (!mine.mineShop.isLoad) return;
  CtrlHero.HeroGemList.unload();
  closeIfOpen(CtrlHero.HeroGemMain);
}
