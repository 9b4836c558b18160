/*
 * Adapts the formation screen to the three armies of the city war. Nothing is cached here: each
 * call asks the model again, through `stateOf` for a team and `hurtHero` for a hero. The refusal
 * methods return a reason, or undefined to permit the change. `refuseJoining` builds on
 * `refuseLeaving`, because a hero placed in another team must first be free to leave it.
 */
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import type { Refusal } from '#app/game/hero/formation/formation-mode';
import { JoinedTeamsMode } from '#app/game/hero/formation/joined-teams-mode';
import type { CmdCityCSFormation, CmdCityCSFormationMonster, CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';

const { city1, city2, city3 } = FormationType;

/**
 * Formations of the player's three armies. While an army is proud, hurt, resting or under siege, its heroes can't be
 * changed.
 */
export default class CaptureCityMode extends JoinedTeamsMode {
  static override readonly teams = [city1, city2, city3];

  override readonly page = '攻城掠地';
  override readonly help = NormalInfoType.gongchengluedibuzhen;

  override get copiesMainTeam(): boolean {
    return false;
  }

  override titleOf({ refId }: RefRow<'teamRef'>): string {
    return FW.G_W('阵容') + numberOf(refId);
  }

  override showState(com: Component): void {
    const { pride = 0, dieEndTime = 0 } = stateOf(this.teamRefId) ?? {};
    // Both times are in seconds. An army without a `dieEndTime` gets a negative result, which
    // hides the hurt page and is raised to 0 for the clock.
    const secondsLeft = dieEndTime - DI.ModelMgr.ModelTime.serverTime;
    com.tm('text_num').text = String(pride);
    com.setSelectedPage('重伤', secondsLeft > 0);
    com.tm('text_countdown').text = TimeUtil.timeSec2HMSStr4(Math.max(secondsLeft, 0));
  }

  override use(): void {
    void DI.CtrlMgr.getCtrlCaptureCity(ctrl => ctrl.openLayerCaptureCityUseItem(this.teamRefId));
  }

  override getHpRatio({ monsterUniqueId }: CmdMonsterVO): number {
    const { curHp = 0, initHp = 0 } = hurtHero(monsterUniqueId) ?? {};
    // A hero without a record, or with either value at 0, counts as full, which also avoids
    // dividing by zero. With 30 of 120 the ratio is 0.25.
    return curHp && initHp ? curHp / initHp : 1;
  }

  override refuseJoining(hero: CmdMonsterVO): Refusal {
    if (!this.isElsewhere(hero)) return undefined;
    const busy = FW.G_W('已在阵容%s上阵，请切换至该阵容操作');
    // If the hero can't leave his team, that reason comes first, since advice to switch to that
    // team would not help. Otherwise the text names the team, such as 3 for `city3`.
    return this.refuseLeaving(hero) ?? StringUtil.formatS(busy, [numberOf(this.teamOf(hero)!)]);
  }

  override refuseLeaving(hero: CmdMonsterVO): Refusal {
    const team = this.teamOf(hero);
    // A hero in no team has no state to check, but his own health can still refuse him below.
    const state = team && stateOf(team);
    if (state && state.pride > 0) return '当前阵容傲气值不为0,无法更换阵容';
    const isOut = state && (state.die || DI.ModelMgr.ModelCaptureCity.checkFormationBattle(team));
    // A recorded `curHp` above 0 is enough to refuse, even if it equals `initHp`.
    return isOut || hurtHero(hero.monsterUniqueId)?.curHp ? '该武将无法下阵' : undefined;
  }

  override refuseRelief(): Refusal {
    const state = stateOf(this.teamRefId);
    // Looks at pride and defeat alone, so a siege or a hurt hero doesn't prevent relief.
    return state && (state.pride > 0 || state.die) ? '该阵容当前无法添加援军' : undefined;
  }
}

/** Number of a team, counted from 1. */
function numberOf(team: number): number {
  // `city1` gives 1 and `city3` gives 3. A team outside the list gives 0.
  return CaptureCityMode.teams.indexOf(team) + 1;
}

function stateOf(team: number): CmdCityCSFormation | undefined {
  return DI.ModelMgr.ModelCaptureCity.getFormationInfoByType(team);
}

/** Remaining health of a hero who has fought for a city. */
function hurtHero(id: Int64): CmdCityCSFormationMonster | undefined {
  return DI.ModelMgr.ModelCaptureCity.getMonsterInfoById(id);
}
