/*
 * Keeps five alternative contents in one component, and the page of 类型 decides which of them is
 * visible. The transition `t0` runs the steps of `rise` on all of them at once, so it works on
 * whichever page is selected.
 */
import { component, loader, picture, text } from '#design';
import { rise } from './rise';

/**
 * Lets the children grow and shrink about their centres instead of a corner.
 */
const pivot = [0.5, 0.5] as const;
const place = { left: 0, top: 0, pivot };
/**
 * Must match the names of the children below, because the steps find them by name. These children
 * sit at top 0, the default `y` of `rise`; the splash has to pass its own top, or the first step
 * would move it.
 */
const names = ['title_imgfont3', 'title_imgfont1', 'title_imgfont2', 'title_imgfont0', 'icon'];
/** Background of critical damage. */
const splash = { left: -124, top: -14, width: 248, height: 104 };

/** Floating number or icon in a battle, for damage, healing and the like. */
export default component(
  {
    width: 140,
    height: 46,
    pages: { 类型: ['伤害', '治疗', '护盾', '暴击', '图标'] },
    transitions: {
      t0: { steps: [...rise('splash', 46, splash.top), ...names.flatMap(name => rise(name, 46))] },
    },
  },
  [
    picture('splash', 'strike/critical-splash', { ...place, ...splash, on: { 类型: '暴击' } }),
    text.hurt('title_imgfont3', '3420', { ...place, on: { 类型: '伤害' } }),
    text.healed('title_imgfont1', '2310', { ...place, on: { 类型: '治疗' } }),
    text.shielded('title_imgfont2', '+800', { ...place, on: { 类型: '护盾' } }),
    text.critical('title_imgfont0', '12846', { ...place, on: { 类型: '暴击' } }),
    loader('icon', { ...place, left: 15, width: 110, height: 46, on: { 类型: '图标' } }),
  ],
);
