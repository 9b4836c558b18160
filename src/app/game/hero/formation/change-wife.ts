/*
 * Lists the player's beauties with their skill and pair, and reports the selection as an event.
 * Each row combines the cached beauty, her table rows, the pair found by `pairOf` and the
 * parameters given to `ChangeWife`. Both buttons end in `callChange`, which closes the panel and
 * dispatches her id, or 0 to remove her. Saving the choice is left to whoever handles the event.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdMaidVO } from '#app/generated/messages';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type CompanionChoice, isChosen, isTaken } from './companion-choice';

/** Lets the player select the team's beauty. Dispatches `CHANGE_FORMATION_BY_WIFE`. */
export class ChangeWife extends GamePanelProxy<CompanionChoice> {
  override getUIClass = () => PanelChangeWife;
  override getUrl = () => 'ui://武将/组件_武将布阵_美人替换';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** `cmdMaidTeamType` of the leader of a pair. */
const leads = 1;

/** Pages of a row: available, selected, or following the leader of her pair. */
enum State {
  /**
   * The order matters, because the values are used as page indexes of the controller `type`.
   */
  free,
  chosen,
  follows,
}

class PanelChangeWife extends GamePanel<ChangeWife> {
  override readonly tables = ['maidRef', 'maidTeamRef', 'maidSkillRef'] as const;

  override init(): void {
    const list = this.com.tm('list', List);
    list.initVirtualList(this, this.renderListItem);
    // All cached beauties are listed. The `occupied` ids of the parameters aren't considered here.
    list.update(DI.CacheMgr.getTlCmdMaidVO());
  }

  private renderListItem(_index: number, row: Component, { refId, skillLevel }: CmdMaidVO): void {
    const { initParams } = this.proxy;
    const { name = '', order = 0, txicon = '' } = DI.Ref.RefMgrmaidRef.getRef('refId', refId) ?? {};
    // Descriptions differ by level, so both the id and the level are needed to find the row.
    const skill = DI.Ref.RefMgrmaidSkillRef.getRef(['refId', 'skillLevel'], refId, skillLevel);
    const chosen = isChosen(refId, initParams);
    const pair = pairOf(refId);
    const role = pair?.leads ? '(主)' : '(副)';
    row.tm('lb_skill').text = `${FW.G_W(name)}${pair ? FW.G_W(role) : ''}  Lv.${skillLevel}`;
    row.tm('lb_desc').text = FW.G_W(skill?.skillDesc ?? '');
    row.tm('lb_tips').text = pair ? FW.G_W(pair.name) + FW.G_W('・同心策组合中') : this.lonelyText;
    row.tm('img_head').icon = ResourceMgr.handlePath(txicon);
    row.setSelectedIndex('q', order);
    // Following takes precedence over being chosen: a beauty who isn't the leader of her pair
    // shows `follows` even if her id is the chosen one.
    row.setSelectedIndex('type', pair && !pair.leads ? State.follows : chosen ? State.chosen : State.free);
    // Hides both buttons for the beauty of the other team, so she can't be selected or removed
    // from here.
    for (const name of ['btn_up', 'btn_down']) row.tm2(name).visible = !isTaken(refId, initParams);
    row.tm('btn_up').setClick(() => this.callChange(refId));
    row.tm('btn_down').setClick(() => this.callChange(0));
  }

  /** Text for a beauty without a pair. Empty if the player has only one. */
  private get lonelyText(): string {
    // With a single beauty no pair is possible, so the hint would be pointless.
    return DI.CacheMgr.getTlCmdMaidVO().length > 1 ? FW.G_W('未组合') : '';
  }

  private callChange(refId: number): void {
    this.unload();
    DI.DIEvent.dispatchEvent(DIEventType.CHANGE_FORMATION_BY_WIFE, refId);
  }
}

/** Returns the pair to which a beauty belongs, or `undefined`. */
function pairOf(refId: number): { name: string; leads: boolean } | undefined {
  // The first pair that contains her wins, and later ones aren't examined.
  for (const team of DI.CacheMgr.getTlCmdMaidTeamVO()) {
    const member = team.items.find(item => item.refId === refId);
    const { name = '' } = DI.Ref.RefMgrmaidTeamRef.getRef('refId', team.refId) ?? {};
    // A pair without a table row still counts, with an empty name, so her role and page stay
    // correct.
    if (member) return { name, leads: member.cmdMaidTeamType === leads };
  }
  return undefined;
}
