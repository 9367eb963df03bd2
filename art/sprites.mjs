// Draws every sprite and packs those that are seen together into atlas pages; sprites.json tells where each one is.
import { readFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { promisify } from 'node:util';
import { deflate, inflateSync } from 'node:zlib';
import { renderAsync } from '@resvg/resvg-js';
import { composePage, packPages } from './atlas.mjs';
import { addLooks } from './blinking.mjs';
import { findFiles, fingerprint, forEach } from './files.mjs';
import { readSvg } from './svg.mjs';

const tools = ['package-lock.json', ...['sprites', 'atlas', 'png'].map(name => `art/${name}.mjs`)];
const drawnWith = fingerprint(...tools.map(file => readFileSync(file)));
const kit = 'UI_Pub-Sprites'; // nearly every screen draws from it, so it stays in memory

// `generated` are the drawings that code has made: { file, address, svg }.
export async function makeSprites(sources, generated, packs, output, cache) {
    const fontFiles = findFiles(output.path('fonts'), /Baloo2.*latin\.ttf$/);
    const drawings = sources.filter(file => file.endsWith('.svg')).map(file => ({ file, address: file.replace(/svg$/, 'png') }));
    const sprites = await forEach([...drawings, ...generated], drawing => draw(drawing, fontFiles, cache));
    const packOf = sprite => packs.find(pack => pack.holds(sprite.address));
    const pages = [...groupByScreen(sprites, packOf)].flatMap(([group, members]) =>
        packPages(members).map((page, number) => ({
            file: `atlas/${group}-${number}.png`,
            group,
            pack: packOf(members[0]),
            ...page,
        })),
    );
    const pixelsOf = ({ key, keyBelow }) => Buffer.concat([key, keyBelow].filter(Boolean).map(part => inflateSync(cache.read(part))));
    await forEach(pages, async ({ pack, ...page }) => {
        const key = fingerprint(drawnWith, JSON.stringify(page));
        await cache.fill(key, () => composePage(page, pixelsOf));
        output.write(page.file, cache.read(key));
        if (pack) output.write(`${pack.folder}/${page.file}`, cache.read(key));
    });
    // The main index lists the packs' sprites too, for the checks and tools that look at the whole game.
    output.write('sprites.json', writeIndex(pages));
    for (const pack of packs)
        output.write(`${pack.folder}/sprites.json`, writeIndex(pages.filter(page => page.pack === pack)));
}

async function draw({ file, address, svg }, fontFiles, cache) {
    const { text, density, ...sprite } = readSvg(svg ?? readFileSync(file, 'utf8'));
    const key = fingerprint(drawnWith, text, `${density}`);
    const render = async text => {
        const picture = await renderAsync(text, {
            fitTo: { mode: 'zoom', value: density },
            font: { loadSystemFonts: false, fontFiles: text.includes('<text') ? fontFiles : [] },
        });
        return picture.pixels;
    };
    await cache.fill(key, async () => promisify(deflate)(await render(text), { level: 1 }));
    const drawn = { address, key, w: sprite.width * density, h: sprite.height * density, ...sprite };
    return addLooks(drawn, text, () => inflateSync(cache.read(key)), render, cache);
}

// A screen loads its own pages only: those of the first two folders below Assets/Duviriz. Other screens show a feature's
// icons too, so outside the kit a folder named "icon" or "…_icon" has pages of its own. So has each of an event's kitchens.
function groupByScreen(sprites, packOf) {
    const groups = new Map();
    for (const sprite of sprites) {
        const folders = dirname(sprite.address)
            .replace(/^Assets\/(Duviriz\/)?/, '')
            .split('/');
        const feature = folders.slice(0, 2).join('-');
        const icons = feature !== kit && folders.slice(2).some(folder => /(^|_)icon$/.test(folder)) && 'icon';
        const kitchen = folders[2]?.startsWith('Fight_') && folders[2]; // one of an event's
        const shop = feature === kit && folders[2] === 'shop' && 'shop'; // too large to be always in memory
        const name = [feature, kitchen, icons, shop, packOf(sprite)?.name].filter(Boolean).join('-');
        groups.set(name, [...(groups.get(name) ?? []), sprite]);
    }
    return groups;
}

function writeIndex(pages) {
    const sprites = {};
    for (const [page, { places }] of pages.entries())
        for (const { sprite, x, y } of places) {
            const { address, w, h, rows = h, width, height, slice, faces } = sprite;
            sprites[address] = { page, x, y, w, h: rows, width, height, slice, faces };
        }
    const describe = ({ file, group, width, height }) => ({ file, group, width, height, resident: group === kit });
    const index = { pages: pages.map(describe), sprites };
    return JSON.stringify(index).replace(/("Assets|\{"file")/g, '\n$1') + '\n'; // a line for each
}
