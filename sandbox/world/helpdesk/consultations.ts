/*
 * Fills the helpdesk with past talks between customers and an agent. For each entry it opens a
 * dialog about the goods, records the question and then the answers, and finally sets the state
 * that a live talk would have reached by itself. It uses `record`, not `post`, so seeding sends no
 * hub messages or notifications.
 */
import { ServiceAppType, ServiceSender, ServiceType } from '#/core/api/consult/serviceChat';
import type { Clock } from '#/sandbox/world/clock';
import { GOODS } from '#/sandbox/world/goods/seeds';
import type { Helpdesk } from '#/sandbox/world/helpdesk/helpdesk';
import { ServiceApp } from '#/sandbox/world/helpdesk/record';
import { AGENT } from '#/sandbox/world/helpdesk/staff';
import type { Users } from '#/sandbox/world/users';

interface Consultation {
  /** The handle of the customer's account. */
  of: string;
  /**
   * Keep it unique per customer: `open` would return the dialog that is already there, and two
   * entries would run together.
   */
  goodsNum: string;
  hoursAgo: number;
  question: string;
  /**
   * In the order they were given. The merchant's 120 make 121 messages with the question, far more
   * than the 20 that one page of history holds.
   */
  answers: string[];
  /** How many of the answers the customer has not read. */
  unread?: number;
  isHidden?: boolean;
}

/** Today's, yesterday's and older ones. */
const CONSULTATIONS: Consultation[] = [
  {
    of: 'buyer',
    goodsNum: GOODS.everyGuarantee,
    hoursAgo: 0,
    question: '这个号支持二次实名吗？',
    answers: ['支持的，商家会全程协助。', '下单后约20分钟即可完成换绑。'],
    unread: 2,
  },
  {
    of: 'buyer',
    goodsNum: GOODS.equipment,
    hoursAgo: 24,
    question: '法杖付款后多久能发货？',
    answers: ['由客服发货，一般10分钟内送达。'],
  },
  {
    of: 'buyer',
    goodsNum: GOODS.noPictures,
    hoursAgo: 24 * 4,
    question: '首饰有截图可以看吗？',
    answers: ['卖家暂未上传，已帮您提醒。'],
  },
  {
    of: 'buyer',
    goodsNum: GOODS.underReview,
    hoursAgo: 24 * 9,
    question: '改价之后什么时候能再上架？',
    answers: ['商品正在审核，通过后会自动上架。'],
    unread: 1,
  },
  {
    of: 'buyer',
    goodsNum: GOODS.roomEquipment,
    hoursAgo: 24 * 12,
    question: '长剑还有货吗？',
    answers: ['还有4件，可以直接下单。'],
    isHidden: true,
  },
  {
    of: 'merchant',
    goodsNum: GOODS.equipment,
    hoursAgo: 1,
    question: '补货了麻烦通知我',
    answers: Array.from({ length: 120 }, (_, batch) => `第${batch + 1}批已到货，可以下单了。`),
    unread: 120,
  },
];

/** Past talks with an agent about goods. */
export function seedConsultations({ customers, dialogs }: Helpdesk, clock: Clock, users: Users) {
  for (const { of, goodsNum, hoursAgo, question, answers, unread = 0, isHidden = false } of CONSULTATIONS) {
    const customer = customers.ofUser(users.named(of));
    const dialog = dialogs.open(customer, ServiceApp.Goods, goodsNum);
    // Question and answers share this time, so only their order in the dialog tells them apart. It
    // also becomes `lastActiveAt`, by which dialogs are listed.
    const CreateTime = clock.ago(hoursAgo, 'hour');
    dialogs.record(dialog, {
      AppType: ServiceAppType.Agent,
      ServiceType: ServiceType.Agent,
      SenderType: ServiceSender.User,
      SenderId: customer.id,
      SenderName: customer.name,
      Readed: 1,
      Content: question,
      CreateTime,
    });
    for (const Content of answers) dialogs.record(dialog, { ...AGENT, Content, CreateTime });
    // `record` doesn't count unread messages or list the dialog, so both are set by hand. Stage
    // `agent` replaces the `robot` that a new dialog starts with.
    Object.assign(dialog, { stage: 'agent', unread, isListed: !isHidden });
  }
}
