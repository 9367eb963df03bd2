// Draws every sprite and packs them into atlas pages, folder by folder; sprites.json tells where each one is.
import { readFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { promisify } from 'node:util';
import { deflate, inflateSync } from 'node:zlib';
import { renderAsync } from '@resvg/resvg-js';
import { composePage, packPages } from './atlas.mjs';
import { withLooks } from './blinking.mjs';
import { findFiles, fingerprint, forEach } from './files.mjs';
import { readSvg } from './svg.mjs';

const packedWith = fingerprint(readFileSync('art/atlas.mjs'), readFileSync('art/png.mjs'));
const drawnWith = fingerprint(readFileSync('package-lock.json'), `${draw}`); // so a change of the packing draws none anew
const kit = /\/UI_Pub-Sprites-(?!shop)/; // nearly every screen draws from it, so it stays in memory

// `generated` are the drawings that code has made: { file, address, svg }.
export async function makeSprites(sources, generated, packs, output, cache) {
    const fontFiles = findFiles(output.path('fonts'), /Baloo2.*latin\.ttf$/);
    const drawings = sources.filter(file => file.endsWith('.svg')).map(file => ({ file, address: file.replace(/svg$/, 'png') }));
    const families = await forEach([...drawings, ...generated], async drawing => {
        const drawOther = svg => draw({ ...drawing, svg }, fontFiles, cache);
        return withLooks(await draw(drawing, fontFiles, cache), drawing.svg, drawOther, cache);
    });
    const sprites = families.flat();
    const packOf = sprite => packs.find(pack => pack.holds(sprite.address));
    const pages = [...groupByFolder(sprites)].flatMap(([folder, members]) =>
        packPages(members).map((page, number) => ({
            file: `atlas/${folder}-${number}.png`,
            pack: packOf(members[0]),
            ...page,
        })),
    );
    await forEach(pages, async ({ pack, ...page }) => {
        const key = fingerprint(packedWith, JSON.stringify(page));
        await cache.fill(key, () => composePage(page, sprite => inflateSync(cache.read(sprite.key))));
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
    await cache.fill(key, async () => {
        const picture = await renderAsync(text, {
            fitTo: { mode: 'zoom', value: density },
            font: { loadSystemFonts: false, fontFiles: text.includes('<text') ? fontFiles : [] },
        });
        return promisify(deflate)(picture.pixels, { level: 1 });
    });
    return { address, key, w: sprite.width * density, h: sprite.height * density, ...sprite };
}

function groupByFolder(sprites) {
    const groups = new Map();
    for (const sprite of sprites) {
        const folder = dirname(sprite.address).replace(/^Assets\/(Duviriz\/)?/, '').replaceAll('/', '-');
        groups.set(folder, [...(groups.get(folder) ?? []), sprite]);
    }
    return groups;
}

function writeIndex(pages) {
    const sprites = {};
    for (const [page, { places }] of pages.entries())
        for (const { sprite, x, y } of places) {
            const { address, w, h, width, height, slice, faces } = sprite;
            sprites[address] = { page, x, y, w, h, width, height, slice, faces };
        }
    const describe = ({ file, width, height }) => ({ file, width, height, resident: kit.test(file) });
    const index = { pages: pages.map(describe), sprites };
    return JSON.stringify(index).replace(/("Assets|\{"file")/g, '\n$1') + '\n'; // a line for each
}
