/*
 * Plays the opening of each pack in turn: tear, deal, turn over, wait for a tap, collect. The
 * collection and the stars change in one go right after the tear, and the later steps only read
 * the drawn cards back from m_cardItemViews and m_exchangeStarList. The latter splits the cards
 * into duplicates and new ones, and has to be filled before the card views are made. Input is
 * blocked except while the page waits for its tap.
 */
#include "events/collection/album/packs/AlbumPackOpening.h"

#include "engine/animation/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Text.h"
#include "events/collection/album/cards/AlbumCardItemView.h"
#include "events/collection/album/cards/AlbumCurrencyStar.h"
#include "events/collection/album/cards/AlbumPackItemView.h"
#include "framework/core/Guarded.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "popups/currency/flights/ZQIconAnimationHelper.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"

REGISTER_COMPONENT(AlbumPackOpening);

namespace
{
using Sound = Enum_CD11_Sounds_gt;

// Bind registers this clip and DealCards plays it, so both must use the same name.
constexpr const char* PackLeaves = "CardPack_out";
} // namespace

void AlbumPackOpening::Bind(Binder& b)
{
    b.Node("", m_packAtlas);
    b.Node("Bg/continue_text", m_continueObject);
    b.Button("Bg/btn_get", this, &AlbumPackOpening::OnGetBtnClicked);
    b.Node("Bg/CardPack", m_packItemView);
    b.Animation("Bg/CardPack", PackLeaves);
    b.Node("Bg/albumIcon", m_albumIcon);
    b.Node("Bg/albumIcon/1", m_albumIcon1);
    b.Node("Bg/albumIcon/2", m_albumIcon2);
    b.Node("Bg/flyContent", m_flyContent);
    b.Node("Bg/content", m_content);
    b.Node("Bg/star_bar", m_albumCurrencyStar);
    b.Node("rowItem", m_rowItem);
    b.Node("CardItem", m_cardTemplate);
    b.Node("starItem", m_starTemplate);
}

// The stock is checked anew before each pack, so a list of three with only two in stock opens two.
// Packs without a config are passed over.
Task<> AlbumPackOpening::Open(AlbumCollectionManager::Packs packs)
{
    const int phase = TheAlbum().GetCurrentAlbumId();
    m_albumIcon1->SetActive(phase == 1);
    m_albumIcon2->SetActive(phase != 1);
    for (const AlbumCollectionManager::Pack pack : packs)
    {
        const AlbumPackConfig* row = TheAlbum().GetPackConfig(pack);
        if (row && TheAlbum().GetPackCount(pack) > 0) co_await OpenPack(*row);
    }
}

Task<> AlbumPackOpening::OpenPack(const AlbumPackConfig& pack)
{
    // The sound is requested before the animation is awaited, so its 0.3 seconds run alongside the
    // tearing.
    constexpr float TearsAfter = 0.3f;
    {
        // Lives to the end of this scope, past the last card's turn. It must be gone before the
        // wait below, or no tap could end that wait.
        const InputBlock block;
        m_albumIcon->SetActive(false);
        m_packItemView->SetData(pack, *m_packAtlas);
        ZQKitchenSoundsManager::Instance().PlaySoundDelay(Sound::AlbumPackTear, TearsAfter);
        co_await m_packItemView->PlayOpenAnimation();
        // The player has the cards and the stars from here on. The rest only shows them.
        const std::vector<int> drawn = TheAlbum().OpenPack(AlbumCollectionManager::Pack{pack.id});
        // The list stays until the next pack; IsOwned reads it at every later step.
        m_exchangeStarList = TheAlbum().ExchangeDuplicates(drawn);
        CreateCardItems(drawn);
        co_await DealCards();
        co_await TurnCards();
    }
    // An empty draw shows no cards, so there is nothing to wait for or to collect.
    if (m_cardItemViews.empty()) co_return;

    m_continueObject->SetActive(true);
    // Begins a fresh wait. The completion set by the tap on the pack before would otherwise let
    // this one through at once.
    m_getTapped = {};
    co_await m_getTapped;
    const InputBlock block;
    co_await CollectCards();
}

// A pack holds a card at most once, so one with a copy to spare was there before.
bool AlbumPackOpening::IsOwned(const Card& card) const
{
    return std::ranges::count(m_exchangeStarList, card->GetCardConfig()->id) > 0;
}

// ---- the cards come out

void AlbumPackOpening::CreateCardItems(const std::vector<int>& cardIds)
{
    constexpr std::size_t MostInOneRow = 5, InARow = 3;
    m_content->DestroyChildren();
    m_cardItemViews.clear();
    // Up to 5 cards share one row; more go in rows of 3, so 7 cards make rows of 3, 3 and 1.
    const std::size_t perRow = cardIds.size() > MostInOneRow ? InARow : MostInOneRow;
    Node* row = nullptr;
    for (std::size_t index = 0; index < cardIds.size(); index++)
    {
        const AlbumCardConfig* card = TheAlbum().GetCardConfig(cardIds[index]);
        if (index % perRow == 0)
        {
            row = &m_rowItem->Copy(m_content);
            // Named by the number of its first card: row_1, row_4, row_7.
            row->SetName(perRow == InARow ? "row_" + std::to_string(index + 1) : "row");
            row->SetActive(true);
        }
        Node& node = m_cardTemplate->Copy(row);
        node.SetActive(true);
        AlbumCardItemView& view = *node.Get<AlbumCardItemView>();
        m_cardItemViews.push_back(&view);
        // Stays hidden until Deal has put it at the pack; it would otherwise show in its row
        // before it has flown there.
        view.SetItemInvisible();
        view.ForceHideNewTag = std::ranges::count(m_exchangeStarList, card->id) > 0;
        // A tap on a card does the same as one on the button.
        view.SetData(*card, [this](AlbumCardItemView*) { OnGetBtnClicked(); }, AlbumCardItemView::Face::Down);
    }
    // The scale depends on the number of rows and columns, which has just changed.
    FillScreen();
}

// The fewer cards, and the taller the screen, the larger they are.
void AlbumPackOpening::FillScreen() const
{
    constexpr float LargestScale = 1.4f;
    constexpr Vec2 Margins = {190, 156}, Slot = {234, 282};
    const std::vector<Node*>& rows = m_content->Children();
    // The page can also be resized before a pack has been dealt.
    if (rows.empty()) return;
    const Vec2 room = m_content->Parent()->Size() - Margins;
    // Rows are filled in order, so the first is the widest.
    const Vec2 cards{static_cast<float>(rows.front()->Children().size()), static_cast<float>(rows.size())};
    // The tightest of the three limits wins. In a room of 1200 by 600, five cards in a row allow
    // 1200 / 1170 across and 600 / 282 down, so the scale is about 1.03. Six cards in two rows
    // allow 1200 / 702 and 600 / 564, which gives about 1.06.
    m_content->SetScale(std::min({LargestScale, room.x / (Slot.x * cards.x), room.y / (Slot.y * cards.y)}));
}

Task<> AlbumPackOpening::DealCards()
{
    constexpr float Apart = 0.2f;
    // The cards fly to their places in the rows, so the rows have to be laid out first.
    m_content->Get<Layout>()->Rebuild();
    std::vector<Task<>> deals;
    // The delay is read before the task is added, so the cards leave at 0, 0.2, 0.4 seconds and so
    // on.
    for (const Card& card : m_cardItemViews) deals.push_back(Deal(card, Apart * static_cast<float>(deals.size())));
    co_await AllOf(std::move(deals));
    // Not awaited: the pack leaves while the cards begin to turn.
    m_packItemView->GetNode().Get<Animator>()->Play(PackLeaves);
}

// The card's contents fly; the card itself keeps its place in the row.
Task<> AlbumPackOpening::Deal(Card card, float delay)
{
    constexpr float FlySeconds = 0.3f;
    Node& flying = *card->GetNode().Child("ani");
    // Moved to the pack before it becomes visible, so the card waits there for its delay and then
    // slides to {0, 0}, its own place.
    flying.SetPosition(m_packItemView->GetPackWorldPosition());
    card->SetItemVisible();
    co_await Seconds(delay);
    ZQKitchenSoundsManager::Play(Sound::AlbumCardFlyOut);
    co_await EndOf(Tween(flying).Then(SlideTo(flying, {0, 0}), FlySeconds, Ease::InQuad));
}

// ---- and turn over

Task<> AlbumPackOpening::TurnCards()
{
    constexpr float Apart = 0.1f;
    std::vector<Task<>> owned, fresh;
    for (std::size_t slot = 0; slot < m_cardItemViews.size(); slot++)
        if (const Card& card = m_cardItemViews[slot]; IsOwned(card))
            owned.push_back(Turn(card, Apart * static_cast<float>(slot), /*isNew=*/false));
    co_await AllOf(std::move(owned));
    for (const Card& card : m_cardItemViews)
        if (!IsOwned(card)) fresh.push_back(Turn(card, Apart * static_cast<float>(fresh.size()), /*isNew=*/true));
    co_await AllOf(std::move(fresh));
}

Task<> AlbumPackOpening::Turn(Card card, float delay, bool isNew)
{
    co_await Seconds(delay);
    co_await card->PlayTurnAnimation(isNew);
}

// ---- a tap collects them

Task<> AlbumPackOpening::CollectCards()
{
    constexpr float Apart = 0.2f;
    std::vector<Task<>> owned, fresh;
    m_albumIcon->SetActive(true);
    for (const Card& card : m_cardItemViews)
        if (IsOwned(card)) owned.push_back(ShowOwendCardTransitionAnimation(card));
    // Asked before the tasks are moved away, as the vector can't be relied on afterwards.
    const bool hasStars = !owned.empty();
    co_await AllOf(std::move(owned));
    // The stars were credited when the pack was opened; the bar catches up only now that they have
    // arrived.
    if (hasStars) m_albumCurrencyStar->UpdateView();

    for (const Card& card : m_cardItemViews)
        if (!IsOwned(card))
            fresh.push_back(ShowNewCardCollectionAnimation(card, Apart * static_cast<float>(fresh.size())));
    co_await AllOf(std::move(fresh));
}

Task<> AlbumPackOpening::ShowOwendCardTransitionAnimation(Card card)
{
    constexpr float GrowSeconds = 0.3f, WaitSeconds = 0.2f;
    co_await card->PlayTransitionAnimation();
    // The star takes over from the card at this spot, and its flight starts from here too.
    const Vec2 place = card->GetNode().Position().xy();
    card->SetItemInvisible();

    Node& star = m_starTemplate->Copy(m_flyContent);
    star.SetActive(true);
    star.SetPosition(place);
    star.SetScale(0);
    star.Child("count")->Get<Text>()->SetText(
        std::to_string(TheAlbum().GetCardExchangeStars(card->GetCardConfig()->id)));
    ZQKitchenSoundsManager::Play(Sound::AlbumDuplicateToStars);
    co_await EndOf(Tween(star).Then(ScaleTo(star, 1), GrowSeconds));
    co_await Seconds(WaitSeconds);
    // Read before the star is destroyed, since the flight needs only its picture.
    const Sprite* picture = star.Child("star_icon")->Get<Image>()->GetSprite();
    star.Destroy();
    co_await ZQIconAnimationHelper::ShowSpriteFlyAnimation(
        m_flyContent, picture, place, m_albumCurrencyStar->GetStarIcon()->Position().xy(), {.speed = 2});
}

Task<> AlbumPackOpening::ShowNewCardCollectionAnimation(Card card, float delay)
{
    constexpr float Arrives = 0.5f;
    co_await Seconds(delay);
    Task<> flight = ZQIconAnimationHelper::ShowNodeFlyAnimation(m_flyContent, &card->GetNode(),
                                                                m_albumIcon->Position().xy(), Arrives);
    // Hidden as soon as the flight is under way, so that the card isn't seen in its row and in the
    // air at once.
    card->SetItemInvisible();
    co_await Guarded(std::move(flight));
    ZQKitchenSoundsManager::Play(Sound::AlbumCardToIcon);
}
