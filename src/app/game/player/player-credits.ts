import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { openPage } from '#platform/host/open-page';
import { fontLicences } from '#platform/look/font-licences';
import { RichText } from '#platform/ui/rich-text';

/** Whose fonts and icons the game shows, and under which licences. */
export class PlayerCredits extends GamePanelProxy {
  override getUIClass = () => PanelPlayerCredits;
  override getUrl = () => 'ui://角色系统/组件_系统设置_鸣谢';
}

class PanelPlayerCredits extends GamePanel<PlayerCredits> {
  override init(): void {
    for (const name of ['text_fonts', 'text_icons']) {
      this.com.tm(name, RichText).setOn('clickLink', event => openLink(String(event.data)));
    }
  }
}

/** Links name a web page, or a font whose licence is to be read. */
async function openLink(link: string): Promise<void> {
  const target = link.replace('event:', '');
  const licence = await fontLicences[target]?.();
  openPage(licence ? URL.createObjectURL(new Blob([licence.default], { type: 'text/plain' })) : target);
}
