import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { StageType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { MainCityUiType } from '#app/enum/main-city-ui-type';
import { Disposables } from '#framework/disposables';
import { ECSSystem } from '#framework/ecs/ecs-system';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import { NetSocket } from '#framework/net-socket';
import { Component } from '#platform/ui/component';
import { displaySize } from '#platform/ui/display-size';
import { isOnDisplay } from '#platform/ui/is-on-display';
import { AutoBattleSceneType } from './auto-battle-scene-type';
import { EnemyWaves } from './enemy-waves';
import { Landscape } from './landscape';
import { MarchEffects } from './march-effects';
import { Mist } from './mist';
import { OwnTeam } from './own-team';
import { sceneOf } from './scene-of';
import { TeamTalk } from './team-talk';

const packages = ['主界面', '卡牌_死亡', '卡牌_蓝刀光'];
/** As high as lands are drawn. */
const landHeight = 520;

/**
 * The marching team: what the home view shows in place of the city when the player turns to the campaign, to the
 * underground palace or to the grassland. It rests while nobody sees it.
 */
export class ECSMainCityAutoBattleSystem extends ECSSystem {
  private readonly span = new Disposables();
  private strip: Component | undefined;
  private landscape!: Landscape;
  private mist!: Mist;
  private effects!: MarchEffects;
  private team!: OwnTeam;
  private waves!: EnemyWaves;
  private talk!: TeamTalk;

  private _scenceType = AutoBattleSceneType.noraml;
  /** The scene that is shown or on its way. */
  private rollScene = -1;
  private isMarching = false;
  /** Goes up with every change of the land: an earlier one that still goes on is over. */
  private changes = 0;

  override async loadAsync(): Promise<void> {
    await Promise.all(packages.map(name => FW.UIPackageMgr.loadByPkgNameAsync(name)));
    await DI.Ref.RefMgrautoTalkRef.preloadRef();
    await DI.ModelMgr.ModelPlayer.loadTitleEffect();
  }

  /** Puts the march into a component that reaches over the display. It stays hidden until the player turns to it. */
  loadMap(root: Component): void {
    const strip = FW.UIPackageMgr.createCom('ui://主界面/组件_主界面_挂机');
    if (!strip) return;
    this.strip = root.addChild(strip);
    strip.visible = false;
    const { entityMgr: entities } = this.ecs;
    const slots = strip.tm('team', Component);
    this.landscape = new Landscape(strip);
    this.mist = new Mist(strip.tm('effect'));
    this.effects = new MarchEffects();
    this.team = new OwnTeam(slots, entities);
    this.waves = new EnemyWaves({ slots, entities, team: this.team, effects: this.effects });
    this.talk = new TeamTalk(this.team);
    this.fitDisplay();
    this.listenToAll();
    void this.showLand();
    const { ModelStage, ModelTask } = DI.ModelMgr;
    if (ModelTask.checkOpen(eCARD_FUNCTION_TYPE.DG, false)) void ModelStage.cmdCommonTrialInfoReqMsg();
  }

  private listenToAll(): void {
    const { span } = this;
    const { DIEvent, CacheMgr } = DI;
    span.listen(FW.FWEvent, FWEventType.viewResize, this, this.fitDisplay);
    span.listen(DIEvent, DIEventType.GOTO_AUTOBATTLE, this, this.gotoAutoBattle);
    span.listen(DIEvent, DIEventType.GOTO_CITY, this, this.stopMove);
    span.listen(DIEvent, DIEventType.MAP_CHANGE_TO_MOJIN, this, this.changeToMJ);
    span.listen(DIEvent, DIEventType.MAP_CHANGE_TO_GRASS, this, this.changeToGrass);
    span.listen(DIEvent, DIEventType.STAGE_INFO_UPDATE, this, this.checkIsNeedChangeEff);
    span.listen(DIEvent, DIEventType.AUTO_BATTLE_SHOW_DIE, this, id => this.waves.showDieEffByPos(id));
    span.listen(DIEvent, DIEventType.MAIN_TEAM_SAVE, this, this.setMyTeam);
    span.listen(NetSocket.msgEventProxy, 'CmdSkinUpOrDownRspMsg', this, this.setMyTeam);
    span.listen(CacheMgr.updated, 'CmdMonsterVO', this, this.setMyTeam);
  }

  /** Lands are drawn at one height, and shown as high as the display has room for them. */
  private fitDisplay(): void {
    const { strip } = this;
    if (!strip) return;
    strip.setSize(displaySize.width, displaySize.height);
    const { height } = strip.tm('effect');
    const scale = height / landHeight;
    for (const name of ['scence', 'team', '前景']) strip.tm(name).setScale(scale, scale);
    const sky = strip.tm('scence.sky');
    sky.x = (strip.width / scale - sky.width) / 2;
    const ground = strip.tm('ground');
    ground.y = height;
    ground.height = strip.height - height;
  }

  // ---- Where the team marches

  private gotoAutoBattle(): void {
    if (this.strip?.visible && this._scenceType === AutoBattleSceneType.noraml) {
      if (!DI.CtrlMgr.CtrlMainCity.isLandChanging) DI.CtrlMgr.CtrlStage.loadMissingBars();
      return;
    }
    if (DI.CtrlMgr.CtrlMainCity.isLandChanging) {
      DI.showTipFW('场景切换中...');
      return;
    }
    this.turnTo(AutoBattleSceneType.noraml, this.startMove);
    void DI.ModelMgr.ModelStage.requestCmdMainInfo();
  }

  private changeToMJ(): void {
    this.turnTo(AutoBattleSceneType.mojin, () => {
      DI.CtrlMgr.CtrlMainCity.mianCityUiType = MainCityUiType.Mojin;
      DI.CtrlMgr.CtrlStage.showMJ();
    });
  }

  private changeToGrass(): void {
    this.turnTo(AutoBattleSceneType.grass, async () => {
      const grassland = await DI.CtrlMgr.getCtrlGrassland();
      if (this._scenceType !== AutoBattleSceneType.grass) return;
      if (grassland) grassland.openLayerGrasslandMain();
      // It couldn't be downloaded.
      else this.gotoAutoBattle();
    });
  }

  /** Shows the march, in another land if need be, and then what belongs to it. */
  private turnTo(type: AutoBattleSceneType, follow: () => void): void {
    if (!this.strip) return;
    const isElsewhere = type !== this._scenceType;
    this._scenceType = type;
    this.strip.visible = true;
    DI.CtrlMgr.CtrlMainUI.setMainUIVisible(false, false);
    if (isElsewhere) void this.changeLand(follow);
    else follow.call(this);
  }

  /** Shows the bars of the campaign. */
  private startMove(): void {
    DI.CtrlMgr.CtrlMainCity.mianCityUiType = MainCityUiType.Stage;
    DI.CtrlMgr.CtrlMainUI.loadStageUI();
    DI.CtrlMgr.CtrlStage.loadStageUI();
  }

  /**
   * Gives way to the city.
   *
   * @param byPlayer - whether he has asked for it: he waits until the land has changed
   */
  private stopMove(byPlayer = false): void {
    if (DI.CtrlMgr.CtrlMainCity.isLandChanging && byPlayer) {
      DI.showTipFW('场景切换中...请稍后');
      return;
    }
    if (!this.strip) return;
    this.changes++;
    DI.CtrlMgr.CtrlMainCity.isLandChanging = false;
    this.strip.visible = false;
    this.mist.clear();
    this.rest();
    this._scenceType = AutoBattleSceneType.noraml;
    void this.showLand();
    const { CtrlMainUI, CtrlStage, CtrlGrassland } = DI.CtrlMgr;
    CtrlMainUI.setMainUIVisible(true);
    CtrlStage.unloadStageUI();
    CtrlStage.unloadMJ();
    CtrlGrassland?.closeGrassland();
  }

  // ---- The land

  /** The next stage may lie in another land. */
  private checkIsNeedChangeEff(): void {
    if (this._scenceType !== AutoBattleSceneType.noraml) return;
    const next = sceneOf(this._scenceType)?.id;
    if (!next || next === this.rollScene) return;
    this.rollScene = next;
    if (this.strip?.visible) void this.changeLand(this.startMove);
    else void this.showLand();
  }

  /** Lets mist close over the land, and part over another one. */
  private async changeLand(follow: () => void): Promise<void> {
    const change = ++this.changes;
    const isOver = () => this.destroyed || change !== this.changes;
    DI.CtrlMgr.CtrlMainCity.isLandChanging = true;
    await this.mist.close();
    if (isOver()) return;
    this.rest();
    await this.showLand();
    if (isOver()) return;
    await this.mist.part();
    if (isOver()) return;
    DI.CtrlMgr.CtrlMainCity.isLandChanging = false;
    follow.call(this);
  }

  private async showLand(): Promise<void> {
    const scene = sceneOf(this._scenceType);
    if (!scene) return;
    this.rollScene = scene.id;
    this.waves.recruit(scene);
    // What the player sees first is drawn first.
    const { CtrlMainCity, CtrlLoading } = DI.CtrlMgr;
    const isCityThere = () => CtrlMainCity.isEnterMainCity && !CtrlLoading.hasLoadingView();
    await FW.Task.waitUntil(() => this.destroyed || this.strip?.visible || isCityThere());
    if (!this.destroyed) await this.landscape.show(scene);
  }

  // ---- The march itself

  override update(elapsed: number): void {
    const isSeen = !!this.strip && isOnDisplay(this.strip);
    if (isSeen && !this.isMarching) this.march();
    if (!isSeen && this.isMarching) this.rest();
    if (!isSeen) return;
    this.landscape.move(elapsed);
    this.waves.update();
  }

  private march(): void {
    this.isMarching = true;
    this.setMyTeam();
    if (this._scenceType === AutoBattleSceneType.mojin) this.team.silence();
    else this.waves.start();
    if (this._scenceType === AutoBattleSceneType.noraml) this.talk.start();
  }

  private rest(): void {
    this.isMarching = false;
    this.talk.stop();
    this.waves.stop();
    this.team.hide();
  }

  private setMyTeam(): void {
    if (!this.isMarching) return;
    const isInPalace = this._scenceType === AutoBattleSceneType.mojin;
    this.team.setMyTeam(isInPalace ? StageType.MJ : StageType.MAIN);
  }

  override unload(): void {
    this.span.end();
    DI.CtrlMgr.CtrlMainCity.isLandChanging = false;
    if (!this.strip) return;
    this.rest();
    this.effects.destroy();
    this.landscape.destroy();
    FW.UIPackageMgr.deleteObject(this.strip);
    this.strip = undefined;
  }
}
