import { timeArrivals } from '#/bench/arrivals';
import type { Scenario, Visit } from '#/bench/stage';
import { ServiceApp } from '#/sandbox/world/helpdesk/record';
import { answerTo } from '#/sandbox/world/helpdesk/robot';

const QUESTIONS = ['订单多久发货？', '买到的账号如何换绑？', '如何申请退款？', '谢谢'];
const FEW = 20;
const MANY = 1000;

async function timeAnswer(visit: Visit, loaded: number) {
  const { app, world } = visit;
  const { customers, dialogs } = world.helpdesk;
  const dialog = dialogs.open(customers.ofUser(world.users.named('newcomer')), ServiceApp.General);
  for (let count = 0; count < loaded; count++)
    dialogs.record(dialog, answerTo(QUESTIONS[count % QUESTIONS.length] ?? '', dialog));

  await app.open({ account: 'newcomer' });
  await app.navigate('RobotChat');
  // The chat opens with the latest page of messages, and then offers the problem types.
  await app.text('您好，需要您选择问题类型哦~').waitFor();
  if (loaded > FEW) dialogs.sendHistory(dialog, String(loaded - FEW + 1), loaded);
  return timeArrivals(visit, (Content) => dialogs.post(dialog, { ...answerTo('发货', dialog), Content }));
}

export const robotChat: Scenario<'robot'> = {
  figures: ['robot'],
  runs: 5,
  async run({ inApp }) {
    const baseline = await inApp((visit) => timeAnswer(visit, FEW));
    return { robot: { baseline, value: await inApp((visit) => timeAnswer(visit, MANY)) } };
  },
};
