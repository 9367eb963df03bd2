// How things move on a map. worlds.md lists the motions.
import { element } from './template.mjs';

const swing = (seconds, from, to) => `0: ${from}; ${seconds / 2}: ${to}; ${seconds}: ${from}`;

const ramble = '0: 0,0; 1.8: 16,-10; 3.5: 28,5; 5: 8,15; 6.8: -18,5; 8.6: -12,-9; 10: 0,0';

// The tracks of each motion, as in a template; but they count like drawings, from where the part rests: pixels, y down, and degrees
// clockwise. An ease that isn't named is in-out-quad. With `every` the part rests until so many seconds are over.
const motions = {
    // what a restaurant serves on its roof
    hop: { every: 4.4, at: '0: 0,0; .15: 0,0; .42: 0,-16 out-quad; .69: 0,0 in-quad', scale: '0: 1,1; .15: 1.07,.9 out-quad; .25: .96,1.06; .45: 1,1; .69: .98,1.03; .78: 1.08,.91 out-quad; 1: .98,1.02; 1.2: 1,1' },
    follow: { every: 4.4, at: '0: 0,0; .16: 0,2; .52: 0,-9 out-quad; .82: 0,1 in-quad; .96: 0,-3 out-quad; 1.2: 0,0', rotation: '0: 0; .5: -5; .85: 3; 1.2: 0' },
    roll: { every: 4.4, rotation: '0: 0; .2: -10; 1: 366 in-out-cubic; 1.2: 360' },
    lift: { every: 4.4, rotation: '0: 0; .15: -1; .42: 4 out-quad; .72: -1.5 in-quad; 1.2: 0' },
    // people
    talk: { every: 7, rotation: '0: 0; .25: 7; .5: -2; .75: 7; 1: -2; 1.25: 5; 1.6: 0; 2.5: 0', scale: '0: 1,1; .25: 1,1.05; .5: 1,.98; .75: 1,1.05; 1: 1,.98; 1.25: 1,1.03; 1.6: 1,1' },
    listen: { every: 7, rotation: '0: 0; .4: -5; 1.5: -5; 1.8: 0', at: '0: 0,0; 1.9: 0,0; 2.04: 0,-5 out-quad; 2.18: 0,0 in-quad; 2.34: 0,-4 out-quad; 2.5: 0,0 in-quad' },
    skip: { every: 5, at: '0: 0,0; .1: 0,0; .28: 0,-10 out-quad; .46: 0,0 in-quad; .56: 0,0; .74: 0,-10 out-quad; .92: 0,0 in-quad', scale: '0: 1,1; .1: 1.08,.88; .2: .95,1.07; .46: 1,1; .54: 1.08,.88; .66: .95,1.07; .92: 1,1; 1: 1.08,.9; 1.2: 1,1' },
    serve: { every: 7, at: '0: 0,0; .4: -7,0; 1.4: -7,0; 1.8: 6,0; 2.6: 6,0; 3: 0,0', rotation: '0: 0; .2: -7; .4: 0; 1.4: 0; 1.6: 7; 1.8: 0; 2.6: 0; 2.8: -6; 3: 0' },
    work: { every: 4, rotation: '0: 0; .2: -10; .32: 10 in-quad; .6: -10; .72: 10 in-quad; 1: -10; 1.12: 10 in-quad; 1.5: 0' },
    play: { rotation: swing(1.8, 5, -5), at: '0: 0,0; .45: 0,-2; .9: 0,0; 1.35: 0,-2; 1.8: 0,0' },
    twirl: { rotation: '0: 0; 12: 360 linear' },
    // animals
    graze: { every: 9, at: '0: 0,0; .7: -5,12; 1: -5,10; 1.3: -5,12; 1.6: -5,10; 1.9: -5,12; 2.2: -5,10; 2.5: -5,12; 3.3: 0,0', rotation: '0: 0; .7: -24; 2.5: -24; 3.3: 0' },
    nod: { every: 6, rotation: '0: 0; .3: -16; .7: 2; 1: -12; 1.5: 0' },
    swish: { every: 4, rotation: '0: 0; .25: -24; .6: 20; .95: -14; 1.4: 0' },
    // a swan: it paddles to and fro, is seen aside or, as it turns, ahead, and dips its head in between
    paddle: { at: '0: 16,0; 5.6: -16,0; 6.6: -16,0; 12.2: 16,0; 13.2: 16,0' },
    aside: { scale: '0: 1,1; 5.6: 1,1; 5.9: .58,1 in-quad; 5.902: .58,1; 5.903: 0,0; 6.297: 0,0; 6.298: -.58,1; 6.3: -.58,1; 6.6: -1,1 out-quad; 12.2: -1,1; 12.5: -.58,1 in-quad; 12.502: -.58,1; 12.503: 0,0; 12.897: 0,0; 12.898: .58,1; 12.9: .58,1; 13.2: 1,1 out-quad' },
    ahead: { // rests at a hundredth of its size, so all counts hundredfold
        scale: '0: 0,0; 5.9: 0,0; 5.901: 80,100; 6.1: 100,100 out-quad; 6.299: 80,100 in-quad; 6.3: 0,0; 12.5: 0,0; 12.501: 80,100; 12.7: 100,100 out-quad; 12.899: 80,100 in-quad; 12.9: 0,0; 13.2: 0,0',
        at: '0: -300,0; 5.9: -300,0; 6.3: 300,0; 12.5: 300,0; 12.9: -300,0; 13.2: -300,0',
    },
    dip: { rotation: '0: 0; 1.4: 0; 2: -96; 2.3: -88; 2.6: -96; 2.9: -88; 3.2: -96; 3.9: 0; 8: 0; 8.6: -96; 8.9: -88; 9.2: -96; 9.9: 0; 13.2: 0' },
    fish: { every: 7, rotation: '0: 0; .5: 10; .8: -150 in-quad; 1.5: -150; 2.2: 0', at: '0: 0,0; .5: 0,0; .8: -3,3; 1.5: -3,3; 2.2: 0,0' },
    circle: { rotation: '0: 0; 14: -360 linear' },
    surface: { every: 16, at: '0: 7,0; 7: -7,0 linear', scale: '0: 1,0; .8: 1,1.08 out-quad; 1.2: 1,1; 6: 1,1; 7: 1,0 in-quad' },
    blow: { every: 16, scale: '0: 1,0; 1.4: 1,0; 1.7: 1,1.2 out-quad; 2: 1,1; 2.6: 1,1.1; 3.2: 1,0 in-quad; 7: 1,0' },
    flap: { every: 3.4, scale: '0: 1,1; .16: 1,-.5; .34: 1,1; .5: 1,-.5; .68: 1,1; .84: 1,-.5; 1.04: 1,1' },
    flit: { scale: '0: 1,1; .13: .2,1; .26: 1,1; .39: .2,1; .52: 1,1; .9: .75,1; 1.2: 1,1' },
    cross: { at: swing(44, '-420,0', '420,-22') }, // who flies farther needs a longer Reach in MapScenery.cpp
    // water
    spurt: { scale: '0: 1,1; .35: 1.04,1.14; .8: .97,.92; 1.2: 1.02,1.06; 1.6: 1,1' },
    splash: { every: 1.8, at: '0: 0,0; .4: 13,-24 out-quad; .9: 29,34 in-quad', color: '0: #ffffffff; .8: #ffffffff; .9: #ffffff00' },
    pour: { every: 1.8, at: '0: 0,-14; 1.2: 3,20 linear', color: '0: #ffffff00; .3: #ffffffff; .8: #ffffffff; 1.2: #ffffff00' },
    foam: { scale: swing(1.1, 1, 1.14) },
    rock: { rotation: swing(4, 3, -3) },
    swim: { at: swing(12, '16,0', '-16,-3') },
    // air
    puff: { every: 4.8, at: '0: 0,0; 1.2: 5,-25 linear; 2.4: 15,-42 out-quad', scale: '0: .4; 2.4: 1.2 out-quad', color: '0: #ffffff00; .25: #fffffff0; 1.2: #ffffffc0; 2.4: #ffffff00' },
    flutter: { every: 5, scale: '0: 1,1; .3: .84,1.06; .7: 1.04,.96; 1: .9,1.05; 1.4: 1,1', rotation: '0: 0; .35: -5; .75: 4; 1.1: -3; 1.4: 0' },
    fall: { every: 8, at: '0: 0,0; 1.2: 16,20; 2.4: 2,44; 3.6: 18,68; 4.6: 10,88', rotation: '0: 0; 1.2: 60; 2.4: -20; 3.6: 80; 4.6: 20', color: '0: #ffffff00; .4: #ffffffff; 4: #ffffffff; 4.6: #ffffff00' },
    wander: { at: ramble },
    glimmer: { at: ramble, color: '0: #ffffff30; 1.2: #ffffffff; 2.6: #ffffff40; 4: #ffffffff; 5.6: #ffffff30; 7: #ffffffff; 8.6: #ffffff50; 10: #ffffff30' },
    hover: { at: swing(7, '0,0', '6,-18') },
    drift: { at: swing(36, '-60,0', '60,-5') },
    // things
    turn: { rotation: '0: 0; 30: 360 linear' },
    turnBack: { rotation: '0: 0; 30: -360 linear' },
    swing: { every: 8, rotation: '0: 0; .5: 7; 1.3: -6; 2.1: 4; 2.8: -2; 3.4: 0' },
    sway: { rotation: swing(9, 12, -12) },
    toll: { every: 12, rotation: '0: 0; .3: 26; .9: -26; 1.5: 24; 2.1: -20; 2.7: 15; 3.3: -9; 3.9: 4; 4.4: 0' },
    gallop: { every: 3.6, at: '0: 0,0; .5: 0,-9; 1.2: 0,0', rotation: '0: 0; .3: -7; .8: 6; 1.2: 0' },
    flicker: { scale: '0: 1,1; .2: .92,1.14; .45: 1.05,.94; .7: .95,1.1; 1: 1,1' },
    shine: { color: swing(1.4, '#ffffffff', '#ffffff30') },
};

const round = value => Number(value.toFixed(3));
const pairOf = value => (value.includes(',') ? value.split(',') : [value, value]).map(Number);
const secondsOf = keys => parseFloat(keys.slice(keys.lastIndexOf('; ') + 2));

// The endless animation of what rests `at` a place, in the engine's units. So that neighbours don't move in step, they
// differ in `pace`, which is near 1, and in their `start`, from 0 to 1. A part is `late` by a fraction of the round.
export function animationOf(name, { at: [right, up], scale: [across, along], turn }, { pace, start }, late) {
    if (!motions[name]) throw new Error(`there is no motion "${name}"`);
    const { every, ...tracks } = motions[name];
    const lasts = Math.max(...Object.values(tracks).map(secondsOf));
    const delay = every ? late * every + start * Math.max(0, every - 2 * lasts) : 0;
    if (delay + lasts > every) throw new Error(`"${name}" can't be late by ${late}`);
    const placed = {
        at: ([x, y]) => [right + (x * across) / 100, up - (y * along) / 100].map(round),
        scale: ([x, y]) => [x * across, y * along].map(round),
        rotation: ([degrees]) => round(-turn - degrees),
    };
    const keysOf = (track, keys) => keys.split('; ').map(key => {
        const [time, value, ease = 'in-out-quad'] = key.split(/:? /);
        return `${round((Number(time) + delay) * pace)}: ${placed[track]?.(pairOf(value)) ?? value} ${ease}`;
    });
    const track = Object.fromEntries(Object.entries(tracks).map(([track, keys]) => [track, keysOf(track, keys).join('; ')]));
    return element('animation', { name, default: true, loop: true, length: every && round(every * pace) }, [element('track', track)]);
}
