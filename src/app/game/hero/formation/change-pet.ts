/*
 * Lists the beasts that aren't occupied and reports the player's choice as an event. The
 * parameters given to `ChangePet` decide which beasts are listed and how each row looks. Both
 * buttons of a row end in `callChange`, which closes the panel and dispatches the beast's id, or 0
 * to remove the beast. The panel itself changes no team.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RefRow } from '#app/ref/ref-rows';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type CompanionChoice, isChosen, isTaken } from './companion-choice';

/** Lets the player select the team's divine beast. Dispatches `CHANGE_FORMATION_BY_PET`. */
export class ChangePet extends GamePanelProxy<CompanionChoice> {
  override getUIClass = () => PanelChangePet;
  override getUrl = () => 'ui://武将/组件_武将布阵_神兽替换';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** `status` of a beast that the player owns, and `type` of its own skill. */
const joined = 3;
const ownSkill = 1;

class PanelChangePet extends GamePanel<ChangePet> {
  override readonly tables = ['magicCubeRef', 'magicCubeSkillExtraEffectRef'] as const;

  override init([, , , occupied = []]: CompanionChoice): void {
    const beasts = DI.Ref.RefMgrmagicCubeRef.getRefAll().filter(({ refId }) => !occupied.includes(refId));
    const list = this.com.tm('list', List);
    // A virtual list reuses its rows, so `renderListItem` has to set every property and click
    // handler again, including those for the default case.
    list.initVirtualList(this, this.renderListItem);
    list.update(beasts);
  }

  private renderListItem(
    _index: number,
    row: Component,
    { refId, name, icon = '' }: RefRow<'magicCubeRef'>,
  ): void {
    const { initParams } = this.proxy;
    const hasJoined = DI.CacheMgr.getCmdMagicCubeInfoVO(refId)?.status === joined;
    row.tm('lb_name').text = FW.G_W(name);
    row.tm('lb_desc').text = FW.G_W(skillOf(refId));
    row.tm('img_pet').icon = ResourceMgr.handlePath(icon);
    // Page 0 is an owned beast, 1 a chosen one and 2 one that isn't owned. A beast missing from
    // the cache counts as not owned.
    row.setSelectedIndex('状态', hasJoined ? Number(isChosen(refId, initParams)) : 2);
    // With teams `[5, 8, 0]` the first team is edited: beast 8 loses both buttons, while 5 keeps
    // them. Both still appear as chosen.
    for (const name of ['btn_up', 'btn_down']) row.tm2(name).visible = !isTaken(refId, initParams);
    row.tm('btn_up').setClick(() => this.callChange(refId));
    row.tm('btn_down').setClick(() => this.callChange(0));
  }

  private callChange(refId: number): void {
    this.unload();
    DI.DIEvent.dispatchEvent(DIEventType.CHANGE_FORMATION_BY_PET, refId);
  }
}

/** Returns the skill's description. All beasts share one skill level. */
function skillOf(refId: number): string {
  // The default covers a missing record, and `|| 1` below covers a level of 0, so a description
  // for level 1 is looked up in both cases.
  const { skillLevel = 1 } = DI.CacheMgr.getCmdMagicCubePlayerInfoVO() ?? {};
  const skills = DI.Ref.RefMgrmagicCubeSkillExtraEffectRef;
  return (
    skills.getRef(['magicCubeRef', 'skillLevel', 'type'], refId, skillLevel || 1, ownSkill)?.skillDesc ?? ''
  );
}
