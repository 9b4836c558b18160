const thisMachine = /^(localhost|127(\.\d+){3}|\[::1\])$/;
/** Addresses that lead nowhere but to machines behind the same router. */
const ownNetwork = /^(10(\.\d+){3}|(192\.168|172\.(1[6-9]|2\d|3[01]))(\.\d+){2})$/;

let trustsOwnNetwork = false;

/** Whether this build is for the makers' own network: served there, it may send there what is private. */
export function trustOwnNetwork(isTrusted: boolean): void {
  trustsOwnNetwork = isTrusted;
}

/**
 * Whether nobody else can read what is sent to an address: it travels encrypted or does not leave this machine, or the
 * makers' own network in a build for it. Passwords and login tokens go nowhere else.
 */
export function isPrivateAddress(address: string): boolean {
  try {
    const { protocol, hostname } = new URL(address, globalThis.location?.href);
    if (protocol === 'https:' || protocol === 'wss:' || thisMachine.test(hostname)) return true;
    const page = globalThis.location?.hostname ?? '';
    return trustsOwnNetwork && ownNetwork.test(hostname) && (ownNetwork.test(page) || thisMachine.test(page));
  } catch {
    // It is no address. Phones that get no newer system than iOS 16 have no other way to find out.
    return false;
  }
}
