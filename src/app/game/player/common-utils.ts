import { FW } from '#framework/fw';
import { copyText } from '#platform/host/clipboard';

/** Small help that many screens give. */
export class CommonUtils {
  static readonly __cname = 'CommonUtils';

  /** Copies a text for other programs, and tells the player whether that worked. */
  static async copy(text: string): Promise<void> {
    FW.showTip(FW.G_W((await copyText(text)) ? '复制成功' : '复制失败'));
  }
}
