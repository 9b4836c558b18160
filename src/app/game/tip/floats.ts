import { MainCitySortingOrder } from '#app/enum/main-city-sorting-order';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { type Amount, BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';

const numberUrl = 'ui://公用_资源飘动动画/组件_特效_伤害数值飘动效';
const wordUrl = 'ui://公用_资源飘动动画/组件_特效_文字飘动效';

/** The text for each kind of number: hurt, healed, shielded, critical. */
const numberFields = ['title_imgfont3', 'title_imgfont1', 'title_imgfont2', 'title_imgfont0'];
const shielded = 2;
/** The page that shows a picture in place of a number. */
const iconPage = 4;

/** Over whatever stands in the parent. */
const topmost = 9_999_999;

interface FloatingNumber {
  x: number;
  y: number;
  value: Amount;
  /** How it is written: 0 hurt, 1 healed, 2 shielded, 3 critical. */
  kind: number;
  /** In short form. */
  isShort: boolean;
  prefix: string;
  isCentred: boolean;
}

/** Floats a number up from a place in a component. */
export function floatNumber(parent: Component | undefined, number: FloatingNumber): Promise<void> {
  return float(parent, numberUrl, effect => {
    const { kind, prefix, isCentred } = number;
    const field = effect.tm(numberFields[kind]);
    effect.setSelectedIndex('类型', kind);
    field.text = prefix + wordsOf(number);
    field.x = isCentred ? -field.width / 2 : 0;
    effect.sortingOrder = MainCitySortingOrder.MAIN_CITY_COLLECT_NUM_EFFECT;
    effect.setPosition(number.x + 30, number.y);
  });
}

/** Only what a shield takes keeps its plus. */
function wordsOf({ value, kind, isShort }: FloatingNumber): string {
  const words = String(value);
  const isSigned = words.includes('-') || (words.includes('+') && kind !== shielded);
  const unsigned = isSigned ? words.slice(1) : words;
  return isShort ? BigNum.shortNum(unsigned) : unsigned;
}

/** Floats a picture, such as the word for a blow that missed. */
export function floatIcon(parent: Component | undefined, icon: string, isMirrored: boolean): Promise<void> {
  return float(parent, numberUrl, effect => {
    effect.setSelectedIndex('类型', iconPage);
    effect.setPosition(-70, -30);
    showIcon(effect, icon, isMirrored ? -1 : 1);
  });
}

/** Floats the name of a skill. */
export function floatWord(parent: Component | undefined, icon: string): Promise<void> {
  return float(parent, wordUrl, effect => showIcon(effect, icon, 1));
}

function showIcon(effect: Component, icon: string, scaleX: number): void {
  const picture = effect.tm('icon');
  picture.icon = ResourceMgr.handlePath(icon);
  picture.scaleX = scaleX;
  effect.sortingOrder = topmost;
}

/** Shows an effect in a component until its movement has ended. */
async function float(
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
  // It may have gone with its parent meanwhile.
  FW.UIPackageMgr.deleteObject(effect, effect.destroyed ? 'destroy' : 'pool');
}
