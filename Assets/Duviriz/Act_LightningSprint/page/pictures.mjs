// A race through a thunderstorm: Palette.dark="#160f4a" .main="#4636b8" .light="#fff07a" .accent="#8a7aff"
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, disc, materials, path, picture, radial, rimmed, shade } from '../../../../art/drawing/screens.mjs';
import { bolt, flash, rain, speed, sprinter, stormCloud, track, trolley, waiter } from '../drawings/storm.mjs';

const { orange, red, teal } = materials;

const storm =
    at(250, 30, flash) + at(620, 6, flash, 0.8, 8) + at(1030, 14, flash, 0.86, -6) + at(1360, 30, flash, '-1 1') +
    at(140, 40, stormCloud(1.25)) + at(330, 24, stormCloud(1)) + at(560, 10, stormCloud(0.8)) + at(1080, 14, stormCloud(0.9)) + at(1300, 30, stormCloud(1.2)) +
    at(1500, 44, stormCloud(1.1)) +
    rain(1600, 230, 90) + track + at(130, 258, trolley(red)) + at(560, 258, trolley(teal), 0.9) + at(1090, 258, trolley(orange), 0.9) +
    at(1440, 258, trolley(red), 1.05);

const poster =
    disc(290, 270, 260, radial('#fff3a6c0, #ffd23e60 .5, #ffd23e00')) + at(130, 180, bolt, 2.9, 8) + at(470, 170, bolt, 2.3, -12) +
    at(300, 196, speed) + at(300, 504, shade(0, 0, 190, 22)) + at(290, 222, rimmed(sprinter, '#fff', 3.4), 1.3);

export default {
    pattern: patternOf(path('M6-26H-9L-16 4H-4L-10 27 16-7H4L13-26z', '#fff')),
    backdrop: headerScenery(storm),
    figure: headerFigure(waiter, { width: 350, x: 155 }),
    poster: picture(560, 520, poster, { density: 1.25 }),
};
