import { monsters } from '#platform/look/figure/beasts';
import { designFigure } from '#platform/look/figure/figure-design';
import { kindByName, plainName } from '#platform/look/figure/figure-kind';
import { type FigureAction, timeOf } from '#platform/look/figure/movement';
import type { ChildData, ComponentData, TransitionStep } from '#platform/ui/design-data';
import { definePackages } from '#platform/ui/design-packages';
import { caravanPackage } from './caravan-packages';

/** Tint of units that take no part in an action. */
export const darkTint = '#7C8794';

/** Names of units' packages: fighters, and large figures for showcase screens. */
const fighter = /^soldierAni_./;
const large = /._大$/;
const largeScale = 2;

/** Resolution factor of monsters, which are shown much larger in battle than heroes. */
const monsterResolution = 2;

/** Size of a fighter's component. Attack animations may extend beyond it. */
const box = { width: 140, height: 160 };

/** Animation in each component of a unit. */
const actions: Readonly<Record<string, FigureAction>> = {
  组件_待机: 'idle',
  组件_待机_大: 'idle',
  组件_跑步: 'run',
  组件_跑步攻击: 'attack',
  组件_普通攻击: 'attack',
  组件_高级技能: 'cast',
  组件_受击: 'hurt',
};

/** Generates the packages of units from their names, without designs of their own. */
definePackages(name => {
  const isLarge = large.test(name);
  if (!isLarge && !fighter.test(name)) return undefined;
  const caravan = caravanPackage(name);
  if (caravan) return caravan;
  const { movements } = designFigure({ id: name });
  const detail = !isLarge && kindByName(plainName(name)) in monsters ? monsterResolution : 1;
  const components = Object.entries(actions).map(([component, action]) => {
    const seconds = timeOf(movements[action]) / 1000;
    return [component, unitAction(`figure/${name}/${action}`, isLarge ? largeScale : 1, seconds, detail)];
  });
  const beast = unitAction(`figure/${name}/cast`, beastScale, leap.at(-1)!.at);
  return Object.fromEntries([
    ...components,
    ['组件_攻击', { ...beast, transitions: { t0: { steps: leap } } }],
  ]);
});

/** Scale of divine beasts, relative to fighters. */
const beastScale = 1.6;
/** Vertical position of the component at which the beast's feet are on the ground. */
const groundY = -5 - box.height * beastScale;

/** The beast's attack around the middle of the battlefield: it runs out of its army and leaps at the enemies. */
const leap: TransitionStep[] = [
  {
    child: 'n0',
    at: 0,
    duration: 0.3,
    ease: 'cubicOut',
    from: { x: -370, y: groundY, alpha: 0 },
    to: { x: -290, y: groundY, alpha: 1 },
  },
  { child: 'n0', at: 0.4, duration: 0.25, ease: 'linear', to: { x: -20 } },
  { child: 'n0', at: 0.4, duration: 0.13, ease: 'quadOut', to: { y: groundY - 95 } },
  { child: 'n0', at: 0.53, duration: 0.12, ease: 'quadIn', to: { y: groundY } },
  // The beast runs on and fades, so that it hides the fighters only for a moment.
  { child: 'n0', at: 0.72, duration: 0.2, ease: 'quadIn', to: { x: 190, alpha: 0 } },
  { at: 0.92, to: {} },
];

/** Builds a component with a frame animation `n0`, like those of drawn packages. */
function unitAction(clip: string, scale: number, seconds: number, detail = 1): ComponentData {
  const [width, height] = [box.width * scale, box.height * scale];
  const frames: ChildData = {
    kind: 'clip',
    name: 'n0',
    clip: `${clip}/${scale * detail}`,
    box: [0, 0, width * detail, height * detail],
    scale: [1 / detail, 1 / detail],
    playing: false,
    changes: { c1: { 暗: { color: darkTint } } },
  };
  return {
    width,
    height,
    controllers: { c1: ['亮', '暗'] },
    // Moves nothing, but has the duration of the action.
    transitions: { t0: { steps: [{ at: seconds, to: {} }] } },
    children: [frames],
  };
}
