import { placeholder } from '../../controller/placeholder';

/** Until there are loading masks, waiting shows nothing. */
export const CtrlLoading = {
  __cname: 'CtrlLoading',
  instance: placeholder({ showLoading(_key: string, _autoRemove?: number) {}, showLoadingView() {} }),
};

declare module '../../controller/ctrl-mgr' {
  interface Controllers {
    CtrlLoading: typeof CtrlLoading.instance;
  }
}
