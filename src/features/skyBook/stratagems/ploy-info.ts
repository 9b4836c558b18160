/*
 * Fills a goods popup for one stratagem, given either as the unique id of an owned copy or as a
 * type with a number of stars. Both forms pass through `kindOf`, which looks an id up in the
 * cache, so each redraw reads the current type and stars. The buttons hand the unique id on to
 * other screens after this one closes. When the player's stratagems change, the popup redraws
 * itself, or closes if the owned copy is gone.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { showCell } from '#app/game/bag/item-cell';
import { GoodsPopup } from '#app/game/bag/popups/goods-popup';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { magicText, skillText } from './ploy-texts';

/** Unique id of a stratagem that the player owns, or a type with a number of stars. */
type PloyParams = Int64 | { refId: number; star?: number };

/** Details of a stratagem, with its effects in battle and in the constellation. */
export class SkyBookPloyInfo extends GameLayerProxy<PloyParams> {
  override getUIClass = () => LayerSkyBookPloyInfo;
  override getUrl = () => 'ui://天书/组件_天书_奇策详情';
}

class LayerSkyBookPloyInfo extends GoodsPopup<PloyParams> {
  override readonly tables = ['skillRef'] as const;

  protected override refIdOf(ploy: PloyParams): number {
    return kindOf(ploy).refId;
  }

  protected override show(): void {
    const { com, shown } = this;
    const { refId, star = 0 } = kindOf(shown);
    const facts = factsOf(refId);
    // 0 stands for a type without an owned copy; it also turns the buttons' page off below.
    const uid = typeof shown === 'object' ? 0 : shown;
    showCell(com, refId, facts, { cell: 'com_icon' });
    com.tm('lb_name').text = FW.G_W(facts.name);
    com.tm('lb_type').text = StringUtil.format(FW.G_W('{0}星'), star);
    com.tm('lb_skill').text = skillText(refId, star);
    com.tm('lb_magic').text = magicText(refId, star);
    com.setSelectedPage('按钮', !!uid);
    com.tm('btn_reset').visible = star > 0;
    const { CtrlMgr } = DI;
    const keys = {
      btn_split: () => CtrlMgr.CtrlBag.skyBookOneSplit.load(uid),
      btn_reset: () => CtrlMgr.CtrlBag.skyBookReset.load(uid),
      btn_starUp: () => void CtrlMgr.getCtrlSkyBook(book => book.skyBookStarUp.load({ uid })),
    };
    for (const [name, open] of Object.entries(keys)) {
      // The popup closes before the next screen opens. `uid` is held by the closures, so it
      // outlives the closing.
      com.tm(name).setClick(() => {
        this.unload();
        open();
      });
    }
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.SKYBOOKPLOY_LIST, () => {
      // The form with a `refId` always passes this check unless that is 0; an id fails it once its
      // record has left the cache.
      if (kindOf(this.shown).refId) this.show();
      else this.unload();
    });
  }
}

/** `refId` is 0 if the stratagem no longer exists. */
function kindOf(ploy: PloyParams): { refId: number; star?: number } {
  return typeof ploy === 'object' ? ploy : (DI.CacheMgr.getCmdSkyBookPloyVO(ploy) ?? { refId: 0 });
}
