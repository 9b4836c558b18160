import type { Tables } from '#app/ref/ref-rows';

export default {
  guideSectionRef: [
    { id: 1, name: '初到主城', order: 1, triggerType: 1, force: 2, stepJsonName: 'guideStep_1' },
  ],

  guideStep_1: [
    {
      id: 1,
      script: [
        {
          type: 'talk',
          params: {
            tlTalk: [
              { name: '黄月英', icon: '武将_半身像_黄月英', desc: '主公，乱世之中，这座城便是我们的根基。' },
              { name: '黄月英', icon: '武将_半身像_黄月英', desc: '先去招募良将，再点兵出征吧！' },
            ],
          },
        },
      ],
    },
    { id: 2, script: [{ type: 'finishGuide' }] },
  ],
} satisfies Tables;
