import { RankItem } from './RankItem';

/** A player in the arena's ranking. */
export class UIPvpRankItem extends RankItem {}
