// Figures blink. A face is drawn with the other look of its eyes, which is hidden, and the game lays that over the picture now and then.
import { readFileSync } from 'node:fs';
import { promisify } from 'node:util';
import { deflate, inflateSync } from 'node:zlib';
import { each } from './drawing/pen.mjs';
import { fingerprint } from './files.mjs';

const habits = ['blinks', 'winks', 'laughs']; // those of Face.cpp
const looks = new RegExp(`<g class="(${habits.join('|')})"( display="none")?>`, 'g');

// A part of a drawing that changes, by way of `between`, to the look `other`. The habit tells when.
export function changing(habit, now, between, other) {
    if (!habits.includes(habit)) throw new Error(`there is no habit "${habit}"`);
    return `<g class="${habit}">${now}</g>` + each([between, other], look => `<g class="${habit}" display="none">${look}</g>`);
}

// In design pixels. Smaller pictures are icons and portraits, and larger ones are scenes.
const [smallest, largest, lowestEyes] = [240, 700, 25];
const leastShown = 0.15; // of the box around the eyes: behind dark glasses only the lashes' tips would blink
// In texels. Sprites lie on the same grid, so that a look matches in the picture's halved copies, too.
const [grid, softEdge] = [4, 4];
const drawnWith = fingerprint(readFileSync('art/blinking.mjs')); // so that a change here redraws no other sprites

// The sprite, and small ones with the other looks of its faces. `draw` makes a sprite of an SVG text.
export async function withLooks(sprite, svg, draw, cache) {
    const size = Math.max(sprite.width, sprite.height);
    const habitsOfFaces = Array.from(svg?.matchAll(looks) ?? [], ([, habit]) => habit).filter((_, index) => index % 3 === 0);
    if (size < smallest || size > largest) return [sprite];

    const [faces, pictures] = [[], []];
    for (const [face, habit] of habitsOfFaces.entries()) {
        const both = [];
        for (const look of [1, 2]) {
            const eyes = await cutOut(sprite, await draw(withLook(svg, face, look)), cache);
            both.push({ ...eyes, address: `${sprite.address}/${face}_${look}`, width: eyes.w, height: eyes.h });
        }
        if ((both[1].lines * sprite.width) / sprite.w < lowestEyes || both.some(({ shown }) => shown < leastShown)) continue;
        faces.push({ habit, looks: both.map(({ address, x, y }) => ({ sprite: address, x, y })) });
        pictures.push(...both);
    }
    return [faces.length ? { ...sprite, faces } : sprite, ...pictures];
}

function withLook(text, face, look) {
    let count = 0;
    return text.replace(looks, tag => {
        const [itsFace, itsLook] = [Math.floor(count / 3), count++ % 3];
        return itsFace !== face ? tag : itsLook === look ? '<g>' : '<g display="none">';
    });
}

async function cutOut(sprite, other, cache) {
    const key = fingerprint(drawnWith, sprite.key, other.key);
    let made;
    const make = () => (made ??= difference(...[sprite, other].map(({ key }) => inflateSync(cache.read(key))), sprite.w, sprite.h));
    await cache.fill(key, () => promisify(deflate)(make().pixels, { level: 1 }));
    await cache.fill(`${key}.json`, () => JSON.stringify({ ...make(), pixels: undefined }));
    return { key, ...JSON.parse(cache.read(`${key}.json`)) };
}

// The part of a picture that differs in another one, as it is there, with a soft edge.
function difference(picture, other, w, h) {
    const places = [];
    for (let i = 0; i < w * h; i++)
        if ([0, 1, 2, 3].some(channel => picture[i * 4 + channel] !== other[i * 4 + channel])) places.push([i % w, Math.floor(i / w)]);
    if (!places.length) return { pixels: new Uint8Array(), lines: 0, shown: 0 };

    const [columns, rows] = [0, 1].map(axis => places.map(place => place[axis]));
    const [first, last] = [Math.min, Math.max].map(most => [columns, rows].map(all => all.reduce((a, b) => most(a, b))));
    const [wide, lines] = [0, 1].map(axis => last[axis] - first[axis] + 1);
    const [x, y] = first.map(place => Math.max(0, Math.floor((place - softEdge) / grid) * grid));
    const [right, bottom] = [Math.min(w, last[0] + softEdge + 1), Math.min(h, last[1] + softEdge + 1)];
    const across = right - x;
    const cover = new Float32Array(across * (bottom - y));
    for (const [column, line] of places)
        for (let v = Math.max(y, line - softEdge); v < Math.min(bottom, line + softEdge + 1); v++)
            for (let u = Math.max(x, column - softEdge); u < Math.min(right, column + softEdge + 1); u++) {
                const share = Math.min(1, 1 + (1.5 - Math.hypot(u - column, v - line)) / (softEdge - 1));
                const i = (v - y) * across + u - x;
                cover[i] = Math.max(cover[i], share);
            }
    const pixels = Uint8Array.from({ length: cover.length * 4 }, (_, i) => {
        const texel = i >> 2;
        const from = (y + Math.floor(texel / across)) * w + x + (texel % across);
        return Math.round(other[from * 4 + (i & 3)] * cover[texel]);
    });
    return { x, y, w: across, h: bottom - y, lines, shown: places.length / (wide * lines), pixels };
}
