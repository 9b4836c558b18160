import { DI } from '#app/controller/di';
import type { Component } from '#platform/ui/component';

interface Attempts {
  readonly left: number;
  readonly max: number;
  /** Number of attempts that the player can still buy today. */
  readonly buyable: number;
}

interface Names {
  readonly buyable: string;
  readonly key: string;
}

/** Shows the remaining attempts in a side campaign. If payments are possible, also shows the button for buying more. */
export function showAttempts(com: Component, attempts: Attempts | undefined, names: Names): void {
  const canPay = DI.SDKMgr.getSDK().isCanPay();
  com.tm(names.key).visible = canPay;
  com.setSelectedPage('购买次数显示', canPay);
  com.tm('lb_count').text = attempts ? `${attempts.left}/${attempts.max}` : '';
  com.tm(names.buyable).text = String(attempts?.buyable ?? '');
}
