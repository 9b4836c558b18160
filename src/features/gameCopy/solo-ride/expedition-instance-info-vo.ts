import { ExpeditionDifficultyEnum } from '#app/enum/copies';
import type { CmdExpeditionInstanceInfo } from '#app/generated/messages';

export const taken = 2;

/** How far the player has come on the solo ride today. */
export class ExpeditionInstanceInfoVO {
  constructor(private info: CmdExpeditionInstanceInfo) {}

  updateData(info: CmdExpeditionInstanceInfo): void {
    this.info = info;
  }

  /** The difficulty that was chosen for today. */
  getRefId(): ExpeditionDifficultyEnum {
    return this.info.value;
  }

  /** Whether none was chosen yet. */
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

  // ---- The way

  /** How many stages are passed. */
  getIndex(): number {
    return this.info.index;
  }

  /** The boxes that were opened. */
  getBoxIds(): number[] {
    return this.info.box.filter(({ state }) => state === taken).map(({ boxId }) => boxId);
  }

  changeBoxstate(boxId: number, state: number): void {
    const box = this.info.box.find(other => other.boxId === boxId);
    if (box) box.state = state;
  }
}
