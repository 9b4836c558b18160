import { RefMgrBase } from './ref-mgr-base';
import type { RefRow } from './ref-rows';

type Step = RefRow<'guideStep_1'>;

/** The sections of the guide. Each comes with its steps. */
export class RefMgrguideSectionRef extends RefMgrBase<RefRow<'guideSectionRef'>> {
  private readonly steps = new Map<string, RefMgrBase<Step>>();

  constructor() {
    super('guideSectionRef');
  }

  /** The steps that a section names in `stepJsonName`. */
  getRefGuideStepByName(name: string): readonly Step[] {
    return this.steps.get(name)?.getRefAll() ?? [];
  }

  protected override async load(): Promise<boolean> {
    if (!(await super.load())) return false;
    for (const { stepJsonName } of this.getRefAll()) {
      this.steps.set(stepJsonName, new RefMgrBase<Step>(stepJsonName));
    }
    const loaded = await Promise.all([...this.steps.values()].map(table => table.preloadRef()));
    return loaded.every(Boolean);
  }
}
