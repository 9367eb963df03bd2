// The script of the bakery, a small kitchen for tests and benchmarks. art/kitchen_scripts.test.mjs checks that its CF9.json
// is what this compiles to.
const holds = [0, 0];

export default {
    devices: [
        { id: 10, name: 'bowl' },
        { id: 20, name: 'oven', holds },
        { id: 30, name: 'plates', holds },
        { id: 40, name: 'jam_pot' },
        { id: 41, name: 'cream_pot' },
        { id: 42, name: 'nut_pot' }, // from level 2 on
        { id: 45, name: 'iron', holds },
        { id: 50, name: 'churn', holds },
        { id: 55, name: 'jar', holds },
        { id: 60, name: 'tin' },
        { id: 70, name: 'baker' }, // the travelling cook, who serves the oven
    ],
    foods: 'dough loaf coal bun jam jam_bun milk ice puddle cookie waffle cream nuts full_waffle crumbs'
        .split(' ')
        .map((name, index) => ({ id: 101 + index, name })),

    script: `
        ice lasts 6 s, then becomes puddle
        cookie stacks to 3/4/5 by jar
        waffle takes the sides cream, nuts
        the side nuts needs nut_pot
        full_waffle costs as much as waffle, cream, nuts

        on a tap on bowl
            if oven has an idle slot
                throw dough from bowl to oven in 0.3 s
                cook dough on oven for 3/2/1 s into loaf
            else
                point at oven

        on a tap on oven
            if it holds loaf
                if plates has room for bun
                    add bun to plates
                    use it up

        on a tap on jam_pot
            merge jam on plates

        on a tap on iron
            if it is idle
                cook waffle for 1 s
        on a tap on cream_pot
            merge cream on iron
        on a tap on nut_pot
            merge nuts on iron
        always on iron
            if it holds waffle
                if it has the sides cream, nuts
                    turn it into full_waffle

        always on churn
            if it holds puddle
                stop # the player has to clear it away
            else if it is idle
                cook milk for 2 s into ice

        on a tap on tin
            throw cookie from tin to jar in 0.3 s as crumbs
            add 2 cookie to jar
    `,
};
