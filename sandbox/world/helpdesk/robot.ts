import { RobotDialogType, type ServiceChatMessage, ServiceContentType } from '#/core/api/consult/serviceChat';
import { addressOf } from '#/sandbox/addresses';
import { pictures } from '#/sandbox/art/pictures';
import { isRecord } from '#/sandbox/gateway/params';
import type { ServiceDialog } from '#/sandbox/world/helpdesk/record';
import { ROBOT } from '#/sandbox/world/helpdesk/staff';

type Reply = Partial<ServiceChatMessage>;

interface Topic {
  question: string;
  /** The reply is sent if the customer's text contains any of them. */
  words: string[];
  reply: Reply;
}

/** An answer that offers further questions, which the customer may also pick by number. */
const leading = (Content: string, ...questions: string[]): Reply => ({
  Content,
  AdditionContent: JSON.stringify({
    RelatedQuestion: Object.fromEntries(questions.map((question, index) => [index + 1, question])),
  }),
});

/** An answer that asks whether it has helped. */
const final = (Pid: string, Content: string): Reply => ({
  Content,
  AdditionContent: JSON.stringify({ Pid, RelatedQuestion: {} }),
});

/** The app recognises photographs by their file extension. The picture's host ignores the query. */
const photograph = (page: number) => `https:${pictures.screenshot('guide', page)}?as=guide.png`;

const TOPICS: Topic[] = [
  {
    question: '买到的账号如何换绑？',
    words: ['换绑', '账号'],
    reply: final(
      'rebind',
      `请在订单详情提取账号，登录游戏后在“设置-账号安全”里换绑手机，位置如图： ${photograph(1)} 完整步骤见 ${addressOf('m', '/#/help')}`,
    ),
  },
  {
    question: '订单多久发货？',
    words: ['发货'],
    reply: leading(
      '卖家发货的商品一般在30分钟内完成，客服发货的商品按排队顺序处理。',
      '买到的账号如何换绑？',
      '如何申请退款？',
    ),
  },
  {
    question: '如何申请退款？',
    words: ['退款', '售后'],
    reply: {
      ContentType: ServiceContentType.TextWithImages,
      Content: `<p>未发货的订单可在<b>订单详情</b>直接取消；已发货的请申请售后。</p><img src="${pictures.screenshot('guide', 2)}"><p><a href="${addressOf('m', '/#/help')}">查看退款规则</a></p>`,
    },
  },
  {
    question: '截图应该包含哪些内容？',
    words: ['截图', '图片'],
    reply: { ContentType: ServiceContentType.Image, Content: pictures.screenshot('guide', 0) },
  },
  {
    question: '有没有交易流程的视频？',
    words: ['视频'],
    reply: { ContentType: ServiceContentType.Video, Content: pictures.video },
  },
  { question: '谢谢', words: ['谢', '[/'], reply: { Content: '不客气，祝您游戏愉快[/smile][/flower_kf]' } },
];

const [rebinding, shipping, refunding] = TOPICS.map(({ question }) => question) as [string, string, string];

/** The first message of a new dialog. */
export const welcome = ({ goodsNum }: ServiceDialog): Reply => ({
  ...ROBOT,
  ...(goodsNum
    ? { Content: '您好，正在为您接通客服，请稍候。' }
    : leading('您好，我是智能客服小维[/smile]，您可能想了解：', rebinding, shipping, refunding)),
});

/** The question with that number in the robot's last list of questions. Returns any other text as it is. */
function questionNumbered(number: string, { messages }: ServiceDialog) {
  for (const { AdditionContent } of messages.toReversed()) {
    const { RelatedQuestion } = JSON.parse(AdditionContent || '{}') ?? {};
    if (isRecord(RelatedQuestion) && RelatedQuestion[number]) return String(RelatedQuestion[number]);
  }
  return number;
}

export function answerTo(text: string, dialog: ServiceDialog): Reply {
  const asked = questionNumbered(text.trim(), dialog);
  const topic =
    TOPICS.find(({ question }) => question === asked) ??
    TOPICS.find(({ words }) => words.some((word) => asked.includes(word)));
  const unknown = leading(
    '小维还在学习这个问题，您可以换个说法，或回复“人工”联系客服。',
    rebinding,
    shipping,
  );
  return { ...ROBOT, ...(topic?.reply ?? unknown) };
}

/** Suggests questions that contain what the customer is typing. */
export function tipsFor(text: string): Reply {
  const typed = text.trim();
  const list = TOPICS.filter(({ question }) => typed && question.includes(typed)).map(
    ({ question }) => `<p>${question.replaceAll(typed, `<b>${typed}</b>`)}</p>`,
  );
  return { ...ROBOT, DialogType: RobotDialogType.SmartTips, AdditionContent: JSON.stringify({ list }) };
}
