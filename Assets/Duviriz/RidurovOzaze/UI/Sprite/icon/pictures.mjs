// What a level counts (guests, seconds and dishes), the props that bring more of it, the one that skips an ad, and card packs.
import { blankFace, hairColours, hairstyles, nose } from '../../../../../../art/drawing/cook.mjs';
import { bin } from '../../../../../../art/drawing/emblems.mjs';
import { at, ballOf, disc, each, edge, gleam, line, materials, picture, placed, solid } from '../../../../../../art/drawing/screens.mjs';
import { goldStar } from '../../../../../../art/drawing/treasure.mjs';
import { flame, secondChance, skipToken, stopwatch } from '../../../../../../art/drawing/wares.mjs';
import { faces } from '../../../Customers/drawings/faces.mjs';
import { packSign } from '../../../../Act_AlbumCollection/drawings/pack.mjs';
import { cup } from '../../../../Act_Season/drawings/prizes.mjs';
import { company, dish, guests, like } from '../../drawings/goals.mjs';

const { blue, gold, red } = materials;
const { anna, ben, carla } = guests;

// What a level forbids: burnt food, wasted food, and guests who leave angry.
const [, fringe] = hairstyles.short(hairColours.brown);
const angry = at(0, 4, blankFace() + nose() + fringe + faces.mood_angry);
const slash = 'M19 19 77 77';
const forbids = places =>
    picture(96, 96,
        disc(48, 48, 42, '#fff', edge('#fff', 12)) + disc(48, 48, 40, '#fff6e4') + each(places, place => placed(place[0], [place.slice(1)])) +
            disc(48, 48, 41, 'none', edge(red.outline, 11)) + line(slash, red.outline, 10) +
            disc(48, 48, 41, 'none', edge(red.base, 7)) + line(slash, red.base, 6.4));

// The offers to play on show these larger than their size. The text keeps clear of a count below.
const sticker = (text, size, rim, y = 118) => `<shape name="sticker" x="121" y="${y}" size="${size}" edge="${rim}" text="${text}"/>`;
const extra = (drawing, text) => picture(128, 128, drawing + sticker(text, 48, '#2c7a18', 106), { density: 2.5 });

const medal =
    at(-17, -34, solid('M-13-26h26v52h-26z', blue, 2.6), 1, -22) + at(17, -34, solid('M-13-26h26v52h-26z', red, 2.6), 1, 22) +
    disc(0, 14, 38, ballOf(gold), edge(gold.outline, 3)) + disc(0, 14, 28, 'none', edge(gold.dark, 2.4)) + at(0, 14, goldStar, 1.1) + gleam('M-27 2q5-12 14-16', 4, 0.8);

export default {
    condition_cook: forbids([[flame, 48, 48, 0.95]]),
    condition_dustbin: forbids([[bin, 48, 50, 0.62]]),
    condition_dustbin_cook: forbids([[bin, 33, 60, 0.46], [flame, 62, 35, 0.66]]),
    condition_guest: forbids([[angry, 48, 50, 0.45]]),
    condition_guest_cook: forbids([[angry, 34, 59, 0.31], [flame, 63, 34, 0.66]]),
    condition_guest_dustbin: forbids([[angry, 34, 59, 0.31], [bin, 63, 35, 0.42]]),
    condition_guest_dustbin_cook: forbids([[angry, 29, 58, 0.25], [bin, 62, 65, 0.36], [flame, 54, 28, 0.56]]),
    109131: picture(128, 128, at(64, 64, secondChance)),
    109132: extra(at(37, 36, carla, 0.36) + at(97, 34, ben, 0.38) + at(54, 76, anna, 0.43), '+3'),
    109133: extra(at(56, 68, stopwatch, 1.34), '+30'),
    109134: extra(at(58, 50, anna, 0.62), '+1'),
    109135: extra(at(56, 68, stopwatch, 1.2), '+10'),
    fabulous_icon: picture(96, 96, at(48, 45, like, 1.68)),
    109150: picture(128, 128, at(58, 118, cup, 0.74) + sticker('×2', 54, '#56209a', 92)),
    109200: picture(128, 128, at(60, 65, medal, 0.92) + sticker('XP', 42, '#1c5fb0')),
    109141: picture(128, 128, at(62, 62, skipToken, 1.28)),
    ...Object.fromEntries([1, 2, 3, 4, 5].map(level => [109900 + level, picture(128, 128, at(64, 64, packSign(level)))])),
    customers_icon: picture(96, 96, at(48, 48, company)),
    time_icon: picture(96, 96, at(48, 54, stopwatch, 1.05)),
    plate_icon: picture(96, 96, at(48, 50, dish, 1.03)),
};
