/*
 * Sends script errors of native apps to a configured address. The shell's callback passes each
 * stack through `isWorthReporting`, which remembers when it last let that stack through, and
 * `sendReport` then gathers device, account and version data for one HTTP request. Without an
 * address nothing is sent, though the error is still logged to the console.
 */
import { DI } from '#app/controller/di';
import { settings } from '#app/utils/settings';
import { TimeUtil } from '#app/utils/time-util';
import { EngineMain } from '#engine/engine-main';
import { UIMgr } from '#framework/ui/ui-mgr';
import { HttpUtil } from '#main/http-util';
import type { NativeShell } from '#platform/host/native-shell';

/** Milliseconds before the same error is reported again. */
const reportInterval = 10_000;

/** Time of the last report, by the error's stack. */
const reportedAt = new Map<string, number>();

/** Reports script errors in native apps to the publisher. */
export function reportNativeErrors(shell: NativeShell): void {
  shell.onScriptError = (_location, _message, stack) => {
    console.log('onError:', stack);
    if (isWorthReporting(stack)) sendReport(stack);
  };
}

/** Skips errors before the login, errors without a stack trace, and repeated ones. */
function isWorthReporting(stack: string): boolean {
  if (!/[Ee]rror/.test(stack) || !stack.includes('[1]') || !DI.CacheMgr.getCmdPlayer()) return false;
  const now = TimeUtil.now();
  // A stack not seen before counts as infinitely old and passes. If one repeats at 0, 4 and 10
  // seconds, the first and the last are reported.
  if (now - (reportedAt.get(stack) ?? Number.NEGATIVE_INFINITY) < reportInterval) return false;
  // Set only when a report passes, so an error that repeats without pause is still reported every
  // ten seconds instead of being held back for good.
  reportedAt.set(stack, now);
  return true;
}

async function sendReport(stack: string): Promise<void> {
  if (!settings.errorLogUrl) return;
  const { ModelPublicData, ModelServer } = DI.ModelMgr;
  const answer = await HttpUtil.httpGet(settings.errorLogUrl, {
    type: '1',
    platform: EngineMain.sDeviceInfo,
    deviceModel: ModelPublicData.deviceInfo.deviceModel,
    channel: ModelPublicData.getChannelCode(),
    serverId: String(ModelServer.serverInfo?.id ?? ''),
    playerId: String(DI.CacheMgr.getCmdPlayer()?.playerId),
    codeVersion: String(ModelPublicData.versionData.versionCode),
    resVersion: 'resVersion',
    errorLog: describe(stack),
    date: TimeUtil.time2String2_(TimeUtil.now()),
    subType: 'subType',
    reason: '请联系开发',
  });
  console.log('errorLog', answer);
}

function describe(stack: string): string {
  const { customVersionName, customVersionCode, appVersionName, appVersionCode } = DI.appCustomInfo;
  // Drops empty and zero versions, so the number of parts in the joined text varies.
  const versions = [customVersionName, customVersionCode, appVersionName, appVersionCode].filter(Boolean);
  // `splice(0)` empties the global array while reading it, so each note goes out with one report
  // only.
  const noted = (globalThis as { tl_onError_info?: unknown[] }).tl_onError_info?.splice(0) ?? [];
  const { version = '' } = DI.ModelMgr.ModelPublicData.versionData;
  // The stack comes last, since it may contain underscores itself.
  return [UIMgr.instance.getLastLoadInfo(), version, ...versions, ...noted, stack].join('_');
}
