import { type Dye, dye as dyeColour, hueOf } from '../hue';
import type { HeroLook } from './hero-look';

/** Other clothes of a hero. */
interface Robe {
  /** What his figure wears. */
  look: Partial<Pick<HeroLook, 'cloth' | 'plume' | 'metal' | 'trim' | 'cape' | 'torso'>>;
  /** How his large drawing is dyed, when these clothes have none of their own. */
  dye?: Dye;
}

/** By the names of those who wear them, which begin with what it is: 银鳞赵云. */
export const robes: Readonly<Record<string, Robe | undefined>> = {
  银鳞赵云: {
    look: { cloth: '#EDE9DF', plume: '#3C8CBF', metal: 'silver', trim: 'silver' },
    dye: { hue: 212, strength: 0.35, light: 0.24 },
  },
  龙胆赵云: {
    look: { cloth: '#B4473A', plume: '#E9A63C', metal: 'gold', trim: 'gold' },
  },
  红妆貂蝉: { look: { cloth: '#C8323C', plume: '#E9A63C', trim: 'gold' }, dye: { hue: 3, strength: 1.35 } },
  月华貂蝉: { look: { cloth: '#3C6FA8', plume: '#F1EEE6', trim: 'silver' } },
  玄冥吕布: {
    look: { cloth: '#31424A', plume: '#3C8CBF', metal: 'iron', trim: 'silver' },
  },
  赤心关羽: { look: { cloth: '#A82E24', plume: '#E9A63C', metal: 'gold', trim: 'gold' } },
  观星诸葛亮: {
    look: { cloth: '#4A4690', plume: '#9560BE', trim: 'silver' },
  },
  凌波甄宓: { look: { cloth: '#2F8A76', plume: '#F1EEE6', trim: 'gold' }, dye: { hue: 165, light: 0.04 } },
  青羽孙尚香: {
    look: { cloth: '#2C6F86', plume: '#4C9C78', metal: 'jade', trim: 'gold' },
    dye: { hue: 176, strength: 0.8 },
  },
  江左周瑜: {
    look: { cloth: '#24587C', plume: '#F1EEE6', metal: 'silver', trim: 'silver' },
    dye: { hue: 208, strength: 0.9 },
  },
};

/** Skin, wood, leather and gold have hues between these, and stay as they are. */
const warm = { from: 9, to: 64 };

/** What lies so near the middle of the face belongs to it, such as lips and cheeks. */
const faceSize = { x: 58, y: 74 };

const elements = /<(\w+Gradient)\b[^>]* id=["'](\w+).*?<\/\1>|<[a-z][^>]*>/gis;
const places = / d=["']M(-?[\d.]+)[ ,]?(-?[\d.]+)| cx=["'](-?[\d.]+)["'] cy=["'](-?[\d.]+)/;
const colours = /(?<=(?:fill|stroke|stop-color)=["'])#[\da-f]+/gi;

/** Gives the clothes in a hero's drawing the colours of this robe. The face stays as it is. */
export function dyed(markup: string, dye: Dye, [faceX, faceY]: readonly [number, number]): string {
  const isInFace = (element: string) => {
    const [x, y] = (places.exec(element) ?? []).slice(1).filter(Boolean).map(Number);
    return Math.abs(x - faceX) < faceSize.x && Math.abs(y - faceY) < faceSize.y;
  };
  const inFace = (markup.match(elements) ?? []).filter(isInFace).join();
  return markup.replace(elements, (element, _gradient, id) =>
    isInFace(element) || (id && inFace.includes(`url(#${id})`))
      ? element
      : element.replace(colours, dyeWith(dye)),
  );
}

function dyeWith(dye: Dye): (colour: string) => string {
  return colour => {
    const own = hueOf(colour);
    const isGrey = own.saturation * (1 - Math.abs(2 * own.lightness - 1)) < 0.06;
    return isGrey || (own.hue >= warm.from && own.hue <= warm.to) ? colour : dyeColour(own, dye);
  };
}
