/*
 * Offers the beauties that may fill a place in a team and reports the player's choice as an event,
 * without changing the team itself. Opening the dialog filters the candidates by level; a row's
 * buttons then lead to `join` or `leave`, and both end in `answer`. Rows draw on two sources that
 * can differ: the team handed in, which may hold unsaved changes, and the saved teams in the
 * cache.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdMaidTeamType } from '#app/generated/enums';
import type { CmdMaidVO } from '#app/generated/messages';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { membersOf, siteOf, type Team } from './edited-team';
import { levelToJoin, mainSite } from './team-rules';

export interface WifeSelectParams {
  /** The player's beauties. */
  vos: readonly CmdMaidVO[];
  /** The place to fill. */
  site: number;
  team: Team;
  /** Whether to use exactly this place, even if it is taken. */
  has: boolean;
  /** Id of the team. */
  id: number;
}

/** Selects a beauty for a place in a team. Sends `WIFE_SELECT_ON_HEAT`. */
export class WifeSelect extends GameLayerProxy<WifeSelectParams> {
  override getUIClass = () => LayerWifeSelect;
  override getUrl = () => 'ui://凝香阁/组件_美人上阵';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Pages of a row: in this team, in no team, in another team. */
enum State {
  joined,
  free,
  elsewhere,
}

class LayerWifeSelect extends GameLayer<WifeSelect> {
  override readonly tables = ['maidRef', 'maidSkillRef', 'maidTeamRef', 'maidConfigRef'] as const;

  override init({ vos, site, team }: WifeSelectParams): void {
    const levels = DI.Ref.setting('maidConfigRef', 'maidTeamNumber');
    // The level is that of the team after one more member joins. Two members ask for the entry of
    // 3, none or one for the entry of 2, and a full team of five stays at the entry of 5.
    const needed = levelToJoin(membersOf(team).length, levels);
    // Members can always be moved or removed.
    const candidates = vos.filter(({ refId, level }) => level >= needed || siteOf(team, refId) >= 0);
    this.com.tm('lb_needed', Label).setVar('lv', needed).flushVars();
    this.com.setSelectedPage('title', site !== mainSite);
    this.com.setSelectedPage('状态', candidates.length > 0);
    this.com.tm('list', List).initVirtualList(this, this.showRow);
    this.com.tm('list', List).update(candidates);
  }

  private showRow(_index: number, row: Component, beauty: CmdMaidVO): void {
    const { team, id, site } = this.proxy.initParams;
    const { refId, skillLevel } = beauty;
    const { name = '', txicon = '', order = 0 } = DI.Ref.RefMgrmaidRef.getRef('refId', refId) ?? {};
    const skill = DI.Ref.RefMgrmaidSkillRef.getRef(['refId', 'skillLevel'], refId, skillLevel);
    const saved = savedTeamOf(refId);
    // The place comes from the edited team, while `saved` comes from the cache.
    const place = siteOf(team, refId);
    const isInside = place >= 0;
    const role = FW.G_W(saved?.leads ? '(主)' : '(副)');
    const isElsewhere = !!saved && saved.refId !== id;
    row.setSelectedIndex('q', order);
    // Membership in the edited team wins over a saved one elsewhere. A beauty taken out of this
    // team but not yet saved counts as free, since her saved team has this same id.
    row.setSelectedIndex('type', isInside ? State.joined : isElsewhere ? State.elsewhere : State.free);
    row.tm('img_head').icon = ResourceMgr.handlePath(txicon);
    row.tm('lb_skill').text =
      saved && !isInside ? `${FW.G_W(name)}${role}  Lv.${skillLevel}` : `${FW.G_W(name)}Lv.${skillLevel}`;
    row.tm('lb_desc').text = FW.G_W(skill?.skillDesc ?? '');
    row.tm('lb_tips').text = saved ? `${FW.G_W(saved.name)}${FW.G_W('・同心策组合中')}` : FW.G_W('未组合');
    row.tm('btn_save').text = FW.G_W(isInside ? '换位' : '上阵');
    // A beauty outside the team has place -1, so her button shows; it is hidden only if she
    // already holds this place.
    row.tm('btn_save').visible = place !== site;
    row.tm('btn_save').setClick(() => this.join(beauty));
    row.tm('btn_cancel').setClick(() => this.leave(beauty));
  }

  private join(beauty: CmdMaidVO): void {
    const { team, site, has } = this.proxy.initParams;
    const fits = (at: number) => (at === mainSite) === (site === mainSite);
    // Without `has`, the first empty place of the same kind is taken. For site 3 with places 0 and
    // 2 filled, that is 1. A request for an assistant never falls back to the main place, and if
    // nothing fits, the dialog stays open.
    const free = has ? site : team.findIndex((member, at) => !member && fits(at));
    if (free < 0) DI.showTipFW('没有空余位置');
    else this.answer(beauty, free);
  }

  private leave({ refId }: CmdMaidVO): void {
    const { team, site } = this.proxy.initParams;
    const own = siteOf(team, refId);
    // Her own place is cleared, even if the dialog was opened for another one.
    this.answer(undefined, own < 0 ? site : own);
  }

  private answer(beauty: CmdMaidVO | undefined, site: number): void {
    this.unload();
    DI.DIEvent.dispatchEvent(DIEventType.WIFE_SELECT_ON_HEAT, beauty, site);
  }
}

/** The saved team of a beauty. */
function savedTeamOf(refId: number): { refId: number; name: string; leads: boolean } | undefined {
  // The first saved team that contains her decides; later ones are not looked at.
  for (const team of DI.CacheMgr.getTlCmdMaidTeamVO()) {
    const member = team.items.find(item => item.refId === refId);
    if (!member) continue;
    const { name = '' } = DI.Ref.RefMgrmaidTeamRef.getRef('refId', team.refId) ?? {};
    return { refId: team.refId, name, leads: member.cmdMaidTeamType === CmdMaidTeamType.main };
  }
  return undefined;
}
