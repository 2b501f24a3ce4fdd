import { Template } from '../Template';

/** A film's title as it stands on its poster. Ours say where they break; one that a player made up is left to the label. */
export function posterTitle(title: string): string {
  const written = Template.data.tb_juben.flatMap(({ lettering }) => lettering.split('|'));
  return written.find((lettering) => lettering.replace('\n', '') === title) ?? title;
}
