import { Defer } from '../../engine';
import type { Samples } from '../gallery/samples';
import { askToday } from '../helpers/askToday';
import { SelectNumberPanel } from './SelectNumberPanel';
import { UIConfirm } from './UIConfirm';
import { UIConfirmNew } from './UIConfirmNew';
import { UIHelp } from './UIHelp';
import { UIHelpSpecial } from './UIHelpSpecial';
import { UITipsConfirm } from './UITipsConfirm';
import { UIWait } from './UIWait';

const strContent = '确定要花费 300 钻石刷新商店吗？刷新后，未购买的商品会消失。';

export default {
  UIConfirm: ({ guiManager }) =>
    guiManager.pushPanel(UIConfirm, { strContent, showTwoBtns: true, showBtnClsoed: true }),
  'UIConfirm, one button': ({ guiManager }) => guiManager.pushPanel(UIConfirm, { strContent: '连接已断开' }),
  UIConfirmNew: ({ guiManager }) =>
    guiManager.pushPanel(UIConfirmNew, { strTitle: '刷新', strContent, showTwoBtns: true }),
  UIConfirmWithTitle: ({ guiManager }) =>
    guiManager.showConfirmWithTitle({
      textTitle: '提示',
      richTextDesc: '<color=#c8321f>300</color> <img src="icon_diamond"/>？',
      useDefalutStyleDesc: true,
      richTextOpt: { horizontalAlign: 'center' },
      toggleOpt: { isSelect: true },
    }),
  askToday: (game) => askToday(game, 'gallery', { richTextDesc: strContent }),
  UITipsConfirm: ({ guiManager }) =>
    guiManager.pushPanel(UITipsConfirm, {
      cb: (ticked, agreed) => guiManager.showTips(`${ticked} ${agreed}`),
      descO: '是否消耗',
      descT: 'x300',
      sprite: 'icon_diamond',
      richTextDesc: '抽取一次<color=#BB611F>随机品质</color>水晶',
    }),
  SelectNumberPanel: ({ guiManager }) =>
    guiManager.pushPanel(SelectNumberPanel, {
      desc: '赠送多少个？',
      min: 1,
      max: 20,
      confirmCallback: (count) => guiManager.showTips(String(count)),
    }),
  UIHelp: ({ guiManager, helpManager }) =>
    guiManager.pushPanel(UIHelp, { ...helpManager.getHelpConf('宝石2'), imageAlats: ['icon_diamond', 'icon_gift'] }),
  UIHelpSpecial: ({ guiManager }) => guiManager.pushPanel(UIHelpSpecial, '宠物图鉴'),
  'UIWait, 3 s': (game) => {
    const target = new Defer();
    game.guiManager.pushPanel(UIWait, { target: target.promise });
    game.delay(3000).then(target.resolve);
  },
} satisfies Samples;
