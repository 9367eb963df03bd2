// The first kitchen upgrades: the pan and the plates before level 5, the batter before level 6.

#include "level/popups/start/ZQ_Popup_Level.h"
#include "level/popups/upgrades/ZQ_Popup_Upgrade.h"
#include "map/progress/MapDataManager.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "tutorial/lessons/popups/PopupStep.h"

namespace
{
constexpr int Pan = 30, Plates = 40, Batter = 50;
constexpr int LevelOfPan = 5, LevelOfBatter = 6;

constexpr int TaughtStars = 1; // of an upgrade, before its lesson has sold the next one

// From the start popup to the upgrade screen, which then goes on with its own lesson.
template <Guide guide, int level>
class OpenUpgrades : public PopupStep<ZQ_Popup_Level>
{
public:
    static bool OnCheck(ZQ_Popup_Level& popup)
    {
        // The last number is the star: with level 5 this matches {1, 1, 5, 1}, but not the same
        // level played for its second star.
        return popup.data.level.place == ZQ_FightManager::Level{1, 1, level, 1} && !IsDone(guide) &&
               ZQ_Guide::ShowSync<OpenUpgrades>(popup);
    }

    OpenUpgrades() : PopupStep(guide) {}
    bool PointAtPopup() override { return PointAt(m_popup->m_btn_upgrade, 260); }
    void OnNext() override
    {
        // Saved before the screen opens, so a lesson that starts there finds this one already
        // done.
        SaveAsDone();
        m_popup->OnShowUpgrade();
    }
};

// Points at the upgrade screen.
class UpgradeStep : public PopupStep<ZQ_Popup_Upgrade>
{
protected:
    UpgradeStep(Guide guide, int upgrade) : PopupStep(guide), m_upgrade(upgrade) {}

    // Static, because the OnCheck functions ask before any step exists. Null when the screen is
    // destroyed or has no such upgrade.
    static ZQ_Popup_UpgradeItem* Cell(const ZQ_Popup_Upgrade& screen, int upgrade)
    {
        return screen.IsDestory() ? nullptr : screen.GetUpgradeItemById(upgrade);
    }
    // The upgrade is for sale, and the level that teaches it is reached.
    static bool IsDue(const ZQ_Popup_Upgrade& screen, int upgrade, int level)
    {
        // The player's progress counts as well as the screen's kitchen: once the latest level is
        // 6, Pan and Plates with their level 5 are no longer due, but Batter is.
        const LevelPlace latest = MapDataManager::Instance().GetLatestPlace();
        const bool isThere = screen.data.level.worldId == 1 && screen.data.level.kitchenId == 1 && latest.world == 1 &&
                             latest.kitchen == 1 && latest.level == level;
        return isThere && IsForSale(screen, upgrade);
    }
    static bool IsForSale(const ZQ_Popup_Upgrade& screen, int upgrade)
    {
        const ZQ_Popup_UpgradeItem* cell = Cell(screen, upgrade);
        // A cell with 0 or 1 stars is still for sale, one with 2 is not, and a missing cell counts
        // as not for sale.
        return cell && cell->GetItemStar() <= TaughtStars;
    }

    ZQ_Popup_UpgradeItem* Cell() const { return Cell(*m_popup, m_upgrade); }
    void Select() const
    {
        if (ZQ_Popup_UpgradeItem* cell = Cell()) cell->OnSelect();
    }
    bool HasCell() { return Cell() || ErrorStop("找不到升级物"); }

private:
    int m_upgrade;
};

template <Guide guide, int upgrade, int millisecondsUntilShown, class Next>
struct ShowDetails : UpgradeStep
{
    ShowDetails() : UpgradeStep(guide, upgrade) {}
    Task<> OnShow(ZQ_Guide& guideView) override
    {
        // The order matters: selecting brings up the details, the delay gives them time to appear,
        // and only then does the base step look for its targets.
        Select();
        co_await Delay(millisecondsUntilShown);
        co_await UpgradeStep::OnShow(guideView);
    }
    bool PointAtPopup() override
    {
        AddTarget(m_popup->m_DetailContent, ZQ_GuideTargetType::RoundedRect, 180, 180, /*autoSize=*/true);
        // The hole is for the panel, but without the cell the step stops, since the purchase that
        // follows needs it.
        return HasCell();
    }
    void OnNext() override { ShowNext<Next>(); }
};

// The purchase always succeeds: it costs no more coins than the player has.
template <Guide guide, int upgrade, int diameter = 260>
struct BuyUpgrade : UpgradeStep
{
    BuyUpgrade() : UpgradeStep(guide, upgrade) {}
    Task<> OnShow(ZQ_Guide& guideView) override
    {
        constexpr int UntilDetailsShow = 100;
        co_await Delay(UntilDetailsShow);
        co_await UpgradeStep::OnShow(guideView);
    }
    bool PointAtPopup() override { return HasCell() && PointAt(m_popup->m_UpgradeBtnCost, diameter); }
    // No upgrade is passed, so this relies on the selection made by the step before: ShowDetails
    // selects in OnShow, ZQ_Guide_170 in OnNext.
    void OnNext() override { m_popup->OnUpgradeGuide(); }
};

// The same, with a hole for the upgrade itself.
template <Guide guide, int upgrade>
struct BuyShownUpgrade : BuyUpgrade<guide, upgrade>
{
    bool PointAtPopup() override
    {
        // The base call comes first because its HasCell check guards the use of Cell() after it.
        return BuyUpgrade<guide, upgrade>::PointAtPopup() && this->PointAt(this->Cell()->LinkedObject(), 260);
    }
};
} // namespace

using ZQ_Guide_180 = BuyShownUpgrade<Guide::UpgradeCrepePlate, Plates>;

// The plates' half of the level 5 lesson. It follows the pan's purchase through ZQ_Guide_162, or
// starts from OnCheck when the screen is opened while Plates is still due.
class ZQ_Guide_170 final : public UpgradeStep
{
public:
    static bool OnCheck(ZQ_Popup_Upgrade& screen)
    {
        // The stars take the place of IsDone: the lesson can come again until Plates has its
        // second star or the player's latest level is no longer 5.
        return IsDue(screen, Plates, LevelOfPan) && ZQ_Guide::ShowSync<ZQ_Guide_170>(screen);
    }

    ZQ_Guide_170() : UpgradeStep(Guide::LeftCrepePlate, Plates) {}
    bool PointAtPopup() override { return HasCell() && PointAt(Cell()->LinkedObject(), 260); }
    void OnNext() override
    {
        // Must come before the next step, which buys without selecting anything itself.
        Select();
        ShowNext<ZQ_Guide_180>();
    }
};

struct ZQ_Guide_162 final : BuyShownUpgrade<Guide::UpgradeCrepeMachine, Pan>
{
    void OnNext() override
    {
        BuyShownUpgrade::OnNext();
        // Only the stars are asked here, as the pan's lesson has already checked kitchen and
        // level. If the screen is gone, IsForSale is false and the chain ends.
        if (IsForSale(*m_popup, Plates)) ShowNext<ZQ_Guide_170>();
    }
};

struct ZQ_Guide_160 final : ShowDetails<Guide::DishAttributes, Pan, 50, ZQ_Guide_162>
{
    static bool OnCheck(ZQ_Popup_Upgrade& screen)
    {
        // Once this step is done it doesn't return, even if Pan still has one star. The lessons
        // for Plates and Batter go by stars and level alone.
        return !IsDone(Guide::DishAttributes) && IsDue(screen, Pan, LevelOfPan) &&
               ZQ_Guide::ShowSync<ZQ_Guide_160>(screen);
    }
};

using ZQ_Guide_223 = BuyUpgrade<Guide::ConfirmBatterUpgrade, Batter, 280>;

struct ZQ_Guide_221 final : ShowDetails<Guide::DishCoinAttribute, Batter, 100, ZQ_Guide_223>
{
    static bool OnCheck(ZQ_Popup_Upgrade& screen)
    {
        return IsDue(screen, Batter, LevelOfBatter) && ZQ_Guide::ShowSync<ZQ_Guide_221>(screen);
    }
};

using ZQ_Guide_150 = OpenUpgrades<Guide::FirstUpgradeButton, LevelOfPan>;
using ZQ_Guide_220 = OpenUpgrades<Guide::SecondUpgradeButton, LevelOfBatter>;

PLUG_IN(UpgradeLessons)
{
    // The first two lessons belong to the start popup and only lead to the upgrade screen. The
    // other three start on that screen, however the player got there.
    ZQ_Popup_Level::guides.Add("150", ZQ_Guide_150::OnCheck);
    ZQ_Popup_Level::guides.Add("220", ZQ_Guide_220::OnCheck);
    ZQ_Popup_Upgrade::guides.Add("160", ZQ_Guide_160::OnCheck);
    ZQ_Popup_Upgrade::guides.Add("170", ZQ_Guide_170::OnCheck);
    ZQ_Popup_Upgrade::guides.Add("221", ZQ_Guide_221::OnCheck);
}
