/*
 * Runs the marching scene behind the home view and switches it between campaign, palace and
 * grassland. Events select the place; `turnTo` makes the scene visible and, if the place differs,
 * `changeLand` swaps the landscape under mist before the place's own screens open. Independently
 * of that, `update` starts the march when the scene is on display and rests it otherwise. Both
 * paths share `_scenceType`, which decides on team, enemies and talk. `loadMap` has to run before
 * any of this has an effect.
 */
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

/**
 * The first package contains the component that `loadMap` creates, so it must be loaded by then.
 */
const packages = ['主界面', '卡牌_死亡', '卡牌_蓝刀光'];
/** Height of the background drawings, in UI units. */
const landHeight = 520;

/**
 * The marching team: the home view shows it instead of the city in the campaign, the underground palace and the
 * grassland. Pauses while it is hidden.
 */
export class ECSMainCityAutoBattleSystem extends ECSSystem {
  private readonly disposables = new Disposables();
  /**
   * Undefined before `loadMap` and after `unload`. The fields below are set only together with it,
   * so methods check it before they use them.
   */
  private strip: Component | undefined;
  private landscape!: Landscape;
  private mist!: Mist;
  private effects!: MarchEffects;
  private team!: OwnTeam;
  private waves!: EnemyWaves;
  private talk!: TeamTalk;

  private _scenceType = AutoBattleSceneType.noraml;
  /** Id of the scene that is visible or loading. */
  private rollScene = -1;
  /**
   * Lets `update` start and stop the march once per change of visibility instead of in every
   * frame.
   */
  private isMarching = false;
  /** Increased by each change of the scene, so that an earlier, unfinished change is dropped. */
  private changes = 0;

  override async loadAsync(): Promise<void> {
    await Promise.all(packages.map(name => FW.UIPackageMgr.loadByPkgNameAsync(name)));
    await DI.Ref.RefMgrautoTalkRef.preloadRef();
    await DI.ModelMgr.ModelPlayer.loadTitleEffect();
  }

  /** Adds the march to the component that fills the display. It stays hidden until the player switches to it. */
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
    // Not awaited: this waits until the city is there, and the campaign's scene then loads while
    // still hidden.
    void this.showLand();
    const { ModelStage, ModelTask } = DI.ModelMgr;
    if (ModelTask.checkOpen(eCARD_FUNCTION_TYPE.DG, false)) void ModelStage.cmdCommonTrialInfoReqMsg();
  }

  private listenToAll(): void {
    const { disposables } = this;
    const { DIEvent, CacheMgr } = DI;
    disposables.listen(FW.FWEvent, FWEventType.viewResize, this, this.fitDisplay);
    disposables.listen(DIEvent, DIEventType.GOTO_AUTOBATTLE, this, this.gotoAutoBattle);
    disposables.listen(DIEvent, DIEventType.GOTO_CITY, this, this.stopMove);
    disposables.listen(DIEvent, DIEventType.MAP_CHANGE_TO_MOJIN, this, this.changeToMJ);
    disposables.listen(DIEvent, DIEventType.MAP_CHANGE_TO_GRASS, this, this.changeToGrass);
    disposables.listen(DIEvent, DIEventType.STAGE_INFO_UPDATE, this, this.checkIsNeedChangeEff);
    disposables.listen(DIEvent, DIEventType.AUTO_BATTLE_SHOW_DIE, this, id => this.waves.showDieEffByPos(id));
    disposables.listen(DIEvent, DIEventType.MAIN_TEAM_SAVE, this, this.setMyTeam);
    disposables.listen(NetSocket.msgEventProxy, 'CmdSkinUpOrDownRspMsg', this, this.setMyTeam);
    disposables.listen(CacheMgr.updated, 'CmdMonsterVO', this, this.setMyTeam);
  }

  /** Scales the scene to the height of the display. */
  private fitDisplay(): void {
    const { strip } = this;
    if (!strip) return;
    strip.setSize(displaySize.width, displaySize.height);
    const { height } = strip.tm('effect');
    // An effect area 780 high gives 780 / 520 = 1.5.
    const scale = height / landHeight;
    for (const name of ['scence', 'team', '前景']) strip.tm(name).setScale(scale, scale);
    const sky = strip.tm('scence.sky');
    // The sky lies inside the scaled scene, so its position is in unscaled units. A strip 900 wide
    // at scale 1.5 shows 600 units; a sky 1000 wide then starts at -200 and is centred.
    sky.x = (strip.width / scale - sky.width) / 2;
    const ground = strip.tm('ground');
    // The ground fills what is left below the scene: with a strip 1200 high and an effect area of
    // 780, it starts at 780 and is 420 high.
    ground.y = height;
    ground.height = strip.height - height;
  }

  // ---- Switching between places

  private gotoAutoBattle(): void {
    if (this.strip?.visible && this._scenceType === AutoBattleSceneType.noraml) {
      // During a change the bars are left alone, because `startMove` loads them at its end.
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
      // The player may have left while the grassland was loading. Its screen must not open over
      // another place.
      if (this._scenceType !== AutoBattleSceneType.grass) return;
      if (grassland) grassland.openLayerGrasslandMain();
      // The grassland's bundle failed to load.
      else this.gotoAutoBattle();
    });
  }

  /** Shows the march and changes the scene if necessary, then calls `follow`. */
  private turnTo(type: AutoBattleSceneType, follow: () => void): void {
    if (!this.strip) return;
    // Compare before the type is overwritten. `stopMove` resets it to the campaign, so going from
    // the city to the campaign needs no mist, while going to the palace does.
    const isElsewhere = type !== this._scenceType;
    this._scenceType = type;
    this.strip.visible = true;
    DI.CtrlMgr.CtrlMainUI.setMainUIVisible(false, false);
    // `follow` may be a plain method such as `startMove`, so both paths call it with this system
    // as `this`.
    if (isElsewhere) void this.changeLand(follow);
    else follow.call(this);
  }

  /** Shows the campaign's bars. */
  private startMove(): void {
    DI.CtrlMgr.CtrlMainCity.mianCityUiType = MainCityUiType.Stage;
    DI.CtrlMgr.CtrlMainUI.loadStageUI();
    DI.CtrlMgr.CtrlStage.loadStageUI();
  }

  /**
   * Hides the march when the city is shown.
   *
   * @param byPlayer - whether the player has asked for it. He must then wait until a scene change is complete
   */
  private stopMove(byPlayer = false): void {
    // Only the player's own request is refused. Other callers get through and cancel the running
    // change.
    if (DI.CtrlMgr.CtrlMainCity.isLandChanging && byPlayer) {
      DI.showTipFW('场景切换中...请稍后');
      return;
    }
    if (!this.strip) return;
    // The cancelled change returns at its next check without resetting `isLandChanging`, so that
    // is done here. Otherwise later switches would be refused.
    this.changes++;
    DI.CtrlMgr.CtrlMainCity.isLandChanging = false;
    this.strip.visible = false;
    this.mist.clear();
    this.rest();
    this._scenceType = AutoBattleSceneType.noraml;
    // Prepares the campaign's scene again while the march is hidden, as the type has just been
    // reset.
    void this.showLand();
    const { CtrlMainUI, CtrlStage, CtrlGrassland } = DI.CtrlMgr;
    CtrlMainUI.setMainUIVisible(true);
    CtrlStage.unloadStageUI();
    CtrlStage.unloadMJ();
    CtrlGrassland?.closeGrassland();
  }

  // ---- Scene

  /** Changes the scene if the next stage has another one. */
  private checkIsNeedChangeEff(): void {
    if (this._scenceType !== AutoBattleSceneType.noraml) return;
    const next = sceneOf(this._scenceType)?.id;
    if (!next || next === this.rollScene) return;
    // Set this before the mist closes, although `showLand` sets it too. A second stage update
    // during the fade would otherwise start the same change again.
    this.rollScene = next;
    if (this.strip?.visible) void this.changeLand(this.startMove);
    else void this.showLand();
  }

  /** Fades to mist, changes the scene and fades back. */
  private async changeLand(follow: () => void): Promise<void> {
    // If change 4 is waiting when change 5 starts, 4 no longer equals the counter and stops after
    // its current wait. Each wait therefore needs its own check.
    const change = ++this.changes;
    const isOver = () => this.destroyed || change !== this.changes;
    DI.CtrlMgr.CtrlMainCity.isLandChanging = true;
    await this.mist.close();
    if (isOver()) return;
    // The next `update` starts the march again with the new place's team. No wait may come between
    // this and `showLand`, which recruits the new enemies before its first wait, or the march
    // could restart with the old ones.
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
    // Load the city and its loading screen first.
    const { CtrlMainCity, CtrlLoading } = DI.CtrlMgr;
    const isCityThere = () => CtrlMainCity.isEnterMainCity && !CtrlLoading.hasLoadingView();
    // A visible march doesn't wait for the city. The wait also ends when the system is destroyed,
    // hence the check after it.
    await FW.Task.waitUntil(() => this.destroyed || this.strip?.visible || isCityThere());
    if (this.destroyed) return;
    // Preload the panel below the march, so that it appears together with it.
    FW.UIPackageMgr.proxyOf('征战').loadFinish(true).catch(reportError);
    await this.landscape.show(scene);
  }

  // ---- March

  override update(elapsed: number): void {
    // Being visible isn't enough: the strip must also be on display, so the march pauses when
    // something above it is removed or hidden.
    const isSeen = !!this.strip && isOnDisplay(this.strip);
    if (isSeen && !this.isMarching) this.march();
    if (!isSeen && this.isMarching) this.rest();
    if (!isSeen) return;
    this.landscape.move(elapsed);
    this.waves.update();
  }

  private march(): void {
    this.isMarching = true;
    // `setMyTeam` does nothing unless `isMarching` is set, so the flag comes first.
    this.setMyTeam();
    // The palace has no enemy waves and no talk, the grassland has waves only, and the campaign
    // has both.
    if (this._scenceType === AutoBattleSceneType.mojin) this.team.stopTalking();
    else this.waves.start();
    if (this._scenceType === AutoBattleSceneType.noraml) this.talk.start();
  }

  /**
   * May run when the march is resting already, for example in `stopMove` after `update` has paused
   * it, so each step has to bear repetition.
   */
  private rest(): void {
    this.isMarching = false;
    this.talk.stop();
    this.waves.stop();
    this.team.hide();
  }

  private setMyTeam(): void {
    // Changes of the team can be skipped at rest, because `march` reads the team anew.
    if (!this.isMarching) return;
    const isInPalace = this._scenceType === AutoBattleSceneType.mojin;
    this.team.setMyTeam(isInPalace ? StageType.MJ : StageType.MAIN);
  }

  override unload(): void {
    this.disposables.end();
    // An unfinished change returns early once the system is destroyed and would leave this flag
    // set.
    DI.CtrlMgr.CtrlMainCity.isLandChanging = false;
    if (!this.strip) return;
    // Stop the march before its effects and landscape are destroyed, since the waves use the
    // effects.
    this.rest();
    this.effects.destroy();
    this.landscape.destroy();
    FW.UIPackageMgr.deleteObject(this.strip);
    this.strip = undefined;
  }
}
