/** Position of the face in the drawing, and its size compared to a hero's face. */
type Face = readonly [x: number, y: number, size: number];

/** The large drawing of a divine beast, an illusion, a war horse or a beauty. */
interface Companion {
  /**
   * Folder and name of the drawing, separated by a slash.
   */
  drawing: string;
  /**
   * The y values in the table are negative, because the faces lie above the origin of their
   * drawings.
   */
  face: Face;
  /** Tint of the whole drawing. Default: none. */
  tint?: string;
  /** Colour of a portrait's background. */
  ground: string;
}

/**
 * The part of an entry that several companions can share. Each adds its own ground and, if it
 * needs to look different, a tint.
 */
type Drawn = Pick<Companion, 'drawing' | 'face'>;

/**
 * Also used for 穷奇, which differs by a reddish tint and another ground. If the face is moved here,
 * both portraits change.
 */
const tiger: Drawn = { drawing: 'beast/白虎', face: [0, -345, 1.75] };
const dragon: Drawn = { drawing: 'company/青龙', face: [-8, -330, 1.85] };
const tortoise: Drawn = { drawing: 'company/玄武', face: [0, -215, 1.5] };
/**
 * Shared by 白泽, which shows it without a tint, and by 墨麒麟 and 辟邪, which are tinted.
 */
const horned: Drawn = { drawing: 'board/獬豸', face: [0, -345, 1.85] };

/**
 * Horses drawn in the same attitude have their heads in the same place, so they share one face.
 * For a charging horse it is 30 units further left and 30 lower than for a trotting one.
 */
const trotting: Face = [0, -485, 1.65];
const leaping: Face = [0, -505, 1.65];
const charging: Face = [-30, -455, 1.65];
/**
 * The ladies differ only in the position of the face. Its size is fixed at 0.9, a little smaller
 * than a hero's.
 */
const lady = (x: number, y: number): Face => [x, y, 0.9];

/**
 * The key is the exact name: 麒麟 and 火麒麟 are separate entries with different drawings. Other names
 * give undefined, which callers have to handle. The six ladies at the end also have an entry in
 * famousHeroes, for their look as a figure.
 */
export const companions: Readonly<Record<string, Companion | undefined>> = {
  白虎: { ...tiger, ground: '#3F7296' },
  青龙: { ...dragon, ground: '#B98A4E' },
  朱雀: { drawing: 'company/朱雀', face: [0, -390, 1.35], ground: '#3C8A8E' },
  玄武: { ...tortoise, ground: '#A97F5A' },
  麒麟: { drawing: 'beast/麒麟', face: [0, -345, 1.85], ground: '#B4573A' },
  白泽: { ...horned, ground: '#B78A58' },
  穷奇: { ...tiger, tint: '#E39A8C', ground: '#4A5A78' },
  凤凰: { drawing: 'beast/凤凰', face: [0, -390, 1.35], ground: '#7A4C8C' },
  应龙: { ...dragon, tint: '#FFC890', ground: '#8C4A3C' },
  墨麒麟: { ...horned, tint: '#6470A0', ground: '#C79A5C' },
  辟邪: { ...horned, tint: '#FFDF96', ground: '#8C4A3C' },
  火麒麟: { drawing: 'board/麒麟', face: [0, -345, 1.85], ground: '#5A4A86' },

  赤兔: { drawing: 'company/赤兔', face: trotting, ground: '#5C7F8C' },
  汗血: { drawing: 'company/汗血', face: trotting, ground: '#5C7F8C' },
  大宛: { drawing: 'company/大宛', face: trotting, ground: '#6C7F5C' },
  识途老马: { drawing: 'company/识途老马', face: trotting, ground: '#5C6F7F' },
  的卢: { drawing: 'company/的卢', face: leaping, ground: '#3F7296' },
  照夜白: { drawing: 'company/照夜白', face: leaping, ground: '#6A4F8C' },
  爪黄飞电: { drawing: 'company/爪黄飞电', face: leaping, ground: '#8C6A3C' },
  青骢: { drawing: 'company/青骢', face: leaping, ground: '#3C7A66' },
  绝影: { drawing: 'company/绝影', face: charging, ground: '#B9925E' },
  踏雪: { drawing: 'company/踏雪', face: charging, ground: '#B9925E' },
  紫燕: { drawing: 'company/紫燕', face: charging, ground: '#7F9A8C' },

  黄金骆驼: { drawing: 'realm/gold-camel', face: [36, -112, 0.56], ground: '#3F9A92' },

  小乔: { drawing: 'company/小乔', face: lady(5, -384), ground: '#E59AA8' },
  蔡文姬: { drawing: 'company/蔡文姬', face: lady(4, -381), ground: '#3F9A92' },
  步练师: { drawing: 'company/步练师', face: lady(0, -383), ground: '#B4473A' },
  王昭君: { drawing: 'company/王昭君', face: lady(-13, -379), ground: '#B4473A' },
  赵飞燕: { drawing: 'company/赵飞燕', face: lady(14, -368), ground: '#9560BE' },
  马云禄: { drawing: 'company/马云禄', face: lady(-18, -390), ground: '#3C8CBF' },
};
