/** Who is ranked: by their shows, or by what they have learnt in making. */
export enum FireworksRankTab {
  play,
  make,
}
