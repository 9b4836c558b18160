import type { AttributeEffect } from '../row-shapes';

/** Something that helps the player's team in the next waves of the endless trial. */
export interface TrialBuff {
  refId: number;
  name: string;
  desc: string;
  icon: string;
  /** From 1 for white to 6 for red. */
  quality: number;
  gains?: AttributeEffect[];
  /** What everybody who still stands recovers of his life, in hundredths. */
  heal?: number;
  /** With how much of it the fallen rise again. */
  revive?: number;
}
