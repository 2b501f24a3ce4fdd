import type { Platform } from './Platform';

/** Height of one friend in the list. */
const ROW = 88;

/** The room in which the stand-in for a platform draws its friends: those who came up with it, and whoever plays, once they have shown a film. */
export function friendRoom(): ReturnType<NonNullable<Platform['getOpenDataContext']>> {
  const canvas = document.createElement('canvas');
  const friends = Array.from({ length: 24 }, (_, place) => ({ name: `好友${place + 1}号`, film: '街角的灯', score: 900_000 - 36_000 * place }));
  let scrolled = 0;

  const draw = (): void => {
    const pen = canvas.getContext('2d')!;
    const { width, height } = canvas;
    scrolled = Math.max(0, Math.min(scrolled, friends.length * ROW - height));
    pen.clearRect(0, 0, width, height);
    pen.textBaseline = 'middle';
    friends
      .sort((one, other) => other.score - one.score)
      .forEach(({ name, film, score }, place) => {
        const y = place * ROW - scrolled;
        pen.fillStyle = '#fffdf6';
        pen.fillRect(0, y + 4, width, ROW - 8);
        pen.fillStyle = '#5b3fa0';
        pen.font = '28px system-ui';
        pen.fillText(`${place + 1}`, 24, y + ROW / 2);
        pen.fillText(name, 90, y + ROW / 2);
        pen.font = '24px system-ui';
        pen.fillText(`《${film}》`, 240, y + ROW / 2);
        pen.fillText(`${score}`, width - 140, y + ROW / 2);
      });
  };

  return {
    canvas,
    postMessage(message) {
      const {
        type,
        ctntrol = 0,
        filmName: film = '',
        filmScore: score = 0,
      } = message as { type: string; ctntrol?: number; filmName?: string; filmScore?: number };
      if (type === 'updatedata') friends.push({ name: '我', film, score });
      if (type === 'ScollSortPage') scrolled += ctntrol;
      if (type === 'opensort' || type === 'ScollSortPage') draw();
    },
  };
}
