import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CmdMonsterVO } from '#app/generated/messages';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { getSoldierUrl, SoldierAniPlayAction } from '#app/unit-ani/unit-actions';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { isDrawing } from '#platform/look/drawings/draw-queue';
import type { Component } from '#platform/ui/component';
import { type Armies, TeamHp } from '../hud/team-hp';
import { commonPackages, loadBattleNeeds } from '../replay/battle-needs';
import { BattleResData } from '../replay/battle-res-data';
import { groundOf } from '../replay/map/ground-of';
import { Formation } from '../replay/units/formation';

const battlePackage = '战斗';
/** Sounds at the start of every battle. */
const firstSounds = ['sound_icon_battle', 'sound_fight_round', 'sound_fight_hit'];

/**
 * Preloads the components of the next campaign battle into their pools. Works step by step while nothing else is being
 * drawn, so the battle may start before everything is ready.
 */
export class NextBattle {
  private stageRefId: number | undefined;
  private readonly bodies = new BattleResData();

  async prepare(stageRefId: number): Promise<void> {
    if (stageRefId === this.stageRefId) return;
    this.stageRefId = stageRefId;
    await loadBattleNeeds();
    const { CtrlAudio } = DI.CtrlMgr;
    const armies = armiesAt(stageRefId);
    const bodies = [
      ...ownTeam().map(({ monsterRefId, skinRefId }) => SoldierAni.packageOf(monsterRefId, skinRefId)),
      ...armies.rightBattleInfo.monsterInfo.map(enemy => SoldierAni.packageOf(enemy.monsterRefId, 0, true)),
    ];
    const pieces = [
      ...bodies.map(body => () => this.prepareBody(body)),
      () => prepareComponent('组件_战场_地图', com => showGround(com, stageRefId)),
      () => prepareComponent('组件_战斗', com => new TeamHp(com, armies)),
      () => prepareComponent('组件_战斗阵容容器', com => layOutPlaces(com, armies)),
      ...commonPackages.map(name => () => FW.UIPackageMgr.loadByPkgNameAsync(name)),
      ...firstSounds.map(sound => () => CtrlAudio.prepareSound(sound)),
    ];
    for (const prepare of pieces) {
      await FW.Task.waitUntil(() => !isDrawing());
      await FW.Task.delayFrame(1);
      if (this.stageRefId !== stageRefId) return;
      await prepare();
    }
  }

  private async prepareBody(body: string | undefined): Promise<void> {
    if (!body) return;
    this.bodies.savePkName(body);
    await FW.UIPackageMgr.loadByPkgNameAsync(body);
    prepareInPool(getSoldierUrl(body, SoldierAniPlayAction.idle));
  }

  /** Called when a battle starts, which takes the components out of their pools. */
  reset(): void {
    this.stageRefId = undefined;
  }

  /** Releases everything. Called when the player opens another feature. */
  release(): void {
    this.reset();
    this.bodies.destory();
    if (!DI.CtrlMgr.CtrlBattle.opened) FW.UIPackageMgr.clearCacheByPkgName(battlePackage);
  }
}

function prepareComponent(name: string, fill: (com: Component) => void): void {
  prepareInPool(`ui://${battlePackage}/${name}`, fill);
}

/** Creates a component, fills it and puts it into its pool. */
function prepareInPool(url: string, fill?: (com: Component) => void): void {
  const com = FW.UIPackageMgr.createCom(url, 'pool');
  if (!com) return;
  fill?.(com);
  FW.UIPackageMgr.deleteObject(com);
}

function showGround(com: Component, stageRefId: number): void {
  const { fightType = 0 } = DI.Ref.getStageRefByRefId(stageRefId) ?? {};
  com.tm('icon').icon = ResourceMgr.handlePath(groundOf(fightType, stageRefId) ?? '');
}

/** Creates the parts of the used slots, which `tm` creates on first access. */
function layOutPlaces(com: Component, { leftBattleInfo, rightBattleInfo }: Armies): void {
  new Formation(com);
  const places = [
    ...leftBattleInfo.monsterInfo.map(({ location }) => `posL${location}`),
    ...rightBattleInfo.monsterInfo.map(({ location }) => `posR${location}`),
  ];
  for (const place of places) {
    for (const part of ['pos', 'com', 'di']) com.tm(`${place}.${part}`);
  }
}

function ownTeam(): (CmdMonsterVO & { location: number })[] {
  const { ModelHero } = DI.ModelMgr;
  return ModelHero.getBattleInfosByType(FormationType.main).flatMap(({ location, monsterUniqueId }) => {
    const hero = ModelHero.getCmdHeroByUid(monsterUniqueId);
    return hero ? { ...hero, location } : [];
  });
}

/** Both armies of a stage, with placeholders for HP and ids, because only their looks matter here. */
function armiesAt(stageRefId: number): Armies {
  const { enemy = [], stageName: name = '' } = DI.Ref.getStageRefByRefId(stageRefId) ?? {};
  const unhurt = { curHp: 1, maxHp: 1 };
  return {
    leftBattleInfo: {
      monsterInfo: ownTeam().map((hero, id) => ({ ...hero, ...unhurt, id, round: 0 })),
      playerInfo: { name: '' },
    },
    rightBattleInfo: {
      monsterInfo: enemy.map((fighter, id) => ({ caste: 0, round: 0, ...fighter, ...unhurt, id })),
      playerInfo: { name },
    },
  };
}
