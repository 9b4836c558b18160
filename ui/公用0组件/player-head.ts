/*
 * Builds the design of a player's avatar at any side length. Picture and frames follow that length
 * through their insets, while the marks at the corners keep fixed sizes. Controllers decide which
 * parts are visible.
 */
import { component, type Design, icon, noYes, part, picture, row, shape, text } from '#design';
import { inset } from './cell';

/**
 * 性别 only matters while 显示性别 is 是.
 */
const pages = {
  头像显示: noYes,
  框显示: noYes,
  显示性别: noYes,
  性别: ['男', '女'],
  显示等级: noYes,
  队长: noYes,
};

/** A player's avatar with frame, gender, captain's crown and optionally his level. */
export function playerHead(side: number, { hasLevel = false } = {}): Design {
  // The orange frame is a fallback: it shows with the avatar only while 框显示 is 否. The level needs
  // both `hasLevel` and the page 是 of 显示等级.
  return component({ width: side, height: side, pages }, [
    shape('slot', { ...inset(0), on: { 头像显示: '否' } }),
    shape('portraitFrame', { ...inset(0), quality: 'orange', on: { 头像显示: '是', 框显示: '否' } }),
    picture('img_head', '', { ...inset(6), on: { 头像显示: '是' } }),
    picture('img_headF', '', { ...inset(0), on: { 框显示: '是' } }),
    icon('男', { size: 28, right: -5, bottom: -4, on: { 显示性别: '是', 性别: '男' } }),
    icon('女', { size: 28, right: -5, bottom: -4, on: { 显示性别: '是', 性别: '女' } }),
    part('com_captain', { width: 30, height: 30, left: -8, top: -8, on: { 队长: '是' } }, [
      icon('金冠', { size: 30 }),
    ]),
    hasLevel &&
      row(
        {
          skin: 'level',
          left: -4,
          bottom: -4,
          height: 24,
          padding: [0, 8],
          live: true,
          on: { 显示等级: '是' },
        },
        [text.count('text_level', '68', { size: 18 })],
      ),
  ]);
}
