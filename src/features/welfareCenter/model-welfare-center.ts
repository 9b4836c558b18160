import { placeholder } from '#app/controller/placeholder';

/** Until the welfare centre is built, nobody has come into it. */
export const ModelWelfareCenter = {
  __cname: 'ModelWelfareCenter',
  instance: placeholder({ mainBtnIn: false }),
};

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelWelfareCenter: typeof ModelWelfareCenter.instance;
  }
}
