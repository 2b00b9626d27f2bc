import { texts } from '../../../app/data';

export default [
  texts({
    UIHelperItem_unbound: ['未绑定', 'Unbound'],
    UIHelperItem_onSale: ['寄售中', 'For Sale'],
    UIHelperItem_exploring: ['调查中', 'Exploring'],
    UIHelperItem_posted: ['部署中', 'At Work'],

    UIHelperDeploySecound_title: ['选择助手', 'Choose a Helper'],
    UIHelperDeploySecound_nobody: ['请选择一名空闲的助手', 'Choose a helper who’s free'],

    UIHelperItemSecound_title: ['助手详情', 'Helper'],
    UIHelperItemSecound_send: ['派遣', 'Send'],
    UIHelperItemSecound_keep: ['撤回', 'Call Back'],
    UIHelperItemSecound_recall: ['撤回', 'Call Back'],
    UIHelperItemSecound_replace: ['替换', 'Replace'],
    UIHelperItemSecound_left: ['部署时间：', 'At work for '],
  }),
];
