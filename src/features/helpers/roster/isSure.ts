import { UIText } from '../../../app/UIText';
import type { GameApplication } from '../../../game/GameApplication';

type Key = keyof typeof UIText;

interface Question {
  title: Key;
  /** The question, ready to read. */
  content: string;
  /** The word on the button that agrees. */
  confirm?: Key;
  /** Who it is about: it goes when the player has somebody else before him. */
  about?: () => unknown;
}

/** Asks before something happens to a helper. */
export function isSure({ guiManager }: GameApplication, { title, content, confirm = 'comfirml', about }: Question) {
  return guiManager.showConfirmNew({
    strTitle: UIText[title],
    strContent: content,
    strBtnComfirml: UIText[confirm],
    showTwoBtns: true,
    showBtnClsoed: true,
    about,
  });
}
