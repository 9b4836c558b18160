import { DI } from '#app/controller/di';
import { CampType } from '#app/enum/fight';
import { ResourceMgr } from '#engine/resource-mgr';
import { ToolSet } from '#framework/tool-set';
import { drawingsWithText } from '#platform/look/figure/large-hero-views';
import type { Component } from '#platform/ui/component';
import { Picture } from '#platform/ui/picture';
import type { UIObject } from '#platform/ui/ui-object';
import { BattleHeroAction } from '../battle-hero-action';
import { BattleUtil } from '../battle-util';

interface Band {
  controller: string;
  part: string;
  text: string;
  /** Text for skills without a name. */
  nameless: string;
}

const left: Band = {
  controller: '喊招左',
  part: 'com_skill0',
  text: 'lb_skill0',
  nameless: '测试喊招-左边',
};
const right: Band = {
  controller: '喊招右',
  part: 'com_skill1',
  text: 'lb_skill1',
  nameless: '测试喊招-右边',
};

/** Banners with the names of active skills, one for each side. */
export class SkillBands {
  private readonly tools = ToolSet.createToolSet();
  /** Portraits of the heroes who use an active skill in this round, by hero id. */
  private readonly busts = new Map<number, Picture>();

  /** Horizontal position of the text when a portrait is beside it. */
  private readonly besideBust = new Map<Band, number>();

  constructor(private readonly com: Component) {
    for (const band of [left, right]) {
      this.besideBust.set(band, this.labelOf(band).x);
      this.hide(band);
    }
  }

  private labelOf({ part, text }: Band): UIObject {
    return this.com.tm(`${part}.band.${text}`);
  }

  /** Draws the portraits of these heroes ahead, because drawing takes too long when the skill is used. */
  prepare(heroRefIds: ReadonlySet<number>): void {
    for (const [id, picture] of this.busts) {
      if (heroRefIds.has(id)) continue;
      picture.destroy();
      this.busts.delete(id);
    }
    const { width, height } = this.com.tm(`${left.part}.band.img_bust`);
    for (const id of heroRefIds) {
      if (this.busts.has(id)) continue;
      const picture = new Picture();
      picture.setSize(width, height);
      showBust(picture, CampType.Left, id);
      this.busts.set(id, picture);
    }
  }

  /**
   * Shows a skill's name for a second.
   *
   * @param heroRefId - hero whose portrait is shown. Without one the text is centred.
   */
  show(camp: CampType, name: string, heroRefId?: number): void {
    const band = camp === CampType.Left ? left : right;
    const part = this.com.tm2(band.part);
    const words = this.labelOf(band);
    words.text = name || band.nameless;
    words.x = heroRefId ? this.besideBust.get(band)! : (part.width - words.width) / 2;
    showBust(part.tm('band.img_bust'), camp, heroRefId);
    part.tmt('t0').play();
    this.com.setSelectedIndex(band.controller, 0);
    const time = BattleUtil.instance.getTimeByNormalAction(BattleHeroAction.showSkillName);
    this.tools.addDelay(time, () => this.hide(band), this);
  }

  private hide({ controller }: Band): void {
    this.com.setSelectedIndex(controller, 1);
  }

  destroy(): void {
    this.prepare(new Set());
    ToolSet.destroyToolSet(this.tools);
  }
}

/** Shows a hero's portrait, facing the enemy. `undefined` clears it. */
export function showBust(picture: UIObject, camp: CampType, heroRefId: number | undefined): void {
  const bust = DI.Ref.RefMgrmonsterRef.getRef('refId', heroRefId)?.bustUrl ?? '';
  picture.icon = bust && ResourceMgr.handlePath(bust);
  const name = bust.slice(bust.lastIndexOf('_') + 1);
  picture.setScale(camp === CampType.Left || drawingsWithText.has(name) ? 1 : -1, 1);
}
