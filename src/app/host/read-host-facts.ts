/*
 * Fills an `AppCustomInfo` record from one source: a native shell if there is one, otherwise the
 * browser page, otherwise the globals of a mini-game host. The chosen reader writes straight into
 * the record it is handed, so fields that it doesn't touch keep their earlier values.
 */
import type { AppCustomInfo } from '#app/controller/app-custom-info';
import { jsbSDKCallFunc, jsbSDKUtilCallFunc } from '#app/game/sdk/native-messages';
import { EngineMain } from '#engine/engine-main';
import { Func } from '#framework/func';
import { findNativeShell, type NativeShell } from '#platform/host/native-shell';

interface HostGlobals {
  sdk_appFlag?: string;
  sdk_versionFlag?: string;
}

/** Facts that native shells return as JSON. */
type ShellFacts = Readonly<Record<string, string | number | undefined>>;

/** Facts that have the same name in the shell's answer and in `AppCustomInfo`. */
const sharedTexts = [
  'appName',
  'appVersionName',
  'appVersionCode',
  'systemName',
  'systemVersion',
  'deviceModel',
  'channel',
  'url',
  'bgUrl',
  'logoUrl',
] as const;

/** Fills the record with the facts that the native shell, the page or the mini-game host offers. */
export function readHostFacts(facts: AppCustomInfo): void {
  const shell = findNativeShell();
  if (shell) readShell(facts, shell);
  else if (EngineMain.isBrowser) readPage(facts);
  else readMiniGameHost(facts);
}

function readMiniGameHost(facts: AppCustomInfo): void {
  const { sdk_appFlag, sdk_versionFlag } = globalThis as HostGlobals;
  // Without an app flag nothing is written, even if a version flag is set.
  if (!sdk_appFlag) return;
  facts.appFlag = sdk_appFlag;
  facts.versionFlag = sdk_versionFlag ?? '';
}

/** The answer may contain personal data: only the names of its fields are logged. */
function readShell(facts: AppCustomInfo, shell: NativeShell): void {
  const isIOS = shell.os === 'iOS';
  // Android needs the JNI signature as well: no parameters, returns a `String`.
  const answer = isIOS
    ? shell.callStatic(jsbSDKUtilCallFunc.class, 'initAppCustomInfo')
    : shell.callStatic(jsbSDKCallFunc.class_android, 'getSysInfo', '()Ljava/lang/String;');
  const told = Func.getJsonDataByStr<ShellFacts | null>(String(answer));
  if (!told) return;
  console.log(isIOS ? '------ initAppCustomInfo = ' : '------ getSysInfo = ', Object.keys(told));
  const flag = isIOS ? told.appFlagIos : told.flag || told.appFlag;
  // A missing flag must become `null`; `String(undefined)` would store the text "undefined".
  facts.appFlag = flag ? String(flag) : null;
  if (told.sdkType) facts.sdkType = String(told.sdkType);
  if (told.appCustomVersionName) facts.customVersionName = String(told.appCustomVersionName);
  // The present value is passed as the fallback for a number that the shell doesn't tell.
  facts.customVersionCode = Func.toNum(told.appCustomVersionCode, facts.customVersionCode);
  facts.statusHeight = Func.toNum(told.statusHeight, facts.statusHeight);
  facts.barHeight = Func.toNum(told.barHeight, facts.barHeight);
  // Unlike the optional facts above, a missing text overwrites the earlier value with ''.
  for (const name of sharedTexts) facts[name] = String(told[name] ?? '');
}

function readPage(facts: AppCustomInfo): void {
  const { href, search } = location;
  const parameters = Func.getUrlParams(href);
  facts.webUrl = href;
  // Drops the question mark: '?flag=a' becomes 'flag=a', and an empty search stays ''.
  facts.webUrlParam = search.slice(1);
  facts.tmUrlParam = parameters;
  facts.versionFlag = parameters.qudao ?? '';
  // `||` also skips empty parameters: '?flag=&appFlag=b' gives 'b'.
  facts.appFlag = parameters.flag || parameters.appFlag || null;
  facts.sdkType = parameters.sdk || null;
  facts.url = parameters.qudaoUrl ?? '';
  facts.channel = parameters.channel ?? '';
  EngineMain.isWebHttps = href.toLowerCase().startsWith('https');
}
