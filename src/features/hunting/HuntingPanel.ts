import { Panel } from '../../ui/Panel';

/** A dialog of the hunt. */
export class HuntingPanel extends Panel {}
