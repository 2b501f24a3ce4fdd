import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

interface IconSet {
  icons: Record<string, { body: string }>;
  aliases?: Record<string, { parent: string }>;
}

let set: IconSet | undefined;
/** The set is large, so it is read only when a picture with an icon must be drawn again. */
const iconSet = () => (set ??= JSON.parse(readFileSync(createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji/icons.json'), 'utf8')) as IconSet);

/** Puts the drawings in place of the <icon name="…"/> elements; throws when there is no such icon. Ids get the icon's name, because those of two icons may be equal. */
export function withIcons(svg: string): string {
  return svg.replace(/<icon name="([^"]*)"([^>]*?)\/>/g, (_, name: string, place: string) => {
    const { icons, aliases } = iconSet();
    const body = (icons[name] ?? icons[aliases?.[name]?.parent ?? ''])?.body;
    if (!body) throw new Error(`there is no icon "${name}"`);
    const own = body.replaceAll('style="mask-type:alpha"', 'mask-type="alpha"').replace(/ id="/g, ` id="${name}-`).replace(/url\(#/g, `url(#${name}-`).replace(/href="#/g, `href="#${name}-`);
    return `<svg viewBox="0 0 32 32"${place}>${own}</svg>`;
  });
}
