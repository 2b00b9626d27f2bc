import { texts } from '../../../app/data';

export default [
  texts({
    UIInvestigate_title: ['区域调查', 'Explore'],
    UIInvestigate_whole: ['全部探明可得', 'Reward for exploring it all'],
    UIInvestigate_event: ['有发现！', 'Look!'],
    UIInvestigateDetails_go: ['出发', 'Go'],
    UIInvestigateIng_title: ['调查中', 'Exploring'],
    UIInvestigateIng_stop: ['中止调查', 'Call Back'],
    UIInvestigateEvent_title: ['途中见闻', 'Along the Way'],
    UIInvestigateEvent_unknown: [
      '他们遇到了新鲜事，更新游戏后才能处理。',
      'They’ve found something new! Update the game to deal with it.',
    ],
    UIInvestigateEvent_unknownSaid: ['这是什么？我从没见过！', 'What’s this? I’ve never seen one before!'],
    /** What a choice takes, behind its text. */
    UIInvestigateEvent_skill: ['【{0}】', ' ({0})'],
    UIInvestigateEvent_friends: ['（{0}/{1}）', ' ({0}/{1})'],
    UIInvestigateEvent_needSkill: ['派遣的助手需要技能【{0}】', 'One of your helpers needs the skill “{0}”'],
    UIInvestigateEvent_needFriends: ['需要{0}位好友助力', 'You need help from {0} friends'],
    UIInvestigateEvent_helped: ['好友助力：{0}', 'Friends who helped: {0}'],
    UIInvestigateEvent_ask: ['请好友助力', 'Ask Friends'],
    UIInvestigateFinish_title: ['调查完成', 'They’re Back!'],
  }),
];
