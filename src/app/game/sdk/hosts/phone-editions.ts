/*
 * Lists the editions that differ only in their user type and names their classes. The tables are
 * keyed by a short code, and the caller's `toName` turns a code into the class name, so one table
 * can serve several platforms. The results have the shape that `editions` takes as its list.
 */
import { SDK_TYPE } from '../sdk-type';

type Editions = Record<string, { userType: SDK_TYPE }>;

/** User types of editions that exist on Android and iOS, by code. Both share their accounts. */
const pelk: Readonly<Record<string, SDK_TYPE>> = {
  Tamo: SDK_TYPE.PELKTAMOBlend,
  Tamo2: SDK_TYPE.PELKTAMO2Blend,
  Tamo3: SDK_TYPE.PELKTAMO3Blend,
  Tamo4: SDK_TYPE.PELKTAMO4Blend,
  Tamo5: SDK_TYPE.PELKTAMO5Blend,
  Tamo6: SDK_TYPE.PELKTAMO6Blend,
  Tamo7: SDK_TYPE.PELKTAMO7Blend,
  Tamo8: SDK_TYPE.PELKTAMO8Blend,
  Vell: SDK_TYPE.PELKVELLBlend,
  Brix: SDK_TYPE.PELKBRIXBlend,
  Vimo: SDK_TYPE.PELKVIMOBlend,
  Okre: SDK_TYPE.PELKOKREBlend,
  Wend: SDK_TYPE.PELKWENDBlend,
  Maro: SDK_TYPE.PELKMAROBlend,
  Maro3: SDK_TYPE.PELKMARO3Blend,
  Fazo: SDK_TYPE.PELKFAZOBlend,
  Fazo2: SDK_TYPE.PELKFAZO2Blend,
  Fazo3: SDK_TYPE.PELKFAZO3Blend,
  Fazo4: SDK_TYPE.PELKFAZO4Blend,
  Luth: SDK_TYPE.PELKLUTHBlend,
  Ivok: SDK_TYPE.PELKIVOKBlend,
};

const maro: Readonly<Record<string, SDK_TYPE>> = {
  OSLE: SDK_TYPE.ZKMirraOSLE,
  IVOK: SDK_TYPE.ZKMirraIVOK,
  VELL: SDK_TYPE.ZKMirraVELL,
  EKTA: SDK_TYPE.ZKMirraEKTA,
  UBIN: SDK_TYPE.ZKMirraUBIN,
};

/** @param toName - returns the class name for a code */
export const pelkEditions = (toName: (code: string) => string): Editions => nameEditions(pelk, toName);
export const maroEditions = (toName: (code: string) => string): Editions => nameEditions(maro, toName);

/**
 * With a `toName` that puts 'X' in front, `Tamo` becomes `XTamo: { userType:
 * SDK_TYPE.PELKTAMOBlend }`. Names must differ between codes, as a later entry replaces an earlier
 * one of the same name.
 */
function nameEditions(codes: Readonly<Record<string, SDK_TYPE>>, toName: (code: string) => string): Editions {
  return Object.fromEntries(Object.entries(codes).map(([code, userType]) => [toName(code), { userType }]));
}
