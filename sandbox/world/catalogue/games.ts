import { GameClass } from '#/core/api/game/games';
import { isRouteLevel } from '#/core/api/game/routes';
import { buildGame, type CatalogueGame, type GameSeed } from '#/sandbox/world/catalogue/build';
import { ROUTES } from '#/sandbox/world/catalogue/routeShapes';
import { TYPES } from '#/sandbox/world/catalogue/typeSets';

const pc = (number: number, name: string, seed?: Partial<GameSeed>) =>
  buildGame(number, {
    name,
    gameClass: GameClass.Pc,
    route: ROUTES.carriers,
    types: TYPES.classic,
    ...seed,
  });

const mobile = (number: number, name: string, seed?: Partial<GameSeed>) =>
  buildGame(number, {
    name,
    gameClass: GameClass.Mobile,
    route: ROUTES.systems,
    types: TYPES.mobile,
    ...seed,
  });

const hot = true;

/** The games that seeds and tests refer to, each named for what sets it apart. */
export const GAMES = {
  /** Region and server, every kind of PC goods, joined servers, a region without servers. */
  flagship: pc(101, '苍穹剑歌 cang qiong jian ge', {
    hot,
    types: TYPES.rich,
    interworking: { 电信互通一组: ['剑啸九天', '烟雨江南', '碧海潮生'] },
  }),
  /** Three route levels, both account spellings and every kind of top-up. */
  mobileFlagship: mobile(102, '星渊幻想 xing yuan huan xiang', {
    hot,
    route: ROUTES.channels,
    types: TYPES.mobileRich,
  }),
  /** The goods list offers cross-server groups for the game of this name alone. */
  crossServer: pc(103, '地下城与勇士 di xia cheng yu yong shi', {
    route: ROUTES.provinces,
    interworking: {
      跨一: ['广东1区', '广东2区', '广东3区'],
      跨二: ['上海1区', '上海2区', '四川1区'],
      跨三: ['北京1区', '北京2区'],
    },
  }),
  /** The older goods list sorts the coins of the game of this name by unit price. */
  unitPriceSorted: pc(104, '永恒之塔2 yong heng zhi ta 2'),
  oneLevel: pc(105, '铁血远征 tie xue yuan zheng', { hot, route: ROUTES.serversOnly }),
  singleRoute: mobile(106, '萌宠小镇 meng chong xiao zhen', { hot, route: ROUTES.single }),
  /** Goods types, some childless, and no route level. */
  noRoute: pc(107, '荒野方舟纪 huang ye fang zhou ji', {
    hot,
    route: ROUTES.none,
    types: TYPES.rich,
  }),
  /** Its level list holds the game level alone. */
  gameLevelOnly: mobile(108, '指尖棋缘 zhi jian qi yuan', { route: ROUTES.none, types: TYPES.none }),
  /** Its level list is empty. */
  noLevels: pc(109, '迷雾档案 mi wu dang an', {
    route: ROUTES.none,
    types: TYPES.none,
    levels: () => [],
  }),
  noGoodsTypes: pc(110, '极光竞速 ji guang jing su', { types: TYPES.none }),
  levelsOutOfOrder: pc(111, '龙脊传说 long ji chuan shuo', {
    levels: (inOrder) => [...inOrder].reverse(),
  }),
  closed: pc(112, '破晓战线 po xiao zhan xian', { closed: true }),
  lowerCaseInitials: mobile(113, '万象灵契 wan xiang ling qi', { hot, initials: 'wxlq' }),
  digitInitials: mobile(114, '9号禁区 9 hao jin qu', { hot, types: TYPES.accountsOnly }),
  longName: mobile(115, '山海奇谭之青丘录 shan hai qi tan zhi qing qiu lu', { hot }),
  /** Orders in the game of this name ask for a room number, which has rules of its own. */
  roomNumbers: pc(141, '暗黑2：重制版国服 an hei 2 chong zhi ban guo fu', { route: ROUTES.serversOnly }),
  /** One option at every level, down to the deal type. */
  singleOptions: mobile(142, '孤岛渔歌 gu dao yu ge', { route: ROUTES.single, types: TYPES.single }),
  /** For a game with this name, the publish form has its own wording for the price of this goods type. */
  coinRecovery: pc(143, '三角洲行动 san jiao zhou xing dong', {
    route: ROUTES.serversOnly,
    types: TYPES.coinRecovery,
  }),
} satisfies Record<string, CatalogueGame>;

/** No game begins with I, Q, U or V. */
export const ALL_GAMES: CatalogueGame[] = [
  ...Object.values(GAMES),
  pc(116, '傲世仙途 ao shi xian tu', { hot }),
  mobile(117, '暗潮特工 an chao te gong', { types: TYPES.accountsOnly }),
  pc(118, '碧落江湖 bi luo jiang hu', { hot }),
  mobile(119, '冰原守望 bing yuan shou wang'),
  mobile(120, '赤霄战纪 chi xiao zhan ji', { hot }),
  mobile(121, '大唐镖行 da tang biao xing'),
  pc(122, '恶龙酒馆 e long jiu guan', { route: ROUTES.serversOnly, types: TYPES.coinsOnly }),
  pc(123, '烽火九州志 feng huo jiu zhou zhi', { hot }),
  mobile(124, '浮岛物语 fu dao wu yu', { hot }),
  pc(125, '钢铁苍狼 gang tie cang lang', { hot, route: ROUTES.provinces }),
  mobile(126, '光痕旅人 guang hen lv ren', { hot }),
  mobile(127, '花间食肆 hua jian shi si', { hot }),
  mobile(128, '机巧少女团 ji qiao shao nv tuan', { hot, types: TYPES.mobileRich }),
  pc(129, '昆仑问剑 kun lun wen jian', { hot }),
  mobile(130, '琉璃仙境 liu li xian jing', { hot }),
  mobile(131, '墨影侠踪 mo ying xia zong', { hot }),
  pc(132, '逆风航线 ni feng hang xian', { hot, route: ROUTES.serversOnly }),
  mobile(133, '鸥岛假日 ou dao jia ri'),
  pc(134, '熔岩要塞 rong yan yao sai', { hot, route: ROUTES.provinces }),
  pc(135, '蜀道长歌 shu dao chang ge', { hot }),
  mobile(136, '天工奇城 tian gong qi cheng'),
  pc(137, '雾都猎魔人 wu du lie mo ren', { hot }),
  /** Here the goods type is chosen before the server. */
  pc(138, '玄甲军魂 xuan jia jun hun', {
    levels: (inOrder) => [
      ...inOrder.filter((level) => !isRouteLevel(level)),
      ...inOrder.filter(isRouteLevel),
    ],
  }),
  mobile(139, '云梦灵歌 yun meng ling ge'),
  pc(140, '逐日神域 zhu ri shen yu'),
];
