const thisMachine = /^(localhost|127(\.\d+){3}|\[::1\])$/;
/** Private IP addresses, which only lead to machines behind the same router. */
const privateNetwork = /^(10(\.\d+){3}|(192\.168|172\.(1[6-9]|2\d|3[01]))(\.\d+){2})$/;

let trustsPrivateNetwork = false;

/**
 * Sets whether this build is for the developers' own network. Served there, it may send passwords there unencrypted.
 */
export function trustPrivateNetwork(isTrusted: boolean): void {
  trustsPrivateNetwork = isTrusted;
}

/**
 * Whether passwords and login tokens may be sent to an address: only if the connection is encrypted or doesn't leave
 * this machine. In a build for the developers' network, that network is allowed, too.
 */
export function isPrivateAddress(address: string): boolean {
  try {
    const { protocol, hostname } = new URL(address, globalThis.location?.href);
    if (protocol === 'https:' || protocol === 'wss:' || thisMachine.test(hostname)) return true;
    const page = globalThis.location?.hostname ?? '';
    return (
      trustsPrivateNetwork &&
      privateNetwork.test(hostname) &&
      (privateNetwork.test(page) || thisMachine.test(page))
    );
  } catch {
    // Not a URL. `URL.canParse` doesn't exist on iOS 16.
    return false;
  }
}
