/** Runs a script. It fails by throwing, which prints only the message, or by returning false. */
export function main(script: (args: string[]) => Promise<unknown>) {
  script(process.argv.slice(2)).then(
    (result) => {
      if (result === false) process.exitCode = 1;
    },
    (error: unknown) => {
      console.error(error instanceof Error ? error.message : error);
      process.exit(1);
    },
  );
}
