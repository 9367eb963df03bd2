#include "level/popups/win/WinCook.h"

#include "engine/base/Random.h"
#include "level/engine/run/ZQ_FightManager.h"

void WinCook::Describe(Description<WinCook>& is) { is.Field("fireworks", &WinCook::m_fireworks); }
REGISTER_COMPONENT(WinCook);

void WinCook::Created()
{
    m_figure = &GetNode().GetOrAdd<Figure>();
    m_figure->onCompleted = {this, &WinCook::GoOn};
    m_figure->SetAnimation("arrive", /*loop=*/false);
}

void WinCook::Cheer(int stars)
{
    m_stars = stars;
    if (m_fireworks && stars == 3) m_fireworks->SetActive(true);
}

void WinCook::GoOn(const std::string& done)
{
    const bool isWaiting = done == "arrive" || done == "hope";
    const std::string next = !isWaiting ? "idle" : m_stars > 0 ? std::to_string(m_stars) : "hope";
    std::vector<std::string> ways = m_figure->AnimationNames();
    std::erase_if(ways, [&](const std::string& way) { return !way.starts_with(next) || (way == done && way != "hope"); });
    if (ways.empty()) return;
    // The next level's cheer differs from this one's.
    const std::size_t way = isWaiting ? TheLevel().CurrentLevel().level % ways.size() : Random::visuals.Int(0, std::ssize(ways));
    m_figure->SetAnimation(ways[way], /*loop=*/false);
}
