/*
 * Hooks the season's levels into the general level code: popups, title, icons, start and end of a
 * run, awards and the check before leaving. PrepareRun notes in the run's parameters which rewards
 * a win would bring. These notes are read again when the level starts, when the player is about to
 * give up and when the win is booked, so the three agree. The icon classes show the same rewards
 * beside the start popup.
 */
#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/scene/Scene.h"
#include "events/season/levels/SeasonIcons.h"
#include "events/season/levels/ZQ_Popup_Level_Season.h"
#include "events/season/levels/ZQ_Popup_Lose_Season.h"
#include "events/season/levels/ZQ_Popup_Win_Season.h"
#include "events/season/levels/ZQ_SeasonFightManager.h"
#include "events/season/map/SeasonActivityMapScene.h"
#include "events/season/ranking/SeasonRankingManager.h"
#include "events/season/ranking/SeasonRankingPopup.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/SeasonHarvest.h"
#include "level/popups/event_icons/ZQ_ActFightLeftIcon.h"
#include "level/popups/leave/LeaveChecks.h"
#include "level/popups/pause/LevelTitle.h"
#include "level/popups/win/LevelWin.h"
#include "map/scene/MapGuide.h"
#include "ui/widgets/ZQUIGray.h"

namespace
{
void PrepareRun(ZQ_FightLevelParams& params)
{
    // The hook is asked for other kinds of level too, whose parameters must stay as they are.
    if (params.type != LevelType::Season) return;
    params.NeedAddStarSeasonActivity = TheSeason().NeedAddStar();
    // Kept in the parameters because the start of the level marks the score as consumed. By the
    // time of the win, TheHarvest() could no longer tell whether this run was the one entitled to
    // it.
    params.NeedAddPlacementScore = !TheHarvest().IsPlacementScoreConsumed();
}

// ---- beside the start popup

class ZQ_Popup_LeftIcon_Season final : public ZQ_Popup_LeftIcon
{
    void Init(std::weak_ptr<ZQUIDialog> dialog, PopupDataConfig* act, const LevelSetup& level) override
    {
        ZQ_Popup_LeftIcon::Init(std::move(dialog), act, level);
        // Shows the multiple that the next win in a streak would count with, not the player's
        // score.
        SetSeasonScore(TheSeasonRace().GetUserMultipleLevel());
        m_MutipleTxt->GetNode().SetActive(true);
    }
    void OnActCallback(PopupDataConfig*) override
    {
        // The icon holds its popup weakly, so the popup may be gone already. It is closed before
        // the ranking opens.
        if (const auto dialog = m_Dialog.lock()) dialog->OnClose();
        if (auto* map = Scene::Current().Find<SeasonActivityMapScene>())
            map->OnRankingClicked(); // its button then shows the new rank
        else
            SeasonRankingPopup::Show();
    }
};

class ZQ_Popup_LeftIcon_SeasonStar final : public ZQ_Popup_LeftIcon
{
    bool IsButton() const override { return false; }
};

class ZQ_Popup_LeftIcon_SeasonPlacement final : public ZQ_Popup_LeftIcon
{
    bool IsButton() const override { return false; }
    void Bind(Binder& b) override
    {
        ZQ_Popup_LeftIcon::Bind(b);
        b.Node("guideNode", m_guideNode);
    }
    void Init(std::weak_ptr<ZQUIDialog> dialog, PopupDataConfig* act, const LevelSetup& level) override
    {
        ZQ_Popup_LeftIcon::Init(std::move(dialog), act, level);
        if (TheHarvest().IsPlacementScoreConsumed()) ZQUIGray::SetNodeGray(m_Icon->GetNode()); // until a level is won
        // The amount is shown even when the icon is grey. A run started in that state has
        // NeedAddPlacementScore false, so its win brings none of it.
        SetScore(SeasonWin::PlacementScore);
        // Init doesn't wait for this task, which may have to let several frames pass until the
        // popup has finished its first showing.
        Explain();
    }

private:
    // The lesson's ring stays where it is put, so the popup must have grown to its size.
    Task<> Explain()
    {
        while (!m_Dialog.expired() && m_Dialog.lock()->IsFirstShow()) co_await NextFrame();
        MapGuide::Show(Enum_CD2_1_Guide_gt::SeasonScoreTag, m_guideNode);
    }

    // Where the lesson points. It comes from the prefab in Bind, so Bind has to run before Init
    // starts the lesson.
    Ref<Node> m_guideNode;
};

// ---- what giving up costs

struct ZQ_ActFightConfirmCheck_Season final : ZQ_ActFightConfirmCheck
{
    using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;
    LostItems OnCheckActConfirmLostItem() const override
    {
        const ZQ_FightDataManager* run = TheLevel().FightData();
        // Outside the season, or without a running fight, nothing of the season is at stake.
        if (levelType != LevelType::Season || !run) return {};
        LostItems items;
        // The race's loss takes one of two forms. In a streak it is a single point with the
        // present multiple, whatever was earned so far. Otherwise it is the points earned up to
        // now, and with 0 points there is no such entry.
        if (TheSeasonRace().IsWinstreakMode())
            items.push_back({.Icon = SeasonIcons::RankScore,
                             .Count = 1,
                             .MutipleCount = TheSeasonRace().GetUserMultipleLevel(),
                             .MutipleIcon = true});
        else if (const int points = SeasonWin::PointsOf(*run); points > 0)
            items.push_back({.Icon = SeasonIcons::Coin(), .Count = points, .Greyed = true});
        // These two read the run's own parameters, not the season's present state, so they list
        // what this run would have brought. The placement score, for one, is already marked as
        // consumed by now.
        if (TheLevel().LevelParams().NeedAddStarSeasonActivity)
            items.push_back({.Icon = SeasonIcons::Star, .Count = 1});
        if (TheLevel().LevelParams().NeedAddPlacementScore)
            items.push_back({.Icon = SeasonIcons::PlacementScore, .Count = SeasonWin::PlacementScore, .Greyed = true});
        return items;
    }
    void OnClearActData() const override
    {
        if (TheSeasonRace().IsWinstreakMode()) TheSeasonRace().ResetMultipleLevel();
    }
};
} // namespace

PLUG_IN(SeasonLevels)
{
    // Winning books first and shows afterwards. The popup's data is the booked SeasonWin itself.
    LevelHooks::popups.Add(
        "Season", {.win = LevelWin::BookAndShow<ZQ_Popup_Win_Season>, .lose = LosePopup::Show<ZQ_Popup_Lose_Season>});
    LevelTitle::eventLevels.Add("Season", [] { return TheSeasonLevels().GetUserLevel(); });
    LevelHooks::seasonCoinIcon.Add("Season", SeasonIcons::Coin);
    LevelHooks::goalAvatar.Add("Season", [] { return SeasonIcons::ChefOfRun("ShawarmaAvatar"); });

    LevelHooks::prepareRun.Add("Season", PrepareRun);
    LevelHooks::levelStarted.Add("Season", [] {
        // Consumed at the start, not at the end: a player who loses or leaves has used up the
        // chance. SeasonWin::Book clears the mark, so the run after a win can bring the score
        // again. PrepareRun must have run before this.
        if (TheLevel().LevelParams().NeedAddPlacementScore) TheHarvest().SetPlacementScoreConsumed();
    });
    // The result doesn't matter here. After the reset a normal level is looked up again by the
    // player's number, while an endless one is drawn anew.
    LevelHooks::levelLeft.Add("Season", [](ZQ_FightResultState) {
        if (TheLevel().LevelTypeD() == LevelType::Season) TheSeasonLevels().ResetLevelConfig();
    });
    WinHooks::awards.Add("Season", [] { return WinShow(ZQ_Popup_Win_Season::AddAwards); }); // its popup has booked them

    // Offered while the race is running. The condition is asked through a function, so it follows
    // the state at the time of asking.
    ZQ_ActFightLeftIcon::events.Add("Season", {.rowId = ZQ_ActFightLeftIcon::SeasonRows,
                                               .add = AddLeftIcon<ZQ_Popup_LeftIcon_Season>,
                                               .isOffered = [] { return !TheSeasonRace().IsActivityInValid(); }});
    // The star belongs to the normal levels, so its icon is left out in endless mode. The
    // placement icon below sets no such condition and turns grey instead.
    ZQ_ActFightLeftIcon::seasonExtras.Add(
        "SeasonStar", {.prefab = "Assets/Duviriz/Act_Season/Fight/Prefab/ActIcon_StarLevelLeft.prefab",
                       .add = AddLeftIcon<ZQ_Popup_LeftIcon_SeasonStar>,
                       .isOffered = [] { return !TheSeason().IsEndlessMode(); }});
    ZQ_ActFightLeftIcon::seasonExtras.Add(
        "SeasonPlacement", {.prefab = "Assets/Duviriz/Act_Season/Fight/Prefab/ActIcon_PlacementLevelLeft.prefab",
                            .add = AddLeftIcon<ZQ_Popup_LeftIcon_SeasonPlacement>});
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_Season>("Season");
}
