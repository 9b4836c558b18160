/*
 * Registers two widget classes, then builds a page from designs written in code and checks which
 * class each of its components gets.
 */
import { expect, it } from 'vitest';
import type { ComponentData } from '#platform/ui/design-data';
import { addPackage, createObject } from '#platform/ui/factory';
import '#platform/ui/kinds';
import { UIExtendMgr } from './ui-extend-mgr';
import { ViewExtend } from './view-extend';

class ViewCampItem extends ViewExtend {
  static readonly urls = ['ui://公用0组件/公用_八卦'];
  found = '';
  /**
   * Looks up a child, so it also proves that the children exist by the time this is called.
   */
  override setupAfterAdd(): void {
    this.found = this.com.tm('title').name;
  }
}

/** Extends a widget without URLs of its own: lists create it in code. */
class ViewTallCampItem extends ViewCampItem {}

it("uses a widget's class wherever its component stands; a component without a class stays plain", () => {
  // `ViewTallCampItem` inherits `urls` but doesn't own it, so it is skipped. Otherwise both
  // classes would claim the same URL and this call would throw.
  UIExtendMgr.initUIExtend({ ViewCampItem, ViewTallCampItem });
  const design = (...children: ComponentData['children']): ComponentData => ({
    width: 9,
    height: 9,
    children,
  });
  // Places a component by its URL, the key under which classes are registered; `title` below
  // embeds its design and has no URL.
  const use = (name: string): ComponentData['children'][0] => ({
    kind: 'component',
    name,
    url: `ui://公用0组件/公用_${name}`,
    box: [0, 0, 9, 9],
  });
  const title = { kind: 'component', name: 'title', component: design(), box: [0, 0, 9, 9] } as const;
  addPackage('公用0组件', { 公用_八卦: design(title), 公用_道具图标: design() });
  addPackage('测试', { 页面: design(use('八卦'), use('道具图标')) });
  const page = createObject('ui://测试/页面')!;
  expect(page.tm('八卦', ViewCampItem).found).toBe('title');
  expect(page.tm('八卦'), 'whoever extends it is bound to nothing').not.toBeInstanceOf(ViewTallCampItem);
  expect(page.tm('道具图标')).not.toBeInstanceOf(ViewExtend);
});
