import { type Element, picture } from '#design';

/** The camp in which all talk goes on, pale enough to be written over. */
export const campFire = (bottom: number): Element =>
  picture('hall/encampment', { left: 0, bottom, width: 720, height: 640, alpha: 0.3 });
