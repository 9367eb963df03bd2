import { cookAtWork } from '../../../../../art/drawing/cook.mjs';
import { gear, globe, knapsack, phone, stall } from '../../../../../art/drawing/emblems.mjs';
import { foils } from '../../../../../art/drawing/festive.mjs';
import {
    at, ballOf, disc, down, each, edge, faceOf, faint, gleam, line, material, materials, mirrored, oval, path, picture, placed, rod, sideOf, solid, star,
} from '../../../../../art/drawing/screens.mjs';
import { alarmClock, padlock, seasonToken, trophy, warning } from '../../../../../art/drawing/tokens.mjs';
import { gem, gift, heart, ruby } from '../../../../../art/drawing/treasure.mjs';

const { blue, gold, iron, navy, pine, steel } = materials;

const endless = 'M0 0C-5-7-9-9-13-9a9 9 0 0 0 0 18C-9 9-5 7 0 0S9-9 13-9a9 9 0 0 1 0 18C9 9 5 7 0 0z';
const unlimited = at(64, 60, heart, 2.25) + at(64, 58, line(endless, '#860f3a', 8) + line(endless, '#fff', 4.2), 1.75);
const gems = places => picture(128, 128, placed(gem, places));

const egg = solid('M-20-18C-6-32 22-26 26-8 30 10 16 14 8 24-6 36-30 22-28 4-27-6-28-10-20-18z', materials.china, 2) + disc(0, 0, 11, ballOf(gold), edge(gold.outline, 2)) + gleam('M-5-4q2-3 5-3', 3);
const pan = rod('M34 34 52 52', pine.base, pine.outline, 13) + disc(0, 0, 42, faceOf(iron), edge(iron.outline, 3.5)) + disc(0, 0, 33, iron.dark, edge(iron.outline, 2)) +
    gleam('M-36-10a38 38 0 0 1 22-26', 4) + at(0, 0, egg, 0.86);

// The pan from the side, and what is tossed in it while the player waits.
const tossingPan =
    rod('M84-2 176-26', pine.base, pine.outline, 17) + solid('M-98-4H98Q92 40 52 44H-52Q-92 40-98-4z', iron, 4, sideOf) + oval(0, -4, 98, 21, faceOf(iron), edge(iron.outline, 4)) +
    oval(0, -2, 84, 15, iron.dark, edge(iron.outline, 2.4)) + gleam('M-84 12q8 18 26 22', 5, 0.6);
const crumb = material('#ffe6a8', '#fbc268', '#d8852e', '#8a4714');
const pancake = solid('M-72-4V10Q-68 30 0 30T72 10V-4z', material('#fff4cc', '#ffe0a0', '#f0b868', crumb.outline), 4) + oval(0, -4, 72, 21, faceOf(crumb), edge(crumb.outline, 4)) +
    oval(0, -5, 52, 12, '#e89a3e', faint(0.6)) + gleam('M-50-9q14-8 34-10', 4, 0.8);

const notes =
    line('M-22 30V-34L34-44V20', navy.outline, 13) + line('M-22-22 34-32', navy.outline, 18) + line('M-22 30V-34L34-44V20', navy.base, 7) + line('M-22-22 34-32', navy.base, 12) +
    placed(oval(0, 0, 17, 13, ballOf(navy), edge(navy.outline, 3)), [[-35, 33, 1, -16], [21, 23, 1, -16]]);
const speaker =
    solid('M-50-17h20L2-44V44L-30 17h-20q-6 0-6-6v-22q0-6 6-6z', steel, 3.5) + gleam('M-46-8h14', 4) +
    line('M18-18a26 26 0 0 1 0 36M32-34a48 48 0 0 1 0 68', blue.outline, 11) + line('M18-18a26 26 0 0 1 0 36M32-34a48 48 0 0 1 0 68', blue.base, 6);

// On unlimited energy whose number counts minutes.
const clock =
    disc(0, 1.4, 16.2, ruby.outline, faint(0.6)) + disc(0, 0, 15.4, faceOf(gold), edge(gold.outline, 1.4)) + disc(0, 0, 12.6, down('#ffeede, #fff .5'), edge(gold.outline, 1.2)) +
    path('M0 0V-10.8A10.8 10.8 0 0 1 9.350 5.400z', '#ffa0b6') + placed(disc(0, 0, 1.1, '#7a3048'), [[10, 0], [0, 10], [-10, 0]]) +
    line('M0 0V-8M0 0 5.700 3.300', '#4a1230', 2.9) + gleam('M-13.800-2a14.200 14.200 0 0 1 6-9.900', 1.3, 0.9);

const chart = material('#fffbe8', '#ffeabc', '#e6b878', '#8a5520');
const foldedMap =
    solid('M-46-30-16-40 16-28 46-38V30L16 40-16 28-46 38z', chart, 4) + line('M-16-38V27M16-27V38', chart.outline, 2.5, faint(0.55)) +
    line('M-34 18Q-20-16-2 4T24-2', '#2f9e5c', 6, 'stroke-dasharray="1 11"') + at(27, -14, solid('M0 16C-13 0-14-18 0-18S13 0 0 16z', ruby, 3) + disc(0, -6, 4.5, '#fff')) + gleam('M-40-24-20-31', 3);

// What levels bring for the golden ticket's page: its blue ticket, shorter and bolder, so that it can be read beside a number.
const { foil, rim, print } = foils.blue;
const shortTicket = 'M-66-50H66q0 11 11 11v25a14 14 0 0 0 0 28v25q-11 0-11 11H-66q0-11-11-11v-25a14 14 0 0 0 0-28v-25q11 0 11-11z';
const levelTicket =
    at(1, 8, path(shortTicket, rim, edge(rim, 4.5))) + path(shortTicket, down(foil), edge(rim, 4.5)) + path('M-18-48H10l-42 96h-28zM20-48h10l-42 96h-10z', '#fff', faint(0.35)) +
    line('M42-34v68', print, 5, 'stroke-dasharray="1 11.300"') + at(-14, 3, path(star(5, 39, 19, 5), print)) + at(-14, -1, path(star(5, 38, 19, 5), '#fffbe6')) +
    each([-22, 22], y => disc(59, y, 4.5, print));

const token = drawing => picture(128, 128, at(64, 64, drawing, 1.2));

export default {
    activity_icon: picture(128, 128, '<shape name="Assets/Duviriz/UI_Pub/Sprites/icon/star"/>'), // a season's star, as on its map
    bag: picture(128, 128, at(64, 64, knapsack, 1.2)),
    chef: picture(128, 128, cookAtWork(128), { density: 3 }),
    clock: token(alarmClock),
    diamond_icon: gems([[64, 58, 2.25]]),
    diamonds_few: gems([[40, 58, 1.36, -20], [80, 62, 1.76, 10]]),
    diamonds_many: gems([[64, 33, 1.3], [30, 64, 1.12, -24], [98, 64, 1.12, 24], [64, 76, 1.55]]),
    energy_minutes: picture(128, 128, unlimited + at(94, 88, clock, 1.75)),
    gift: picture(128, 128, at(64, 120, gift(ruby), 1.1)),
    globe: picture(128, 128, at(64, 64, globe, 1.32)),
    gold_icon: picture(128, 128, at(63, 60, levelTicket, 0.69, -20)),
    heart_icon: picture(128, 128, at(64, 60, heart, 2.25)),
    key: picture(128, 128, '<shape name="map_key"/>'),
    lock: token(padlock),
    map_folded: token(foldedMap),
    music: picture(128, 128, at(64, 66, notes, 1.05)),
    pan: picture(128, 128, at(56, 56, pan, 1.12)),
    pan_tossing: picture(300, 92, at(108, 36, tossingPan), { density: 1.5 }),
    pancake: picture(156, 64, at(78, 30, pancake), { density: 1.5 }),
    placement_icon: picture(128, 128, at(63, 62, seasonToken)),
    settings: token(gear),
    shop: token(stall),
    speaker: picture(128, 128, at(64, 64, speaker, 1.05)),
    trophy: picture(128, 128, at(64, 66, trophy, 1.12)),
    unlimited_icon: picture(128, 128, unlimited),
    vibration: picture(128, 128, at(64, 64, at(0, 0, phone(''), 0.8, -8) + mirrored(line('M36-20q12 18 0 36M47-28q18 26 0 52', blue.outline, 9) + line('M36-20q12 18 0 36M47-28q18 26 0 52', blue.base, 4.5)), 1.02)),
    warning: token(warning),
};
