import { Template } from './Template';

/** Words that browsers don't know, as somebody has seen them break. */
const seen = ['梦寐以求', '合唱团', '想起', '选为', '期待值', '导演椅', '电影人'];

/** What stays on one line wherever it can: names of stars and cinema chains, and those words. */
export function wholeWords(): string[] {
  const { tb_star, tb_yxtz } = Template.data;
  return [...tb_star.flatMap(({ name }) => name), ...tb_yxtz.flatMap(({ yx_name }) => yx_name), ...seen];
}
