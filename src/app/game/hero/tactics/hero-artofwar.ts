/*
 * Fills one shared list layout with skills for reading only: books of war, rune skills of the best
 * grade, or the rune skills of a given grade. `books` and `runeSkills` turn their tables into the
 * same `Art` shape, and `showArts` draws it without knowing the source. Both layers do all their
 * work in `init`, as nothing here changes while the screen is open.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { Utils } from '#app/utils/utils';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Lists skills of runes. Without parameters, the screen lists books of war. */
interface ArtofwarParams {
  type: 'rune';
}

/**
 * Common shape of a book and a rune skill. `quality` only selects the colour of the name.
 */
interface Art {
  skillId: number;
  name: string;
  quality: number;
}

/**
 * Highest grade of rune skills listed here; also the default grade of the lucky recast list.
 */
const bestGrade = 5;
/** Quality colour of the first grade of rune skills: green. */
const colourOfFirstGrade = 2;

/** Lists all existing books of war or rune skills. */
export class HeroArtofwar extends GameLayerProxy<ArtofwarParams | undefined> {
  override getUIClass = () => LayerHeroArtofwar;
  override getUrl = () => 'ui://武将/组件_武将_兵书图鉴';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerHeroArtofwar extends GameLayer<HeroArtofwar> {
  override readonly closesForOthers = true;
  override readonly tables = ['tacticsRef', 'runeSkillRef', 'skillRef'] as const;

  override init(params?: ArtofwarParams): void {
    // The mere presence of parameters selects the rune skills; the value of `type` isn't read.
    showArts(this.com, params ? '天命技能' : '兵书图鉴', params ? runeSkills(bestGrade) : books());
  }
}

/** Lists the skills of which a lucky recast of a rune gives one. Opened with their grade. */
export class HeroArtofwarLuck extends GameLayerProxy<number | undefined> {
  override getUIClass = () => LayerHeroArtofwarLuck;
  override getUrl = () => 'ui://武将/组件_武将_兵书图鉴';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerHeroArtofwarLuck extends GameLayer<HeroArtofwarLuck> {
  override readonly closesForOthers = true;
  override readonly tables = ['runeSkillRef', 'skillRef'] as const;

  /**
   * The default also applies if the screen is opened with `undefined`, which the optional grade of
   * `showArtofwarLuck` allows.
   */
  override init(grade = bestGrade): void {
    showArts(this.com, '幸运重铸必得其一', runeSkills(grade));
  }
}

function books(): Art[] {
  // `map` creates a new array, so the sort in place doesn't reorder the reference table. Only the
  // first skill of each book, that of level 1, is listed.
  return DI.Ref.RefMgrtacticsRef.getRefAll()
    .map(({ skillId, name, precious = 0 }) => ({ skillId: skillId[0], name, quality: precious }))
    .sort((left, right) => right.quality - left.quality);
}

function runeSkills(grade: number): Art[] {
  // All rows have the same grade and thus the same colour, so no sorting is needed. Grade 1 gives
  // 1 + 2 - 1 = 2, and grade 5 gives 6.
  return DI.Ref.RefMgrruneSkillRef.getTlRef('level', grade).map(({ skillId }) => ({
    skillId,
    name: DI.Ref.RefMgrskillRef.getRef('id', skillId)?.name ?? '',
    quality: grade + colourOfFirstGrade - 1,
  }));
}

function showArts(com: Component, title: string, arts: readonly Art[]): void {
  com.tm('title').text = FW.G_W(title);
  const list = com.tm('list', List);
  // A virtual list reuses its rows for other entries. The callback must therefore set every field,
  // even to an empty text, or a row would keep that of an earlier entry.
  list.initVirtualList(undefined, (_index, row: Component, { skillId, name, quality }: Art) => {
    row.tm('com_skill_icon', ViewSkilltem).updateByRefId(skillId);
    UIExtendUtil.setText(row.tm('lb_name'), FW.G_W(name), Utils.getItemColor(quality));
    row.tm('lb_desc').text = FW.G_W(DI.Ref.RefMgrskillRef.getRef('id', skillId)?.desc ?? '');
  });
  list.update(arts);
}
