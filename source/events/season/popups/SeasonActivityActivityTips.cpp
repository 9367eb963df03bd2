/*
 * Fits the two rule cards to the kind of season: a decoratable one gets the decorating pictures
 * and two texts of its own, any other gets the racing pictures and keeps the prefab's texts.
 */
#include "events/season/popups/SeasonActivityActivityTips.h"

#include "events/season/state/SeasonActivityDataManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(SeasonActivityActivityTips);

Task<> SeasonActivityActivityTips::ShowTips()
{
    co_await ZQUIDialogManager::ShowUntilClosed<SeasonActivityActivityTips>();
}

void SeasonActivityActivityTips::Bind(Binder& b)
{
    CommonIntroduceTips::Bind(b);
    b.Node("Bg/ani/card1/Text", _descriptionText1);
    b.Node("Bg/ani/card2/Text", _descriptionText2);
    b.Node("Bg/ani/card1/decorating", m_decorating1);
    b.Node("Bg/ani/card2/decorating", m_decorating2);
    b.Node("Bg/ani/card1/racing", m_racing1);
    b.Node("Bg/ani/card2/racing", m_racing2);
}

void SeasonActivityActivityTips::OnStart()
{
    constexpr int WinStars = 9305029, SpendStars = 9305030;
    CommonIntroduceTips::OnStart();
    const bool isDecoratable = TheSeason().IsDecoratable();
    // Both pairs are set from the same flag, so each card shows exactly one picture, whichever the
    // prefab had switched on.
    for (const Ref<Node>& picture : {m_decorating1, m_decorating2}) picture->SetActive(isDecoratable);
    for (const Ref<Node>& picture : {m_racing1, m_racing2}) picture->SetActive(!isDecoratable);
    if (!isDecoratable) return; // the template's texts are for the others
    // The texts are set by language id, and only after the base class has started.
    _descriptionText1->OnSetLanCfgId(WinStars);
    _descriptionText2->OnSetLanCfgId(SpendStars);
}
