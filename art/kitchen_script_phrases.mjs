// The phrases of a kitchen's script, and the CF9 row that each becomes: [kind, phrase, further columns].
//
// {D1} is a device that goes into p1, {F2} a food, {N3} a number, {S4} seconds; {F2-9} is a list with commas, for p2 to p9.
// What stands in [brackets] may be left out. "it" is the slot on which the script runs.

export const entries = [
    [1, 'always on {D1}[ at level {N2}]'],
    [2, 'on a tap on {D1}[ at level {N2}]'],
];

// After "if". `yes` is the parameter for the first branch; the one after it is for "else".
export const conditions = [
    [100, 'it is idle', { yes: 1 }],
    [101, 'it has cooked', { yes: 1 }],
    [130, 'it holds {F1}', { yes: 2 }],
    [132, 'it holds {N2} of {F1}', { yes: 3 }],
    [140, 'it or a neighbour holds {F1}', { yes: 2 }],
    [150, 'it has the sides {F1-7}', { yes: 8 }],
    [161, 'its mark {N1} is {N2}', { yes: 3 }],
    [102, '{D1} has an idle slot', { yes: 2 }],
    [104, '{D1} is idle', { yes: 2 }],
    [106, '{D1} has room', { yes: 2 }],
    [107, '{D1} has room for {F2}', { yes: 3 }],
    [108, '{D1} can catch {F2}', { yes: 3 }],
    [131, '{D1} holds {F2}', { yes: 3 }],
    [171, '{D1} has room or holds {F2}', { yes: 3 }],
    [120, '{D1} is at level {N2}', { yes: 3 }],
    [121, 'the food {F1} is at level {N2}', { yes: 3 }],
];

// Those with `yes` can also stand after "if". `cooks` names the parameters of the raw food, the time and the result, and
// `here` marks those that cook on the current slot.
export const actions = [
    [501, 'cook {F1} for {S2} s', { cooks: [1, 2], here: true }],
    [513, 'cook {F1} for {S2} s into {F3}', { cooks: [1, 2, 3], here: true }],
    [502, 'cook {F2} on {D1} for {S3} s[ into {F4}]', { cooks: [2, 3, 4] }],
    [562, 'cook it as {F1} for {S2} s[ into {F3}]', { cooks: [1, 2, 3], here: true }],
    [561, 'cook the first slot of {D1} as {F2} for {S3} s[ into {F4}]', { cooks: [2, 3, 4] }],
    [552, 'cook one {F2} on {D1} as {F3} for {S4} s[ into {F5}]', { cooks: [3, 4, 5], yes: 6 }],
    [553, 'cook up to {N6} {F2} on {D1} as {F3} for {S4} s[ into {F5}]', { cooks: [3, 4, 5], yes: 7 }],
    [554, 'cook one {F2} on {D1} as {F3} for {S4} s[ into {F5}], or put {F6}', { cooks: [3, 4, 5], yes: 7 }],
    [571, 'throw {F2} from {D1} to {D4} in {S5} s[ as {F3}]'],
    [509, 'add [{N3} ]{F2} to {D1}', { p3: 1 }],
    [550, 'put {F3} on {D1}'],
    [551, 'merge {F2} on {D1}[, or put {F3}]', { yes: 4 }],
    [507, 'turn it into [{N2} ]{F1}', { p2: 1 }],
    [508, 'turn the first slot of {D1} into [{N3} ]{F2}', { p3: 1 }],
    [510, 'turn every {F2} on {D1} into [{N4} ]{F3}', { p4: 1 }],
    [512, 'turn one {F2} on {D1} into [{N4} ]{F3}', { p4: 1 }],
    [503, 'use it up'],
    [520, 'take {N1} off it'],
    [504, 'take one off each slot of {D1}'],
    [506, 'take the oldest [{N3} ]{F2} off {D1}', { p3: 1 }],
    [523, 'take {N3} {F2} off {D1}'],
    [522, 'take {N2} off {D1}'],
    [521, 'take {N2} off the back of {D1}'],
    [505, 'empty {D1}'],
    [511, 'set mark {N3} to {N4} on [{F2} on ]{D1}'],
    [592, 'make it ready'],
    [591, 'make {D1} ready'],
    [572, 'animate {D1} for {S2} s'],
    [595, 'point at {D1}'],
];

// `byLevel` names the parameters of a level and of its value: "3/4/5" becomes three rows.
// Six kinds need no phrase: 9003 has no effect; the compiler marks each scripted device, in place of 9006; 9012 and 9013 are
// "stacks to 1/2/3 by"; and 9021 and 9024 choose among looks that only a hand-written template has.
export const settings = [
    [9002, '{D1} answers as a whole'],
    [9004, '{D1} passes taps to {D2}'],
    [9005, '{D1} bounces with {D2}'],
    [9015, '{F1} stacks to {N4} by {D2}', { byLevel: [3, 4] }],
    [9014, '{F1} stacks to {N4} by the food {F2}', { byLevel: [3, 4] }],
    [9081, '{F1} lasts {S2} s[, then becomes {F3}]'],
    [9083, '{F1} lasts {S4} s by {D2}[, then becomes {F5}]', { byLevel: [3, 4] }],
    [9082, '{F1} lasts {S4} s by the food {F2}[, then becomes {F5}]', { byLevel: [3, 4] }],
    [9041, '{F1} takes the sides {F2-9}'],
    [9072, 'the side {F1} needs {D2-6}'],
    [9071, '{F1} costs as much as {F2-9}'],
    [9061, '{F1} is served as {F2}'],
    [9051, '{F1} is no step towards a larger dish'],
    [9031, '{F1} is drawn with the parts of {F2}'],
    [9022, '{F1} looks like {F3}[ at level {N4}]'],
    [9023, '{D1} looks like its level {N4} while {F2} is at level {N3}'],
];
