import { pointer } from '../../../../art/drawing/chef.mjs';
import { head, jacket, neckerchief } from '../../../../art/drawing/cook.mjs';
import { bin, cloud, globe, phone, shield } from '../../../../art/drawing/emblems.mjs';
import { recipeBook } from '../../../../art/drawing/kitchenware.mjs';
import {
    at, clip, disc, edge, faceOf, faint, group, lettering, line, material, materials, mirrored, oval, picture, polar, radial, rect, rimmed, shade, solid, star, times,
    twinkles,
} from '../../../../art/drawing/screens.mjs';
import { die, megaphone, pencil, scroll, shoppingBags, speechBubble, thumbUp, trophy } from '../../../../art/drawing/tokens.mjs';
import { crown, gem, gift, goldStar, ruby, violet } from '../../../../art/drawing/treasure.mjs';
import { burger, pizza, sushi } from '../Loading/dishes.mjs';

const { blue, china, gold, green, orange, pink, red } = materials;

const ticket =
    solid('M-44-22h88v14a8 8 0 0 0 0 16v14h-88V8a8 8 0 0 0 0-16z', gold) +
    rect(-30, -13, 60, 26, 5, '#fffbe8', edge(gold.dark, 1.6)) + lettering('A1B2', 21, gold.outline);

const laurel = mirrored(times(6, index => at(...polar(88, 208 + index * 18), solid('M0 0Q14-16 38-8 20 12 0 0z', gold, 2), 1, 204 + index * 18)));
const medal =
    mirrored(solid('M8 50 30 128l18-22 26 6L48 36z', ruby) + line('M28 52l18 52', gold.base, 5)) + laurel +
    solid(star(18, 82, 72, 4), gold) + disc(0, 0, 60, radial(`${violet.light}, ${violet.dark}`), edge(gold.outline, 3)) +
    at(0, 4, gem, 1.7) + at(0, -92, crown, 1.35);

const tile = rect(4, 4, 192, 186, 42, '#000');
const appIcon = (paint, drawing) =>
    picture(200, 200,
        rect(2, 6, 196, 192, 44, paint.outline) + rect(4, 4, 192, 186, 42, faceOf(paint), edge(paint.outline, 4)) + group(drawing, clip(tile)));
const dish = (drawing, scale) => disc(100, 96, 84, radial('#ffffffc0, #ffffff00')) + shade(100, 140, 76, 13) + at(100, 100, rimmed(drawing, '#fff', 2.4), scale);

const speech = (words, colour, tip) =>
    at(0, 0, solid('M-26-20h52q12 0 12 12v14q0 12-12 12H6L-8 30-10 18h-16q-12 0-12-12V-8q0-12 12-12z', colour, 2.4), `${tip} 1`) +
    at(0, -1, lettering(words, 27, '#fff', edge(colour.outline, 4)));
const talkingGlobe = at(92, 96, globe, 1.22) + at(46, 40, speech('Hi!', materials.red, 1), 1, -8) + at(142, 50, speech('Olá!', materials.green, -1), 1, 6);

// Burnt food is thrown away with two taps, or with three.
const charred = material('#a87a58', '#6e4630', '#452a1a', '#2a160a');
const burnt =
    oval(0, 8, 54, 22, faceOf(china), edge(china.outline, 2.4)) + oval(0, 0, 42, 17, faceOf(charred), edge(charred.outline, 2.6)) +
    line('M-26-2q8-6 16 0M-12 7q6-4 12 0', charred.light, 3) + line('M-26-22c-8-8 6-12-2-22M-4-24c-8-8 6-12-2-22', '#8a8098', 4);
const discarding = taps =>
    picture(250, 170,
        shade(198, 138, 44, 8) + at(198, 92, bin, 1.05) + at(70, 74, burnt, 1.12) +
            times(taps, index => disc(96, 70, 16 + 12 * index, 'none', edge('#ee4f45', 4.5), faint(0.95 - 0.22 * index))) +
            at(96, 70, rimmed(pointer, '#fff', 3), 0.6) + at(40, 140, lettering(`×${taps}`, 50, '#fff', edge('#a82628', 10))));

const buoy = disc(0, 0, 22, 'none', edge(red.outline, 19)) + disc(0, 0, 22, 'none', edge('#fff', 14)) +
    times(4, index => at(0, 0, line('M-8-20.5A22 22 0 0 1 8-20.5', red.base, 14, 'stroke-linecap="butt"'), 1, index * 90 + 45));

const small = drawing => picture(64, 64, at(32, 32, drawing, 0.6));
const round = (size, colours, drawing) => picture(76 * size, 82 * size, `<shape name="disc" ${colours}/>` + at(38, 35, drawing, 0.44), { viewBox: '0 0 76 82' });

export default {
    avatar_dice: small(die),
    avatar_pencil: small(pencil),
    discard_double: discarding(2),
    discard_triple: discarding(3),
    setting_about: picture(64, 64, at(33, 61, recipeBook(), 0.46)),
    setting_account: picture(64, 64, at(32, 32, cloud, 0.6)),
    setting_achievements: round(1, 'light="#7fd2ff" dark="#3a9bf0" edge="#1c5fb0"', trophy),
    setting_app_icon: round(1, 'light="#7fd2ff" dark="#3a9bf0" edge="#1c5fb0"', phone(at(0, 0, goldStar, 0.6))),
    setting_help: picture(64, 64, at(32, 32, buoy, 0.95)),
    setting_privacy: picture(64, 64, at(32, 32, shield, 0.6)),
    setting_restore: small(shoppingBags),
    setting_terms: small(scroll),
    social_follow: round(2, 'light="#ffb08a" dark="#ee4f45" edge="#a82628"', megaphone),
    social_group: round(2, 'light="#b6f26a" dark="#4fb52a" edge="#2c7a18"', speechBubble()),
    social_like: round(2, 'light="#7fd2ff" dark="#3a7bf0" edge="#1c4fb0"', thumbUp),
    globe_talk: picture(190, 160, rimmed(talkingGlobe, '#fff', 2.4)),
    gift_code: picture(190, 190, shade(92, 178, 80, 9) + at(82, 176, gift(ruby), 1.35) + at(134, 150, ticket, 1.08, -14) + twinkles([[166, 60, 0.9]])),
    member_medal: picture(250, 280, at(125, 144, medal) + twinkles([[96, 118, 1.1]])),
    app_icon_cook: appIcon(orange, at(100, 122, at(0, 0, jacket(), '1.3 1') + neckerchief() + head(), 0.74)),
    app_icon_burger: appIcon(blue, dish(at(0, 20, burger), 1.2)),
    app_icon_pizza: appIcon(green, dish(pizza, 1.46)),
    app_icon_sushi: appIcon(pink, dish(at(0, 4, sushi), 1.56)),
};
