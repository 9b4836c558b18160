import { placeholder } from '../../controller/placeholder';

/** Until the start-up data are there, the backstage settings are those of a server that sets none. */
export const ModelPublicData = {
  __cname: 'ModelPublicData',
  instance: placeholder({ serverBackstageData: { coinFix: '{0}元' } }),
};

declare module '../../controller/model-mgr' {
  interface Models {
    ModelPublicData: typeof ModelPublicData.instance;
  }
}
