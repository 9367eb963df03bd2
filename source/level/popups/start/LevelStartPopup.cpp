/*
 * Shows a level before it is played and hands it to the fight controller once the player commits.
 * OnStart sets up what stays the same for the dialog's life, while OnUpdateUI redraws what depends
 * on `data`, so a level swapped in later needs just another OnShow. Both ways to play end in
 * StartRun. With energy at hand the dialog is still open and the loading callback closes it; after
 * a refill offer it is closed already, and only its data is used.
 */
#include "level/popups/start/LevelStartPopup.h"

#include "framework/core/ZQDebug.h"
#include "level/engine/tables/ZQ_FightDataLoader.h"
#include "level/popups/drops/ZQ_ActFightDropContainer.h"
#include "level/popups/event_icons/ZQ_ActFightLeftIcon.h"
#include "level/popups/widgets/EnergyCheck.h"
#include "level/popups/widgets/ZQ_Com_LevelProp.h"
#include "level/popups/widgets/ZQ_Com_PopupBackground.h"
#include "map/root/SMain.h"

namespace
{
struct OpenStartPopup
{
    // Held weakly, so that remembering the popup doesn't keep a closed one alive.
    std::weak_ptr<ZQUIDialog> dialog;
};

// The dialog stays until the loading screen covers it.
void StartRun(const LevelStartPopup::Data& popup, std::vector<Enum_CD0_GConfig_data> boosters,
              std::weak_ptr<ZQUIDialog> dialog = {})
{
    const LevelSetup& level = popup.level;
    const auto [world, kitchen, number, star] = level.place;
    ZQDebug::Log(Format("{0}：{1}-{2}-{3}[{4}] ({5})", popup.startLog, world, kitchen, number, star, popup.number));
    ZQ_FightChoices choices{level.Type(), level.params.isFlagLevel, std::move(boosters), level.row};
    choices.FoodGuideDisableFlag = popup.FoodGuideDisableFlag;
    // The callback owns its copies, because `popup` is only a reference and may be gone by the
    // time loading starts. A default or expired dialog locks to null and is skipped.
    choices.startLoading = [leaveMap = popup.leaveMap, dialog = std::move(dialog)] {
        if (const auto open = dialog.lock()) open->OnClose();
        if (SMain* worldMap = SMain::Find()) worldMap->GetNode().SetActive(false);
        leaveMap();
    };
    TheLevel().StartFight(level.place, choices);
}
} // namespace

Task<std::shared_ptr<ZQ_FightConfig>> LevelStartPopup::LoadKitchen(int worldId, int kitchenId, LevelType type)
{
    // Lives in the coroutine's frame, so the overlay stays up across the co_await and goes when
    // the load ends, even by an exception.
    const ZQUIDialogManager::LoadingGuard overlay;
    co_return co_await ZQ_FightDataLoader::Instance().LoadKitchenData(worldId, kitchenId, type);
}

void LevelStartPopup::Bind(Binder& b)
{
    m_loadout.Bind(b);
    m_loadout.BindBuffs(b, "Bg/BtnGroup/btn_play/Item");
    b.Node("Bg/bg_image", m_PopupBackground);
    b.Node("Bg/title_bg", m_title_image);
    b.Node("Bg/title_bg/text", m_text_level);
    b.Node("Bg/limits_bg", m_limits_bg);
    b.Node("Bg/btn_close/pre", m_pre);
    b.Node("Bg/LimitsGroup", m_levelProp);
    b.Node("activities", m_ActFightDropContainer);
    b.Node("Bg/ActLeft", m_ActLeftContainer);
    b.Button("Bg/btn_close", [this] { OnClose(); }, {.quick = true});
    b.Button("Bg/BtnGroup/btn_play", this, &LevelStartPopup::OnBtn_Play);
}

void LevelStartPopup::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsCloseAni = ZQUIDialogOptionsCloseAni::Default;
}

void LevelStartPopup::OnStart()
{
    // Registers this popup and takes out the previous one in one step. lock() gives null for the
    // first popup and for one already freed; one that is destroyed but still referenced is
    // skipped.
    if (const auto other = std::exchange(Singletons::The<OpenStartPopup>().dialog, weak_from_this()).lock())
        if (!other->IsDestory()) ZQUIDialogManager::OnCloseDialog(other);

    ZQ_FightScreen::SetFightCoinIcon(data.level.Type());
    m_PopupBackground->Init();
    m_PopupBackground->SetImage(m_title_image, m_limits_bg, m_pre);
    m_loadout.Init(BoosterChoice::BeforeLevel);
    m_loadout.Boosters().SetCanBuyAutoSelect(true);
    m_levelProp->Init(&m_loadout.Tips());
}

void LevelStartPopup::OnShow()
{
    ZQ47UIDialog::OnShow();
    OnUpdateUI();
}

void LevelStartPopup::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    if (!IsDestory()) m_ActFightDropContainer->OnShow();
}

void LevelStartPopup::OnUpdateUI()
{
    const LevelSetup& level = data.level;
    m_text_level->OnSetText(data.number, level.place.star);
    m_PopupBackground->OnUpdateUI(level.row, level.Type());
    m_levelProp->OnUpdateUI(level.row);
    m_loadout.OnUpdateUI(level);
    ZQ_ActFightDropContainer::SetBlueLevel(level.params.isBlueLevel);
    m_ActFightDropContainer->OnInit(ZQ_ActFightDropEntryType::PopLevel);
    m_ActLeftContainer->Init(weak_from_this(), level);
}

void LevelStartPopup::OnBtn_Play()
{
    if (EnergyCheck::CanPlay()) return OnStartFight();
    // An event's next run may begin meanwhile, and changes `data`. The popup is closed before the level starts, so its boosters are
    // read now.
    EnergyCheck::OfferRefill([this, self = shared_from_this(), boosters = m_loadout.Boosters().GetStartingItemList()] {
        // `self` keeps the closed popup's object alive until here, so that `data` can be read as
        // late as possible.
        StartRun(data, boosters);
    });
}

// The controller ignores a second start meanwhile.
void LevelStartPopup::OnStartFight()
{
    // Runs before the booster list is read, since a derived popup may give the player an item in
    // it, as ZQ_Popup_Level does.
    OnPlay();
    StartRun(data, m_loadout.Boosters().GetStartingItemList(), weak_from_this());
}
