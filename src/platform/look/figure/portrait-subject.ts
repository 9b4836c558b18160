import type { DrawingColours } from '../drawings/svg';
import { frozen, type Part, part } from './anatomy';
import { isMonster, type Monster, monsters } from './beasts';
import { personOf } from './famous-heroes';
import { designFigure, type FigureOptions } from './figure-design';
import { isHero, kindByName, plainName } from './figure-kind';
import { bustNames } from './hero-anatomy';
import { type HeroLook, heroColours, heroLook } from './hero-look';
import { boxAround } from './piece-sheet';

export interface PortraitWindow {
  width: number;
  height: number;
}

/** What a portrait shows, and at which position. */
export interface PortraitSubject {
  parts: readonly Part[];
  colours: DrawingColours;
  /** Colour of the background. */
  accent: string;
  /** First character of a Chinese name, for the background. */
  surname?: string;
  /** Position and scale of the parts in the window. */
  x: number;
  y: number;
  scale: number;
}

/** Height of a bust below the centre of its face. */
const bustHeight = 55;

export function portraitSubject(options: FigureOptions, window: PortraitWindow): PortraitSubject {
  const id = plainName(options.id);
  const { kind = kindByName(id), turn } = options;
  if (!isHero(kind)) {
    return isMonster(kind) ? monsterSubject(options, monsters[kind], window) : beastSubject(options, window);
  }
  const surname = /^\p{Script=Han}/u.exec(personOf(id))?.[0];
  return { ...heroSubject(heroLook(id, kind, turn), window), surname };
}

/**
 * A square frame shows the head, a card's higher window also the shoulders. Large windows use the face size of the
 * large drawings.
 */
function heroSubject(look: HeroLook, { width, height }: PortraitWindow): PortraitSubject {
  const isCard = height > width;
  const isLarge = width >= 400;
  const scale = width / (isLarge ? 175 : isCard ? 101 : 83);
  return {
    parts: bustNames(look).map(name => part(name)),
    colours: heroColours(look),
    accent: look.cloth,
    x: width / 2,
    y: isLarge ? Math.max(height * 0.335, height - bustHeight * scale) : height * (isCard ? 0.56 : 0.62),
    scale,
  };
}

/** Shows the whole beast, standing on the window's lower edge. */
function beastSubject(options: FigureOptions, { width, height }: PortraitWindow): PortraitSubject {
  const { box, ...beast } = standingFigure(options);
  const scale = Math.min((width * 0.92) / box.width, (height * 0.86) / box.height);
  return {
    ...beast,
    x: width / 2 - (box.x + box.width / 2) * scale,
    y: height * 0.95 - (box.y + box.height) * scale,
    scale,
  };
}

/** Monsters stand upright, so their portraits show the head. */
function monsterSubject(
  options: FigureOptions,
  { head, scale: ownScale }: Monster,
  { width, height }: PortraitWindow,
): PortraitSubject {
  const { box, ...monster } = standingFigure(options);
  const scale = width / (head * ownScale);
  return { ...monster, x: width / 2, y: height * 0.06 - box.y * scale, scale };
}

function standingFigure(options: FigureOptions) {
  const { anatomy, colours, movements } = designFigure(options);
  const parts = frozen(anatomy, movements.idle.steps[0].to);
  return { parts, colours, accent: '#6B5A48', box: boxAround(parts) };
}
