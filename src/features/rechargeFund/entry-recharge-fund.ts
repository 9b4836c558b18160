/*
 * Describes the funds' entry: how a tap opens it and which badge it carries. The badge is built
 * from one server badge per fund in `litFunds`.
 */
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { type BadgeRules, fromServer, perKey } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

const { FundLogin, FundLevel, FundClimbTower, FundMainStage } = RechargeType;

export default {
  RECHARGE_FUND: {
    open: () => DI.CtrlMgr.getCtrlrechargeFund(funds => funds.RechargeFundMain.load()),
    badges: ['RDRechargeFundTabAll'],
  },
} satisfies Entries;

/** The other two funds have no badge. */
const litFunds = () =>
  [FundLogin, FundLevel, FundClimbTower, FundMainStage].map(kind =>
    DI.ModelMgr.ModelRechargeFund.getRechargeRefIdByType(kind),
  );

/**
 * The ids come from a function, so they are looked up when the rule asks for them, not on import.
 */
export const badges = {
  RDRechargeFundTabAll: perKey(litFunds, 'RDRechargeFundTabBtn', fund =>
    fromServer(CmdRedPointType.fund, fund),
  ),
} satisfies BadgeRules;
