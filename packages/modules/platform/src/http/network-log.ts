export interface LoggedRequest {
  readonly when: Date;
  readonly method: string;
  readonly url: string;
  /** The status or the failure; absent while the request is under way. */
  outcome?: string;
}

let requests: LoggedRequest[] | undefined;

/** What developers see of the traffic. Headers and bodies stay out: they hold what is secret. */
export const networkLog = {
  start() {
    requests ??= [];
  },
  requests: (): readonly LoggedRequest[] => requests ?? [],
};

export async function logged<Answer extends { readonly status: number }>(
  method: string,
  url: string,
  answer: Promise<Answer>,
): Promise<Answer> {
  const entry: LoggedRequest = { when: new Date(), method, url };
  requests?.push(entry);
  try {
    const { status } = await answer;
    entry.outcome = String(status);
  } catch (error) {
    entry.outcome = String(error);
  }
  return answer;
}
