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
/** Milliseconds of a frame that badges may take after one of these has changed. */
const timeInFrame = 1;

type Kind<Rule> = abstract new (...values: never[]) => Rule;

/**
 * Knows the rules of all badges and finds out when one changes. A screen shows a badge with `showBadge`; who only
 * wants to know asks here:
 *
 * ```ts
 * DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDMail]);
 * ```
 *
 * Each answer is worked out from the game's data as they are, so ask when something is drawn, not in every frame.
 */
export class ModelRedDot extends ModelBehavior {
  declare static readonly instance: ModelRedDot;

  private redDotList: ReadonlyMap<RedDotType, RedDotBase> = new Map();
  /** The same in a list, and the place in it where the next frame begins to look. */
  private rules: readonly RedDotBase[] = [];
  private updateIndex = 0;
  /** How many rules have not been looked at since one of their causes has changed. */
  private urgent = 0;

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    if (!this.rules.length) this.initList();
    this.toolSet.addUpdateFrame(this.update, this);
    for (const name of causes) {
      this.listen(DI.CacheMgr.changed, name, () => {
        this.urgent = this.rules.length;
      });
    }
  }

  override async exit(): Promise<void> {
    await super.exit();
    for (const rule of this.rules) rule.exit();
  }

  /**
   * The rule of a badge; nothing before the first play, and for badges that stand only under keys of others. Some
   * rules can do more than others: name their class.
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

  /** Whether one of these badges is lit, and the sum of their numbers. */
  getIsActiveAndNumber(types: readonly RedDotType[]): [isActive: boolean, number: number] {
    return [this.getIsActive(types), this.getNumber(types)];
  }

  getIsActive(types: readonly RedDotType[]): boolean {
    return types.some(type => this.getRD(type)?.getIsActive());
  }

  getNumber(types: readonly RedDotType[]): number {
    return types.reduce((sum, type) => sum + (this.getRD(type)?.getNumber() ?? 0), 0);
  }

  /** What the server says about a badge of a kind. */
  getCmdRemind(kind: CmdRedPointType, subType: number): CmdRedPointVO | undefined {
    return DI.CacheMgr.getCmdRedPointVO(kind, subType);
  }

  /** Tells the server whether a badge may remind the player today. The badge follows when the server has noted it. */
  async CmdRedPointSaveReqMsg(module: CmdRedPointType, todayTips: boolean, subType = 0): Promise<void> {
    const answer = await DI.Net.send(new RequestRedPointSave({ module, subType, todayTips }));
    if (answer) this.log('[CmdRedPointSaveReqMsg]', answer);
  }

  /** Evaluates badges out of turn and reports those that have changed. */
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
   * Evaluates one badge, so that a frame is never late because of them: the next one that somebody listens for. All
   * have had their turn after as many frames as there are badges. None waits that long when something has changed: who has
   * just taken his reward would still be told of it for seconds.
   */
  private update(): void {
    if (!DI.ModelMgr.ModelServer.serverInfo) return;
    if (this.urgent > 0) {
      this.hurry();
      return;
    }
    const { rules, updateIndex } = this;
    this.updateIndex = (updateIndex + 1) % rules.length;
    const next = rules.find((rule, index) => index >= updateIndex && isHeard(rule));
    if (next) this.evaluate(next);
  }

  /** Evaluates as many badges as there is time for. */
  private hurry(): void {
    const { rules } = this;
    const end = deviceTime() + timeInFrame;
    while (this.urgent > 0 && deviceTime() < end) {
      const rule = rules[this.updateIndex];
      this.updateIndex = (this.updateIndex + 1) % rules.length;
      this.urgent--;
      if (isHeard(rule)) guarded(() => this.evaluate(rule));
    }
  }

  private evaluate(rule: RedDotBase): void {
    if (!rule.updateChanged()) return;
    const { redDotType, number, isActive, showTip } = rule;
    if (showTip) this.log('红点改变', 'RedDotType:', RedDotType[redDotType], number, isActive);
    DI.CtrlMgr.CtrlRedDot.eventProxy.execute(redDotType, redDotType);
  }
}

const isHeard = ({ redDotType }: RedDotBase): boolean =>
  DI.CtrlMgr.CtrlRedDot.eventProxy.countOf(redDotType) > 0;

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelRedDot: ModelRedDot;
  }
}
