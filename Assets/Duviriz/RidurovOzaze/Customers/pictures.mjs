// A customer is a body and a head, so that he can nod. The faces, which change with the mood, are the same size for all.
import { eyes, moods } from '../../../../art/drawing/cook.mjs';
import { at, clip, each, group, line, mirrored, path, picture, rod } from '../../../../art/drawing/screens.mjs';
import { heart } from '../../../../art/drawing/treasure.mjs';
import { people } from './drawings/people.mjs';

const scale = 0.66;
const layer = (drawing, left, top, width, height) => picture(width, height, at(-left, -top, drawing, scale), { density: 1.75 });
const head = drawing => layer(drawing, -72, -110, 144, 176);
const body = drawing => layer(drawing, -74, 24, 148, 76);
const face = drawing => layer(drawing, -32, -24, 64, 68);

const ink = '#2e1212';
const lips = '#6a1424';
const brows = course => mirrored(line(course, ink, 4.6));
const smile = line('M-17 32Q0 50 17 32', lips, 4.4) + line('M-20 30q3-1 5 3M20 30q-3-1-5 3', lips, 3);
const frown = line('M-15 46Q0 32 15 46', lips, 4.8);
const glare = group(eyes(moods.glad, false), clip(path('M-60-12-8 6V30H-60zM60-12 8 6V30H60z', '#000')));

const faces = {
    face: eyes(moods.glad, false) + brows('M15-21q11-9 24 0') + smile,
    face_lashes: eyes(moods.glad, true) + brows('M15-21q11-9 24 0') + smile,
    mood_blink: mirrored(line('M13 9Q26 18 39 9', ink, 4.4)) + brows('M15-20q11-9 24 0') + smile,
    mood_happy: eyes(moods.joyful, false) + brows('M15-24q11-9 24 0') + at(0, 32, moods.joyful.mouth),
    mood_angry: glare + mirrored(line('M9 2 42-17', ink, 6.5)) + frown,
};

// A whole customer, in one of the faces.
export const customer = (name, mood) => people[name].body + people[name].head + faces[mood];

const vein = each([0, 90, 180, 270], turn => at(0, 0, rod('M5-19Q5-5 19-5', '#ff4558', '#8a0f24', 5.5), 1, turn));

export default {
    anger: picture(52, 52, at(26, 26, vein, 0.98)),
    heart: picture(64, 64, at(32, 33, heart)),
    ...Object.fromEntries(Object.entries(people).flatMap(([name, person]) => [[`${name}_body`, body(person.body)], [`${name}_head`, head(person.head)]])),
    ...Object.fromEntries(Object.entries(faces).map(([name, drawing]) => [name, face(drawing)])),
};
