// The star-chef show in the diner: ten levels, each of which asks for something else.
export default {
    kitchen: 'RidurovOzaze_1_2',
    equipment: 2,
    menus: {
        rehearsal: 'tomato, burger, tomato shake, burger shake',
        lunch: 'tomato shake, burger fries, tomato tomato, lettuce shake, shake, both',
        show: 'both fries shake, lettuce fries, tomato tomato, both shake, burger fries, lettuce shake',
    },
    levels: [
        { guests: 8, coins: 150, pace: 2, menu: 'rehearsal' },
        { seconds: 70, dishes: 12, pace: 2, menu: 'rehearsal' },
        { guests: 10, likes: 7, pace: 2, menu: 'lunch' },
        { guests: 10, coins: 230, pace: 2, menu: 'lunch', never: 'Burnt' },
        { seconds: 80, coins: 260, pace: 3, menu: 'lunch' },
        { guests: 12, dishes: 18, pace: 3, menu: 'show', never: 'Trash' },
        { seconds: 80, likes: 6, pace: 3, menu: 'lunch' },
        { guests: 12, coins: 300, pace: 3, menu: 'show', never: 'Angry' },
        { seconds: 90, dishes: 20, pace: 3, menu: 'show' },
        { guests: 14, coins: 430, pace: 3, menu: 'show', hard: true },
    ],
};
