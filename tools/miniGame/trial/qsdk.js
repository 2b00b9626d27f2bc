// Stands in for the operator's platform SDK, for trying a mini game without it: one player for each device, no payments,
// no videos, and every card counts as shared.
(() => {
  var host = [typeof qq, typeof wx, typeof tt, typeof qg].indexOf('object');
  var api = host === 0 ? qq : host === 1 ? wx : host === 2 ? tt : qg;
  var KEY = 'trial-user';
  var listeners = [];

  function done(value) {
    return () => Promise.resolve(value);
  }

  function refuse() {
    return Promise.reject({ errMsg: 'The trial SDK has no such thing' });
  }

  function nothing() {}

  function weakLogin() {
    var storage = api.getStorageSync ? null : localStorage;
    var id = storage ? storage.getItem(KEY) : api.getStorageSync(KEY);
    if (!id) {
      id = `trial-${Date.now().toString(36)}${Math.random().toString(36).slice(2)}`;
      if (storage) storage.setItem(KEY, id);
      else api.setStorageSync(KEY, id);
    }
    listeners.forEach((listener) => {
      listener({ userSdk: { uniqueId: id } });
    });
    return Promise.resolve({ id: id, name: id });
  }

  function newButton() {
    return { onTap: nothing, show: nothing, hide: nothing, destroy: nothing };
  }

  // Nobody sees it, so it counts as tapped once it shows: the player has allowed what it asks for.
  function newPermissionButton() {
    var button = newButton();
    button.onTap = (listener) => {
      button.show = () => Promise.resolve({ userInfo: {} }).then(listener);
    };
    return button;
  }

  module.exports = {
    ENV: { Production: 'production', Test: 'test' },
    EventType: { Track: 'track' },
    LogType: { TGA: 1, STD: 2 },
    SwitchStatus: { Opened: 1, NotConfigured: 0 },
    init: done({}),
    onLogin: (options) => {
      listeners.push(options.listener);
    },
    login: weakLogin,
    weakLogin: weakLogin,
    updateUserInfo: done({}),
    createUserInfoButton: newPermissionButton,
    createContactButton: done(newButton()),
    checkSwitches: done({}),
    gameTrack: nothing,
    share: done({}),
    onShare: nothing,
    onShareTimeline: nothing,
    decodeShareTicket: refuse,
    requestSubscribeMessage: done({ acceptIdList: [] }),
    preloadAd: refuse,
    showAd: (options) => {
      options.onShowFail();
    },
    pay: refuse,
    openCustomerServiceConversation: refuse,
    showUserProtocol: done(),
    showPrivacyPolicy: done(),
  };
})();
