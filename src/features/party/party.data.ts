import { errors, table, texts } from '../../app/data';
import { EMAnchorMode } from '../../generated/records';

declare global {
  interface GameTables {
    AnchorBase: {
      /** Games that a host can hold in a day. */
      anchorDailyNumberOfGames: number;
      /** Guests that a room has seats for. */
      anchorRoomSeatingCapacity: number;
    };
    /** The games that can be played at a party. */
    AnchorMode: { id: EMAnchorMode; name: string; icon: string };
  }
}

export default [
  table('AnchorBase', { anchorDailyNumberOfGames: 5, anchorRoomSeatingCapacity: 8 }),
  table('AnchorMode', [{ id: EMAnchorMode.Trade, name: ['航海贸易', 'Sea Trade'], icon: 'party_trade' }]),

  table('Help', [
    {
      id: 3601,
      interface: '派对',
      name: ['参加派对', 'Going to a Party'],
      desc: [
        '主持人会告诉你他的房间号。输入房间号进入房间，等主持人开始游戏。\n关闭房间界面不会退出派对：从菜单随时可以回来。',
        'Hosts are players who may open rooms. Ask one for the room number. Enter it, take a seat and wait for the game to start.\nYou can leave this window and do something else: your seat stays yours. Come back from the menu any time.',
      ],
    },
    {
      id: 3602,
      interface: '派对',
      name: ['派对游戏：航海贸易', 'The Party Game: Sea Trade'],
      desc: [
        '所有人带着相同的贸易币开局，和同一批商船做买卖。低价买入，听听传言，再卖给出价更高的船。结束时资产最多的人获胜！',
        'Everyone starts with the same coins and trades with the same boats. Buy cheap, listen to the rumours and sell to a boat that pays more. The richest player at the end wins!',
      ],
    },
    {
      id: 3603,
      interface: '派对',
      name: ['主持派对', 'Hosting'],
      desc: [
        '拥有主持资格的玩家可以创建派对。主持人选择游戏、等级限制和4位房间号，把房间号告诉朋友们。人到齐后开始游戏，主持人观看比赛，不参与买卖。\n每天可以主持的次数有限。',
        'Rooms are opened by hosts, whom the game’s team picks. The host chooses the game, the level players need and a 4-digit room number to share with friends. When everyone is there, the host starts the game and watches.\nEvery host can only hold a few games a day.',
      ],
    },
  ]),

  errors({
    PARTY_NO_ROOM: ['没有这个房间', 'This room doesn’t exist'],
    PARTY_STARTED: ['该房间的游戏已经开始', 'The game in this room has already started'],
    PARTY_FULL: ['房间已满', 'This room is full'],
    PARTY_ELSEWHERE: ['你已经在一个派对房间里了', 'You’re already at a party'],
    PARTY_TAKEN: ['这个房间号已经有人用了', 'This number is taken. Choose another one.'],
    PARTY_NOT_HOST: ['只有主持人可以这样做', 'Only the host can do that'],
    PARTY_GUEST_GONE: ['该玩家已经离开了', 'This player has already left'],
    PARTY_WATCHES: ['主持人不参与买卖', 'The host watches and doesn’t trade'],
    PARTY_EMPTY: ['还没有客人，再等等吧', 'Nobody is here yet. Give them a moment.'],
  }),

  texts({
    // Finding a room, or opening one
    UIAnchor_putRoomId: ['点击输入房间号', 'Enter a room number'],
    UIAnchor_putNum: ['点击输入4位房间号', '4 digits'],
    UIAnchor_selectMode: ['选择模式', 'Choose a game'],
    UIAnchor_roomID_error: ['请输入正确的房间号', 'That’s not a room number'],
    UIAnchor_selectRoom_error: ['请先选择游戏模式', 'Choose a game first'],
    UIAnchor_createRoom_error: ['今日主持次数已用完', 'You can’t host any more games today'],
    UIAnchor_roomSurplusTimes: ['今日主持剩余{0}次', 'Games you can host today: {0}'],

    UIAnchor_Anchor: ['派对房间', 'Party Rooms'],
    UIAnchor_roomIdTitle: ['房间号', 'Room number'],
    UIAnchor_createRoom_title: ['创建', 'Host'],
    UIAnchor_EnterRoom_title: ['进入', 'Join'],
    UIAnchor_ask: ['向主持人要房间号，一起来玩吧！', 'Somebody you know hosts a party? Ask for the room number!'],
    UIAnchor_game: ['游戏', 'Game'],
    UIGuildMenu_btnJieSan: ['解散', 'Close'],

    // The room
    UIAnchor_waiting: ['等待玩家加入', 'Free seat'],
    UIAnchor_soon: ['等待主持人开始游戏', 'The host will start the game soon'],
    UIAnchor_roomIdTitletips: ['的房间', '’s room'],
    UIAnchor_roomId: ['房间号:', 'Room:'],
    UIAnchor_roomCount: ['人数：{0}', 'Players: {0}'],
    UIAnchor_roomLvlimit: ['等级限制：{0}级', 'Level {0}+'],
    UIAnchor_roomMode: ['模式：{0}', 'Game: {0}'],
    UIAnchor_roomKick: ['是否将{0}请出房间？', 'Remove {0} from the room?'],
    UIAnchor_roomDisband: ['是否解散房间？', 'Close the room?'],
    UIAnchor_roomExit: ['是否退出房间？', 'Leave the room?'],
    UIAnchor_disbandRoom: ['房间已解散', 'The room has been closed'],
    UIAnchor_kickPlayer: ['你已被{0}请出房间', '{0} has removed you from the room'],
    UIAnchor_kickPlayerError: ['你已被请出房间', 'You’ve been removed from the room'],

    // Its trading game
    UIMenuAncher_noPay: ['主持人无法购买货物', 'The host can’t buy goods'],
    UIMenuAncher_noAdd: ['主持人无法扩充货仓', 'The host can’t extend the warehouse'],
    UIAnchor_gameOver: ['本局游戏已结束', 'This game is over'],
    UIAnchorTradeGameResult_title: ['派对结算', 'Party Results'],
  }),
];
