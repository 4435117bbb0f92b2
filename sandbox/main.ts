// The server alone. Its one argument, optional, is the folder of a web export to serve.
import { openDesk } from '#/sandbox/openDesk';

openDesk({ webRoot: process.argv[2] }).then(
  ({ url }) => console.log(`Velmora is running at ${url}`),
  (error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  },
);
