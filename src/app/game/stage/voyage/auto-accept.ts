import { DI } from '#app/controller/di';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { isNotStarted, knownVoyages, missingCost, type Voyage } from './voyage-state';
import { quickKey } from './voyages';

/** Milliseconds between two automatically started voyages. */
const interval = 500;
const noCrew = '没有满足条件的武将，无法接取';

/**
 * Automatic voyages: chooses the heroes for the player, and starts voyages of the selected qualities one after another,
 * even after the screen was closed.
 */
export class AutoAccept {
  isQuick = false;
  isRunning = false;
  /** Ids of voyages for which the player has seen why they can't start. */
  private explained = new Set<Int64>();

  /** @param tell - shows a message if the screen is still open */
  constructor(private readonly tell: (text: string) => void) {}

  restore(): void {
    const { ModelStage } = DI.ModelMgr;
    const { vipLevel = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
    const isStored = EngineMain.readLocalStorage(quickKey) === 'true';
    this.isQuick = isStored || vipLevel >= ModelStage.autoMeetTaskVIP;
  }

  setQuick(isQuick: boolean): void {
    this.isQuick = isQuick;
    EngineMain.saveLocalStorage(quickKey, isQuick);
  }

  /** Starts all selected voyages. Each one changes the list, so it is read again after every start. */
  async run(): Promise<void> {
    if (this.isRunning) return;
    this.isRunning = true;
    const tried = new Set<Int64>();
    const findNext = () =>
      this.chosenVoyages().find(voyage => !tried.has(voyage.cmdVoyageVO.id) && !startObstacle(voyage));
    while (findNext()) {
      await FW.Task.delay(interval);
      const next = findNext();
      if (!next) break;
      tried.add(next.cmdVoyageVO.id);
      await this.send(next, '接取成功! 已自动接取选中的对应任务');
    }
    this.isRunning = false;
    this.showObstacles();
  }

  /** Sends the heroes with the fewest stars that are sufficient. */
  async send({ ref, cmdVoyageVO }: Voyage, success: string): Promise<void> {
    const { ModelStage } = DI.ModelMgr;
    const crew = ModelStage.getVoyageTaskQuickTlMonsterData(ref);
    if (!crew) {
      this.tell(noCrew);
      return;
    }
    const ids = crew.map(({ cmdMonsterVO }) => cmdMonsterVO.monsterUniqueId);
    if (await ModelStage.requestCmdVoyageAccepted(cmdVoyageVO.id, ids)) this.tell(success);
  }

  /** Shows once why selected voyages can't start. */
  private showObstacles(): void {
    const left = this.chosenVoyages();
    const reasons = left.filter(({ cmdVoyageVO }) => !this.explained.has(cmdVoyageVO.id)).map(startObstacle);
    this.explained = new Set(left.map(({ cmdVoyageVO }) => cmdVoyageVO.id));
    for (const reason of new Set(reasons)) if (reason) this.tell(reason);
  }

  private chosenVoyages(): Voyage[] {
    const { tlAutoTaskType } = DI.ModelMgr.ModelStage;
    const isChosen = (voyage: Voyage) => isNotStarted(voyage) && tlAutoTaskType.includes(voyage.ref.precious);
    return this.isQuick ? knownVoyages().filter(isChosen) : [];
  }
}

/** Returns the reason why a voyage can't start automatically, if there is one. */
function startObstacle({ ref }: Voyage): string | undefined {
  const hasCrew = !!DI.ModelMgr.ModelStage.getVoyageTaskQuickTlMonsterData(ref);
  return missingCost(ref) ?? (hasCrew ? undefined : noCrew);
}
