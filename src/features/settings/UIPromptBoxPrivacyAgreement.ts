import { PRIVACY_POLICY } from '../login/agreements';
import { AgreementPanel } from './AgreementPanel';

/** What the game keeps of a player, and why. */
export class UIPromptBoxPrivacyAgreement extends AgreementPanel {
  protected override readonly page = PRIVACY_POLICY;
}
