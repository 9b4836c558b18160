/*
 * Shows a player's profile for many callers, which differ in the view type and in what starts the
 * fight. `init` wires the lists and buttons once and calls `load`; a reload runs just `load`
 * again. `load` picks a source from `cardViews`, passes its answer to `show`, and adds the
 * server's name afterwards. The handlers read the player and the challenge from the proxy when
 * they run, so they follow the latest parameters, while `facts` keeps the last profile shown for
 * the handlers that need it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import type {
  CmdMonsterVO,
  CmdPlatformMonsterVO,
  CmdServerPlayerInfo,
  CmdSkyBookPloyVO,
} from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { closeIfOpen } from '#app/utils/close-if-open';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { editTeam } from '#app/widgets/heroes/edit-team';
import { HeroSkillInfo } from '#app/widgets/heroes/hero-skill-info';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { cardViews, type PlayerFacts } from './player-facts';

/** Callback for callers that let the player challenge the opponent from the profile. */
interface Challenge {
  clickCb?: () => void;
}

/**
 * `viewType` is a `CardView` or a battle type. `data` starts the fight: a callback, or the opponent's data on the
 * ladder.
 */
export type RoleInfoParams = [
  playerId: Int64,
  viewType: number,
  data?: Challenge | CmdServerPlayerInfo | undefined,
];

/** A player's profile: his heroes, and buttons to befriend, block or challenge him. */
export class RoleInfo extends GameLayerProxy<RoleInfoParams> {
  override getUIClass = () => LayerRoleInfo;
  override getUrl = () => 'ui://排行榜/组件_个人信息';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

type Hero = CmdMonsterVO | CmdPlatformMonsterVO;
type Skill = RefRow<'skillRef'>;

class LayerRoleInfo extends GameLayer<RoleInfo> {
  override readonly tables = ['jiuZhouAiRef', 'threeVThreeAiRef', 'skillRef', 'skyBookPloyRef'] as const;

  /**
   * Set by `show`, so it is `undefined` until the first answer arrives; the handlers that read it
   * must allow for that.
   */
  private facts: PlayerFacts | undefined;

  private get playerId(): Int64 {
    return this.proxy.initParams[0];
  }

  private get viewType(): number {
    return this.proxy.initParams[1];
  }

  /**
   * The third parameter has two shapes, told apart by the key `clickCb`. For an opponent's data
   * from the ladder this returns `undefined`, and `fight` recognizes that shape by `basicInfo`.
   */
  private get challenge(): Challenge | undefined {
    const [, , data] = this.proxy.initParams;
    return data && 'clickCb' in data ? data : undefined;
  }

  override init(): void {
    const { com } = this;
    const { ModelFriend } = DI.ModelMgr;
    com.tm('list_qishu', List).initVirtualList(this, this.showSkill, this.openSkill);
    com.tm('list_hero', List).of(ViewHeroItem).initVirtualList(this, this.showHero, this.openHero);
    com.tm('btn_juBao').visible = false;
    com.tm('btn_addFriend').setClick(() => {
      // The id is read from the proxy before the layer unloads. The profile closes without waiting
      // for the answer.
      void ModelFriend.CmdFriendApplyReqMsg(this.playerId);
      this.unload();
    });
    com.tm('btn_blackList').setClick(this.askToBlock, this);
    com.tm('btn_kingInfo').setClick(this.openPage, this);
    for (const name of ['btn_pk', 'btn_sparring']) com.tm(name).setClick(this.spar, this);
    com.tm('btn_battle').setClick(this.fight, this);
    com.tm('btn_myFormation').setClick(this.openFormation, this);
    com.setSelectedPage('提审', DI.ModelMgr.ModelPublicData.isTiShenServer);
    void this.load();
  }

  /**
   * The buttons and lists stay wired from `init`; new parameters need nothing but new data.
   */
  override onReload(): void {
    void this.load();
  }

  /**
   * Works in two stages, so that the profile appears without waiting for the server's name, which
   * may take a second request. A view type missing from `cardViews` loads nothing.
   */
  private async load(): Promise<void> {
    const { com, viewType, playerId } = this;
    const view = cardViews[viewType];
    if (!view) return;
    com.setSelectedPage('类型', view.page);
    com.setSelectedPage('自己', playerId === DI.CacheMgr.getCmdPlayer()?.playerId);
    // In a peak duel these two buttons make sense only if the caller passed a callback.
    if (isPeakDuel(viewType)) {
      for (const name of ['btn_battle', 'btn_myFormation']) com.tm(name).visible = !!this.challenge?.clickCb;
    }
    const facts = await view.ask(playerId);
    // The profile may have been closed, or reopened for someone else, during the request. If A was
    // asked for and B is now open, A's late answer is dropped here instead of overwriting B.
    if (!facts || !this.isValid || playerId !== this.playerId) return;
    this.show(facts);
    // Computer opponents get 0, which ends the method below and leaves the server's name empty.
    // For players a known id is used, and a request is sent just when the source gave none.
    const serverId = facts.isComputer ? 0 : (facts.serverId ?? (await this.askForServer(view.fightType)));
    // Checked again, since the second request leaves time for the same changes.
    if (!serverId || !this.isValid || playerId !== this.playerId) return;
    com.tm('text_serverName').text = DI.ModelMgr.ModelServer.getServerInfoById(serverId)?.name ?? '';
  }

  /** Loads the player's server, which not every source of profiles includes. */
  private async askForServer(fightType: enumBattleType): Promise<number | undefined> {
    const answer = await DI.ModelMgr.ModelSilk.requestCmdPlayerCommonInfo(this.playerId, fightType);
    return answer?.info?.serverId;
  }

  private show(facts: PlayerFacts): void {
    const { com } = this;
    this.facts = facts;
    com.setSelectedPage('性别', '无');
    void com.tm('com_head', ViewNewPlayerHeadItem).updateHead2(facts.avatarRefId, facts.avatarFrameRefId);
    com.tm('text_playerName').text = facts.name;
    com.tm('text_level').text = String(facts.level);
    com.tm('text_power').text = String(facts.power);
    com.tm('text_unionName').text = facts.guildName || FW.G_W('无');
    com.tm('text_vip').text = String(facts.vipLevel);
    // Clears the name left by the previous player until `load` finds the new one.
    com.tm('text_serverName').text = '';
    // A source without an `answer` can't tell whether the two are friends, and the button stays
    // enabled.
    com.tm('btn_addFriend').enabled = !facts.answer?.isFriend;
    com.tm('text_qishuLevel').text = String(facts.skyBook?.level ?? 0);
    // Stratagems without a skill drop out: of three with one unknown, two are listed. If none
    // remain, the text replaces the list.
    const skills = facts.skyBook?.ploys.flatMap(skillOf) ?? [];
    com.tm('list_qishu', List).update(skills);
    com.tm('list_qishu').visible = skills.length > 0;
    com.tm('text_noQishu').visible = !skills.length;
    com.tm('list_hero', List).update(facts.heroes);
  }

  // ---- Heroes and stratagems

  private showSkill(_index: number, item: Component, { icon }: Skill): void {
    item.tm('icon').icon = ResourceMgr.handlePath(icon);
  }

  private openSkill(_index: number, _item: Component, { id, level }: Skill): void {
    this.proxy.addPanel(HeroSkillInfo, { skillId: id, lv: level });
  }

  private showHero(_index: number, item: ViewHeroItem, hero: Hero): void {
    item.updateByVo(hero);
  }

  /**
   * A computer opponent's heroes are already complete and open directly. A real player's hero is
   * first loaded by its unique id, and the dialog stays closed if that fails or the profile has
   * gone.
   */
  private async openHero(_index: number, _item: ViewHeroItem, hero: Hero): Promise<void> {
    const monster = this.facts?.isComputer ? (hero as CmdMonsterVO) : await this.askForHero(hero);
    if (monster && this.isValid) DI.CtrlMgr.CtrlHero.heroInfoDialog.load(monster);
  }

  private async askForHero({ monsterUniqueId }: Hero): Promise<CmdMonsterVO | null | undefined> {
    const { ModelHero } = DI.ModelMgr;
    return (await ModelHero.cmdMonsterSelectInfoReqMsg(monsterUniqueId, this.playerId))?.monster;
  }

  // ---- Actions

  private askToBlock(): void {
    DI.CtrlMgr.CtrlTip.showPanelTip({
      title: FW.G_W('提示'),
      tip: FW.G_W('加入黑名单后，将无法收到该玩家的信息，确定要把该玩家加入黑名单吗'),
      isRich: true,
      isDouble: true,
      // Runs once the player confirms, so cancelling leaves the profile open and sends nothing.
      rightCallback: () => {
        void DI.ModelMgr.ModelFriend.CmdFriendAddBlackListReqMsg(this.playerId);
        this.unload();
      },
    });
  }

  private openPage(): void {
    // Not every source provides this answer; without it the button does nothing.
    const answer = this.facts?.answer;
    if (answer) DI.CtrlMgr.CtrlPlayer.showLayerPlayerOther(this.playerId, answer);
  }

  private openFormation(): void {
    // Every view type other than the peak one edits the ladder's team.
    const isPeak = this.viewType === enumBattleType.peakDuelPeak;
    editTeam(isPeak ? FormationType.peakDuelPeak : FormationType.Ladder);
  }

  /** Starts a friendly battle, then closes the screens from which the profile was opened. */
  private async spar(): Promise<void> {
    // If the challenge fails, the screens stay open.
    if (!(await DI.ModelMgr.ModelPvp.challengePlayerReq(this.playerId))) return;
    const { CtrlBattle, CtrlChatNew, CtrlElementPlane, CtrlFriend, CtrlRank, CtrlSummon } = DI.CtrlMgr;
    closeIfOpen(CtrlBattle._battleArenaEnd);
    closeIfOpen(CtrlBattle.battleSkyEnd);
    CtrlElementPlane?.unload();
    closeIfOpen(CtrlChatNew.ChatMainNew);
    closeIfOpen(CtrlFriend.FriendMain);
    closeIfOpen(CtrlFriend.FriendChooseApply);
    closeIfOpen(DI.CtrlMgr.CtrltreasurePavilion.dragonSoulMain);
    // This controller may be absent, and its screen is then skipped.
    if (CtrlSummon) closeIfOpen(CtrlSummon.summon);
    // The profile belongs to this controller, so this closes it too, after the other screens.
    CtrlRank!.unload();
  }

  /**
   * Ladder data sends a request, and a refusal keeps the profile open. Otherwise the caller's
   * callback runs, if there is one, and the profile closes without waiting for it.
   */
  private async fight(): Promise<void> {
    const [, , data] = this.proxy.initParams;
    if (data && 'basicInfo' in data) {
      if (!(await DI.ModelMgr.ModelSky.cmdLadderBattleCSReqMsg(data))) return;
    } else {
      this.challenge?.clickCb?.();
    }
    this.unload();
  }
}

function isPeakDuel(viewType: number): boolean {
  return viewType === enumBattleType.peakDuelNormal || viewType === enumBattleType.peakDuelPeak;
}

/** Returns a stratagem's skill at its star level. */
function skillOf({ refId, star }: CmdSkyBookPloyVO): Skill[] {
  // The star level is the key into `skill`, and the first value found there is the skill's id: 2
  // stars read `skill[2][0]`. An unknown stratagem or star level gives no id and thus an empty
  // array, which `flatMap` removes.
  const [id] = DI.Ref.RefMgrskyBookPloyRef.getRef('refId', refId)?.skill[star] ?? [];
  const skill = id ? DI.Ref.RefMgrskillRef.getRef('id', id) : undefined;
  return skill ? [skill] : [];
}
