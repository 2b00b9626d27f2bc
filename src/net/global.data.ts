import { errors } from '../app/data';

export default [
  errors({
    SERVER_NOT_EXISTS: ['服务器不存在', 'This server doesn’t exist'],
    SERVER_MAINTAINING: ['服务器维护中，请稍后再来', 'This server is under maintenance. Please come back later.'],
    ACCOUNT_BANNED: ['账号已被封停', 'This account is banned'],
  }),
];
