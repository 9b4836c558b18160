/*
 * Gives the ladder's entry a badge and an end time, which is undefined unless a season is running.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  TIAN_TI_PAI_WEI: {
    badges: ['RDSky'],
    async askForEnd() {
      const { ModelSky } = DI.ModelMgr;
      const times = await ModelSky.cmdServerGroupFunctionReqMsg();
      return ModelSky.ladderOpen ? times?.ladder.endTime : undefined;
    },
  },
} satisfies Entries;
