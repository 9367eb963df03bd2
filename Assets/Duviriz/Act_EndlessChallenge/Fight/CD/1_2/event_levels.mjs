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
        { guests: 8, coins: { from: 130, to: 160 }, pace: 2, menu: 'rehearsal' },
        { seconds: 70, dishes: { from: 10, to: 13 }, pace: 2, menu: 'rehearsal' },
        { guests: 10, likes: { from: 5, to: 7 }, pace: 2, menu: 'lunch' },
        { guests: 10, coins: { from: 200, to: 250 }, pace: 2, menu: 'lunch', never: 'any one' },
        { seconds: 80, coins: { from: 220, to: 290 }, pace: 3, menu: 'lunch' },
        { guests: 12, dishes: { from: 16, to: 19 }, pace: 3, menu: 'show', never: 'any one' },
        { seconds: 80, likes: { from: 4, to: 6 }, pace: 3, menu: 'lunch' },
        { guests: 12, coins: { from: 260, to: 330 }, pace: 3, menu: 'show', never: 'any one' },
        { seconds: 90, dishes: { from: 18, to: 21 }, pace: 3, menu: 'show' },
        { guests: 14, coins: { from: 370, to: 470 }, pace: 3, menu: 'show', hard: true },
    ],
};
