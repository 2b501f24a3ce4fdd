/*
 * Starts a browser as a separate program and puts it behind one small interface. webkit() sends
 * HTTP requests to a driver program and goes by the path of a command; firefox() writes JSON
 * messages to a socket and goes by its name. Both retry until the program listens. Whoever gets a
 * driver has to close it, as that ends the program.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

/** A browser that takes the commands of WebDriver: each by its path there, and by the name that Firefox has for it. */
export interface Driver {
  send(path: string, name: string, parameters?: object): Promise<unknown>;
  close(): Promise<void>;
}

/**
 * Between 20000 and 39999, drawn once when the module loads. Both browsers use it, so one process
 * can't run them side by side.
 */
const port = 20_000 + Math.floor(Math.random() * 20_000);
/** Without a graphics card Firefox draws only when it is told to. */
const preferences = { 'marionette.port': port, 'webgl.force-enabled': true };

/** Repeats something until it works: a program takes a while until it listens. */
async function insist<T>(run: () => Promise<T>): Promise<T> {
  for (let tries = 0; ; tries++) {
    try {
      return await run();
    } catch (error) {
      // The last error gets through after 101 attempts and 100 pauses, which is ten seconds and
      // the time of the attempts themselves.
      if (tries === 100) throw error;
      await wait(100);
    }
  }
}

async function end(program: ChildProcess): Promise<void> {
  program.kill();
  if (program.exitCode === null) await once(program, 'exit');
}

/** WebKit as Debian has it, for want of an iPhone. */
export async function webkit(): Promise<Driver> {
  const program = spawn('WebKitWebDriver', [`--port=${port}`], { stdio: 'ignore' });
  const ask = async (method: string, path: string, body?: object): Promise<unknown> => {
    const response = await fetch(`http://127.0.0.1:${port}/session${path}`, { method, body: body && JSON.stringify(body) });
    const { value } = (await response.json()) as { value: { error?: string; message?: string } | null };
    if (value?.error) throw new Error(`${value.error}: ${value.message}`);
    return value;
  };
  const { sessionId } = (await insist(() => ask('POST', '', { capabilities: {} }))) as { sessionId: string };
  return {
    // Parameters decide the method: a command that has to be a POST needs at least an empty
    // object.
    send: (path, _name, parameters) => ask(parameters ? 'POST' : 'GET', `/${sessionId}/${path}`, parameters),
    async close() {
      await ask('DELETE', `/${sessionId}`);
      await end(program);
    },
  };
}

export async function firefox(): Promise<Driver> {
  const profile = mkdtempSync(join(tmpdir(), 'velmora-firefox-'));
  writeFileSync(
    join(profile, 'user.js'),
    Object.entries(preferences)
      .map(([name, value]) => `user_pref("${name}", ${value});\n`)
      .join(''),
  );
  const program = spawn('firefox-esr', ['--marionette', '--no-remote', '--profile', profile], { stdio: 'ignore' });
  const socket = await insist(async () => {
    const socket = connect(port, '127.0.0.1');
    await once(socket, 'connect');
    return socket;
  });
  type Answer = [kind: number, id: number, error: { message: string } | null, result: { value?: unknown }];
  const waiting = new Map<number, (answer: Answer) => void>();
  let received = Buffer.alloc(0);
  socket.on('data', (data: Buffer) => {
    received = Buffer.concat([received, data]);
    // Its length stands before each message.
    for (let start; (start = received.indexOf(':') + 1);) {
      // For "5:hello" the start is 2 and the end 7. The length counts bytes, so the buffer is cut
      // before it is decoded; with fewer than 7 bytes here, the rest is awaited in a later chunk.
      const end = start + Number(received.toString('latin1', 0, start - 1));
      if (received.length < end) return;
      const answer = JSON.parse(received.toString('utf8', start, end)) as Answer;
      received = received.subarray(end);
      // Answers find their command by its id. A message that nobody waits for, such as the
      // greeting of Marionette, is dropped.
      waiting.get(answer[1])?.(answer);
    }
  });
  let last = 0;
  const send: Driver['send'] = async (_path, name, parameters = {}) => {
    const id = ++last;
    const command = JSON.stringify([0, id, `WebDriver:${name}`, parameters]);
    socket.write(`${Buffer.byteLength(command)}:${command}`);
    const [, , error, result] = await new Promise<Answer>((resolve) => waiting.set(id, resolve));
    if (error) throw new Error(error.message);
    return result.value;
  };
  await send('', 'NewSession');
  return {
    send,
    async close() {
      socket.destroy();
      await end(program);
      // Comes after the end of the program, which uses the profile as long as it runs.
      rmSync(profile, { recursive: true, force: true });
    },
  };
}
