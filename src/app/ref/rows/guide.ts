interface GuideSectionRow {
  id: number;
  name: string;
  order: number;
  triggerType: number;
  force: number;
  stepJsonName: string;
  noSaveGuild?: number;
}

interface GuideStepRow {
  id: number;
  script?: { type: string; params?: unknown }[];
  jumpToStep?: number;
}

declare module '../ref-rows' {
  interface RefRows {
    guideStartTalkRef: { id: number; script: { params: unknown }[] };
    guideSectionRef: GuideSectionRow;
    [steps: `guideStep_${number}`]: GuideStepRow;
  }
}

export {};
