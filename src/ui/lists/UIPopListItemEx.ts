import { UIPopListItem } from './UIPopListItem';

/** The same row for panels that have a few of their own, or put them into a list of theirs. */
export class UIPopListItemEx extends UIPopListItem {}
