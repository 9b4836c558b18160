/*
 * Shows each side's sky book ploys in four slots and counts down to their next use. One map holds
 * the ploys of both sides by slot name: the constructor fills it from the report, and `refresh`
 * replaces those that an action brings along. Both then redraw all ploys in the map for the given
 * round.
 */
import { DI } from '#app/controller/di';
import { CampType } from '#app/enum/fight';
import type {
  CmdBattleAction,
  CmdBattleReportVO,
  CmdSkyBookInfo,
  CmdSkyBookPloyInfo,
} from '#app/generated/messages';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { Log } from '#framework/log';
import type { Component } from '#platform/ui/component';
import { BattleUtil } from '../battle-util';

const sites = [1, 2, 3, 4];

/** Shows the ploys of both sky books, and the rounds until each is used. */
export class StratagemSlots {
  /** Ploys by the names of their slots. */
  private readonly ploys = new Map<string, CmdSkyBookPloyInfo>();

  constructor(
    private readonly com: Component,
    { leftBattleInfo, rightBattleInfo }: CmdBattleReportVO,
  ) {
    this.layOut(CampType.Left, leftBattleInfo.skyBookInfo);
    this.layOut(CampType.Right, rightBattleInfo.skyBookInfo);
  }

  private layOut(camp: CampType, book: CmdSkyBookInfo | null): void {
    const ploys = book?.ploy ?? [];
    for (const site of sites) {
      const slot = this.com.tm2(slotName(camp, site));
      // One ploy is enough to show all four slots of a side; those without a ploy stay on the page
      // set below.
      slot.visible = ploys.length > 0;
      slot.setSelectedPage('解锁', '否');
      slot.setSelectedPage('文本显示', '否');
    }
    for (const ploy of ploys) this.take(camp, ploy);
    this.show(0);
  }

  /** Updates the countdowns from an action. */
  refresh({ skyBookInfo, round }: CmdBattleAction): void {
    // The `!` holds because the body runs only if there is a ploy. Actions without a sky book
    // still move the countdowns to their round.
    for (const ploy of skyBookInfo?.ploy ?? []) this.take(skyBookInfo!.camp, ploy);
    this.show(round);
  }

  private take(camp: CampType, ploy: CmdSkyBookPloyInfo): void {
    this.ploys.set(slotName(camp, ploy.site), ploy);
  }

  private show(round: number): void {
    for (const [name, ploy] of this.ploys) this.showPloy(name, ploy, round);
  }

  private showPloy(name: string, ploy: CmdSkyBookPloyInfo, round: number): void {
    const slot = this.com.find(name) as Component | undefined;
    const row = DI.Ref.RefMgrskyBookPloyRef.getRef('refId', ploy.refId);
    if (!row) Log.instance.error(`[skyBookPloyRef]异常:${ploy.refId}`);
    // Skips just this ploy; the loop in `show` goes on with the others.
    if (!slot || !row) return;
    const wait = BattleUtil.getNextSky(ploy, round);
    slot.setSelectedPage('解锁', '是');
    slot.setSelectedPage('文本显示', !!wait);
    slot.tm('lb_round').text = wait ? String(wait) : '';
    // `skill` is indexed by the ploy's star, and the first id found there supplies the icon.
    slot.tm('com_skill_icon', ViewSkilltem).updateByRefId(row.skill[ploy.star][0]);
  }
}

function slotName(camp: CampType, site: number): string {
  // Left and site 2 give `skyLeft2`. Any camp but `Left` counts as right.
  return `sky${camp === CampType.Left ? 'Left' : 'Right'}${site}`;
}
