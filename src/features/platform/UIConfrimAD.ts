import { AdOffer } from './AdOffer';

/** The offer alone, for any feature. */
export class UIConfrimAD extends AdOffer {}
