// What a tap does in the sushi bar. source/level/engine/scripted/README.md describes the language.

// The cat comes to whatever cooks on the board.
const toTheBoard = (tray, whole, cut) => `
    on a tap on ${tray}
        if board can catch ${whole}
            throw ${whole} from ${tray} to board in 0.3 s
            cook ${whole} on board for 4/3/2 s into ${cut}
`;

const toTheTeppan = (bowl, raw, done) => `
    on a tap on ${bowl}
        if teppan can catch ${raw}
            throw ${raw} from ${bowl} to teppan in 0.3 s
            cook ${raw} on teppan for 6/5/4 s into ${done}
`;

// Foods in the air take no room, so another one may land first. Crumbs keep the place free for a portion that must go back.
const toss = (from, done, dish, to) => `
    on a tap on ${from}
        if it holds ${done}
            if ${to} can catch ${dish}
                turn it into crumbs
                throw ${dish} from ${from} to ${to} in 0.35 s
                if ${to} has room for ${dish}
                    put ${dish} on ${to}
                    use it up
                else
                    turn it into ${done}
`;

const fish = name => `
    ${name}_slices lasts 14/18/22 s by board, then becomes stale_slices
    ${toTheBoard(`${name}_tray`, `${name}_fillet`, `${name}_slices`)}
    on a tap on board
        if it holds ${name}_slices
            if merge ${name}_topping on getas
                use it up
            else if getas has room
                point at rice_tub
`;

export const script = `
    on a tap on rice_tub
        if getas can catch rice
            throw rice from rice_tub to getas in 0.25 s
            put rice on getas
    ${fish('salmon')}
    ${fish('tuna')}
    on a tap on avocado_bowl
        merge avocado on getas
    ${toTheBoard('roll_tray', 'roll', 'cut_roll')}
    ${toss('board', 'cut_roll', 'maki', 'getas')}
    ${toTheTeppan('prawn_bowl', 'prawns_raw', 'prawns_grilled')}
    ${toss('teppan', 'prawns_grilled', 'prawns', 'plates')}
    ${toTheTeppan('noodle_bowl', 'noodles_raw', 'noodles_fried')}
    ${toss('teppan', 'noodles_fried', 'noodles', 'plates')}
`;
