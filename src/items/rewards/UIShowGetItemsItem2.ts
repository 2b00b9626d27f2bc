import { UIShowGetItemIconEx } from './UIShowGetItemIconEx';

/** A prize of a draw, with its name. */
export class UIShowGetItemsItem2 extends UIShowGetItemIconEx {}
