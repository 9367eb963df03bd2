// The developers' sample of lists, page views, bars and toggles, and of how a screen feeds each. Nothing in the game
// opens it.

#include "engine/ui/Text.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/lists/ZQRecyclableScrollRect.h"
#include "ui/lists/ZQScrollPageView.h"
#include "ui/lists/ZQScrollView.h"
#include "ui/lists/ZQ_ScrollPage.h"
#include "ui/particles/ZQUIParticle.h"
#include "ui/widgets/ZQImageFillAnimation.h"
#include "ui/widgets/ZQOutlineText.h"
#include "ui/widgets/ZQTweenProgressBar.h"
#include "ui/widgets/ZQUIGray.h"
#include "ui/widgets/ZQUISelectButton.h"

// Fills a row or a cell; a tap on it picks its number.
class SampleEntry final : public ZQUIObject
{
public:
    // The number serves twice: ShowOn displays it, and a tap hands it to the action.
    SampleEntry(int number, Action<int> onPicked) : m_number(number), m_onPicked(std::move(onPicked)) {}

    void Bind(Binder& b) override
    {
        b.Node("icon", m_icon);
        b.Node("num", m_num);
        // The lambda holds copies of the action and the number, not `this`, because ShowOn is
        // called on temporary entries that are gone long before a tap.
        b.Button("", [onPicked = m_onPicked, number = m_number] { onPicked(number); }, {.scale = false});
    }

    // Binding comes first, since it fills m_icon and m_num. The icons repeat after seven numbers:
    // 9 % 7 is 2, so number 9 shows chest_red.
    void ShowOn(Node& node)
    {
        constexpr const char* Icons[] = {"coins_few", "diamonds_few", "chest_red", "gift", "key", "star", "chest_blue"};
        BindNodeAndEvent(*this, node);
        m_icon->SetSprite(Sprite::Load(Icons[m_number % std::size(Icons)]));
        m_num->SetText(std::to_string(m_number));
    }

private:
    int m_number;
    Action<int> m_onPicked;
    Ref<Image> m_icon;
    Ref<Text> m_num;
};

class SampleCell final : public ZQScrollViewItem
{
public:
    explicit SampleCell(SampleEntry entry) : m_entry(std::move(entry)) {}

    // The entry is copied for each showing, so the node references are bound in the copy and
    // m_entry keeps only the number and the action. Without a linked node there is nothing to
    // fill.
    void UpdateLinkedObject() override
    {
        ZQScrollViewItem::UpdateLinkedObject();
        if (LinkedObject()) SampleEntry(m_entry).ShowOn(*LinkedObject());
    }

private:
    SampleEntry m_entry; // never bound itself: the node changes
};

class KitSampleLists final : public ZQ47UIDialog, private ZQRecyclableScrollRectDataSource
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/KitSamples/Prefab/lists.prefab";

    void Bind(Binder& b) override
    {
        b.Node("Bg/rows", m_rows);
        b.Node("Bg/grid", m_grid);
        b.Node("Bg/cards", m_cards);
        b.Node("Bg/pages", m_pages);
        b.Node("Bg/originals/row", m_row);
        b.Node("Bg/originals/cell", m_cell);
        b.Node("Bg/picked", m_picked);
        b.Node("Bg/star_burst", m_burst);
        b.Node("Bg/bar", m_bar);
        b.Node("Bg/bar/text_progress", m_percent);
        b.Node("Bg/fill/front", m_fill);
        b.Node("Bg/toggle", m_toggle);
        b.Node("Bg/chest", m_chest);
        b.CloseButton("Bg/btn_close", this);
    }

    void OnStart() override
    {
        // The source has to be set before ReloadData, which otherwise logs an error and lays out
        // nothing.
        m_rows->DataSource = this;
        m_rows->ReloadData();
        FillGrid();
        m_pages->Init();
        m_cards->OnScrollEndDrag = {this, &KitSampleLists::ShowProgress};
        // Connected before the first ShowProgress below, so that the label can follow that change
        // of the bar too.
        m_bar->OnPercentChangedDelegate = {this, &KitSampleLists::ShowPercent};
        m_toggle->SetSelectedChangedHandle([chest = m_chest](ZQUISelectButton&, bool isOn) {
            isOn ? ZQUIGray::RemoveGray(chest) : ZQUIGray::SetGray(chest);
        });
        // No drag has ended yet, so the first card's share is shown by hand.
        ShowProgress(0);
    }

private:
    // The list asks for all 10,000 heights at each reload, but for nodes only to cover the rows in
    // view.
    int NumberOfItems(ZQRecyclableScrollRect&) override { return 10'000; }
    // Rows 0, 5, 10 and so on are taller, which exercises the list with uneven heights.
    float HeightForItem(ZQRecyclableScrollRect&, int index) override { return index % 5 == 0 ? 110 : 80; }
    // The index is ignored because all rows are copies of one original; UpdateItemForIndex gives
    // each its content.
    Node* ItemForIndex(ZQRecyclableScrollRect&, int) override { return &m_row->Copy(); }
    // A recycled row still carries its earlier number, so a fresh entry is bound to it for the
    // present index.
    void UpdateItemForIndex(ZQRecyclableScrollRect&, Node& row, int index) override { EntryFor(index).ShowOn(row); }

    SampleEntry EntryFor(int number) { return {number, {this, &KitSampleLists::Pick}}; }

    void FillGrid()
    {
        // All 60 cells share this one pool and one config.
        const auto pool = std::make_shared<ZQObjectPool>();
        pool->Init(m_cell);
        const auto config = std::make_shared<ZQScrollViewItemConfig>();
        config->CellCount = 3;
        config->Height = 120;
        config->SetObjectPool(pool);

        m_grid->Init();
        for (int number = 0; number < 60; number++)
        {
            const auto cell = std::make_shared<SampleCell>(EntryFor(number));
            cell->Cfg = config;
            m_grid->AddItem(cell);
        }
        // Counting and filling follow the last AddItem, once for the whole batch and not for each
        // cell.
        m_grid->OnCountItems();
        m_grid->OnUpdateItems(ZQScrollView::Refill::All);
    }

    void Pick(int number)
    {
        m_picked->text = std::to_string(number);
        m_burst->Play();
    }

    // Cards count from 0, hence the + 1: of five cards, card 0 gives 0.2 and card 4 fills the bar.
    // The bar takes that share as a percentage, 20, and the fill image as the fraction itself.
    void ShowProgress(int card)
    {
        constexpr float Seconds = 0.4f;
        const float part = static_cast<float>(card + 1) / static_cast<float>(m_cards->ContentView()->Children().size());
        m_bar->SetPercentWithDuration(part * 100, Seconds, {}, Ease::InOutQuart);
        m_fill->AnimationToFillAmount(part, Seconds);
    }

    // Rounds to the nearest whole number, so 66.7 reads "67%".
    void ShowPercent(float percent) { m_percent->SetText(std::to_string(std::lround(percent)) + "%"); }

    Ref<ZQRecyclableScrollRect> m_rows;
    Ref<ZQScrollView> m_grid;
    Ref<ZQScrollPageView> m_cards;
    Ref<ZQ_ScrollPage> m_pages;
    Ref<Node> m_row, m_cell, m_chest;
    Ref<ZQOutlineText> m_picked;
    Ref<ZQUIParticle> m_burst;
    Ref<ZQTweenProgressBar> m_bar;
    Ref<Text> m_percent;
    Ref<ZQImageFillAnimation> m_fill;
    Ref<ZQUISelectButton> m_toggle;
};
REGISTER_DIALOG(KitSampleLists);
