/*
 * Shows a panel with the font credits and opens a licence as a plain text page when its link is
 * clicked.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { openPage } from '#platform/host/open-page';
import { fontLicences } from '#platform/look/font-licences';
import { RichText } from '#platform/ui/rich-text';

/** Shows the authors and licences of the fonts. */
export class PlayerCredits extends GamePanelProxy {
  override getUIClass = () => PanelPlayerCredits;
  override getUrl = () => 'ui://角色系统/组件_系统设置_鸣谢';
}

class PanelPlayerCredits extends GamePanel<PlayerCredits> {
  override init(): void {
    this.com.tm('text_fonts', RichText).setOn('clickLink', event => showLicence(String(event.data)));
  }
}

async function showLicence(link: string): Promise<void> {
  // For 'event:abc' the key is 'abc'. The entry is a function that loads the licence on demand, so
  // each link in the text needs a matching key.
  const licence = await fontLicences[link.replace('event:', '')]();
  openPage(URL.createObjectURL(new Blob([licence.default], { type: 'text/plain' })));
}
