/*
 * Shows a booked win of the season: the kitchen's emblem, the chef and one row for each kind of
 * reward. The rewards come from the popup's data, which SeasonWin filled, and AddAwards turns them
 * into rows without booking anything.
 */
#include "events/season/levels/ZQ_Popup_Win_Season.h"

#include "engine/ui/Image.h"
#include "events/season/levels/SeasonAwards.h"
#include "events/season/levels/ZQ_SeasonFightManager.h"
#include "ui/widgets/StandIn.h"

REGISTER_COMPONENT(ZQ_Popup_Win_SeasonCoinIcon);
REGISTER_DIALOG(ZQ_Popup_Win_Season);

void ZQ_Popup_Win_SeasonCoinIcon::OnUpdateUI()
{
    const std::string address =
        Format("Assets/Duviriz/Act_Season/Fight/Sprites/{0}/win_icon.png", TheSeasonLevels().FightKitchen());
    Image* image = GetNode().Get<Image>();
    // A kitchen without an emblem of its own keeps the picture that the prefab brings.
    if (image && Sprite::Exists(address)) ZQUIDialog::SetSprite(image, address);
}

void ZQ_Popup_Win_Season::AddAwards(WinAwards& awards)
{
    const auto popup = ZQUIDialogManager::GetDialog<ZQ_Popup_Win_Season>();
    // The open popup is the source of the amounts, so without it there are no rows.
    if (!popup) return;
    const SeasonWin& win = popup->data;
    if (win.hasStar) awards.Add<ZQ_Popup_Win_SeasonScore>(1);
    if (win.hasPlacementScore) awards.Add<ZQ_Popup_Win_SeasonPlacementScore>(SeasonWin::PlacementScore);
    // Ends just the race's part: the star and placement rows above stay.
    if (win.points < 1) return;
    if (win.multiple == 0)
    {
        awards.Add<ZQ_Popup_Win_SeasonCoin>(win.points);
        return;
    }
    // A multiple above 0 marks a streak. The row shows points and multiple apart, such as 1 with a
    // badge of 3, where the race was given 3.
    auto& row = awards.Add<ZQ_Popup_Win_SeasonRankScore>(win.points);
    row.Multiplier = win.multiple;
    row.multiplierBadge = SeasonIcons::MultipleBadge;
}

void ZQ_Popup_Win_Season::Bind(Binder& b)
{
    ZQ_Popup_WinBase::Bind(b);
    b.Node("Bg/ele/coin", m_CoinIcon);
    b.Node("Bg/ele/CharacterLeft/cook", m_chef);
}

void ZQ_Popup_Win_Season::OnStart()
{
    ZQ_Popup_WinBase::OnStart();
    // The emblem doesn't update by itself, so it is asked here, after Bind has found it.
    m_CoinIcon->OnUpdateUI();
    ShowStandIn(m_chef, SeasonIcons::ChefOfRun("ShawarmaGirl_Win"));
}

Task<> ZQ_Popup_Win_Season::OnPlayAwardAnimation()
{
    constexpr int LastLook = 100;
    co_await Delay(LastLook);
    // Hides the rows without destroying them. A row may have gone during the wait, hence the
    // check.
    for (const Ref<ZQ_Popup_Win_Award>& row : AwardItems())
        if (row) row->GetNode().SetActive(false);
}
