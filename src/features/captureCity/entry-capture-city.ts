/*
 * Supplies the entry's badge and its end time, which stays undefined if the request calls back
 * with nothing.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { toPromise } from '#app/game/main-ui/entries/to-promise';

export default {
  gongchengluedi: {
    badges: ['RDCaptureCityAll'],
    askForEnd: async () =>
      (await toPromise(tell => DI.ModelMgr.ModelCaptureCity.cmdServerGroupFunctionReqMsg(tell)))?.endTime,
  },
} satisfies Entries;
