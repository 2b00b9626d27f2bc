import { remembered } from '../../app/remembered';
import { StringDefine } from '../../app/StringDefine';
import { IDENTITY_SERVICE } from '../../app/settings';
import { Button, Defer, EditBox, host } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { withinTime } from '../../platform/withinTime';
import { Panel } from '../../ui/Panel';

/** How long the service may take, in ms. */
const PATIENCE = 5000;
const ADULT = 18;
/** Letters of a card's number: the last one may be an X. */
const CARD_LENGTH = 18;
const CARD = /^\d{17}[\dxX]$/;
/** What the service knows this game as. */
const PRODUCT = 'veldorn';
const FAILED = '验证失败，请重试';

/** Checks that a player is who he says, and grown up. Whoever opens it closes it. */
export class UIPromptBoxRealNameSystem extends Panel.with({
  inputName: EditBox,
  inputCard: EditBox,
  btnComfrin: Button,
}) {
  private confirmCallback!: () => void;
  /** Names with their cards that the service has refused: it isn't asked about them again. */
  private readonly nameCardDic = new Map<string, string>();

  override onShow(_game: GameApplication, data: { confirmCallback: () => void }) {
    this.confirmCallback = data.confirmCallback;
  }

  async onBtnQueDingClick() {
    const name = this.inputName.string;
    const idCard = this.inputCard.string;
    const { guiManager, guiTipsManager } = this.game;
    if (!name || !idCard) guiTipsManager.showTips('pleaseInputAccountOrPassword');
    else if (!CARD.test(idCard)) guiTipsManager.showTips('inoIsErrorPleaseTry');
    else if (this.CalculateAge(idCard) < ADULT) guiManager.pushPanel('UIPromptBoxRealNameSystemComfrim');
    else await this.request(name, idCard);
  }

  /** In whole years, by the device's calendar. */
  CalculateAge(identityNo: string) {
    if (identityNo.length !== CARD_LENGTH) return 0;
    const [year, month, day] = [identityNo.slice(6, 10), identityNo.slice(10, 12), identityNo.slice(12, 14)].map(
      Number,
    );
    const today = new Date(host.now());
    const thisMonth = today.getMonth() + 1;
    const isBeforeBirthday = thisMonth < month || (thisMonth === month && today.getDate() < day);
    return today.getFullYear() - year - Number(isBeforeBirthday);
  }

  // ---- Names that were refused

  addNameCard(name: string, card: string) {
    this.nameCardDic.set(name + card, name + card);
  }

  IsNameCardSucc(name: string, card: string) {
    return this.nameCardDic.has(name + card);
  }

  clear() {
    this.nameCardDic.clear();
  }

  // ---- The service

  async request(name: string, idCard: string) {
    const { guiManager } = this.game;
    if (this.IsNameCardSucc(name, idCard)) {
      this.tellRefusal();
      return;
    }
    const fail = (reason: string) => {
      if (!reason) return;
      console.warn('The name could not be checked:', reason);
      if (this.isValid) guiManager.showTips(reason);
    };
    if (IDENTITY_SERVICE === null) {
      fail('error');
      return;
    }
    const body = { name, idCard, game: PRODUCT };
    await this.httpPost(`${IDENTITY_SERVICE}/verification`, body, fail, (answer) =>
      this.onAnswer(name, idCard, answer),
    );
  }

  private onAnswer(name: string, idCard: string, answer: string) {
    if (!this.isValid) return;
    const success = readSuccess(answer);
    if (success) {
      remembered(StringDefine.localStorageKey_RealNameSystem, false).value = true;
      this.confirmCallback();
      return;
    }
    // An answer that can't be read refuses nobody.
    if (success === false) this.addNameCard(name, idCard);
    this.tellRefusal();
  }

  private tellRefusal() {
    this.game.guiTipsManager.showTips('verificationFailedPleaseTry');
  }

  /** `fail` hears why there is no answer. */
  async httpPost(url: string, data: object, fail: (reason: string) => void, succ: (answer: string) => void) {
    const cancelled = new Defer();
    const post = async () => {
      const response = await host.fetch(url, {
        method: 'POST',
        headers: { 'content-Type': 'application/json; charset=utf-8' },
        credentials: 'include',
        body: JSON.stringify(data),
        cancelled: cancelled.promise,
      });
      return { status: response.status, text: await response.text() };
    };
    // No answer at all, for a lost line as a rule.
    const answered = post().catch(() => null);
    const answer = await withinTime(answered, PATIENCE).catch(() => 'late' as const);
    if (answer === 'late') {
      cancelled.resolve();
      fail('timeout');
    } else if (!answer) fail('error');
    else if (answer.status === 200 || answer.status === 0) succ(answer.text);
    else fail(FAILED);
  }
}

/** Whether the service knows the pair; undefined when its answer can't be read. */
function readSuccess(answer: string): boolean | undefined {
  try {
    const data = JSON.parse(answer);
    return data === null ? undefined : data.success === true;
  } catch {
    return undefined;
  }
}
