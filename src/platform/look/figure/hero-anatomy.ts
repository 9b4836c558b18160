/*
 * Turns a hero's look into an anatomy: pieces, which are lists of drawings that each become one
 * texture, and limbs, which place those textures on the body and tie them to joints. Standing
 * heroes and riders share the same pieces and differ in the limbs they use and in what lies
 * beneath the body. The view from behind joins everything into a single piece. The order of limbs
 * and of the parts in a piece is the drawing order, from back to front.
 */
import { hasDrawing } from '../drawings/drawing';
import { type Anatomy, fist, type Limb, type Part, type Piece, part } from './anatomy';
import type { HeroLook } from './hero-look';
import { restAngles } from './hero-movements';
import { armsWithShoulders, hairByHat } from './hero-parts';

/**
 * `above` is the distance from the body's origin down to the point that stays in place when the
 * body is squashed. At height 0.9 the hips move from -26 to -23.4, and the feet, now 23.4 below
 * them, remain on the ground at 0. A rider has 0, so he is squashed towards the saddle.
 */
const hips = { x: 0, y: -26, above: 26 };
const saddle = { x: -4, y: -62, above: 0 };

const farLeg: Limb = { piece: 'leg', x: 6, y: 0, joint: 'farLeg' };
const nearLeg: Limb = { piece: 'leg', x: -7, y: 0, joint: 'nearLeg' };
const cape: Limb = { piece: 'cape', x: -4, y: -28, joint: 'loose' };
/**
 * Same place and joint as the head, so that both move as one although torso and arms are drawn
 * between them.
 */
const nape: Limb = { piece: 'nape', x: 2, y: -52, joint: 'head' };
const torso: Limb = { piece: 'torso', x: 0, y: 0 };
const rearArm: Limb = { piece: 'rear-arm', x: -13, y: -23, joint: 'rearArm' };
const weapon: Limb = { piece: 'weapon', x: 15, y: -23, joint: 'fist' };
const frontArm: Limb = { piece: 'front-arm', x: 15, y: -23, joint: 'frontArm' };
const head: Limb = { piece: 'head', x: 2, y: -52, joint: 'head' };

const rider: readonly Limb[] = [cape, nape, torso, rearArm, weapon, frontArm, head];
/**
 * The legs go between the cape and the rest, hence the slice, which skips the rider's own cape.
 */
const walker: readonly Limb[] = [cape, farLeg, nearLeg, ...rider.slice(1)];

/**
 * A leg behind the body shares its joint with the opposite leg in front of it: the first hind leg
 * and the last foreleg both follow `farLeg`, so diagonal pairs swing together. Each pair of legs
 * uses one piece twice.
 */
const horse: readonly Limb[] = [
  { piece: 'horse-tail', x: -43, y: -56, joint: 'loose' },
  { piece: 'horse-hind', x: -26, y: -34, joint: 'farLeg' },
  { piece: 'horse-fore', x: 30, y: -34, joint: 'nearLeg' },
  { piece: 'horse-body', x: 0, y: 0 },
  { piece: 'horse-hind', x: -34, y: -34, joint: 'nearLeg' },
  { piece: 'horse-fore', x: 36, y: -34, joint: 'farLeg' },
  { piece: 'horse-rider', x: 0, y: -62 },
];

/** Builds a standing hero. */
export function heroAnatomy(look: HeroLook): Anatomy {
  const pieces = heroPieces(look);
  // Drops limbs whose piece doesn't exist, such as the nape of a hero with nothing hanging behind
  // his shoulders.
  return { pieces, shadow: [1, 1], mount: [], body: hips, limbs: walker.filter(limb => pieces[limb.piece]) };
}

/** Builds a hero on a horse. */
export function riderAnatomy(look: HeroLook): Anatomy {
  const horsePieces = horse.map(({ piece }) => [piece, [part(piece)]]);
  const pieces = { ...heroPieces(look), ...Object.fromEntries(horsePieces) };
  // A rider has no limb that shows this piece, and each piece that is left takes up a texture in
  // the sheet.
  delete pieces.leg;
  return {
    pieces,
    shadow: [1.65, 1.3],
    mount: horse,
    body: saddle,
    limbs: rider.filter(limb => pieces[limb.piece]),
  };
}

/** Builds a hero seen from behind, for the player's own line-up. He only breathes. */
export function heroAnatomyFromBehind(look: HeroLook): Anatomy {
  const { x, y } = frontArm;
  const armed = { x: x + fist.x, y: y + fist.y, turn: restAngles[look.weapon] };
  // The cape comes after the arms and the weapon, because from behind it covers them. It is drawn
  // twice, the second time mirrored about the middle. Without pieces called `head` and `weapon`
  // the figure has no sprites to exchange, so it neither blinks nor draws a bow.
  const whole: Piece = [
    part(`leg-${look.leg}`, farLeg),
    part(`leg-${look.leg}`, nearLeg),
    part(`torso-${look.torso}`),
    part(`arm-${look.arm}`, { x: -x, y, mirrored: true }),
    part(`weapon-${look.held ?? look.weapon}`, armed),
    part(`arm-${look.arm}`, frontArm),
    part(`cape-${look.cape}`, cape),
    part(`cape-${look.cape}`, { x: -cape.x, y: cape.y, mirrored: true }),
    ...['skull', ...napeNames(look), hatFromBehind(look)].map(name => part(name, head)),
  ];
  return {
    pieces: { whole },
    shadow: [1, 1],
    mount: [],
    body: hips,
    limbs: [{ piece: 'whole', x: 0, y: 0 }],
  };
}

/** Returns the hat's drawing from behind. Only hats with a face or the like have one of their own. */
function hatFromBehind({ hat }: HeroLook): string {
  return hasDrawing(`figure/hat-${hat}-behind`) ? `hat-${hat}-behind` : `hat-${hat}`;
}

function heroPieces(look: HeroLook): Record<string, Piece> {
  const arm = part(`arm-${look.arm}`);
  const pieces: Record<string, Piece> = {
    cape: [part(`cape-${look.cape}`)],
    leg: [part(`leg-${look.leg}`)],
    torso: [part(`torso-${look.torso}`)],
    'rear-arm': [...inRearHand(look), arm],
    weapon: [part(`weapon-${look.held ?? look.weapon}`)],
    'front-arm': [arm],
    head: headNames(look).map(name => part(name)),
  };
  if (napeNames(look).length) pieces.nape = napeNames(look).map(name => part(name));
  // No limb refers to this piece. The figure swaps it into the weapon's sprite during steps that
  // are marked as drawn.
  if (look.weapon === 'bow') pieces['weapon-drawn'] = [part('weapon-bow-drawn')];
  // With an eye patch he doesn't blink.
  if (look.face !== 'patch') pieces['head-shut'] = headNames(look, ['lids']).map(name => part(name));
  return pieces;
}

/**
 * Returns what the rear hand holds besides the weapon in the front hand. It is listed before the
 * arm, so the fist covers it.
 */
function inRearHand({ weapon }: HeroLook): Part[] {
  if (weapon === 'shield') return [part('weapon-sword', { ...fist, turn: -0.9 })];
  if (weapon === 'twin') return [part('weapon-twin', { ...fist, turn: -0.6 })];
  return [];
}

/** Returns a portrait's drawings from back to front. Their common origin is the centre of the face. */
export function bustNames(look: HeroLook): string[] {
  const shoulders = armsWithShoulders.includes(look.arm) ? [`shoulders-${look.arm}`] : [];
  const scarf = look.scarf === 'none' ? [] : [look.scarf];
  return [...napeNames(look), `bust-${look.torso}`, ...shoulders, ...scarf, ...headNames(look)];
}

/** Returns the parts of the head that hang behind the shoulders. */
function napeNames({ hat }: HeroLook): string[] {
  const names = [`hat-${hat}-back`, `hair-${hairByHat[hat]}`];
  return names.filter(name => hasDrawing(`figure/${name}`));
}

/** Returns the head's drawings from back to front. `lids` lie between face and brow. */
function headNames({ face, brow, beard, hat }: HeroLook, lids: readonly string[] = []): string[] {
  const bearded = beard === 'none' ? [] : [`beard-${beard}`];
  return [`face-${face}`, ...lids, `brow-${brow}`, ...bearded, `hat-${hat}`];
}
