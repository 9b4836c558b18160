import { DI } from '#app/controller/di';
import type { CmdRedPointType } from '#app/generated/enums';
import type { CmdRedPointVO } from '#app/generated/messages';
import { RedDotBase } from './red-dot-base';
import type { RedDotType } from './red-dot-type';

/** A badge that the server counts. */
export class RDBaseCmd extends RedDotBase {
  private todayTips: boolean | undefined;
  private seenNumber: number | undefined;

  /** @param subType - distinguishes badges of the same kind, such as task lists */
  constructor(
    type: RedDotType,
    private readonly kind: CmdRedPointType,
    private readonly subType = 0,
  ) {
    super(type);
  }

  getCmdRemind(): CmdRedPointVO | undefined {
    return DI.CacheMgr.getCmdRedPointVO(this.kind, this.subType);
  }

  /** False if the player has switched the badge off for today. */
  getTodayTips(): boolean {
    return this.getCmdRemind()?.todayTips ?? true;
  }

  /** Marks the badge as seen. It stays off until its number changes. */
  seeRedDot(): void {
    this.seenNumber = this.getCmdRemind()?.number;
  }

  override getNumber(): number {
    const number = this.getCmdRemind()?.number ?? 0;
    return this.getTodayTips() && number !== this.seenNumber ? number : 0;
  }

  override updateChanged(): boolean {
    if (this.getCmdRemind()?.number !== this.seenNumber) this.seenNumber = undefined;
    const { isActive, number, todayTips } = this;
    this.isActive = this.getIsActive();
    this.number = this.getNumber();
    this.todayTips = this.getTodayTips();
    return isActive !== this.isActive || number !== this.number || todayTips !== this.todayTips;
  }

  override exit(): void {
    super.exit();
    this.seenNumber = undefined;
  }
}
