import { channelsOf, hexadecimal } from './colour-channels';

/** A colour in HSL: hue in degrees, the other values from 0 to 1. */
interface Hue {
  hue: number;
  saturation: number;
  lightness: number;
}

/** Converts `#RRGGBB` or `#RGB` to HSL. */
export function hueOf(colour: string): Hue {
  const channels = channelsOf(colour).map(value => value / 255);
  const [red, green, blue] = channels;
  const [most, least] = [Math.max(...channels), Math.min(...channels)];
  const span = most - least;
  const lightness = (most + least) / 2;
  if (!span) return { hue: 0, saturation: 0, lightness };
  const sixths =
    most === red
      ? (green - blue) / span + 6
      : most === green
        ? (blue - red) / span + 2
        : (red - green) / span + 4;
  return { hue: (sixths * 60) % 360, saturation: span / (1 - Math.abs(2 * lightness - 1)), lightness };
}

/** Converts HSL to `#rrggbb`. */
export function hexOf({ hue, saturation, lightness }: Hue): string {
  const reach = saturation * Math.min(lightness, 1 - lightness);
  const channel = (offset: number): number => {
    const place = (offset + hue / 30) % 12;
    return 255 * (lightness - reach * Math.max(-1, Math.min(place - 3, 9 - place, 1)));
  };
  return hexadecimal([channel(0), channel(8), channel(4)]);
}

/** A change of colour: new hue, factor of the saturation, and added lightness. */
export interface Dye {
  hue: number;
  strength?: number;
  light?: number;
}

/** Applies a change of colour. Very dark and very bright colours keep their lightness. */
export function dye({ saturation, lightness }: Hue, { hue, strength = 1, light = 0 }: Dye): string {
  return hexOf({
    hue,
    saturation: Math.min(saturation * strength, 1),
    lightness: lightness + light * 4 * lightness * (1 - lightness),
  });
}
