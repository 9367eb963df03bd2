// A kitchen's pictures: the drawings that its code makes, and the SVG files in its Sprites folder.
import { readFileSync } from 'node:fs';
import { basename, dirname } from 'node:path';
import { renderAsync } from '@resvg/resvg-js';
import { definitionsOf } from './drawing/pen.mjs';
import { fingerprint } from './files.mjs';
import { readSvg } from './svg.mjs';

// Finds a picture by name and upgrade level. A picture has an `address`, its `svg`, and a `box` around its origin:
// [left, top, width, height].
export class Pictures {
    #byName;

    constructor(byName) {
        this.#byName = byName;
    }

    static async read({ drawings = {} }, folder, sources, cache) {
        const files = sources.filter(file => dirname(file) === `${folder}/Sprites` && file.endsWith('.svg'));
        const drawn = await Promise.all(Object.entries(drawings).map(([name, entry]) => frame(name, entry, cache)));
        const pictures = [...files.map(readFile), ...drawn.flat()];
        const twice = pictures.find(({ name }, index) => pictures.findIndex(other => other.name === name) < index);
        if (twice) throw new Error(`there are two pictures "${twice.name}"`);
        return new Pictures(new Map(pictures.map(one => [one.name, { ...one, address: `${folder}/Sprites/${one.name}.png` }])));
    }

    all() {
        return [...this.#byName.values()];
    }

    has(name) {
        return this.#byName.has(name);
    }

    // A level without a picture of its own gets that of the next lower one.
    get(name, lv = 1) {
        const found = [`${name}_${lv}`, `${name}_${lv - 1}`, `${name}_${lv - 2}`, name].find(name => this.has(name));
        if (!found) throw new Error(`there is no picture "${name}"`);
        return this.#byName.get(found);
    }
}

// A file's origin is its centre.
function readFile(file) {
    const svg = readFileSync(file, 'utf8');
    const { width, height } = readSvg(svg);
    return { name: basename(file, '.svg'), svg, box: [-width / 2, -height / 2, width, height], isFile: true };
}

// Texels for each pixel of the stage: one for each pixel of a 1080p phone or a large tablet.
const usualDensity = 1.5;

const toSvg = (drawing, box, density = usualDensity) =>
    `<svg width="${box[2]}" height="${box[3]}" density="${density}" viewBox="${box.join(' ')}" stroke-linejoin="round" ` +
    `stroke-linecap="round"><defs>${definitionsOf(drawing)}</defs>${drawing}</svg>`;

// An entry is a drawing, a list of drawings for the upgrade levels, or { drawing, box, density }. All levels share one box,
// so that the game can swap one sprite for another.
async function frame(name, entry, cache) {
    try {
        const levels = [entry.drawing ?? entry].flat();
        const box = entry.box ?? (await measure(levels.join(''), cache));
        const nameAt = index => (levels.length > 1 ? `${name}_${index + 1}` : name);
        return levels
            .map((drawing, index) => ({ name: nameAt(index), svg: toSvg(drawing, box, entry.density), box }))
            .filter((_, index) => levels[index] !== levels[index - 1]);
    } catch (error) {
        throw new Error(`the drawing "${name}": ${error.message}`);
    }
}

const field = [-400, -400, 2000, 1240]; // holds the room, and what is drawn around 0,0
const cell = 4; // pixels for each sample

// Finds a drawing's box in a coarse rendering, which unlike its geometry includes strokes, blurs and clips.
async function measure(drawing, cache) {
    if (/undefined|NaN|\[object|=>/.test(drawing)) throw new Error('it holds a value that is neither a number nor a drawing');
    const { text } = readSvg(toSvg(drawing, field));
    const render = async () => JSON.stringify(boxOf(await renderAsync(text, { fitTo: { mode: 'zoom', value: 1 / cell }, font: { loadSystemFonts: false } })));
    if (!cache) return JSON.parse(await render());
    const key = fingerprint('box', `${boxOf}`, `${cell}`, text);
    await cache.fill(key, render);
    return JSON.parse(cache.read(key));
}

function boxOf({ width, height, pixels }) {
    let [left, top, right, bottom] = [width, height, -1, -1];
    for (let y = 0; y < height; y++)
        for (let x = 0; x < width; x++) {
            if (!pixels[(y * width + x) * 4 + 3]) continue;
            [left, top, right, bottom] = [Math.min(left, x), Math.min(top, y), Math.max(right, x), y];
        }
    if (right < 0) throw new Error('it is empty');
    // One sample more on each side, for what is too faint to show in the coarse rendering.
    return [field[0] + (left - 1) * cell, field[1] + (top - 1) * cell, (right - left + 3) * cell, (bottom - top + 3) * cell];
}
