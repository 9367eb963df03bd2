// Takes the people of the icon package apart, so that guests can nod, blink and frown: a guest is a body, a head, and on it
// its own calm face or one of the moods that all share. A line of guests.json is one guest, by its id:
//   icon   the picture
//   head   which of the picture's shapes are the head, and `face`, its eyes and mouth; the others are the body
//   eyes   where the middle between the eyes is, in 32 parts of the picture, and how large they are where that isn't 1
//   feet   how far down the picture ends, where that isn't 30
import { dirname } from 'node:path';
import { readList } from './files.mjs';
import { element, node, write } from './template.mjs';

const part = 6.5; // of the picture, in pixels of the design
// What of the picture each sprite shows: left, top, width and height.
const frames = { body: [0, 10, 32, 20], head: [4, 0, 24, 22], face: [9, 8, 14, 11] };
const pictureOf = (file, { name }, layer) => `${dirname(file)}/${name}_${layer}.png`;

export function listGuestPictures(file) {
    return readList(file).flatMap(([, guest]) =>
        Object.entries(frames).map(([layer, [left, top, width, height]]) => {
            const parts = layer === 'body' ? `!${guest.head},${guest.face}` : guest[layer];
            const place = `x="${-left * part}" y="${-top * part}" width="${32 * part}"`;
            const svg = `<svg width="${width * part}" height="${height * part}">
                <icon name="${guest.icon}" parts="${parts}" ${place}/></svg>`;
            return { file, address: pictureOf(file, guest, layer), svg };
        }),
    );
}

// Next to the list lies the guest that all are copies of.
export function makeGuests(sources, output) {
    for (const file of sources.filter(file => file.endsWith('/guests.json'))) {
        const guests = node('guests', {}, readList(file).map(([id, guest]) => copyFor(file, id, guest)));
        output.write(`${dirname(file)}/guests.prefab`, `<!-- Made by art/guests.mjs from guests.json. -->\n${write(guests)}`);
    }
}

const placeIn = ({ feet = 30 }) => (x, y) =>
    [(x - 16) * part, (feet - y) * part].map(pixels => +pixels.toFixed(2)).join(',');

function copyFor(file, id, guest) {
    const [x, y, scale = 1] = guest.eyes;
    const fromFeet = placeIn(guest);
    const layer = (path, name) => {
        const [left, top, width, height] = frames[name];
        const at = fromFeet(left + width / 2, top + height / 2);
        return change(path, { sprite: pictureOf(file, guest, name), at });
    };
    return element('use', { name: id, template: `${dirname(file)}/guest.prefab` }, [
        layer('skeleton/figure/body', 'body'),
        layer('skeleton/figure/neck/head/look', 'head'),
        layer('skeleton/figure/neck/head/face', 'face'),
        change('skeleton/figure/neck/head/mood', { at: fromFeet(x, y), scale }),
    ]);
}

const change = (path, attributes) => element('change', { path, ...attributes });
