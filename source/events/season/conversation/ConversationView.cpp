/*
 * Plays a conversation as a growing list of chat rows. StartConversation clears the view, shows
 * the first line and then waits on m_Completed. Each tap copies the left or right template into
 * the list and scrolls to it, and after the last line a tap adds the closing button. That button,
 * the skip button and an empty conversation all end in Complete, which hides the view and releases
 * the waiting caller.
 */
#include "events/season/conversation/ConversationView.h"

#include "engine/animation/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ScrollView.h"
#include "events/season/conversation/ConversationItem.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/registry/Screens.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"

REGISTER_COMPONENT(ConversationView);

namespace
{
Task<> ShowSample()
{
    const auto asset = co_await ZQAsyncLoader::LoadAssetAsync<Template>(ConversationView::Prefab);
    Node& screen = Node::New("Talk", ZQUIDialogManager::DialogParent()); // in place of a season's map
    screen.SetLayer(Layer::UI);
    ZQUIDialogManager::OnUpdateCanvas(&screen.Add<Canvas>());
    // The conversation's task isn't awaited, so the sample counts as shown while the talk is still
    // open.
    asset->Instantiate(&screen).Get<ConversationView>()->StartConversation(
        ConversationDataManager::Instance().GetConversationConfigs("Season_VelkoFair",
                                                                   ConversationDataManager::OpeningTask));
}
// The parent is the node made by ShowSample to carry the canvas; destroying it takes the view
// along.
void HideSample() { Screens::RootWith<ConversationView>()->Parent()->Destroy(); }
} // namespace

PLUG_IN(Conversation)
{
    Screens::Add({.name = "ConversationView",
                  .stage = Screens::Map,
                  .show = ShowSample,
                  .find = Screens::RootWith<ConversationView>,
                  .hide = HideSample,
                  .prefab = ConversationView::Prefab});
}

void ConversationView::Bind(Binder& b)
{
    b.Node("", m_Sprites);
    b.Node("Content/Scroll", m_ScrollRect);
    b.Node("Content/Scroll/Viewport/Content", m_Content);
    b.Node("Content/Prefab", m_Prefab);
    b.Node("Content/Prefab/Left", m_Left);
    b.Node("Content/Prefab/Right", m_Right);
    b.Node("Content/Prefab/btn_finished", m_CompletedButton);
    b.Node("Continue", continueText);
    b.Button("Touch", this, &ConversationView::OnClick, {.quick = true, .scale = false});
    // Taps on the list itself count as well, not only those on the area around it.
    b.Button("Content/Scroll/Viewport", this, &ConversationView::OnClick, {.quick = true, .scale = false});
    b.Button("Content/skip", this, &ConversationView::OnSkip, {.scale = false});
}

Task<> ConversationView::StartConversation(Lines lines)
{
    GetNode().SetActive(true);
    BindNodeAndEvent(*this, GetNode());
    m_Prefab->SetActive(false);
    // Rows and the closing button of an earlier conversation would otherwise stay above the new
    // ones.
    m_Content->DestroyChildren();
    m_lines = std::move(lines);
    m_ShowCompletedButton = false;
    // Must be reset before the first line is shown: without lines ShowConversation completes at
    // once, and a later reset would wipe that out and leave the caller waiting.
    m_Completed = {};
    continueText->SetActive(true);
    ShowConversation(0);
    co_await Completion(m_Completed);
}

void ConversationView::ShowConversation(std::size_t index)
{
    CurrentIndex = index;
    if (index >= m_lines.size()) return Complete();
    const ConversationConfig& line = *m_lines[index];
    Node& row = (line.align_left ? m_Left : m_Right)->GetNode().Copy(m_Content);
    row.SetActive(true);
    ConversationItem& item = *row.Get<ConversationItem>();
    // Init binds the copy's animator, which the play call after it needs.
    item.Init(line, *m_Sprites);
    line.align_left ? item.PlayLeft() : item.PlayRight();
    AdjustPosition();
}

void ConversationView::OnClick()
{
    if (CurrentIndex + 1 < m_lines.size())
        ShowConversation(CurrentIndex + 1);
    else if (!m_ShowCompletedButton)
        ShowCompletedButton();
}

void ConversationView::ShowCompletedButton()
{
    m_ShowCompletedButton = true;
    continueText->SetActive(false);
    Node& button = m_CompletedButton->Copy(m_Content);
    button.SetActive(true);
    ZQUIButton::BindEventTouched(*button.Find("btn"), {this, &ConversationView::Complete});
    AdjustPosition();
}

// The new line must have its place first.
Task<> ConversationView::AdjustPosition()
{
    constexpr float ScrollSeconds = 0.2f;
    co_await EndOfFrame();
    // Starts from wherever the player has scrolled to and ends at 0.
    Tween(*m_ScrollRect)
        .Then(ValueTo([this] { return m_ScrollRect->NormalizedPosition().y; },
                      [this](float y) { m_ScrollRect->SetNormalizedPosition({0, y}); }, 0),
              ScrollSeconds, Ease::InOutQuart);
}

void ConversationView::Complete()
{
    // Hidden first, so whoever awaits the conversation goes on with the view already gone.
    GetNode().SetActive(false);
    m_Completed.Set(true);
}
