/** One chunk for the areas with a chat, since they share the messages, the input bar and the code that sends. */
export * as message from '#/screens/message/entry';
export * as service from '#/screens/service/entry';
