/*
 * Drives the cook's figure as a chain: when an animation completes, GoOn picks the next one from
 * its name and the stars that have come. Cheer doesn't interrupt, so the running animation plays
 * out first.
 */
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
    if (m_stars == 0) return m_figure->SetAnimation("hope", /*loop=*/false);
    const bool hasCheered = done != "arrive" && done != "hope";
    const std::string next = hasCheered ? "idle" : std::to_string(m_stars);
    std::vector<std::string> ways = m_figure->AnimationNames();
    // With 2 stars, "2_skip" stays and names that start otherwise go. The one just done goes too,
    // and if none is left the chain ends.
    std::erase_if(ways, [&](const std::string& way) { return !way.starts_with(next) || way == done; });
    if (ways.empty()) return;
    // Two levels in a row are cheered in different ways.
    const int count = static_cast<int>(ways.size());
    // Of three cheers, level 7 takes index 1 and level 8 index 2.
    const int way = hasCheered ? Random::visuals.Int(0, count) : TheLevel().CurrentLevel().level % count;
    m_figure->SetAnimation(ways[way], /*loop=*/false);
}
