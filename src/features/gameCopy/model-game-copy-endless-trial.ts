import { placeholder } from '#app/controller/placeholder';

/** Until the endless trial is built, no wave of it still runs. */
export const ModelGameCopyEndlessTrial = {
  __cname: 'ModelGameCopyEndlessTrial',
  instance: placeholder({
    NowFightReports: [],
    NowFightStageIds: [],
    IS_BUFF_TIME: false,
    chooseBuffCB: undefined as (() => unknown) | undefined,
  }),
};

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelGameCopyEndlessTrial: typeof ModelGameCopyEndlessTrial.instance;
  }
}
