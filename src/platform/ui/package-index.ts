/** `uiConfig/uipkginfo.json`: which components there are, and which others each one needs. */
export interface PackageIndex {
  /** The kinds of components. */
  t?: string[];
  /** Package name → package. */
  d: Record<string, IndexedPackage>;
}

interface IndexedPackage {
  /** With a component's id behind it the address that designs and code use. */
  i: string;
  u: Record<string, IndexedComponent>;
}

interface IndexedComponent {
  i: string;
  /** Its place in the list of kinds. */
  t?: number;
  /** A short key by which others list it. */
  x?: string;
  /** The keys of the components that it uses. */
  n?: string[];
}
