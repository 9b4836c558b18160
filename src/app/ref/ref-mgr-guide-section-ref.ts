import { RefMgrBase } from './ref-mgr-base';
import type { RefRow } from './ref-rows';

type Step = RefRow<'guideStep_1'>;

/** Sections of the guide. Loads their steps, too. */
export class RefMgrguideSectionRef extends RefMgrBase<RefRow<'guideSectionRef'>> {
  private readonly steps = new Map<string, RefMgrBase<Step>>();

  constructor() {
    super('guideSectionRef');
  }

  /** Returns the steps of a section. `name` is its `stepJsonName`. */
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
