// A race against the clock at sunset: Palette.dark="#5a1a4a" .main="#ff7a4a" .light="#ffd9a0" .accent="#ffb01f"
import { coin, coinStack } from '../../../../art/drawing/coins.mjs';
import { arm, cook, left, moods } from '../../../../art/drawing/cook.mjs';
import { art, awning, cutOut, foreground, header, riches } from '../../../../art/drawing/offers.mjs';
import {
    at, disc, down, edge, faceOf, faint, glow, lettering, line, materials, path, picture, placed, polar, radial, rect, seededRandom, times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { gem, prop } from '../../../../art/drawing/treasure.mjs';
import { sandGlass } from '../../../../art/drawing/wares.mjs';

const hurrying = cook({ mood: moods.glad, lean: 8, kick: 46, behind: left(arm([76, 118], [92, 152])),
    before: arm([112, 100], [98, 44], undefined, at(0, -30, prop(109103), 0.62)) });

// ---- the offer's name on its icon: in China "limited in time", elsewhere a word that means the same in all languages

const { red } = materials;
const band = 'M8 8Q56 0 104 8L110 20 104 34Q56 26 8 34L2 20z';
const ribbon = at(0, 3, path(band, red.dark, edge(red.outline, 2.5))) + path(band, faceOf(red), edge(red.outline, 2.5)) + line('M14 11Q56 4 98 11M14 29.500Q56 22 98 29.500', '#ffe27a', 1.8);
const title = word => picture(112, 40, ribbon + at(56, 18, word));
const limited = 'M5 4V40M5 5H14Q18 12 10 18 20 25 6 29M24 5H40V19M24 12H40M24 19H40M24 5V38L33 32M40 23L32 29M29 21Q33 32 43 39';
const inTime = 'M55 8V35M55 8H67V35M55 21H67M55 34H67M73 13H98M89 4V36Q88 41 81 37M77 22L82 28';
const inChina = at(-31.6, -13, line(limited + inTime, '#5a0c14', 11) + line(limited + inTime, '#fff6d0', 5.2), 0.62);

// ---- what lies behind the goods, but for the offer's four usual packs: the town by night

const firework = ([x, y, size, colours]) =>
    at(x, y, disc(0, 0, 96, radial(`${colours[0]}70, ${colours[0]}00`)) + times(14, index => {
        const turn = (index * 360) / 14;
        const reach = 62 + (index % 3) * 10;
        return at(0, 0, line(`M0-${24 + (index % 2) * 8}V-${reach}`, colours[index % 2], 4.5), 1, turn) + at(...polar(reach + 14, turn), disc(0, 0, 3.6, '#fff'));
    }), size);
const fireworks = [[420, 120, 1.1, ['#ffd84a', '#ff8a5a']], [690, 86, 0.9, ['#6ff0ff', '#b0a0ff']], [900, 150, 1.15, ['#ff8ad0', '#ffd84a']], [300, 250, 0.7, ['#a0f080', '#fff3a0']]];

function roofs(eaves, colour, light, seed) {
    const random = seededRandom(seed);
    let [houses, x] = ['', -20];
    while (x < 1012) {
        const [width, top] = [random(56, 104), eaves - random(40, 120)];
        const gable = random() < 0.5 ? width * 0.36 : 0;
        houses += path(`M${x} 520V${top}l${width / 2}-${gable} ${width / 2} ${gable}V520z`, colour) +
            times(6, index => (random() < 0.55 ? rect(x + 12 + (index % 2) * (width - 40), top + 14 + Math.floor(index / 2) * 26, 13, 16, 3, light) : ''));
        x += width + random(-4, 8);
    }
    return houses;
}
const random = seededRandom(9);
const moon = glow(0, 0, 130, 130, '#fff3b0') + disc(0, 0, 50, radial('#fffbe0, #ffe9a0', 0.4, 0.4, 0.7)) + disc(-14, -12, 8, '#f4d88a') + disc(18, 12, 11, '#f4d88a') + disc(8, -22, 5, '#f4d88a');
const town = rect(0, 0, 1012, 512, 0, down('#2a1a6a, #6a2c9c .5, #e0568a .85, #ff9a6a')) + times(46, () => disc(random(0, 1012), random(0, 260), random(1, 2.8), '#fff6d0', faint(random(0.4, 1)))) +
    at(160, 110, moon) + fireworks.map(firework).join('') + roofs(430, '#5a2a7c', '#ffb86a', 4) + roofs(490, '#3a1a5c', '#ffd86a', 21);

export default {
    title_cn: title(inChina),
    title_en: title(lettering('SUPER!', 25, '#fff', 'stroke="#7a0c18" stroke-width="5.5" letter-spacing=".5"')),
    backdrop_night: picture(1012, 512, town, { density: 0.75 }), // fills the frame
    art: art(
        disc(300, 320, 290, radial('#fff3a6e0, #ffb84a90 .5, #ff7a4a00')) +
            cutOut(220, 596, sandGlass, '1.08 1.16', -5) +
            riches({ width: 570, height: 92, seed: 4 }) +
            cutOut(446, 408, hurrying, 0.98) +
            foreground([
                [66, 612, gem, 1.1, -16], [330, 620, coin, 1, -12], [592, 618, gem, 1, 14], [140, 636, coinStack(3), 1.1],
                [390, 640, coinStack(2), 1.1],
            ]) +
            placed(coin, [[40, 330, 0.8, -24], [474, 176, 0.85, 20], [572, 250, 0.6, 16]]) + placed(gem, [[436, 108, 0.7, -20]]) +
            twinkles([[66, 420, 1.1], [420, 60, 1.2], [560, 150, 1], [250, 500, 1.2]]),
    ),
    header: header(awning([materials.red, materials.ivory])),
};
