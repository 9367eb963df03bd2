// Who looks in when the game has something to say: the cook's cat, from behind the left edge of the message.
import { neckerchief } from '../../../../art/drawing/cook.mjs';
import { at, edge, faceOf, line, materials, path, picture, rimmed, rod } from '../../../../art/drawing/screens.mjs';
import { cat } from '../Avatars/portraits.mjs';

const { orange, yellow } = materials;

const tail =
    rod('M176 318C120 344 60 330 56 284 54 254 84 244 92 266', yellow.base, yellow.outline, 22) +
    line('M128 322l-4 18M94 312l-14 15M66 288l-19 4', orange.dark, 6);
const shoulders = path('M86 186C96 150 190 150 200 190V250H120Q82 236 86 186z', faceOf(yellow), edge(yellow.outline, 2.5)) +
    line('M92 206l16 5M98 226l15 2', orange.dark, 6);

export default {
    message_cat: picture(200, 350, rimmed(tail + shoulders + at(128, 122, neckerchief() + cat, 0.98, -12), '#fff', 3), { density: 1.5 }),
};
