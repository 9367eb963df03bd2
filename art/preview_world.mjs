// Draws a stretch of a world, or of a live event's map, without building the game:
//     node art/preview_world.mjs FOLDER OUT.png [--from X] [--width 1440] [--rows 1] [--zoom 1] [--tablet]
// Each row continues the one above it. Discs stand for the levels, and frames for the signs.
import { existsSync, writeFileSync } from 'node:fs';
import { relative, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';
import { renderAsync } from '@resvg/resvg-js';

const number = value => ({ type: 'string', default: `${value}` });
const { values: options, positionals } = parseArgs({
    allowPositionals: true,
    options: { from: number(0), width: number(1440), rows: number(1), zoom: number(1), tablet: { type: 'boolean' } },
});
const root = fileURLToPath(new URL('..', import.meta.url));
const [folder, out] = [relative(root, resolve(positionals[0])), resolve(positionals[1])];
process.chdir(root); // the modules below read their files from there

const { definitionsOf, disc, each, edge, rect } = await import('./drawing/pen.mjs');
const { Cache } = await import('./files.mjs');
const { readWorld } = await import('./worlds.mjs');
const { readGround } = await import('./event_grounds.mjs');

const read = existsSync(`${folder}/ground.mjs`) ? readGround : readWorld;
const { source, world, drawView } = await read(folder, new Cache('build/preview'));
const [from, width, rows, zoom] = [options.from, options.width, options.rows, options.zoom].map(Number);
const height = options.tablet ? 1080 : 720;

const level = ([x, y]) => disc(x, y, 38, '#ffb030', edge('#b86010', 4));
const sign = ({ left, sign }) => (sign ? rect(left + sign[0] - 100, sign[1] - 60, 200, 120, 16, '#ffffff30', edge('#fff')) : '');
const items = source.levels ? each(source.levels, level) : each(world.districts, district => each(district.stops, level) + sign(district));

async function render(drawing, box, scale) {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${box[2]}" height="${box[3]}" viewBox="${box.join(' ')}"
        stroke-linejoin="round" stroke-linecap="round"><defs>${definitionsOf(drawing)}</defs>${drawing}</svg>`;
    return (await renderAsync(svg, { fitTo: { mode: 'zoom', value: scale }, font: { loadSystemFonts: false } })).asPng();
}

async function row(_, index) {
    const box = [from + index * width, -height / 2, width, height];
    const png = await render(drawView(box) + items, box, zoom);
    return `<image y="${index * height}" width="${width}" height="${height}" href="data:image/png;base64,${png.toString('base64')}"/>`;
}

const images = await Promise.all(Array.from({ length: rows }, row));
writeFileSync(out, await render(images.join(''), [0, 0, width, rows * height], zoom));
console.log(`${world.width} pixels wide, ${world.things.length} things, ${world.things.filter(thing => thing.motion).length} of them moving`);
