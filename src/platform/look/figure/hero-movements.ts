/*
 * Builds the six movements of a hero from the weapon alone. The tables hold partial poses, which
 * `makeMovements` completes with a weapon angle and passes to the builders that add timing.
 * `movementsWith` is the entry: it builds a weapon's set on the first request and returns the same
 * object afterwards, so callers share its poses and must not change them.
 */
import type { Weapon } from './hero-parts';
import { breathe, die, flinch, type Movements, strike, swing } from './movement';
import { type Pose, pose } from './pose';

/** Angle of the weapon at rest, in radians. */
export const restAngles: Record<Weapon, number> = {
  shield: 0,
  bow: 0.1,
  scroll: 0.15,
  spear: 0.16,
  halberd: 0.16,
  glaive: 0.2,
  staff: 0.2,
  fan: 0.4,
  axe: 0.4,
  mace: 0.5,
  sabre: 0.55,
  sword: 0.6,
  twin: 0.75,
  lute: 0.95,
  crossbow: 1.15,
};

/** Weapons that keep the same angle during an attack. */
const steadyAngles: { readonly [weapon in Weapon]?: number } = { shield: 0, lute: 0.95, crossbow: 1.57 };

/**
 * The wind-up and the hit. A pose without `weapon` gets its angle from `steadyAngles` or, failing
 * that, from the default of `pose`, not from `restAngles`.
 */
interface AttackMove {
  ready: Partial<Pose>;
  strike: Partial<Pose>;
}

const thrust: AttackMove = {
  // Pulled far back, so that the tip is visible before it hits the enemy.
  ready: {
    lean: -0.24,
    farLeg: -0.2,
    nearLeg: 0.5,
    frontArm: 1.5,
    weapon: 1.36,
    rearArm: -0.7,
    loose: 0.1,
    x: -16,
  },
  strike: {
    lean: 0.22,
    farLeg: -0.75,
    nearLeg: 0.3,
    frontArm: -0.95,
    weapon: 1.57,
    rearArm: 0.3,
    loose: 0.5,
    x: 14,
  },
};

const cut: AttackMove = {
  ready: { lean: -0.16, nearLeg: 0.4, frontArm: -1.6, weapon: 0.3, rearArm: 0.3, loose: 0.1, y: -4 },
  strike: {
    lean: 0.24,
    farLeg: -0.8,
    nearLeg: 0.26,
    frontArm: -0.45,
    weapon: 2,
    rearArm: 0.6,
    loose: 0.5,
    x: 12,
  },
};

const shoot: AttackMove = {
  ready: { lean: -0.05, farLeg: -0.25, nearLeg: 0.35, frontArm: -1, rearArm: -1.05, loose: 0.1 },
  strike: { lean: -0.12, farLeg: -0.2, nearLeg: 0.4, frontArm: -1, rearArm: 0.1, loose: 0.2, x: -3 },
};

const spell: AttackMove = {
  ready: { lean: -0.08, nearLeg: 0.2, frontArm: -1.9, weapon: 0.1, rearArm: -0.6, loose: 0.5, y: -8 },
  strike: {
    lean: 0.14,
    farLeg: -0.5,
    nearLeg: 0.2,
    frontArm: -1.1,
    weapon: 0.9,
    rearArm: 0.5,
    loose: 0.4,
    x: 5,
  },
};

/**
 * Needs no weapon angle, because `steadyAngles` holds the shield at 0.
 */
const bash: AttackMove = {
  ready: { lean: -0.12, nearLeg: 0.4, frontArm: 0.2, rearArm: 0.6, loose: 0.1, x: -3 },
  strike: { lean: 0.22, farLeg: -0.75, nearLeg: 0.3, frontArm: -0.75, rearArm: 0.9, loose: 0.5, x: 14 },
};

/**
 * Several weapons share one move object. `strongest` and `makeMovements` compare these objects by
 * identity, so a copy of `shoot` or `spell` would lose its special treatment.
 */
const blows: Record<Weapon, AttackMove> = {
  spear: thrust,
  halberd: thrust,
  glaive: cut,
  sword: cut,
  sabre: cut,
  twin: cut,
  axe: cut,
  mace: cut,
  bow: shoot,
  crossbow: shoot,
  fan: spell,
  staff: spell,
  scroll: spell,
  lute: spell,
  shield: bash,
};

/** For skills, warriors jump and swing the weapon far back. */
const leap: Partial<Pose> = {
  lean: -0.2,
  farLeg: 0.35,
  nearLeg: -0.5,
  frontArm: -1.9,
  weapon: -0.5,
  rearArm: 0.4,
  loose: 0.7,
  y: -36,
};
/** Attacks without a jump: shooting and casting. */
const grounded: ReadonlySet<AttackMove> = new Set([shoot, spell]);

/** Returns the skill's version of an attack. */
function strongest(blow: AttackMove): AttackMove {
  if (grounded.has(blow)) return blow;
  // The later keys override the blow's own: a spear's hit leans 0.34 instead of 0.22, but keeps
  // its weapon angle of 1.57 and `x` of 14.
  return { ready: leap, strike: { ...blow.strike, lean: 0.34, loose: 0.8 } };
}

/**
 * The two halves of a run: the legs swap their angles, and only the first half lifts the body.
 */
const strides: readonly Partial<Pose>[] = [
  { lean: 0.14, farLeg: -0.76, nearLeg: 0.46, frontArm: 0.15, rearArm: 0.5, loose: 0.35, y: -3 },
  { lean: 0.14, farLeg: 0.46, nearLeg: -0.76, frontArm: -0.15, rearArm: -0.4, loose: 0.25 },
];

const struck: Partial<Pose> = {
  lean: -0.28,
  farLeg: 0.05,
  nearLeg: 0.5,
  frontArm: -0.35,
  rearArm: 0.5,
  loose: -0.15,
  head: -0.12,
  x: -6,
};

const fallen: Partial<Pose> = {
  fall: -1.4,
  farLeg: -0.3,
  nearLeg: 0.2,
  frontArm: -0.6,
  rearArm: 0.6,
  loose: -0.5,
  x: 14,
  y: -6,
};

/** Pose for the white flash of a hit. */
function struckPose(weapon: Weapon): Pose {
  return pose({ ...struck, weapon: restAngles[weapon] });
}

const made = new Map<Weapon, Movements>();

/** Returns the movements of a hero with this weapon. */
export function movementsWith(weapon: Weapon): Movements {
  let movements = made.get(weapon);
  if (!movements) {
    movements = makeMovements(weapon);
    made.set(weapon, movements);
  }
  return movements;
}

function makeMovements(weapon: Weapon): Movements {
  // The rest angle comes first, so that a pose with its own `weapon` would override it.
  const resting = (different: Partial<Pose>): Pose => pose({ weapon: restAngles[weapon], ...different });
  const striking = (different: Partial<Pose>): Pose => {
    const steady = steadyAngles[weapon];
    // Compares with `undefined`, because the shield's steady angle is 0 and a truth test would
    // skip it. Here the fixed angle comes last and wins, even over the -0.5 of `leap`.
    return pose(steady === undefined ? different : { ...different, weapon: steady });
  };
  const rest = resting({});
  const blow = blows[weapon];
  const skill = strongest(blow);
  // Only spells wait 250 ms in a basic attack, which then takes 180 + 250 + 90 + 100 + 220 = 840
  // ms instead of 590. A `cast` waits with every weapon.
  return {
    idle: breathe(rest, 0.1),
    run: swing(resting(strides[0]), resting(strides[1]), 180),
    attack: strike(striking(blow.ready), striking(blow.strike), rest, blow === spell ? 250 : 0),
    cast: strike(striking(skill.ready), striking(skill.strike), rest, 250),
    hurt: flinch(struckPose(weapon), rest),
    death: die(resting(fallen)),
  };
}
