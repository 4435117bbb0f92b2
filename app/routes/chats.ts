/** The areas with a chat, which share its messages, its bar and what it sends. They share one chunk, too. */
export * as message from '#/screens/message/entry';
export * as service from '#/screens/service/entry';
