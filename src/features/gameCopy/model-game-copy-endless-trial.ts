import { placeholder } from '#app/controller/placeholder';

/** Until the endless trial is built, no wave of it still runs. */
export const ModelGameCopyEndlessTrial = {
  __cname: 'ModelGameCopyEndlessTrial',
  instance: placeholder({ NowFightReports: [], NowFightStageIds: [] }),
};

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelGameCopyEndlessTrial: typeof ModelGameCopyEndlessTrial.instance;
  }
}
