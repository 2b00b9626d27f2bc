import { levelText } from '../../../app/amounts';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDItem } from '../../../generated/records';
import { summaryMountProperties } from '../../../items/attributes/attributeSummaries';
import { explainRow } from '../../../items/attributes/explainAttribute';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { getItemQualityTextAndColor } from '../../../items/itemQuality';
import { UIHelpSpecial } from '../../../ui/dialogs/UIHelpSpecial';
import { playOnce } from '../../../ui/helpers/playOnce';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { MountStand } from '../MountStand';
import { MOST_CELLS, STAGE } from '../mountRules';
import { showMountName } from '../showMount';
import { UIMountJieDuanStateItem } from './UIMountJieDuanStateItem';

/** The stable: all mounts of the player, and what he does with one of them. */
export class UIMount extends Panel.with({
  // The mount that is shown
  objHaveMount: [Node],
  objNoHaveMount: Node,
  labMountName: Label,
  labPingJia: Label,
  mountIcon: MountStand,
  labMountLevel: Label,
  labMountJieDuan: Label,
  /** A tap tells what a stage is. */
  objStage: Node,
  /** The levels of its stage. */
  jieduanUIItemsEx: UIItemsEx,
  basePros: UIItemsEx,
  addPros: UIItemsEx,
  /** Where it sparkles when the mount grows, and when it reaches another stage. */
  effect: Node,
  effectJieDuanLevelChanged: Node,

  // What can be done with it
  objCanLevelUp: Node,
  btnLevelUp: Button,
  btnLevelUpUICostIdNum: UICostIdNumTemplate,
  objMaxLevel: Node,
  btnUsed: Button,
  objUsedIng: Node,
  btnHeCheng: Button,
  btnSell: Button,

  // The others
  mountUIItemsEx: UIItemsEx,
  labGridCount: Label,
  btnBuyGrid: Button,
  btnSearchRed: Node,
}) {
  override showMask = false;
  override depth = IPanelDepth.PanelOne;
  /** The stage last shown. */
  private lastJieDuan = 0;

  override onShow(game: GameApplication) {
    const { mountManager } = game;
    mountManager.selectMount.value = null;
    mountManager.clickUIMountGridItemFunc = (mount) => {
      mountManager.selectMount.value = mount;
    };
    this.scope.follow(
      () => this.present,
      (mount) => {
        mountManager.selectMount.value = mount;
      },
    );
    explainRow(game, this.objStage, () => ({ name: UIText.UIMount_stage, desc: UIText.UIMount_stageMeans }));
    this.watchMount();
    this.watchActions();
    this.watchCells();
  }

  override onHide() {
    this.game.mountManager.clickUIMountGridItemFunc = null;
  }

  private get mount() {
    return this.game.mountManager.selectMount.value;
  }

  /** The chosen mount; when it has gone the one that he rides, or else the first. */
  private get present(): GDItem | null {
    const { mountManager } = this.game;
    const mounts = [...mountManager.getMountMap().values()];
    const chosen = mounts.find(({ id }) => id === this.mount?.id);
    return chosen ?? mountManager.getCurMount() ?? mounts[0] ?? null;
  }

  private get row() {
    return this.game.staticConfig.getMountsConfigById(this.mount?.templateId ?? 0);
  }

  // ---- The mount that is shown

  private watchMount() {
    const { game, scope } = this;
    scope.follow(
      () => this.mount?.templateId ?? 0,
      (templateId) => {
        for (const view of this.objHaveMount) view.active = templateId > 0;
        this.objNoHaveMount.active = templateId === 0;
        this.mountIcon.setData(game, templateId);
        if (!templateId) return;
        showMountName(game, this.labMountName, templateId);
        this.labPingJia.string = getItemQualityTextAndColor(game, templateId).qualityText.slice(1, -1);
      },
    );
    // The level follows the mount, also when the answer that told of it was lost.
    scope.follow(
      () => [this.mount?.id, this.mount?.mountsInfo?.level ?? 0] as const,
      ([id, level], before) => this.initJieDuan(!!before && id === before[0] && level > before[1]),
    );
    scope.follow(
      () => summaryMountProperties(game, this.mount?.mountsInfo?.mountsProperties ?? new Map()),
      ({ base, special }) => {
        this.basePros.setDataNoDestoryItems(game, base);
        this.addPros.setDataNoDestoryItems(game, special);
      },
    );
  }

  /** Level, stage, pips and price. */
  initJieDuan(showEffect = false) {
    const { game, mount, row } = this;
    if (!mount || !row) return;
    const level = mount.mountsInfo?.level ?? 0;
    const isMax = level >= row.maxLevel;
    const full = Math.floor(level / STAGE);
    const stage = isMax ? full : full + 1;
    this.labMountLevel.string = levelText(level, 'lv.');
    this.labMountJieDuan.string = String(stage);
    this.objCanLevelUp.active = !isMax;
    this.objMaxLevel.active = isMax;
    if (!isMax) this.btnLevelUpUICostIdNum.setData(game, row.levelUpCostType, row.levelUpCostValue[full], true);

    const lit = isMax ? STAGE : level % STAGE;
    const pips = Array.from({ length: STAGE }, (_, index) => ({ bool: index < lit, showLine: index < STAGE - 1 }));
    this.jieduanUIItemsEx.setDataNoDestoryItems(game, pips);
    if (showEffect) {
      const isNewStage = stage !== this.lastJieDuan || isMax;
      if (isNewStage) playOnce(this.effectJieDuanLevelChanged, 'effect/mount_stage', { animation: 'come2' });
      playOnce(this.effect, 'effect/mount_grow', { animation: isNewStage ? 'come2' : 'come1' });
      game.soundManager.palySound(isNewStage ? 'mount_stage' : 'mount_grown');
      if (!isMax) this.jieduanUIItemsEx.items[lit - 1]?.getComponent(UIMountJieDuanStateItem)?.showEffect();
    }
    this.lastJieDuan = stage;
  }

  // ---- What can be done with it

  private watchActions() {
    const { game, scope } = this;
    const { mountManager } = game;
    scope.bind(this.btnUsed.node, 'active', () => !mountManager.isUseding(this.mount));
    scope.bind(this.objUsedIng, 'active', () => mountManager.isUseding(this.mount));
    scope.bind(this.btnHeCheng.node, 'active', () => mountManager.isRedMa(this.mount));
    scope.bind(this.btnSearchRed, 'active', () => mountManager.oflineGoldCurIsMax());
  }

  async onBtnUsedClick() {
    const { game, mount } = this;
    if (!mount) return;
    await game.rootModel.player!.requestWearEquip(mount.id);
    game.guiTipsManager.showTips('tips_UIMount_qcSucc');
    game.soundManager.palySound('mount_neigh');
  }

  async onBtnLevelUpClick() {
    const { game, mount } = this;
    const { mountsInfo } = game.mountManager;
    if (!mount || !mountsInfo) return;
    await mountsInfo.requestUpgradeMounts(mount.id);
    game.guiTipsManager.showTips('tips_UIMount_qcLevelUpSucc');
  }

  onBtnHeChengClick() {
    const { game, mount } = this;
    const { guiManager, guiTipsManager, mountManager } = game;
    if (!mount) return;
    if (!mountManager.mountIsMaxLevel(mount)) guiTipsManager.showTips('tips_UIMount_maxLevelToHeCheng');
    else if (!mountManager.isHaveHelpMount(mount)) {
      guiTipsManager.showTips('tips_UIMount_noTiaoJianMount');
    } else guiManager.pushPanel('UIMountHeCheng', { data: mount });
  }

  onBtnSellClick() {
    if (this.mount) this.game.guiManager.pushPanel('UIMountSell', this.mount);
  }

  // ---- The others

  private watchCells() {
    const { game, scope } = this;
    const { mountManager } = game;
    const count = () => mountManager.getMountMap().size;
    const cells = () => mountManager.mountsInfo?.slotCount ?? 1;
    scope.follow(
      () => Math.max(MOST_CELLS, count()),
      (length) => this.mountUIItemsEx.setData(game, Array.from({ length }).keys()),
    );
    scope.bind(this.labGridCount, 'string', () => StringUtil.stringFormat(UIText.UIMount_cells, count(), cells()));
    scope.bind(this.btnBuyGrid.node, 'active', () => cells() < MOST_CELLS);
  }

  onBtnBuyGridClick() {
    this.game.guiManager.pushPanel('UIMountBuyGrid');
  }

  onBtnBuyMountClick() {
    this.game.guiManager.pushPanel('UIMountShop');
  }

  onBtnSearchClick() {
    this.game.guiManager.pushPanel('UIMountExplore');
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel(UIHelpSpecial, '坐骑说明');
  }
}
