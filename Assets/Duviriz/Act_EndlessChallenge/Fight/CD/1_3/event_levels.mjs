// The star-chef show in the pizzeria.
export default {
    kitchen: 'RidurovOzaze_1_3',
    equipment: 2,
    menus: {
        oven: 'margherita, salami lemonade, basil, tricolore lemonade, salami, olives',
        pasta: 'pomodoro, pomodoro lemonade, salami, scampi lemonade, tricolore, pomodoro basil',
        gala: 'rustica marinara, tricolore garden, scampi salami lemonade, marinara lemonade, garden pomodoro, basil olives',
    },
    levels: [
        { seconds: 70, dishes: { from: 9, to: 12 }, pace: 2, menu: 'oven' },
        { guests: 10, coins: { from: 210, to: 280 }, pace: 2, menu: 'oven' },
        { guests: 11, dishes: { from: 12, to: 15 }, pace: 3, menu: 'oven', never: 'any one' },
        { seconds: 80, likes: { from: 6, to: 8 }, pace: 2, menu: 'pasta' },
        { guests: 12, coins: { from: 300, to: 390 }, pace: 3, menu: 'pasta', never: 'any one' },
        { seconds: 80, coins: { from: 260, to: 330 }, pace: 3, menu: 'pasta' },
        { guests: 12, likes: { from: 5, to: 7 }, pace: 1, menu: 'pasta' },
        { guests: 13, dishes: { from: 18, to: 21 }, pace: 1, menu: 'gala', never: 'any one' },
        { seconds: 90, coins: { from: 320, to: 420 }, pace: 3, menu: 'gala' },
        { guests: 15, coins: { from: 610, to: 790 }, pace: 3, menu: 'gala', never: 'any one', hard: true },
    ],
};
