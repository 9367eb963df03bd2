/*
 * Introduces a season, either as a trailer or as a running event with a countdown and a play
 * button. Show picks the season's prefab and binds the schedule row; OnStart settles the mode,
 * which OnDataAssigned relies on. The play button leads to the season's map.
 */
#include "events/season/popups/SeasonActivityPopup.h"

#include "engine/ui/Text.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/Seasons.h"
#include "map/root/SceneSwitcher.h"
#include "popups/schedule/PopupDataConfig.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(SeasonActivityPopup);

Task<> SeasonActivityPopup::SetStage()
{
    TheSeason().SetCurrentSeasonActivityName("Season_VelkoFair");
    co_return;
}

Task<> SeasonActivityPopup::Show(const PopupDataConfig& row)
{
    // A trailer row carries no season name that could lead to a prefab, so the current season's is
    // used.
    const std::string season =
        row.resourceName == Seasons::Trailer ? TheSeason().CurrentSeasonActivityName() : row.resourceName;
    const auto popup =
        co_await ZQUIDialogManager::ShowDialog<SeasonActivityPopup>(Seasons::PrefabOf(season, "MainPopup") + ".prefab");
    BindOutsideQueue(popup, row.resourceName.c_str(), {});
}

void SeasonActivityPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/btn_play", _btnPlay);
    b.Node("Bg/timeLimited", _timeRoot);
    b.Node("Bg/timeLimited/time_text", _countDownText);
    b.Node("Bg/trailer", _trailerNode);
    b.Node("Bg/trailer/des", _trailerDesText);
    b.Node("Bg/title", _titleText);
    b.Button("Bg/btn_play", this, &SeasonActivityPopup::OnPlayBtnClicked);
}

void SeasonActivityPopup::OnStart()
{
    constexpr int TrailerTitle = 9305001, TrailerText = 9305076;
    PopupBase::OnStart();
    // The mode is read once and kept, so the nodes, the title and the countdown agree for as long
    // as the popup is open.
    m_isTrailer = TheSeason().IsTrailerMode();
    _trailerNode->SetActive(m_isTrailer);
    for (const Ref<Node>& node : {_btnPlay, _timeRoot}) node->SetActive(!m_isTrailer);
    if (m_isTrailer) _trailerDesText->OnSetLanCfgId(TrailerText);

    const SeasonInfo* season = Seasons::Find(TheSeason().CurrentSeasonActivityName());
    // A trailer has its own title. Otherwise the season's entry gives it, and a season that isn't
    // found falls back to id 0 instead of following a null pointer.
    _titleText->OnSetLanCfgId(m_isTrailer ? TrailerTitle : season ? season->title : 0);
    // A trailer doesn't count as displayed, so the popup still comes up when the season itself
    // runs. Once this is set, the icon on the world map skips the popup.
    if (!m_isTrailer) TheSeason().SetSeasonActivityPopupDisplayed(true);
}

void SeasonActivityPopup::OnDataAssigned()
{
    if (!m_isTrailer) CountDownOn(*_countDownText);
}

void SeasonActivityPopup::OnPlayBtnClicked()
{
    // The dialogs are closed before the switch to the season's scene begins.
    ZQUIDialogManager::OnCloseAllDialog();
    SceneSwitcher::LoadingEventScene("Season");
}
