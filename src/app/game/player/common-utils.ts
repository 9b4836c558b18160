import { FW } from '#framework/fw';
import { copyText } from '#platform/host/clipboard';

export class CommonUtils {
  static readonly __cname = 'CommonUtils';

  /** Copies a text to the clipboard and shows whether that succeeded. */
  static async copy(text: string): Promise<void> {
    FW.showTip(FW.G_W((await copyText(text)) ? '复制成功' : '复制失败'));
  }
}
