/** Content of `uiConfig/uipkginfo.json`: the components of all packages, and which components each of them uses. */
export interface PackageIndex {
  /** Kinds of components. */
  t?: string[];
  /** Packages by name. */
  d: Record<string, IndexedPackage>;
}

interface IndexedPackage {
  /** Id of the package. The address of a component is this id followed by the component's id. */
  i: string;
  u: Record<string, IndexedComponent>;
}

interface IndexedComponent {
  i: string;
  /** Index in the list of kinds. */
  t?: number;
  /** A short key, by which other components refer to this one. */
  x?: string;
  /** Keys of the components that it uses. */
  n?: string[];
}
