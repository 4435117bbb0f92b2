/**
 * One chunk for the Sell screen and the areas that it leads to. Their forms are built from the publish kit
 * (`components/form/publish/`).
 */
export * as accountPublish from '#/screens/account-publish/entry';
export * as publish from '#/screens/publish/entry';
export * as sell from '#/screens/sell/entry';
