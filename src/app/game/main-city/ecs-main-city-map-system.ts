import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { MainCityUiType } from '#app/enum/main-city-ui-type';
import { figureOf } from '#app/game/hero/formation/team-figure';
import { MainUIBottomKeyName } from '#app/game/main-ui/bottom-buttons';
import { membersOf } from '#app/game/stage/march/own-team';
import { openWhenIdle } from '#app/widgets/when-idle';
import { Disposables } from '#framework/disposables';
import { ECSSystem } from '#framework/ecs/ecs-system';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import { UIMgr, UIMgrEventType } from '#framework/ui/ui-mgr';
import { slowFrames } from '#platform/time/time';
import type { Button } from '#platform/ui/button';
import { Component } from '#platform/ui/component';
import { displaySize } from '#platform/ui/display-size';
import { isOnDisplay } from '#platform/ui/is-on-display';
import type { UIObject } from '#platform/ui/ui-object';
import { allDrawn } from './all-drawn';
import { addPressEffect } from './building-touch';
import { type CityBuilding, cityBuildings } from './buildings';
import { CityCamera } from './city-camera';
import { CityDrag } from './city-drag';
import { cityUrl, editionPackage } from './city-url';
import { CityLife } from './life/city-life';
import { dropScaffolding } from './scaffolding';
import { UnlockNotices } from './unlock-notices';

/**
 * Pixels that the view moves for each pixel of the finger: on the ground, and on a building, which may also be tapped.
 */
const groundSpeed = 3;
const buildingSpeed = 1.5;

/** Milliseconds after entering the city before anything happens there. */
const arrivalTime = 500;

/** The city: a wide view that scrolls sideways, with sixteen buildings that open their features. */
export class ECSMainCityMapSystem extends ECSSystem {
  private readonly span = new Disposables();
  private city: Component | undefined;
  private camera!: CityCamera;
  private life!: CityLife;
  private endLife: (() => void) | undefined;
  /** Whether the layers follow the view. */
  private isMoving = false;
  /** Buildings that were unlocked while the player was elsewhere. */
  private readonly finished = new Set<string>();

  override async loadAsync(): Promise<void> {
    await DI.Ref.preload('shopLabelRef', 'functionOpenRef', 'monsterScaleRef', 'skinRef');
    for (const name of ['主城装饰', editionPackage()])
      if (name) await FW.UIPackageMgr.loadByPkgNameAsync(name);
  }

  /** Adds the city to a full-screen component. Resolves when all of it is drawn. */
  async loadMap(root: Component): Promise<void> {
    this.log('加载地图');
    const city = FW.UIPackageMgr.createCom(cityUrl());
    if (!city) return;
    this.city = root.addChild(city);
    this.log('创建主城');
    this.fitDisplay();
    void DI.ModelMgr.ModelStage.requestCmdMainInfo();

    this.camera = new CityCamera(city);
    this.camera.goToStart();
    city.tm('overLayer.comEff').tmt('t0').play({ times: -1 });
    this.startMove();
    this.span.toolSet.addDelay(100, this.stopMove, this);
    this.takeTouches(city);
    this.listenToAll();
    this.checkOpen();
    this.updateAllRD();
    this.life = new CityLife(city.tm('overLayer', Component));
    this.endLife = slowFrames.onTick(elapsed => isOnDisplay(city) && this.life.update(elapsed));
    this.showTeam();
    this.span.listen(DI.DIEvent, DIEventType.MAIN_TEAM_SAVE, this, this.showTeam);
    await this.waitForDrawings(city.tm('overLayer'));
  }

  private takeTouches(city: Component): void {
    const drag = new CityDrag(city, this.camera, {
      onBegin: () => this.startMove(),
      onEnd: () => {
        this.updateAllLayerPosition();
        this.stopMove();
      },
    });
    drag.listen(city, groundSpeed);
    for (const { key } of cityBuildings) {
      const button = this.buttonOf(key);
      const parts = [button, this.houseOf(key)];
      button.soundCustom = '';
      addPressEffect(parts);
      for (const object of parts) {
        object.setClick(() => this.onClick(key));
        drag.listen(object, buildingSpeed);
      }
    }
  }

  private listenToAll(): void {
    const { span } = this;
    const { DIEvent, CacheMgr } = DI;
    const { CtrlRedDot, CtrlMainUI } = DI.CtrlMgr;
    span.listen(FW.FWEvent, FWEventType.viewResize, this, this.fitDisplay);
    span.listen(DIEvent, DIEventType.GOTO_CITY, this, this.totoCity);
    span.listen(DIEvent, DIEventType.MAINCITY_TYPE_CHANGE, this, this.showOrHide);
    span.listen(DIEvent, DIEventType.TRY_OPEN_NEIZHI_TIPS_DIALOG, this, this.tryOpenNeiZhiTips);
    span.listen(DIEvent, DIEventType.SERVER_CLOSE, this, () => CtrlMainUI.setMainUIVisible(false));
    for (const building of cityBuildings) {
      const { lit = [], unwatched: seldom = [] } = building.badges ?? {};
      for (const badge of lit) {
        if (!seldom.includes(badge)) span.listen(CtrlRedDot, badge, this, () => this.updateRD(building));
      }
    }
    span.listen(UIMgr.instance, UIMgrEventType.onUnload, this, this.updateSeldomRD);
    span.listen(CacheMgr.changed, 'CmdPlayerVO', this, this.checkOpen);
    const notices = new UnlockNotices();
    span.listen(CacheMgr.changed, 'CmdPlayerVO', notices, notices.checkUnlocked);
  }

  private fitDisplay(): void {
    this.city?.setSize(displaySize.width, displaySize.height);
  }

  /** Hides the city until its drawings are ready: only now is it known which buildings are open. */
  private async waitForDrawings(scene: UIObject): Promise<void> {
    scene.visible = false;
    await allDrawn();
    scene.visible = true;
  }

  private showTeam(): void {
    const team = [...membersOf(FormationType.main).values()].filter(hero => !!hero);
    this.life.showTeam(team.map(figureOf));
  }

  override unload(): void {
    this.span.end();
    this.endLife?.();
    if (this.city) FW.UIPackageMgr.deleteObject(this.city);
    this.city = undefined;
  }

  // ---- View

  /** Shows the city and starts to move its layers. */
  startMove(): void {
    this.isMoving = true;
    DI.CtrlMgr.CtrlMainCity.mianCityUiType = MainCityUiType.City;
    DI.DIEvent.dispatchEvent(DIEventType.CALL_MAIN_BTN_EFF, MainUIBottomKeyName.City);
  }

  stopMove(): void {
    this.isMoving = false;
  }

  updateAllLayerPosition(): void {
    this.camera.updateTargets();
  }

  override update(elapsed: number): void {
    if (!this.city || !isOnDisplay(this.city)) return;
    if (this.isMoving) this.updateAllLayerPosition();
    this.camera.follow(elapsed);
  }

  /** Shows the city only while it is the front view. */
  private showOrHide(type: MainCityUiType): void {
    if (this.city) this.city.visible = type === MainCityUiType.City;
  }

  /** Centres the view on an object of the city. */
  cameraAtMapCom(object: UIObject): void {
    this.camera.centre(object);
    this.updateAllLayerPosition();
  }

  /** @param byPlayer - whether the player has tapped to return */
  private totoCity(byPlayer = false): void {
    if (byPlayer && DI.CtrlMgr.CtrlMainCity.isLandChanging) return;
    this.startMove();
    this.showFinished();
    this.tryOpenNeiZhiTips();
  }

  // ---- Buildings

  /** Finds an object on any layer by its name, such as `按钮_竞技场`. */
  getGuideBtn(name: string): Component | undefined {
    const layers = this.city?.tm('overLayer', Component).children ?? [];
    for (const layer of layers) {
      const found = layer.find(name);
      if (found) return found as Component;
    }
    return undefined;
  }

  /** Returns the sign of a building. */
  private buttonOf(key: string): Button {
    return this.getGuideBtn(`按钮_${key}`) as Button;
  }

  private houseOf(key: string): Component {
    return this.getGuideBtn(`区域_${key}`)!;
  }

  /** Opens the feature of a building, or shows how to unlock it. */
  onClick(key: string): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_icon_zhujiemian');
    if (DI.ModelMgr.ModelTask.checkOpenByKey(key)) {
      cityBuildings.find(building => building.key === key)?.open();
    }
  }

  /** Removes the scaffolding of buildings that were unlocked, with an animation in front of the player. */
  checkOpen(): void {
    for (const building of cityBuildings) {
      const { key, looksOpen } = building;
      if (looksOpen) continue;
      const state = DI.ModelMgr.ModelTask.checkOpenByKey(key, false) ? '开启' : '未开启';
      const button = this.buttonOf(key);
      if (button.tmc('状态').selectedPage === state) continue;
      button.setSelectedPage('状态', state);
      if (state === '开启') {
        this.finished.add(key);
      } else {
        this.finished.delete(key);
        this.houseOf(key).setSelectedPage('状态', state);
      }
      this.updateRD(building);
    }
    this.showFinished();
  }

  private showFinished(): void {
    if (this.finished.size) this.span.toolSet.addDelay(arrivalTime, this.dropScaffolding, this);
  }

  private dropScaffolding(): void {
    if (!this.city || !isOnDisplay(this.city)) return;
    for (const key of this.finished) dropScaffolding(this.houseOf(key)).catch(reportError);
    this.finished.clear();
  }

  updateAllRD(): void {
    for (const building of cityBuildings) if (!building.badges?.offUntilChange) this.updateRD(building);
  }

  /** Updates badges that have no listener, as the player may have dealt with them. */
  private updateSeldomRD(): void {
    this.showFinished();
    for (const building of cityBuildings) if (building.badges?.unwatched) this.updateRD(building);
  }

  private updateRD({ key, badges }: CityBuilding): void {
    if (!badges) return;
    const { ModelRedDot, ModelTask } = DI.ModelMgr;
    const isLit = ModelTask.checkOpenByKey(key, false) && ModelRedDot.getIsActive(badges.lit);
    this.buttonOf(key).setSelectedPage('红点', isLit);
  }

  // ---- News of events

  /** Shows pending news when the player is idle. */
  tryOpenNeiZhiTips(): void {
    const { ModelNeiZhiTips } = DI.ModelMgr;
    if (!ModelNeiZhiTips.isNeedShow) return;
    const show = () => {
      ModelNeiZhiTips.isNeedShow = false;
      DI.CtrlMgr.CtrlNeiZhiDialog.LayerNeiZhiDialog.load();
    };
    void openWhenIdle(show, () => !!this.city && ModelNeiZhiTips.isNeedShow);
  }

  // ---- Debug console

  testCom(name: string): void {
    const object = this.getGuideBtn(name);
    if (!object) return;
    const { x, y, width, height, pivotX, pivotY } = object;
    this.log('打印com', name, x, y, width, height, pivotX, pivotY, this.camera.position);
  }

  testCameraAtMapCom(name: string): void {
    const object = this.getGuideBtn(name);
    if (object) this.cameraAtMapCom(object);
  }
}
