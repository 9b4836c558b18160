/*
 * Fills one list with the prize goods of all rows in the puzzle table, whatever the player has
 * opened so far.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { showGoods } from '#app/widgets/goods/show-goods';
import { List } from '#platform/ui/list';

/** Preview of the complete picture and the prizes of its tiles. */
export class TongQueXunFangGrilPreview extends GamePanelProxy {
  override getUIClass = () => PanelTongQueXunFangGrilPreview;
  override getUrl = () => 'ui://铜雀寻芳/组件_铜雀寻芳_美人拼图_预览';
}

class PanelTongQueXunFangGrilPreview extends GamePanel<TongQueXunFangGrilPreview> {
  override readonly tables = ['tongQuePuzzleRef'] as const;

  override init(): void {
    const prizes = DI.Ref.RefMgrtongQuePuzzleRef.getRefAll();
    // `reward` is itself a list, so two rows with 2 and 1 goods give 3 entries.
    showGoods(
      this.com.tm('list', List),
      prizes.flatMap(({ reward }) => reward),
    );
  }
}
