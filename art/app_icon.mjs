// The program's icon, on the desktop and in the window's title bar: the game's cook before a rising sun.
import { renderAsync } from '@resvg/resvg-js';
import { cook, moods } from './drawing/cook.mjs';
import { at, clip, down, edge, faint, group, path, picture, polar, radial, rect, rimmed, times } from './drawing/screens.mjs';
import { svgOf } from './pictures.mjs';
import { readSvg } from './svg.mjs';

const sizes = [32, 48, 64, 128, 256, 512]; // those of the desktops' icon themes

const tile = (fill, ...attributes) => rect(9, 9, 238, 238, 51, fill, ...attributes);
const ray = turn => path(`M0 0L${polar(260, turn)}L${polar(260, turn + 15)}z`, '#ffe27a', faint(0.55));
const sun = tile(radial('#ffd23e .1, #ff9a1f .7, #f26a1b', 0.5, 0.55, 0.7)) + at(128, 150, times(12, index => ray(index * 30)));
const figure = at(128, 162, rimmed(cook({ mood: moods.glad, lean: 4 }), '#fff8e0', 5), 0.96);
const frame = tile('none', edge(down('#fff3b0, #f0a020 .5, #b05a10'), 10));

export const appIcon = picture(256, 256, group(sun + figure, clip(tile('#000'))) + frame);

export async function makeAppIcon(output) {
    const { text } = readSvg(svgOf(appIcon));
    for (const width of sizes) {
        const icon = await renderAsync(text, { fitTo: { mode: 'width', value: width }, font: { loadSystemFonts: false } });
        output.write(`icon/${width}.png`, icon.asPng());
    }
}
