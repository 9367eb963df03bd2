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
        { seconds: 70, dishes: 11, pace: 2, menu: 'oven' },
        { guests: 10, coins: 250, pace: 2, menu: 'oven' },
        { guests: 11, dishes: 14, pace: 3, menu: 'oven', never: 'Burnt' },
        { seconds: 80, likes: 8, pace: 2, menu: 'pasta' },
        { guests: 12, coins: 350, pace: 3, menu: 'pasta', never: 'Trash' },
        { seconds: 80, coins: 300, pace: 3, menu: 'pasta' },
        { guests: 12, likes: 7, pace: 1, menu: 'pasta' },
        { guests: 13, dishes: 20, pace: 1, menu: 'gala', never: 'Angry' },
        { seconds: 90, coins: 380, pace: 3, menu: 'gala' },
        { guests: 15, coins: 720, pace: 3, menu: 'gala', never: 'Burnt', hard: true },
    ],
};
