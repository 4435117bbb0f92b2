/** A place's name, then its pinyin by syllables. Some places have no pinyin, as at the real service. */
export type Spelled = string;

/**
 * Position matters: `buildNodes` makes ids from the index, so "长风万里", third in the first region of
 * game 101, is `G101R1R3`. Inserting or moving a seed changes the ids of those after it and of
 * everything below them.
 */
export interface NodeSeed {
  name: Spelled;
  /**
   * Applies to this place alone. Children of a closed region keep their own flag.
   */
  closed?: boolean;
  children?: NodeSeed[];
}

/**
 * The nesting of `nodes` has to match `levelNames`, since levels are numbered from the names and
 * places from their depth. With two names, the second level is the last, and `serversOf` looks for
 * servers only there.
 */
export interface RouteShape {
  levelNames: string[];
  nodes: NodeSeed[];
}

const leaves = (...names: Spelled[]): NodeSeed[] => names.map((name) => ({ name }));
/**
 * An empty list gives a region without servers, such as "怀旧专区". It sits above the last level, so
 * `serversOf` leaves it out.
 */
const node = (name: Spelled, children: NodeSeed[]): NodeSeed => ({ name, children });

const REGION_AND_SERVER = ['游戏区', '游戏服'];

/**
 * Shared by several parents. Each use still gets ids of its own, because an id starts with its
 * parent's: "晨曦之森" is `G102R1R1R1` in game 102 and `G113R1R1` in game 113.
 */
const ANDROID_SERVERS = leaves('晨曦之森 chen xi zhi sen', '暮色海岸 mu se hai an', 'S3星落原');
const APPLE_SERVERS = leaves('白露之庭 bai lu zhi ting', '银月高塔 yin yue gao ta');

export const ROUTES = {
  none: { levelNames: [], nodes: [] },

  serversOnly: {
    levelNames: ['游戏服'],
    nodes: leaves('不限 bu xian', '曙光服 shu guang fu', '远征服 yuan zheng fu', 'PVP竞技服'),
  },

  /** Nothing to choose: one place on every level. */
  single: {
    levelNames: REGION_AND_SERVER,
    nodes: [node('全国大区 quan guo da qu', leaves('四海同服 si hai tong fu'))],
  },

  carriers: {
    levelNames: REGION_AND_SERVER,
    nodes: [
      node('电信一区 dian xin yi qu', [
        ...leaves(
          '剑啸九天 jian xiao jiu tian',
          '烟雨江南 yan yu jiang nan',
          '长风万里 chang feng wan li',
          '醉卧沙场 zui wo sha chang',
          '踏雪寻梅 ta xue xun mei',
          'VIP体验服',
        ),
        { name: '旧梦长安 jiu meng chang an', closed: true },
      ]),
      node(
        '电信二区 dian xin er qu',
        leaves('碧海潮生 bi hai chao sheng', '落霞孤鹜 luo xia gu wu', '月满西楼 yue man xi lou'),
      ),
      node('网通一区 wang tong yi qu', leaves('大漠孤烟 da mo gu yan', '北国风光 bei guo feng guang')),
      node('双线新区 shuang xian xin qu', leaves('鹏程万里 peng cheng wan li')),
      node('怀旧专区 huai jiu zhuan qu', []),
    ],
  },

  provinces: {
    levelNames: REGION_AND_SERVER,
    nodes: [
      node(
        '广东区 guang dong qu',
        leaves('广东1区 guang dong 1 qu', '广东2区 guang dong 2 qu', '广东3区 guang dong 3 qu'),
      ),
      node('上海区 shang hai qu', leaves('上海1区 shang hai 1 qu', '上海2区 shang hai 2 qu')),
      node('北京区 bei jing qu', leaves('北京1区 bei jing 1 qu', '北京2区 bei jing 2 qu')),
      node('四川区 si chuan qu', leaves('四川1区 si chuan 1 qu', '四川2区 si chuan 2 qu')),
    ],
  },

  systems: {
    levelNames: REGION_AND_SERVER,
    nodes: [node('安卓 an zhuo', ANDROID_SERVERS), node('苹果 ping guo', APPLE_SERVERS)],
  },

  channels: {
    levelNames: ['操作系统', '客户端', '游戏服'],
    nodes: [
      node('安卓 an zhuo', [
        node('官方版 guan fang ban', ANDROID_SERVERS),
        node('渠道版 qu dao ban', leaves('流萤之谷 liu ying zhi gu', '苍岚群岛 cang lan qun dao')),
      ]),
      node('苹果 ping guo', [node('官方版 guan fang ban', APPLE_SERVERS)]),
    ],
  },
} satisfies Record<string, RouteShape>;
