import { UITabEx } from './UITabEx';

/** A radio button; it works like a tab. */
export class ToggleEx extends UITabEx {}
