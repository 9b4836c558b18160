import type { AttributeEffect } from '../row-shapes';

/** A buff for the player's team in the next waves of the endless trial. */
export interface TrialBuff {
  refId: number;
  name: string;
  desc: string;
  icon: string;
  /** From 1 for white to 6 for red. */
  quality: number;
  gains?: AttributeEffect[];
  /** Percent of the HP that all living heroes recover. */
  heal?: number;
  /** Percent of the HP with which dead heroes are revived. */
  revive?: number;
}
