// Reads the games that script/balance has had played, and prints how hard the stars are. Fails if a level is over too soon, or
// holds a clumsy, a hesitant or a slow cook up.

import { createInterface } from 'node:readline';

import { longestStretchWithoutNewDish } from './dishes.mjs';

const Wall = 0.6; // a first star that is won less often holds a player up
const MostTries = 6, MostGamesToTheFirstBox = 15; // of the middle one of several slow people

const levels = [];
for await (const line of createInterface({ input: process.stdin })) if (line.startsWith('{')) levels.push(JSON.parse(line));

const rateOf = ({ won, games }) => won / games;
const percent = share => `${Math.round(100 * share)} %`;
const nameOf = ({ event, world, kitchen, level }) => `${event ? `${event} ` : ''}${world}-${kitchen}-${level}`;
const namesOf = list => (list.length ? ` (${list.map(level => `${nameOf(level)}: ${percent(rateOf(level))}`).join(', ')})` : '');
const median = list => [...list].sort((a, b) => a - b)[list.length >> 1];
const average = list => list.reduce((sum, value) => sum + value, 0) / list.length;
const played = (player, star) => levels.filter(level => level.player === player && level.star === star);

// The two normal levels before it and the two behind it.
function neighboursOf(hard, all) {
    const normal = all.filter(({ world, kitchen, isHard }) => !isHard && world === hard.world && kitchen === hard.kitchen);
    return [...normal.filter(({ level }) => level < hard.level).slice(-2), ...normal.filter(({ level }) => level > hard.level).slice(0, 2)];
}

// The usual cook reaches a first star's goal in the second half of a level, and of a hard one in the last third. The first level
// is taught tap by tap, so it is left out.
function reportEarlyGoals(all) {
    const early = all.filter(level => median(level.earlyScores) >= level.goal && nameOf(level) !== '1-1-1');
    console.log(`First stars, usual cook: ${early.length} of ${all.length} goals are reached too early`);
    for (const level of early) console.log(`  ${nameOf(level)}: ${level.goal}, with ${median(level.earlyScores)} in time`);
    return early;
}

function reportFirstStars(all) {
    const normal = all.filter(level => !level.isHard), hard = all.filter(level => level.isHard);
    const walls = normal.filter(level => rateOf(level) < Wall);
    const easy = hard.filter(level => rateOf(level) >= average(neighboursOf(level, all).map(rateOf)));
    console.log(`First stars, clumsy cook: normal ${percent(average(normal.map(rateOf)))}, hard ${percent(average(hard.map(rateOf)))}`);
    console.log(`  normal ones won in under ${percent(Wall)}: ${walls.length}${namesOf(walls)}`);
    console.log(`  hard ones that aren't harder than their neighbours: ${easy.length} of ${hard.length}${namesOf(easy)}`);
    return walls;
}

function reportThirdStars(all) {
    for (const [kind, isHard, from, to] of [['normal', false, 0.75, 1], ['hard', true, 0.3, 0.7]]) {
        const those = all.filter(level => level.isHard === isHard);
        const outside = those.filter(level => rateOf(level) < from || rateOf(level) > to);
        console.log(`Third stars, average person: ${kind} ${percent(average(those.map(rateOf)))}`);
        console.log(`  outside of ${percent(from)} to ${percent(to)}: ${outside.length} of ${those.length}${namesOf(outside)}`);
    }
}

// The map leads to a new restaurant before the player has seen its upgrades.
function reportFirstLevels(all) {
    const walls = all.filter(level => rateOf(level) < Wall);
    console.log(`First levels, hesitant cook without upgrades: ${percent(average(all.map(rateOf)))}`);
    console.log(`  won in under ${percent(Wall)}: ${walls.length}${namesOf(walls)}`);
    return walls;
}

// With the help that losses bring, if the level's kind has it.
function reportTries(title, all) {
    const inOrder = [...all].sort((a, b) => median(b.tries) - median(a.tries));
    const walls = all.filter(({ tries }) => median(tries) > MostTries);
    console.log(`First stars, ${title}: ${walls.length} of ${all.length} take more than ${MostTries} tries`);
    console.log(`  most: ${inOrder.slice(0, 8).map(level => `${nameOf(level)}: ${level.tries.join(' ')}`).join(', ')}`);
    return walls;
}

function reportBoxes(all) {
    const late = all.filter(({ box, games }) => box === 1 && median(games) > MostGamesToTheFirstBox);
    console.log('Games to each of the yacht\'s boxes, at 1.6 s a tap');
    for (const row of all)
        console.log(`  ${row.world}-${row.kitchen}, box ${row.box}: ${row.games.join(' ')}${late.includes(row) ? ' (too many)' : ''}`);
    return late;
}

const early = reportEarlyGoals(played('usual', 1));
const walls = [...reportFirstStars(played('clumsy', 1)), ...reportFirstLevels(played('hesitant', 1))];
const tried = player => levels.filter(level => level.player === player && level.tries);
walls.push(...reportTries('2 s a tap', tried('slow')), ...reportTries('events, 1.6 s a tap', tried('leisurely')));
walls.push(...reportBoxes(levels.filter(({ box }) => box)));
reportThirdStars(played('average', 3));
console.log(`Longest row of levels without a new dish: ${await longestStretchWithoutNewDish()}`);
if (early.length || walls.length) process.exitCode = 1;
