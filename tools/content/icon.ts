import sharp from 'sharp';
import { icon } from '../../content/icon';
import type { Output } from './Output';
import { drawRecipe } from './svgDraw';

/** What an iPhone asks for, and two sizes for all others. */
const SIZES = [180, 192, 512];

/** Draws the picture with which the game lies on a home screen, and writes down how it opens from there. */
export async function buildIcon(output: Output): Promise<void> {
  const { width, height, pixels } = await drawRecipe({ size: [512, 512], svg: icon, density: 1, whole: true }, output.cache);
  for (const size of SIZES) {
    const picture = sharp(pixels, { raw: { width, height, channels: 4 } }).removeAlpha().resize(size);
    output.write(`icon-${size}.png`, await picture.png({ palette: true }).toBuffer());
  }
  const icons = SIZES.slice(1).map((size) => ({ src: `/icon-${size}.png`, sizes: `${size}x${size}`, type: 'image/png', purpose: 'any maskable' }));
  const looks = { display: 'standalone', orientation: 'portrait', background_color: '#24145c', theme_color: '#24145c' };
  output.write('velmora.webmanifest', JSON.stringify({ name: 'Velmora', lang: 'zh', start_url: '/', ...looks, icons }));
}
