import type { Row } from '../../app/data';
import { EMFunctionType } from '../../app/EMFunctionType';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import type { GDAcctAideWorker } from '../../generated/records';
import { EMAideSkillId } from './EMAideSkillId';
import { HelperReads } from './HelperReads';

/** By quality, from 1 on. */
const COLORS = ['008F25', '0058CE', 'E51EE8', 'E26200', 'FCC300', 'FF810D', 'FF4D35', '00DEFF', 'FF779A'];

type Skill = Row<'AideSkill'>;
const byId = (a: Skill, b: Skill) => a.id - b.id;

/** Knows what helpers can do, and what those at their posts add to other features. */
export class HelperSkills extends HelperReads {
  // ---- What a helper can do

  private skillsOf(helper: GDAcctAideWorker): Skill[] {
    return [...helper.skill.keys()].flatMap((id) => this.game.staticConfig.getAideSkillConfigById(id) ?? []);
  }

  /** By quality. */
  getSkillColor(): Map<number, string> {
    return new Map(COLORS.map((color, index) => [index + 1, color]));
  }

  /**
   * A line of rich text for each skill. On request those that work at the chosen post come first and end in "&1", the
   * others in "&0".
   */
  getSkillDescListByHelperInfo(helper: GDAcctAideWorker, bushuShengXiaoSkill = false): string[] {
    const skills = this.skillsOf(helper).sort(byId);
    if (!bushuShengXiaoSkill) return skills.map((skill) => this.describe(skill));
    const works = ({ scope }: Skill) => scope === this.seledctBuShuId.value;
    return [
      ...skills.filter(works).map((skill) => `${this.describe(skill)}&1`),
      ...skills.filter((skill) => !works(skill)).map((skill) => `${this.describe(skill)}&0`),
    ];
  }

  private describe({ quality, name, desc }: Skill) {
    return StringUtil.stringFormat(UIText.HelperManager_skill, this.getSkillColor().get(quality) ?? '', name, desc);
  }

  /** His skills that work at this post. */
  getBuShuShengXiaoSkillListByHelperInfo(helper: GDAcctAideWorker, deploymentId: number): Skill[] {
    return this.skillsOf(helper).filter(({ scope }) => scope === deploymentId);
  }

  // ---- What works at a post

  /** Each skill once, however many have it. */
  getDeployShengXiaoSkillListBydeployId(deploymentId: number): Skill[] {
    const helpers = this.deployments
      .filter(({ sys }) => sys === deploymentId)
      .flatMap(({ deployWorker }) => this.getHelperInfoById(deployWorker) ?? []);
    const skills = helpers.flatMap((helper) => this.getBuShuShengXiaoSkillListByHelperInfo(helper, deploymentId));
    return [...new Set(skills)].sort(byId);
  }

  getDeployItemStringList(deploymentId: number): string[] {
    return this.getDeployShengXiaoSkillListBydeployId(deploymentId).map(({ name, desc }) =>
      StringUtil.stringFormat(UIText.HelperManager_works, name, desc),
    );
  }

  // ---- What it adds to other features; 0: nothing

  getAddFunctionValue(skillId: EMAideSkillId): number {
    const { functionManager, staticConfig } = this.game;
    if (!functionManager.IsOpen(EMFunctionType.Helper)) return 0;
    const posts = staticConfig.AideDeploymentConfigList.filter(({ id }) =>
      this.getDeployShengXiaoSkillListBydeployId(id).some((skill) => skill.id === skillId),
    );
    return posts.length && posts.length * staticConfig.getAideSkillConfigById(skillId)!.effectCoe1;
  }

  /** More storage to begin a trading round with. */
  getTradeInitCangKuCount() {
    return this.getAddFunctionValue(EMAideSkillId.AddTradeInitCangKu);
  }

  /** More coins to begin it with. */
  getTradeInitBiCount() {
    return this.getAddFunctionValue(EMAideSkillId.AddTradeInitBi);
  }

  /** The part that comes off the price of all storage. */
  getBuyWarehouseJianShaoBaiFenBi() {
    return this.getAddFunctionValue(EMAideSkillId.BuyWarehouseJianShaoBaiFenBi);
  }

  /** The part that comes off what storage costs beyond the list of prices. */
  getTradeBuyWarehouseCostValue() {
    return this.getAddFunctionValue(EMAideSkillId.BuyWarehouseCost);
  }

  /** The part of their price that unwanted goods bring. */
  getTradeGoodsNotInBoatSellPrice() {
    return this.getAddFunctionValue(EMAideSkillId.TradeGoodsNotInBoatSellBaiFenBi);
  }

  /** Above 0: one more place where mounts explore. */
  getMountAddGridCount() {
    return this.getAddFunctionValue(EMAideSkillId.AddMountGrid);
  }

  /** The part by which exploring mounts find more. */
  AddMountLiangCaoXiaoLv() {
    return this.getAddFunctionValue(EMAideSkillId.AddMountLiangCaoXiaoLv);
  }

  /** The part by which fishing orders bring more. */
  getAddFishOrderAward() {
    return this.getAddFunctionValue(EMAideSkillId.AddFishOrderAward);
  }

  /** Fishing energy beyond the usual. */
  getAddFishEnergyMaxmum() {
    return this.getAddFunctionValue(EMAideSkillId.AddFishEnergyMaximum);
  }

  /** Arena tickets beyond the usual. */
  getAddFightItemMaxLimitCount() {
    return this.getAddFunctionValue(EMAideSkillId.FightItemLimitCount);
  }

  /** More free treasure hunts a day. */
  getXunBaoAddFreeTimes() {
    return this.getAddFunctionValue(EMAideSkillId.skill_605);
  }
}
