/*
 * Ties each split screen to the kind of gear it works on. The classes hold almost no logic: they
 * hand `SplitProxy` a `kind` from `./split-kinds`, and where the screen opens for particular
 * pieces, `chosen` turns the opening parameters into a list of ids. Classes without `chosen` keep
 * what `SplitProxy` does.
 */
import type { Int64 } from '#framework/proto/int64';
import { beads, gems, grownStratagems, ornaments, runes, stratagems, viceGenerals } from './split-kinds';
import { SplitProxy } from './split-panel';

export class BagGemOneSplit extends SplitProxy {
  static override __cname = 'BagGemOneSplit';
  override readonly kind = gems;
}

export class BagGemSplit extends SplitProxy<{ gemUid: Int64 }> {
  static override __cname = 'BagGemSplit';
  override readonly kind = gems;

  /**
   * Takes the id out of its object and returns it as a list of one, the same shape that
   * `BagDecorationSplit` returns for many.
   */
  override chosen({ gemUid }: { gemUid: Int64 }) {
    return [gemUid];
  }
}

export class BagDecorationSplit extends SplitProxy<readonly Int64[]> {
  static override __cname = 'BagDecorationSplit';
  override readonly kind = ornaments;

  override chosen(ids: readonly Int64[]) {
    return ids;
  }
}

export class AssistantMonsterOneSplit extends SplitProxy {
  static override __cname = 'AssistantMonsterOneSplit';
  override readonly kind = viceGenerals;
}

export class SkyBookOneSplit extends SplitProxy<Int64> {
  static override __cname = 'SkyBookOneSplit';
  override readonly kind = stratagems;

  override chosen(id: Int64) {
    return [id];
  }
}

export class SkyBookQuickSplit extends SplitProxy {
  static override __cname = 'SkyBookQuickSplit';
  override readonly kind = stratagems;
}

export class SkyBookReset extends SplitProxy<Int64> {
  static override __cname = 'SkyBookReset';
  /**
   * Differs from the other two `SkyBook` classes, which use `stratagems`.
   */
  override readonly kind = grownStratagems;

  override chosen(id: Int64) {
    return [id];
  }
}

export class BagJewelResolve extends SplitProxy {
  static override __cname = 'BagJewelResolve';
  override readonly kind = beads;
}

export class RuneResolve extends SplitProxy {
  static override __cname = 'RuneResolve';
  override readonly kind = runes;
}
