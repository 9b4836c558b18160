import { ExpeditionDifficultyEnum } from '#app/enum/copies';
import type { CmdExpeditionInstanceInfo } from '#app/generated/messages';

export const taken = 2;

/** The player's progress on today's solo ride. */
export class ExpeditionInstanceInfoVO {
  constructor(private info: CmdExpeditionInstanceInfo) {}

  updateData(info: CmdExpeditionInstanceInfo): void {
    this.info = info;
  }

  /** Today's difficulty. */
  getRefId(): ExpeditionDifficultyEnum {
    return this.info.value;
  }

  /** Whether the player still has to choose a difficulty. */
  getIsNeedOpenDifficultyMediator(): boolean {
    return this.info.value === ExpeditionDifficultyEnum.NO_SELECT;
  }

  // ---- A difficulty opens when the one before it has been passed once

  getIsOpenNormal(): boolean {
    return this.info.passMaxDifficulty >= ExpeditionDifficultyEnum.NO_SELECT;
  }

  getIsOpenHard(): boolean {
    return this.info.passMaxDifficulty >= ExpeditionDifficultyEnum.ORDINARY;
  }

  getIsOpenHell(): boolean {
    return this.info.passMaxDifficulty >= ExpeditionDifficultyEnum.DIFFICULT;
  }

  // ---- Stages and chests

  /** Number of completed stages. */
  getIndex(): number {
    return this.info.index;
  }

  /** Ids of the opened chests. */
  getBoxIds(): number[] {
    return this.info.box.filter(({ state }) => state === taken).map(({ boxId }) => boxId);
  }

  changeBoxstate(boxId: number, state: number): void {
    const box = this.info.box.find(other => other.boxId === boxId);
    if (box) box.state = state;
  }
}
