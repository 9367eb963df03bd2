// The customers' eyes and mouths by the mood that they show, around the middle of a face.
import { eyes, moods } from '../../../../../art/drawing/cook.mjs';
import { at, clip, group, line, mirrored, path } from '../../../../../art/drawing/screens.mjs';
import { people } from './people.mjs';

const ink = '#2e1212';
const lips = '#6a1424';
const brows = course => mirrored(line(course, ink, 4.6));
const smile = line('M-17 32Q0 50 17 32', lips, 4.4) + line('M-20 30q3-1 5 3M20 30q-3-1-5 3', lips, 3);
const frown = line('M-15 46Q0 32 15 46', lips, 4.8);
const glare = group(eyes(moods.glad, false), clip(path('M-60-12-8 6V30H-60zM60-12 8 6V30H60z', '#000')));

export const faces = {
    face: eyes(moods.glad, false) + brows('M15-21q11-9 24 0') + smile,
    face_lashes: eyes(moods.glad, true) + brows('M15-21q11-9 24 0') + smile,
    mood_blink: mirrored(line('M13 9Q26 18 39 9', ink, 4.4)) + brows('M15-20q11-9 24 0') + smile,
    mood_happy: eyes(moods.joyful, false) + brows('M15-24q11-9 24 0') + at(0, 32, moods.joyful.mouth),
    mood_angry: glare + mirrored(line('M9 2 42-17', ink, 6.5)) + frown,
};

// A whole customer, in one of the faces.
export const customer = (name, mood) => people[name].body + people[name].head + faces[mood];
