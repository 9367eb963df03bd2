/*
 * Runs the things a player can touch on the yacht's route. Levels and the start button both take
 * the next level from the data manager and open the same popup, while a box finds its table row by
 * the level set on it in the scene.
 */
#include "events/ladders/yacht/YachtMapItems.h"

#include "events/ladders/yacht/YachtDataManager.h"
#include "events/ladders/yacht/YachtLevelPopups.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(YachtLevelItem);
REGISTER_COMPONENT(YachtGift);
REGISTER_COMPONENT(YachtGiftPosition);
REGISTER_COMPONENT(YachtStartLevel);

// ---- a level

void YachtLevelItem::Bind(Binder& b)
{
    EventLevelItem::Bind(b);
    b.Node("touchNode/flag", _flagIcon);
}

void YachtLevelItem::UpdateView()
{
    EventLevelItem::UpdateView();
    // Levels 5, 10, 15 and 20: the last of each block.
    _flagIcon->SetActive(Level() % Voyage::BlockLength == 0);
}

int YachtLevelItem::NextLevel() const { return TheYacht().LevelToPlay(); }

void YachtLevelItem::OpenLevelPopup()
{
    ZQDebug::Log("YachtLevelItem touched------>");
    ZQ_Popup_Level_Yacht::Show("YachtLevelItem");
}

// ---- a box

void YachtGift::Describe(Description<YachtGift>& is)
{
    is.Also<ZQTouchAbleGameObject>();
    is.Field("level", &YachtGift::RewardLevel);
}

const YachtRewardConfig* YachtGift::Row() const { return TheYacht().GetRewardCfg(RewardLevel); }

void YachtGift::Started()
{
    VoyageGift::Started();
    // A box without a table row stays in the scene; the first test also keeps the second from
    // using null.
    if (Row() && Row()->IsAwardObtained()) GetNode().Destroy();
}

// ---- the start button

void YachtStartLevel::Bind(Binder& b)
{
    b.Node("Text", lvText);
    b.Button("", this, &YachtStartLevel::OnStartButtonClicked);
}

// Only binds. Number and visibility come with UpdateView, which the map scene calls from its own.
void YachtStartLevel::Created() { BindNodeAndEvent(*this, GetNode()); }

void YachtStartLevel::UpdateView()
{
    const int level = TheYacht().LevelToPlay();
    lvText->OnSetText(level);
    // After the last level the number is 21, and the button goes.
    GetNode().SetActive(level <= YachtDataManager::LastLevel);
}

void YachtStartLevel::OnStartButtonClicked() { ZQ_Popup_Level_Yacht::Show("YachtStartLevel"); }
