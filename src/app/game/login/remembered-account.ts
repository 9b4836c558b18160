import { secrets } from '#platform/host/secrets';
import { storage } from '#platform/host/storage';

export interface Credentials {
  name: string;
  password: string;
}

const nameKey = 'defaultAccount';
/** Earlier versions stored the password here in plain text. It is read once more and then removed. */
const plainPasswordKey = 'defaultPassword';

/** Returns the account that last logged in on this device, or `undefined` if its password is unknown. */
export async function recallAccount(): Promise<Credentials | undefined> {
  const name = storage.read(nameKey);
  if (!name) return undefined;
  const password = (await secrets.read(secretOf(name))) ?? storage.read(plainPasswordKey);
  return password ? { name, password } : undefined;
}

/** Stores the account, with the password encrypted. */
export async function rememberAccount({ name, password }: Credentials): Promise<void> {
  storage.write(nameKey, name);
  storage.remove(plainPasswordKey);
  await secrets.write(secretOf(name), password);
}

function secretOf(name: string): string {
  return `password of ${name}`;
}
