#include "engine/scene/Scene.h"
#include "engine/ui/Image.h"
#include "events/collection/drink_mixer/game/DrinkMixerBoard.h"
#include "framework/driver/DriverLine.h"

// Plays the drink mixer in stories, as somebody who sees only what is on the screen.
namespace
{
using Color = BottleItem::Color;
using Colors = std::vector<Color>;

// Whether these bottles can fill the empty slots so that none stands where its stain is. The order that does comes first.
bool Arrange(Colors& bottles, const std::vector<Colors>& stains, std::size_t from = 0)
{
    if (from == bottles.size()) return true;
    for (std::size_t i = from; i < bottles.size(); i++)
    {
        std::swap(bottles[from], bottles[i]);
        if (std::ranges::count(stains[from], bottles[from]) == 0 && Arrange(bottles, stains, from + 1)) return true;
        std::swap(bottles[from], bottles[i]);
    }
    return false;
}

// The colour of the stain that a slot shows, by its picture ".../drinks/104.png"; 0 without one.
int StainOn(const DrinkMixerStage& slot)
{
    const Node* stain = slot.GetNode().Child("error_icon");
    if (!stain->IsActive()) return 0;
    const std::string& picture = stain->Get<Image>()->GetSprite()->Name();
    return std::stoi(picture.substr(picture.rfind('/') + 1));
}

// The bottle to be tapped next, or a path that doesn't exist once the round is full.
void ChooseBottle(DriverLine& line)
{
    const auto* board = Scene::Current().Find<DrinkMixerBoard>();
    if (!board) DriverLine::Fail("the drink mixer isn't on the screen");
    std::vector<Colors> stains;
    const std::vector<DrinkMixerStage*> slots = board->CurrentRound().GetNode().AllBelow<DrinkMixerStage>();
    for (std::size_t i = 0; i < slots.size(); i++)
    {
        if (!slots[i]->Empty) continue;
        stains.emplace_back();
        for (const RoundItem* round : board->GetNode().AllBelow<RoundItem>())
            stains.back().push_back(static_cast<Color>(StainOn(*round->GetNode().AllBelow<DrinkMixerStage>()[i])));
    }
    Colors bottles;
    for (const BottleItem* bottle : board->Table().GetNode().AllBelow<BottleItem>())
        bottles.push_back(bottle->BottleColor());
    if (bottles.size() != stains.size()) DriverLine::Fail("a bottle is on its way");
    if (!Arrange(bottles, stains)) DriverLine::Fail("the stains leave no order");
    line.answer["value"] = "table/container/" + (bottles.empty() ? "none" : std::to_string(bottles.front()));
}
} // namespace

PLUG_IN(DrinkMixerSolver) { driverCommands.Add("choose drink", {"", ChooseBottle}); }
