import { Template, type Row } from './Template';

/** The notices that players read at a server time in seconds, the newest first. Their days are those of the device's time zone. */
export function currentNotices(now: number): Row<'tb_version'>[] {
  return [...Template.data.tb_version].reverse().filter((notice) => {
    const [begin, end] = [notice.begin_time, notice.end_time].map((date) => date.split('-').map(Number));
    if (begin.length < 3 || end.length < 3) return false;
    return now * 1000 > new Date(begin[0], begin[1] - 1, begin[2]).getTime() && now * 1000 < new Date(end[0], end[1] - 1, end[2], 23, 59).getTime();
  });
}
