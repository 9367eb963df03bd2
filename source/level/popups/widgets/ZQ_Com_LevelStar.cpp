/*
 * Draws a three-star track from the grade about to be played: won stars, the next one, and the
 * rewards still ahead. Init must bind the nodes before the first update.
 */
#include "level/popups/widgets/ZQ_Com_LevelStar.h"

#include "engine/base/Format.h"
#include "engine/scene/ComponentClass.h"
#include "map/progress/MapLevelConfig.h"

REGISTER_COMPONENT(ZQ_Com_LevelStar);

void ZQ_Com_LevelStar::Bind(Binder& b)
{
    b.Node("bg", m_Star_bg);
    b.Node("bg1", m_Star_bg1);
    for (int grade = 1; Star & place : m_stars)
    {
        const std::string path = Format("star{0}/", grade++);
        b.Node(path + "star", place.star);
        b.Node(path + "key", place.key);
        b.Node(path + "diamond", place.diamond);
        b.Node(path + "next", place.next);
    }
}

void ZQ_Com_LevelStar::OnUpdateUI(int star, const MapLevelConfig* mapLevelConfig)
{
    // A missing config becomes a default one, so the reward tests below need no null check.
    const MapLevelConfig level = mapLevelConfig ? *mapLevelConfig : MapLevelConfig();
    const int keys[] = {level.key_count_lv1, level.key_count_lv2, level.key_count_lv3};
    const int diamonds[] = {0, level.diamond_lv2, level.diamond_lv3}; // the first star's aren't announced
    // Playing for grade 3 means two stars are won; grades 0 and 1 both give none.
    const int won = std::clamp(star - 1, 0, 2);

    m_Star_bg1->SetActive(won > 0);
    // Two won stars fill the whole track and one fills half of it.
    m_Star_bg1->SetSize({m_Star_bg->Size().x * static_cast<float>(won) / 2, m_Star_bg1->Size().y});
    for (int index = 0; const Star& place : m_stars)
    {
        const bool isWon = index < won;
        place.star->SetActive(isWon);
        place.next->SetActive(index == won);
        place.key->SetActive(!isWon && keys[index] > 0);
        // A star that brings a key shows the key alone, even if it brings diamonds too.
        place.diamond->SetActive(!isWon && keys[index] < 1 && diamonds[index] > 0);
        index++;
    }
}
