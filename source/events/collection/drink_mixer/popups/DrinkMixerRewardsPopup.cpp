#include "events/collection/drink_mixer/popups/DrinkMixerRewardsPopup.h"

#include "engine/base/Format.h"
#include "engine/ui/Layout.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "events/collection/drink_mixer/DrinkMixerManager.h"
#include "events/collection/drink_mixer/popups/DrinkMixerPopup.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ScheduleHooks.h"
#include "ui/binding/ZQUIButton.h"

REGISTER_DIALOG(DrinkMixerRewardsPopup);
REGISTER_COMPONENT(DrinkMixerProgressBar);
REGISTER_COMPONENT(DrinkMixerRwardItemView);

// ---- small parts

void DrinkMixerProgressBar::Started() { UpdateProgress(TheMixer().GetCurrentUserLevel()); }

void DrinkMixerProgressBar::UpdateProgress(int currentLevel)
{
    for (Node* level : GetNode().Children()) level->SetActive(std::atoi(level->Name().c_str()) < currentLevel);
}

// ---- a card

void DrinkMixerRwardItemView::Bind(Binder& b)
{
    b.Node("dot/level", m_levelText);
    b.Node("content/propsItem", m_propItem);
    b.Node("content/finalBox", m_finalGiftBox);
    b.Node("content/card_normal", m_normalNode);
    b.Node("content/card_final", m_finalNode);
    b.Node("content/mask", m_obtainedNode);
    b.Node("dot/bg_begin", m_dotBegin);
    b.Node("dot/bg_normal", m_dotNormal);
    b.Node("dot/bg_end", m_dotEnd);
    b.Node("dot/purple", m_dotPurple);
    b.Node("dot/green", m_dotGreen);
    b.Node("dot/light", m_dotLight);
    b.Node("dot/bg_final", m_dotFinal);
    b.Node("lock", m_lockNode);
    b.Node("tipPosition", m_tipNode);
    b.Button("content", this, &DrinkMixerRwardItemView::OnItemTouched, {.scale = false});
}

void DrinkMixerRwardItemView::SetData(const DrinkMixerConfig& config, Place place,
                                      Action<DrinkMixerRwardItemView*> touched)
{
    const bool isFinal = config.colors.empty(), isObtained = config.isAwardAvailable();
    BindNodeAndEvent(*this, GetNode());
    m_config = &config;
    if (isFinal) m_touched = std::move(touched);
    GetNode().Find("content")->Get<ZQUIButton>()->SetEnabled(isFinal); // the others show all that they hold
    m_levelText->SetText(std::to_string(config.level));
    m_levelText->GetNode().SetActive(!isFinal);
    for (const auto& [node, isShown] : std::initializer_list<std::pair<Node*, bool>>{
             {m_normalNode, !isFinal},
             {&m_propItem->GetNode(), !isFinal},
             {m_finalNode, isFinal},
             {m_finalGiftBox, isFinal},
             {m_dotFinal, isFinal},
             {m_obtainedNode, isObtained},
             {m_dotGreen, isObtained},
             {m_dotPurple, !isObtained},
             {m_lockNode, !isObtained},
             {m_dotBegin, config.level == 1},
             {m_dotNormal, config.level != 1 && place == Place::Inside},
             {m_dotEnd, config.level != 1 && place == Place::Last},
             {m_dotLight, config.level == TheMixer().GetCurrentUserLevel()},
         })
        node->SetActive(isShown);
    if (!isFinal) m_propItem->SetReward(config.GetRewardData());
}

void DrinkMixerRwardItemView::OnItemTouched() { m_touched(this); }

// ---- the popup

Task<> DrinkMixerRewardsPopup::Show() { co_await ZQUIDialogManager::ShowDialog<DrinkMixerRewardsPopup>(); }

Task<> DrinkMixerRewardsPopup::SetStage()
{
    for (int level = TheMixer().GetCurrentUserLevel(); level < 6; level++) TheMixer().IncreaseUserLevel();
    co_return;
}

void DrinkMixerRewardsPopup::Bind(Binder& b)
{
    b.Node("Bg/ScrollView", m_scrollRect);
    b.Node("Bg/ScrollView/Viewport/Content/awards", m_awardContent);
    b.Node("Bg/timeLimited/time_text", m_countDownText);
    b.Node("Bg/RewardItemView", m_cardTemplate);
    b.Node("Bg/bar/front", m_progress);
    b.Node("Bg/bar/propsItem", m_barRewardItem);
    b.Node("Bg/bar/txt_progress", m_progressText);
    b.CloseButton("Bg/btn_close", this);
    b.Button("Bg/btn_descri", [] { DrinkMixerTips::ShowTips(); });
    b.Button("Bg/btn_start", this, &DrinkMixerRewardsPopup::OnStartBtnClicked);
    b.TouchMask("", [] { ZQCommonRewardTips::HideTips(); });
}

void DrinkMixerRewardsPopup::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsShow = ZQUIDialogOptionsShow::Default;
    OptionsCloseAni = ZQUIDialogOptionsCloseAni::Default;
}

void DrinkMixerRewardsPopup::OnStart()
{
    ShowCards();
    if (const DrinkMixerConfig* row = TheMixer().GetCurrentMixConfig())
        m_barRewardItem->SetReward(row->GetRewardData());
    m_progressText->SetText(Format("{0}/{1}", TheMixer().GetCurrentUserLevel() - 1, TheMixer().RewardConfigs().size()));
    if (!TheMixer().Row()) return;
    m_countdown = ZQTimeSystem::OpenCountdown(
        TheMixer().Row()->GetLeftCountDownTime(), [this] { OnClose(); }, ZQTimeSystem::WriteTo(*m_countDownText),
        GetNode());
}

// Begins with the first level that is still to be won in the middle.
void DrinkMixerRewardsPopup::ShowCards()
{
    const auto& rows = TheMixer().RewardConfigs();
    float width = 0;
    for (const DrinkMixerConfig& row : rows)
    {
        Node& card = m_cardTemplate->Copy(m_awardContent);
        card.SetActive(true);
        card.GetOrAdd<DrinkMixerRwardItemView>().SetData(
            row, &row == &rows.back() ? DrinkMixerRwardItemView::Place::Last : DrinkMixerRwardItemView::Place::Inside,
            {this, &DrinkMixerRewardsPopup::OnRewardItemTouched});
        width += card.Size().x;
    }
    Node& content = *m_scrollRect->Content();
    content.SetSize({width, content.Size().y});
    m_awardContent->Get<Layout>()->Rebuild();
    const auto next = std::ranges::find_if_not(rows, &DrinkMixerConfig::isAwardAvailable);
    if (next != rows.end())
        m_scrollRect->CenterOn(*m_awardContent->Children()[static_cast<std::size_t>(next - rows.begin())]);
}

void DrinkMixerRewardsPopup::OnRewardItemTouched(DrinkMixerRwardItemView* card)
{
    ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerRight, card->GetTipPosition(),
                                       card->Config().GetRewardData());
}

// The event's page goes too: it would cover the way.
void DrinkMixerRewardsPopup::OnStartBtnClicked()
{
    PopupManager::Instance().ClearAllPopup();
    OptionsClose = ZQUIDialogOptionsClose::CloseAll;
    OnClose(ScheduleHooks::LeadToWorldLevel);
}
