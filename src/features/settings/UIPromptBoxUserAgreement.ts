import { USER_AGREEMENT } from '../login/agreements';
import { AgreementPanel } from './AgreementPanel';

/** What players may do, and what not. */
export class UIPromptBoxUserAgreement extends AgreementPanel {
  protected override readonly page = USER_AGREEMENT;
}
