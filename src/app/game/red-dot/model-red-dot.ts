import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdRedPointType } from '#app/generated/enums';
import type { CmdRedPointVO } from '#app/generated/messages';
import { RequestRedPointSave } from '#app/generated/requests';
import { guarded } from '#platform/guarded';
import { deviceTime } from '#platform/time/time';
import { createRules } from './create-rules';
import { RedDotBase } from './red-dot-base';
import { RedDotType } from './red-dot-type';

/** Records that most badges depend on. */
const causes = [
  'CmdRedPointVO',
  'CmdPlayerVO',
  'CmdItemVO',
  'CmdMonsterVO',
  'CmdEquipmentVO',
  'CmdTaskVO',
] as const;
/** Maximum milliseconds per frame for evaluating badges after one of these records has changed. */
const timeInFrame = 1;

type Kind<Rule> = abstract new (...values: never[]) => Rule;

/**
 * Evaluates all badges and reports changes. Use `showBadge` to show a badge on a screen. To query one:
 *
 * ```ts
 * DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDMail]);
 * ```
 *
 * Every query evaluates the rule again, so don't call this in every frame.
 */
export class ModelRedDot extends ModelBehavior {
  declare static readonly instance: ModelRedDot;

  private redDotList: ReadonlyMap<RedDotType, RedDotBase> = new Map();
  /** All rules as a list, and the index at which the next frame continues. */
  private rules: readonly RedDotBase[] = [];
  private updateIndex = 0;
  /** Number of rules that haven't been evaluated since a record has changed. */
  private staleRules = 0;

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    if (!this.rules.length) this.initList();
    this.toolSet.addUpdateFrame(this.update, this);
    for (const name of causes) {
      this.listen(DI.CacheMgr.changed, name, () => {
        this.staleRules = this.rules.length;
      });
    }
  }

  override async exit(): Promise<void> {
    await super.exit();
    for (const rule of this.rules) rule.exit();
  }

  /**
   * Returns the rule of a badge, or `undefined` before the first login and for badges that exist only under keys of
   * others. Pass a class to get a rule with more methods:
   *
   * ```ts
   * ModelRedDot.getRD(RedDotType.RDVip, RDBaseCmd)?.seeRedDot();
   * ```
   */
  getRD(type: RedDotType): RedDotBase | undefined;
  getRD<Rule extends RedDotBase>(type: RedDotType, kind: Kind<Rule>): Rule | undefined;
  getRD(type: RedDotType, kind: Kind<RedDotBase> = RedDotBase): RedDotBase | undefined {
    const rule = this.redDotList.get(type);
    return rule instanceof kind ? rule : undefined;
  }

  /** Returns whether one of these badges is lit, and the sum of their numbers. */
  getIsActiveAndNumber(types: readonly RedDotType[]): [isActive: boolean, number: number] {
    return [this.getIsActive(types), this.getNumber(types)];
  }

  getIsActive(types: readonly RedDotType[]): boolean {
    return types.some(type => this.getRD(type)?.getIsActive());
  }

  getNumber(types: readonly RedDotType[]): number {
    return types.reduce((sum, type) => sum + (this.getRD(type)?.getNumber() ?? 0), 0);
  }

  /** Returns the server's record for a badge. */
  getCmdRemind(kind: CmdRedPointType, subType: number): CmdRedPointVO | undefined {
    return DI.CacheMgr.getCmdRedPointVO(kind, subType);
  }

  /** Switches a badge on or off for today. It changes when the server has answered. */
  async CmdRedPointSaveReqMsg(module: CmdRedPointType, todayTips: boolean, subType = 0): Promise<void> {
    const answer = await DI.Net.send(new RequestRedPointSave({ module, subType, todayTips }));
    if (answer) this.log('[CmdRedPointSaveReqMsg]', answer);
  }

  /** Evaluates badges at once and reports those that have changed. */
  evaluateNow(types: readonly RedDotType[]): void {
    if (!DI.ModelMgr.ModelServer.serverInfo) return;
    for (const type of types) {
      const rule = this.getRD(type);
      if (rule) guarded(() => this.evaluate(rule));
    }
  }

  private initList(): void {
    this.rules = createRules();
    this.redDotList = new Map(this.rules.map(rule => [rule.redDotType, rule]));
  }

  /**
   * Evaluates one badge per frame, to keep frames short. After a record has changed, all are evaluated as fast as
   * possible: otherwise a claimed reward would keep its badge for seconds.
   */
  private update(): void {
    if (!DI.ModelMgr.ModelServer.serverInfo) return;
    if (this.staleRules > 0) {
      this.evaluateChanged();
      return;
    }
    const { rules, updateIndex } = this;
    this.updateIndex = (updateIndex + 1) % rules.length;
    const next = rules.find((rule, index) => index >= updateIndex && hasListener(rule));
    if (next) this.evaluate(next);
  }

  /** Evaluates badges until the time for this frame is used up. */
  private evaluateChanged(): void {
    const { rules } = this;
    const end = deviceTime() + timeInFrame;
    while (this.staleRules > 0 && deviceTime() < end) {
      const rule = rules[this.updateIndex];
      this.updateIndex = (this.updateIndex + 1) % rules.length;
      this.staleRules--;
      if (hasListener(rule)) guarded(() => this.evaluate(rule));
    }
  }

  private evaluate(rule: RedDotBase): void {
    if (!rule.updateChanged()) return;
    const { redDotType, number, isActive, showTip } = rule;
    if (showTip) this.log('红点改变', 'RedDotType:', RedDotType[redDotType], number, isActive);
    DI.CtrlMgr.CtrlRedDot.eventProxy.execute(redDotType, redDotType);
  }
}

const hasListener = ({ redDotType }: RedDotBase): boolean =>
  DI.CtrlMgr.CtrlRedDot.eventProxy.countOf(redDotType) > 0;

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelRedDot: ModelRedDot;
  }
}
