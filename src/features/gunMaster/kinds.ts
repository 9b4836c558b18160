/** Monster or object on the field. Its id stands in the waves of `gunMasterStage`. */
export interface Kind {
  icon: string;
  /** Speed near the wall, in pixels per second. 0 for objects, which disappear after a while. */
  speed: number;
  size: number;
  does?: 'explode' | 'reward';
}

const body = (name: string): string => `ui://小游戏_抵御丧尸/组件_丧尸_${name}`;

export const kinds: Readonly<Record<number, Kind>> = {
  1: { icon: body('兵'), speed: 86, size: 1 },
  2: { icon: body('将'), speed: 66, size: 1.05 },
  3: { icon: body('官'), speed: 120, size: 0.95 },
  4: { icon: body('官'), speed: 30, size: 2.1 },
  5: { icon: 'ui://小游戏_枪击达人/组件_枪击达人_箭靶', speed: 0, size: 1, does: 'reward' },
  6: { icon: 'ui://小游戏_抵御丧尸/组件_火药桶', speed: 0, size: 0.9, does: 'explode' },
};
