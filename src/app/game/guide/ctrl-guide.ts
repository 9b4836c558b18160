import { placeholder } from '#app/controller/placeholder';

/** Until there is a guide, it is switched off and has nothing left to begin. None of it runs or is finished. */
export const CtrlGuide = {
  __cname: 'CtrlGuide',
  instance: placeholder({ isStartUpdate: true, isEnable: false, debugGuide: false }),
};

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlGuide: typeof CtrlGuide.instance;
  }
}
