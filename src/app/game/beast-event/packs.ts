/*
 * Fills the list with the event's packs on entering the page; a pack whose `left` is undefined
 * gets an empty limit label, while 0 still shows as "0".
 */
import { showPacks } from '#app/widgets/offers/show-packs';
import { List } from '#platform/ui/list';
import { BeastPage, TabBeastPage } from './page';

/** Page with packs for sale. */
export abstract class BeastPacks extends BeastPage {
  override getUIClass = () => TabPacks;
}

class TabPacks extends TabBeastPage<BeastPacks> {
  override readonly tables = ['payChannelRef', 'rechargeRef'] as const;

  override enter(): void {
    super.enter();
    showPacks(this, this.com.tm('list', List), this.event.packs(), {
      limit: ({ left }) => (left === undefined ? '' : String(left)),
    });
  }
}
