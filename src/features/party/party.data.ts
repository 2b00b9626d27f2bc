import { texts } from '../../app/data';

export default [
  texts({
    // Finding a room, or opening one
    UIAnchor_putRoomId: ['点击输入房间号', 'Enter a room number'],
    UIAnchor_putNum: ['点击输入4位房间号', 'Choose a number of 4 digits'],
    UIAnchor_selectMode: ['选择模式', 'Choose a game'],
    UIAnchor_roomID_error: ['请输入正确的房间号', 'This is no room number'],
    UIAnchor_selectRoom_error: ['请先选择游戏模式', 'Choose a game first'],
    UIAnchor_createRoom_error: ['今日主持次数已用完', 'You can host no more games today'],
    UIAnchor_roomSurplusTimes: ['今日主持剩余{0}次', 'Games left to host today: {0}'],

    // The room
    UIAnchor_roomIdTitletips: ['的房间', "'s room"],
    UIAnchor_roomId: ['房间号:', 'Room:'],
    UIAnchor_roomCount: ['人数：{0}', 'Players: {0}'],
    UIAnchor_roomLvlimit: ['等级限制：{0}级', 'From level {0}'],
    UIAnchor_roomMode: ['模式：{0}', 'Game: {0}'],
    UIAnchor_roomKick: ['是否将{0}请出房间？', 'Remove {0} from the room?'],
    UIAnchor_roomDisband: ['是否解散房间？', 'Close the room?'],
    UIAnchor_roomExit: ['是否退出房间？', 'Leave the room?'],
    UIAnchor_disbandRoom: ['房间已解散', 'The room has been closed'],
    UIAnchor_kickPlayer: ['你已被{0}请出房间', '{0} has removed you from the room'],
    UIAnchor_kickPlayerError: ['你已被请出房间', 'You were removed from the room'],

    // Its trading game
    UIMenuAncher_noPay: ['主持人无法购买货物', 'The host cannot buy goods'],
    UIMenuAncher_noAdd: ['主持人无法扩充货仓', 'The host cannot extend the warehouse'],
    UIAnchor_gameOver: ['本局游戏已结束', 'This game is over'],
    UIAnchorTradeGameResult_title: ['派对结算', 'Party results'],
  }),
];
