const { tmpdir } = require('node:os');
const { join } = require('node:path');

/** A folder for what all checkouts of one user can share. Another user of the machine could not write into it. */
exports.sharedCache = (name) => join(tmpdir(), `${name}-${process.getuid?.() ?? 'user'}`);
