#include "level/view/kitchen/FoodHop.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/time/Clock.h"
#include "level/engine/cooking/ZQ_Food.h"
#include "level/view/kitchen/ZQ_MonoFood.h"

#include <algorithm>

// Without the upgrade level, as in "bun_bottom_2": the half bun of an empty plate may be of another level than the burger's.
static std::string PictureOf(const SpriteRenderer& sprite)
{
    const std::string name = sprite.GetSprite() ? sprite.GetSprite()->Name() : "";
    const std::size_t end = name.find_last_not_of("0123456789");
    return end != std::string::npos && name[end] == '_' ? name.substr(0, end) : name;
}

void FoodHop::Expect(Vec2 away)
{
    if (m_expected) FindTravellers(); // two thumbs in one frame
    m_expected = away;
    m_lying.clear();
    for (const SpriteRenderer* sprite : GetNode().AllBelow<SpriteRenderer>())
        if (std::ranges::count(m_travellers, &sprite->GetNode(), &Traveller::Shown) == 0)
            m_lying.push_back(PictureOf(*sprite));
}

void FoodHop::LateUpdate()
{
    constexpr float Seconds = 0.16f;
    if (m_expected || !std::ranges::all_of(m_travellers, &Traveller::Shown)) FindTravellers();
    for (Traveller& one : m_travellers)
    {
        one.way = std::min(1.0f, one.way + Clock::Delta() / Seconds);
        one.Pose();
        if (one.way == 1) m_lying.push_back(one.picture);
    }
    std::erase_if(m_travellers, [](const Traveller& one) { return one.way == 1; });
    if (m_travellers.empty()) Destroy();
}

// Food was put down, or built anew while it travelled.
void FoodHop::FindTravellers()
{
    const std::vector<Traveller> earlier = std::exchange(m_travellers, {});
    std::vector<std::string> lying = m_lying;
    for (const ZQ_MonoFoodItem* part : GetNode().AllBelow<ZQ_MonoFoodItem>())
        for (const SpriteRenderer* sprite : part->GetNode().AllBelow<SpriteRenderer>())
        {
            const auto rests = std::ranges::find(lying, PictureOf(*sprite));
            const auto travels = std::ranges::find(earlier, &sprite->GetNode(), &Traveller::Shown);
            if (rests != lying.end())
                lying.erase(rests);
            else
                m_travellers.push_back(travels != earlier.end() ? *travels : StartOf(*sprite, earlier));
        }
    m_expected.reset();
}

// What is built anew on its way goes on from where it was: a topping doesn't stop the dish that is still in the air, and neither does a
// booster that bakes it there.
FoodHop::Traveller FoodHop::StartOf(const SpriteRenderer& sprite, const std::vector<Traveller>& earlier) const
{
    Node& node = sprite.GetNode();
    Traveller one{&node, PictureOf(sprite), node.At(), node.Depth()};
    const auto same = std::ranges::find(earlier, one.picture, &Traveller::picture);
    if (same == earlier.end() && m_expected)
    {
        one.away = *m_expected; // it was put down just now
        return one;
    }
    const Traveller& before = same == earlier.end() ? earlier.front() : *same;
    one.away = before.away;
    one.way = before.way;
    return one;
}

// In a low arc, quick at first, and landing from above: a filling drops into its taco, and spaghetti into the colander.
void FoodHop::Traveller::Pose() const
{
    constexpr float Height = 0.5f, InFrontOfTheKitchen = 60, Drop = 0.6f;
    const float left = 1 - way;
    const Vec2 offset = away * (left * left) + Vec2{0, Height * 4 * way * left};
    node->SetAt(restAt + offset / node->Parent()->WorldScale().x);
    node->SetDepth(way < Drop ? restDepth - InFrontOfTheKitchen : restDepth);
}
