import type { Customer } from '#/sandbox/world/helpdesk/record';
import type { Ids } from '#/sandbox/world/ids';
import type { User } from '#/sandbox/world/users';

export function createCustomers(ids: Ids) {
  const visitors = new Map<string, Customer>();

  /** The "#" in the name is there for clients that forget to encode it. */
  const ofUser = ({ id, nickname, userName }: User): Customer => ({
    id: `customer-${id}`,
    name: `${nickname || userName}#${id.slice(-4)}`,
    userId: id,
  });

  function newVisitor() {
    const number = ids.next('visitor');
    const visitor = { id: `visitor-${number}`, name: `访客${number}` };
    visitors.set(visitor.id, visitor);
    return visitor;
  }

  return {
    ofUser,

    /** The logged-in user, or else the visitor with this former id, or else a new visitor. */
    visiting: (user: User | undefined, formerId: string | undefined) =>
      user ? ofUser(user) : (visitors.get(formerId ?? '') ?? newVisitor()),
  };
}
