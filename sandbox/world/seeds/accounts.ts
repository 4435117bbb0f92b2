/*
 * Builds the users that the sandbox starts with, each set up to show a different situation, such
 * as a frozen account or a login with a second step. An entry takes the common fields from
 * `account`, adds a proved identity with `verified` where it needs one, and then sets what is
 * special about it. Dates are reckoned from the clock at the time of the call. Handles serve as
 * keys elsewhere, as in the seeds for rewards, received characters and praise counts, so a renamed
 * handle loses its seeded data.
 */
import { RealNameState } from '#/core/api/newuser/codes';
import type { Clock } from '#/sandbox/world/clock';

/** The demo accounts. Ids follow the order, so add new ones at the end. */
export function demoAccounts(clock: Clock) {
  // Gives the defaults that most entries keep. Spread it first in an entry, since later keys win:
  // that is how the newcomer gets an empty pay password and a registration two days ago instead of
  // three years. An empty phone or nickname means that the account has none.
  const account = (handle: string, userName: string, nickname: string, phone: string, about: string) => ({
    handle,
    userName,
    nickname,
    phone,
    about,
    password: 'velmora123',
    payPassword: '258369',
    registeredAt: clock.ago(3, 'year'),
  });
  // Sets the state together with the name and number, so that a verified user has all three. Write
  // a number's final X as a capital: `createRealNames` upper-cases the number entered before it
  // looks for another account with the same one.
  const verified = (realName: string, idNumber: string) => ({
    realNameState: RealNameState.Verified,
    realName,
    idNumber,
  });
  // Lasts seven days from the call. The key that it is put under decides what is blocked:
  // `buying`, `publishing` or `consulting` in `frozen`, or `lock` in `login`.
  const freeze = (reason: string) => ({ reason, until: clock.ahead(7, 'day') });

  // The waiting and failed accounts carry only a state here, because a user's record holds no
  // unproved identity. `createRealNames` looks both up by handle and files their applications, so
  // the two must stay in the list. The shop owner `trader` is looked up by handle as well. Flags
  // in `login` can be combined, as in the account that has both a second step and a pending
  // cancellation.
  return [
    {
      ...account('buyer', 'linxiaoyu', '星河旅人', '13800000001', 'Buys, with money in the wallet'),
      ...verified('林晓宇', '110105199506120039'),
      email: 'linxiaoyu@mail.velmora.test',
    },
    {
      ...account('seller', 'chenjianing', '青锋小铺', '13800000002', 'Sells; the other party of most orders'),
      ...verified('陈嘉宁', '310104199203080026'),
      email: 'chenjianing@mail.velmora.test',
    },
    {
      ...account(
        'merchant',
        'zhouzihang',
        '金麟游戏商行',
        '13800000003',
        'A merchant with a mall, who also receives',
      ),
      ...verified('周子航', '440305198811200011'),
      email: 'zhouzihang@mail.velmora.test',
    },
    {
      ...account(
        'newcomer',
        'xuyinuo',
        '',
        '13800000004',
        'Verified, with no history or pay password; may change the user name',
      ),
      ...verified('许一诺', '330106200109150042'),
      payPassword: '',
      mayRename: true,
      registeredAt: clock.ago(2, 'day'),
    },
    account('unverified', 'heyuchen', '半糖去冰', '13800000005', 'Has not given a real name'),
    {
      ...account('waiting', 'suwanqing', '晚风知我意', '13800000006', 'Real name under review'),
      realNameState: RealNameState.Waiting,
    },
    {
      ...account('failed', 'gaotianyi', '天翼小飞侠', '13800000007', 'Real-name check failed'),
      realNameState: RealNameState.Failed,
    },
    {
      ...account('frozen', 'mazhiyuan', '大漠孤烟', '13800000008', 'Frozen for buying'),
      ...verified('马志远', '61011319900423005X'),
      frozen: { buying: freeze('多次下单后恶意取消') },
    },
    {
      ...account('frozen-seller', 'tangxinyi', '糖心杂货铺', '13800000009', 'Frozen for publishing'),
      ...verified('唐欣怡', '510107199702010061'),
      frozen: { publishing: freeze('发布的商品与描述不符') },
    },
    {
      ...account('barred', 'luohaoran', '浩然一剑', '13800000010', 'Barred from customer service'),
      ...verified('罗浩然', '420106199310170076'),
      frozen: { consulting: freeze('多次辱骂客服人员') },
    },
    {
      ...account('email-only', 'shenruoxi', '若曦', '', 'Has an e-mail address and no phone'),
      ...verified('沈若曦', '320102199607290088'),
      email: 'shenruoxi@mail.velmora.test',
    },
    {
      ...account('unbound', 'fangyichen', '一尘不染', '', 'Has neither phone nor e-mail'),
      ...verified('方逸尘', '350203199405050091'),
    },
    {
      ...account('locked', 'qinzimo', '墨染千秋', '13800000101', 'Locked out, by every way of logging in'),
      login: { lock: freeze('涉嫌发布虚假商品') },
    },
    {
      ...account('inactive', 'yezhiqiu', '一叶知秋', '13800000102', 'Must confirm a phone to be activated'),
      login: { isInactive: true },
    },
    {
      ...account('cancelling', 'guqinghe', '清河旧梦', '13800000103', 'Has asked to cancel the account'),
      login: { isCancelling: true },
    },
    {
      ...account('second-step', 'hanxingye', '星野长歌', '13800000104', 'Logs in with a second step by SMS'),
      email: 'hanxingye@mail.velmora.test',
      login: { needsSecondStep: true },
    },
    {
      ...account(
        'second-step-email',
        'jiangwanyi',
        '江畔晚意',
        '',
        'Second step by e-mail, as 江婉仪 330102199803160047',
      ),
      ...verified('江婉仪', '330102199803160047'),
      email: 'jiangwanyi@mail.velmora.test',
      login: { needsSecondStep: true },
    },
    {
      ...account(
        'second-step-cancelling',
        'luyuanzhou',
        '远舟',
        '13800000105',
        'A second step, then a pending cancellation',
      ),
      login: { needsSecondStep: true, isCancelling: true },
    },
    {
      ...account('trader', 'mengzhaoyang', '百宝阁', '13800000011', 'A merchant of many kinds, some at rest'),
      ...verified('孟朝阳', '510104198910160036'),
    },
    {
      ...account(
        'guarded',
        'weizhixuan',
        '知弦',
        '13800000106',
        'Must pass a face check to change the phone or the pay password',
      ),
      ...verified('魏知弦', '210102199411240064'),
      needsFaceCheck: true,
    },
    {
      ...account('passwordless', 'songyunfei', '云飞扬', '13800000107', 'Has never set a login password'),
      ...verified('宋云飞', '370102199301150058'),
      password: '',
    },
  ];
}
