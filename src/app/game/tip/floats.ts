import { MainCitySortingOrder } from '#app/enum/main-city-sorting-order';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { type Amount, BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';

const numberUrl = 'ui://公用_资源飘动动画/组件_特效_伤害数值飘动效';
const wordUrl = 'ui://公用_资源飘动动画/组件_特效_文字飘动效';

/** Labels for the kinds of numbers: damage, healing, shield, critical hit. */
const numberFields = ['title_imgfont3', 'title_imgfont1', 'title_imgfont2', 'title_imgfont0'];
const shielded = 2;
/** Page that shows a picture instead of a number. */
const iconPage = 4;

/** Sorting order above everything else in the parent. */
const topmost = 9_999_999;

interface FloatingNumber {
  x: number;
  y: number;
  value: Amount;
  /** Style: 0 damage, 1 healing, 2 shield, 3 critical hit. */
  kind: number;
  /** Whether to shorten large numbers. */
  isShort: boolean;
  prefix: string;
  isCentred: boolean;
}

/** Shows a number that floats up from a point of a component. */
export function showFloatingNumber(parent: Component | undefined, number: FloatingNumber): Promise<void> {
  return playFloating(parent, numberUrl, effect => {
    const { kind, prefix, isCentred } = number;
    const field = effect.tm(numberFields[kind]);
    effect.setSelectedIndex('类型', kind);
    field.text = prefix + formatNumber(number);
    field.x = isCentred ? -field.width / 2 : 0;
    effect.sortingOrder = MainCitySortingOrder.MAIN_CITY_COLLECT_NUM_EFFECT;
    effect.setPosition(number.x + 30, number.y);
  });
}

/** Formats the number. Only numbers of shields keep a plus sign. */
function formatNumber({ value, kind, isShort }: FloatingNumber): string {
  const words = String(value);
  const isSigned = words.includes('-') || (words.includes('+') && kind !== shielded);
  const unsigned = isSigned ? words.slice(1) : words;
  return isShort ? BigNum.shortNum(unsigned) : unsigned;
}

/** Shows a floating picture, such as the word for a dodged attack. */
export function showFloatingIcon(
  parent: Component | undefined,
  icon: string,
  isMirrored: boolean,
): Promise<void> {
  return playFloating(parent, numberUrl, effect => {
    effect.setSelectedIndex('类型', iconPage);
    effect.setPosition(-70, -30);
    showIcon(effect, icon, isMirrored ? -1 : 1);
  });
}

/** Shows the floating name of a skill. */
export function showFloatingSkillName(parent: Component | undefined, icon: string): Promise<void> {
  return playFloating(parent, wordUrl, effect => showIcon(effect, icon, 1));
}

function showIcon(effect: Component, icon: string, scaleX: number): void {
  const picture = effect.tm('icon');
  picture.icon = ResourceMgr.handlePath(icon);
  picture.scaleX = scaleX;
  effect.sortingOrder = topmost;
}

/** Shows an effect in a component until its transition has ended. */
async function playFloating(
  parent: Component | undefined,
  url: string,
  prepare: (effect: Component) => void,
): Promise<void> {
  const effect = await FW.UIPackageMgr.createComAsync(url, 'pool');
  if (!effect) return;
  if (parent && !parent.destroyed) {
    prepare(effect);
    parent.addChild(effect);
    const movement = effect.tmt('t0');
    movement.play();
    await FW.Task.delay(movement.totalDuration * 1000);
  }
  // The effect may have been destroyed with its parent.
  FW.UIPackageMgr.deleteObject(effect, effect.destroyed ? 'destroy' : 'pool');
}
