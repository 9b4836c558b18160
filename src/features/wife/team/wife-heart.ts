/*
 * Shows one team of beauties at a time and holds the player's changes to it as a draft until they
 * are saved. A click on a place opens the selection dialog, whose answer comes back as a
 * `WIFE_SELECT_ON_HEAT` event and is turned into a new draft. Drawing and editing both read the
 * `team` getter, which prefers the draft to the cached team. Switching to another team or a
 * successful save drops the draft, so the cached team shows again.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdMaidTeamItem, CmdMaidVO } from '#app/generated/messages';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { membersOf, type Team, teamOf, withBeauty, withoutSite } from './edited-team';
import { canBeSaved, mainSite, teamSize } from './team-rules';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has selected a beauty for a place, or cleared it. */
    [DIEventType.WIFE_SELECT_ON_HEAT]: [beauty: CmdMaidVO | undefined, site: number];
  }
}

/** Tab for editing teams of beauties. */
export class WifeHeart extends GameTabProxy {
  override getUIClass = () => TabWifeHeart;
  override getUrl = () => 'ui://凝香阁/组件_凝香阁_同心策tab';
}

class TabWifeHeart extends GameTab<WifeHeart> {
  /** Index of the shown team. */
  private chosen = 0;
  /** Unsaved changes. */
  private edited: Team | undefined;

  override init(): void {
    const { com } = this;
    com
      .tm('list', List)
      .init(this, this.showRow, (row, _row, member) => this.select(member?.site ?? row, !!member));
    for (let site = 0; site < teamSize; site++) {
      // A head stands for exactly its place, so `has` is true even when the place is empty.
      com.tm(`com_head${site}`).setClick(() => this.select(site, true));
    }
    for (const [at, { name }] of this.teams.entries()) {
      com.tm(`btn_saveH${at}.title`).text = FW.G_W(name);
      com.tm(`btn_saveH${at}`).setClick(() => this.choose(at));
    }
    const { CtrlNormal } = DI.CtrlMgr;
    com.tm('btn_help2').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.tongxinceshuoming));
    com.tm('btn_save').setClick(this.save, this);
    com.tm('btn_cancel').setClick(this.clear, this);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.WIFE_SELECT_ON_HEAT, this.place);
    this.listen(DI.DIEvent, DIEventType.WIFE_SELECT_ON_HEAT_SUCCESS, this.discardChanges);
    this.updateView();
  }

  private get teams() {
    return DI.Ref.RefMgrmaidTeamRef.getRefAll();
  }

  private get team(): Team {
    return this.edited ?? teamOf(DI.CacheMgr.getCmdMaidTeamVO(this.teams[this.chosen].refId)?.items);
  }

  private choose(at: number): void {
    // Without this check, a tap on the team already shown would throw the draft away.
    if (at === this.chosen) return;
    this.chosen = at;
    this.discardChanges();
  }

  private discardChanges(): void {
    this.edited = undefined;
    this.updateView();
  }

  // ---- Editing

  private select(site: number, has: boolean): void {
    const vos = DI.CacheMgr.getTlCmdMaidVO();
    const { refId: id } = this.teams[this.chosen];
    // The dialog gets the draft, so its member count and places include unsaved changes.
    DI.CtrlMgr.CtrlWife!.openSelect({ vos, site, team: this.team, has, id });
  }

  private place(beauty: CmdMaidVO | undefined, site: number): void {
    this.edited = beauty ? withBeauty(this.team, beauty.refId, site) : withoutSite(this.team, site);
    this.updateView();
  }

  private save(): void {
    const items = membersOf(this.team);
    const { refId } = this.teams[this.chosen];
    // An empty team passes the check too, which is how `clear` reaches the server. After a refusal
    // or a failed request the draft stays for another try.
    if (canBeSaved(items)) void DI.ModelMgr.ModelWife.cmdMaidTeamReqMsg({ refId, items });
    else DI.showTipFW('保存失败，需要同时上阵主美人和副美人');
  }

  private clear(): void {
    // The empty draft must be set first, since `save` reads its members from `team`.
    this.edited = teamOf();
    this.updateView();
    this.save();
  }

  // ---- Display

  private updateView(): void {
    const { com, team } = this;
    for (const at of this.teams.keys()) {
      com.tm(`btn_saveH${at}`).setSelectedPage('选中', at === this.chosen);
    }
    for (const [site, member] of team.entries()) {
      const head = com.tm(`com_head${site}`);
      head.setSelectedPage('上阵', !!member);
      head.tm('com_head.img_head').visible = !!member;
      if (member) head.tm('com_head.img_head').icon = ResourceMgr.handlePath(rowOf(member)?.icon ?? '');
    }
    // The main beauty's entry stays in row 0 even when it is undefined; otherwise the first
    // assistant would move up into her row.
    const assistants = membersOf(team).filter(({ site }) => site !== mainSite);
    com.tm('list', List).update2(teamSize, [team[mainSite], ...assistants]);
  }

  private showRow(index: number, row: Component, member: CmdMaidTeamItem | undefined): void {
    row.setSelectedPage('type', index !== mainSite);
    row.setSelectedPage('show', !!member);
    row.setSelectedIndex('q', (member && rowOf(member)?.order) ?? 0);
    if (!member) return;
    const { skillLevel = 1 } = DI.CacheMgr.getCmdMaidVO(member.refId) ?? {};
    const keys = ['refId', 'skillLevel'] as const;
    const skill = DI.Ref.RefMgrmaidSkillRef.getRef(keys, member.refId, skillLevel);
    row.tm('img_head').icon = ResourceMgr.handlePath(rowOf(member)?.txicon ?? '');
    row.tm('lb_desc').text = FW.G_W(skill?.skillDesc ?? '');
  }
}

function rowOf({ refId }: CmdMaidTeamItem) {
  return DI.Ref.RefMgrmaidRef.getRef('refId', refId);
}
