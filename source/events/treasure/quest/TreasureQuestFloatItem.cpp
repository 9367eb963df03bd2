/*
 * Leads a tap to the quest's main page, or to its popup while the quest isn't opened, and sets
 * what the icon shows.
 */
#include "events/treasure/quest/TreasureQuestFloatItem.h"

#include "engine/ui/Text.h"
#include "events/treasure/quest/TreasureQuestManager.h"
#include "events/treasure/quest/page/TreasureQuestMainPage.h"
#include "events/treasure/quest/page/TreasureQuestPopup.h"

REGISTER_COMPONENT(TreasureQuestFloatItem);

void TreasureQuestFloatItem::SimulatedTouch()
{
    if (TreasureQuestManager::IsTreasureQuestOpened())
        TreasureQuestMainPage::Show();
    else
        TreasureQuestPopup::Show();
}

void TreasureQuestFloatItem::Bind(Binder& b)
{
    RemotePackFloatItem::Bind(b);
    b.Node("time_bg/finishText", _finishText);
    b.Node("time_bg/startText", _startText);
}

void TreasureQuestFloatItem::UpdateItem(PopupDataConfig& config)
{
    constexpr int WorthADot = 2;
    RemotePackFloatItem::UpdateItem(config);
    // Being over wins over being opened, so exactly one of the finish text, the start text and the
    // countdown is active.
    const bool isOver = TreasureQuestManager::IsOver(), isOpened = TreasureQuestManager::IsTreasureQuestOpened();
    _finishText->SetActive(isOver);
    _startText->SetActive(!isOver && !isOpened);
    m_itemCountDownText->GetNode().SetActive(!isOver && isOpened);
    // One pickaxe alone shows no dot.
    ShowRedDot(TreasureQuestManager::GetPickaxeCount() >= WorthADot);
}
