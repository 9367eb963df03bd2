// Draws every sprite and packs those that are seen together into atlas pages; sprites.json tells where each one is.
import { readFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { promisify } from 'node:util';
import { deflate, inflateSync } from 'node:zlib';
import { renderAsync } from '@resvg/resvg-js';
import { composePage, packPages } from './atlas.mjs';
import { findFiles, fingerprint, forEach, report } from './files.mjs';
import { drawIcons } from './icons.mjs';
import { readSvg } from './svg.mjs';

const drawnWith = fingerprint(...['package-lock.json', 'art/icons.mjs', 'art/sprites.mjs', 'art/atlas.mjs'].map(file => readFileSync(file)));

export async function makeSprites(sources, output, cache) {
    const drawings = sources.flatMap(file => (file.endsWith('.svg') ? [{ file, address: file.replace(/svg$/, 'png') }] :
                                              file.endsWith('/icons.json') ? listIcons(file) : []));
    const fontFiles = findFiles(output.path('fonts'), /Baloo2.*latin\.ttf$/);
    const sprites = await forEach(drawings, drawing => draw(drawing, fontFiles, cache));

    const index = { pages: [], sprites: {} };
    const pages = [...groupByScreen(sprites)].flatMap(([name, group]) =>
        packPages(group).map((page, number) => ({ ...page, file: `atlas/${name}-${number}.png` })));
    await forEach(pages, async page => {
        const key = fingerprint(drawnWith, JSON.stringify(page));
        output.write(page.file, await cache.get(key, () => composePage(page, sprite => inflateSync(cache.read(sprite.key)))));
    });
    for (const { file, width, height, places } of pages) {
        for (const { sprite, x, y } of places)
            index.sprites[sprite.address] = { page: index.pages.length, x, y, w: sprite.w, h: sprite.h,
                                              width: sprite.width, height: sprite.height, slice: sprite.slice };
        index.pages.push({ file, width, height });
    }
    output.write('sprites.json', JSON.stringify(index).replace(/("Assets|\{"file")/g, '\n$1') + '\n');
}

// A folder's icons.json: {"gift": {"icon": "wrapped-gift", "size": 128}} is the sprite gift.png.
function listIcons(file) {
    try {
        return Object.entries(JSON.parse(readFileSync(file, 'utf8'))).map(([name, { icon, size = 128 }]) => ({
            file,
            address: `${dirname(file)}/${name}.png`,
            source: `<svg width="${size}" height="${size}"><icon name="${icon}" width="${size}"/></svg>`,
        }));
    } catch (error) {
        report(file, error.message);
        return [];
    }
}

async function draw({ file, address, source = readFileSync(file, 'utf8') }, fontFiles, cache) {
    const { text, density, ...sprite } = readSvg(source);
    const key = fingerprint(drawnWith, text, `${density}`);
    const w = sprite.width * density, h = sprite.height * density;
    await cache.get(key, async () => {
        const picture = await renderAsync(await drawIcons(text, density), {
            fitTo: { mode: 'zoom', value: density },
            font: { loadSystemFonts: false, fontFiles: text.includes('<text') ? fontFiles : [] },
        });
        return promisify(deflate)(picture.pixels, { level: 1 });
    });
    return { address, key, w, h, ...sprite };
}

// A screen loads its own pages only: those of the first two folders below Assets/Duviriz.
function groupByScreen(sprites) {
    const groups = new Map();
    for (const sprite of sprites) {
        const name = dirname(sprite.address).replace(/^Assets\/(Duviriz\/)?/, '').split('/').slice(0, 2).join('-');
        groups.set(name, [...(groups.get(name) ?? []), sprite]);
    }
    return groups;
}
