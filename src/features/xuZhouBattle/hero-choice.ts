import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdFormationFunctionParamKeyType, CmdFormationFunctionParamValueType } from '#app/enum/formation';
import { isOwn } from '#app/game/hero/hero-order';
import type { CmdMonsterFormation, CmdXuzhouBattleMonster } from '#app/generated/messages';
import { RequestMonsterFormation } from '#app/generated/requests';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';

/** A hero of the run, and his place in the formation if he fights next. */
interface Member {
  voInfo: CmdXuzhouBattleMonster;
  voFormation?: Body<CmdMonsterFormation>;
}

interface ChoiceOptions {
  list: List;
  /** On the map, the list is sorted and heroes can be removed from the run. */
  isOnMap: boolean;
  skipsFights: () => boolean;
  onShow?: () => void;
}

const { XUZHOU_CHOOSE_HERO, XUZHOU_CHOOSE_LEVEL_TOGGLE } = CmdFormationFunctionParamKeyType;
/** Request type for saving the team during a run. */
const saveInRun = 11;

/**
 * List for selecting the hero who fights next. The selection is stored in the team's formation, so all screens show the
 * same.
 */
export class HeroChoice {
  monsters: Member[] = [];
  chooseId: Int64 | undefined;
  allDead = false;
  /** While a save is in progress. */
  lockFlag = false;
  /** Automatically selected hero who was already sent to the server, to avoid sending him again before it answers. */
  private autoSelected: Int64 | undefined;

  constructor(private readonly options: ChoiceOptions) {
    options.list.initVirtualList(this, this.showMember);
  }

  get chosen(): CmdXuzhouBattleMonster | undefined {
    return this.monsters.find(({ voFormation }) => voFormation)?.voInfo;
  }

  /** Updates the list. If the selected hero can't fight any more, selects the first who can. */
  refreshSelfMon(): void {
    const { ModelXuZhoubattle, ModelHero } = DI.ModelMgr;
    const heroes = ModelXuZhoubattle.getSlefMonster();
    if (!heroes.length) return;
    const team = ModelHero.getBattleInfo(ModelXuZhoubattle.teamRefId);
    const stored = team?.param.find(({ key }) => key === XUZHOU_CHOOSE_HERO)?.value;
    this.monsters = heroes.map(voInfo => ({ voInfo }));
    this.allDead = heroes.every(({ dead }) => dead);
    const chosen = this.monsters.find(({ voInfo }) => voInfo.id === stored && !voInfo.dead);
    const next = chosen ?? this.monsters.find(({ voInfo }) => !voInfo.dead);
    if (next) this.mark(next);
    else FW.Log.error('无法自动选择武将，武将不足');
    this.show();
    if (chosen) {
      this.autoSelected = undefined;
    } else if (next && this.autoSelected !== this.chooseId) {
      this.autoSelected = this.chooseId;
      void this.btnSaveClickHandler(false);
    }
  }

  private mark(member: Member): void {
    for (const other of this.monsters) other.voFormation = undefined;
    member.voFormation = placeOf(member, this.monsters.indexOf(member));
    this.chooseId = member.voInfo.id;
  }

  private show(): void {
    const { ModelHero } = DI.ModelMgr;
    const { list, isOnMap, onShow } = this.options;
    if (isOnMap) this.monsters.sort((one, other) => ModelHero.sortHero(one.voInfo.vo!, other.voInfo.vo!));
    list.update(this.monsters);
    onShow?.();
  }

  private showMember(_index: number, row: Component, member: Member): void {
    const { voInfo, voFormation } = member;
    const { vo, dead, curHp, initHp } = voInfo;
    const card = row.tm('com_hero', ViewHeroItem);
    card.updateByVo(vo);
    card.setClick(() => this.onclickListHero(member));
    row.tm('pb', ProgressBar).value = (100 * curHp) / initHp;
    row.setSelectedPage('已阵亡', dead);
    row.setSelectedPage('选中', !!voFormation && !this.allDead);
    row.setSelectedPage('下阵按钮', this.options.isOnMap);
    row.tm('btn_delete').setClick(() => this.onclickDelete(member));
  }

  private onclickListHero(member: Member): void {
    if (member.voFormation) return;
    if (member.voInfo.dead) {
      DI.showTipFW('该武将已阵亡，无法出战');
    } else if (this.lockFlag) {
      DI.showTipFW('保存中');
    } else {
      this.mark(member);
      this.show();
      void this.btnSaveClickHandler(false);
    }
  }

  private onclickDelete(member: Member): void {
    if (this.monsters.length <= 1) {
      DI.showTipFW('最后一个武将，无法下阵');
      return;
    }
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: FW.G_W(' 武将下阵后，本次徐州之战将无法重新上阵武将，确认要下阵吗？'),
      isDouble: true,
      rightCallback: () => void this.removeHero(member),
    });
  }

  private async removeHero({ voInfo: { id, playerId } }: Member): Promise<void> {
    if (this.lockFlag) {
      DI.showTipFW('保存中');
      return;
    }
    this.monsters = this.monsters.filter(({ voInfo }) => voInfo.id !== id || voInfo.playerId !== playerId);
    await this.btnSaveClickHandler();
  }

  /** Saves the heroes and the selection. Returns `false` if no heroes are left. */
  async btnSaveClickHandler(showsTip = true, type = saveInRun): Promise<boolean> {
    const { ModelXuZhoubattle, ModelHero } = DI.ModelMgr;
    if (!this.monsters.length) {
      DI.showTipFW('阵容不能为空');
      return false;
    }
    const team = ModelHero.getBattleInfo(ModelXuZhoubattle.teamRefId);
    if (!team) return true;
    const { teamRefId, teamLawRefId, saveTimes, tacticalRefId, param } = team;
    const { CHECK, NOT_CHECK } = CmdFormationFunctionParamValueType;
    const kept = param.filter(({ key }) => key !== XUZHOU_CHOOSE_HERO && key !== XUZHOU_CHOOSE_LEVEL_TOGGLE);
    const info = {
      monsters: this.monsters.map(placeOf),
      ...{ teamRefId, teamLawRefId, saveTimes, tacticalRefId },
      magicCubeRefId: 0,
      param: [
        ...kept,
        { key: XUZHOU_CHOOSE_LEVEL_TOGGLE, value: this.options.skipsFights() ? CHECK : NOT_CHECK },
        { key: XUZHOU_CHOOSE_HERO, value: this.chooseId ?? -1 },
      ],
    };
    const power = this.chosen?.vo?.configInfo?.monsterPower ?? 0;
    this.lockFlag = true;
    const answer = await DI.Net.send(new RequestMonsterFormation({ info, power, type }));
    this.lockFlag = false;
    if (answer && showsTip) DI.showTipFW('保存成功');
    // Both update the map: with new data of the run, or only with the selection.
    if (answer && this.options.isOnMap) await ModelXuZhoubattle.CmdXuzhouBattleInfoReqMsg();
    else if (answer) DI.DIEvent.dispatchEvent(DIEventType.MAIN_TEAM_SAVE);
    else this.refreshSelfMon();
    return true;
  }
}

const placeOf = ({ voInfo }: Member, index: number): Body<CmdMonsterFormation> => ({
  monsterUniqueId: voInfo.id,
  location: index + 1,
  playerId: voInfo.playerId,
  self: isOwn(voInfo),
});
