import { type Camp, camps, mix, type Quality, qualities } from '../colours';
import type { FontFamily } from '../fonts';
import type { PortraitWindow } from './portrait-subject';

export interface GroundOptions {
  /** Colour of the hero's clothes. */
  accent: string;
  quality?: Quality;
  /** A character that is painted large and faintly into the background. */
  letter?: string;
  /** If set, the subject is a dark silhouette in front of this camp's light. */
  shaded?: Camp;
}

const earth = '#6B5A48';
const shadow = '#140A08';
const brush: FontFamily = 'brush400';

/** Paints the background of a portrait, with light from the upper left. */
export function paintGround(
  context: CanvasRenderingContext2D,
  { width, height }: PortraitWindow,
  { accent, quality, letter }: GroundOptions,
): void {
  const base = quality ? mix(qualityColour(quality), mix(accent, earth, 0.5), 0.4) : mix(accent, earth, 0.15);
  const shade = context.createLinearGradient(0, 0, 0, height);
  shade.addColorStop(0, base);
  shade.addColorStop(0.5, base);
  shade.addColorStop(1, mix(base, shadow, 0.5));
  context.fillStyle = shade;
  context.fillRect(0, 0, width, height);

  const light = context.createRadialGradient(
    width * 0.25,
    height * 0.3,
    0,
    width * 0.25,
    height * 0.3,
    width * 0.8,
  );
  light.addColorStop(0, 'rgba(255, 233, 184, .5)');
  light.addColorStop(1, 'rgba(255, 233, 184, 0)');
  context.fillStyle = light;
  context.fillRect(0, 0, width, height);

  if (!letter) return;
  context.fillStyle = 'rgba(255, 241, 194, .2)';
  context.font = `${width * 0.62}px ${brush}`;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.fillText(letter, width * 0.8, height * 0.27);
}

/** Paints the light of a camp, for a silhouette. */
export function paintGlow(
  context: CanvasRenderingContext2D,
  { width, height }: PortraitWindow,
  camp: Camp,
): void {
  const colour = camps[camp];
  const light = context.createRadialGradient(
    width / 2,
    height * 0.42,
    0,
    width / 2,
    height * 0.42,
    height * 0.7,
  );
  light.addColorStop(0, mix(colour, '#FFFFFF', 0.5));
  light.addColorStop(0.5, colour);
  light.addColorStop(1, mix(colour, shadow, 0.7));
  context.fillStyle = light;
  context.fillRect(0, 0, width, height);
}

function qualityColour(quality: Quality): string {
  const { middle, dark } = qualities[quality];
  return mix(middle, dark, 0.5);
}
