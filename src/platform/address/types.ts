export interface PostcodeSearchProps {
  onPick: (address: string) => void;
}

/** What the address lookup answers: `x` is the longitude and `y` the latitude. */
export interface AddressDocuments {
  documents?: { x: string; y: string }[];
}
