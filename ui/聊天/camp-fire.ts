import { type Element, picture } from '#design';

/** Background of all chats, pale enough to read text on it. */
export const campFire = (bottom: number): Element =>
  picture('hall/encampment', { left: 0, bottom, width: 720, height: 640, alpha: 0.3 });
