/*
 * Applies a golden gradient and outline to its node's text if the super pass is owned. This is
 * checked once, at the start, so a later purchase doesn't recolour a text already started.
 */
#include "events/passes/golden_ticket/page/SuperGoldenUserText.h"

#include "engine/scene/ComponentClass.h"
#include "engine/ui/Text.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "ui/widgets/GradientText.h"

REGISTER_COMPONENT(SuperGoldenUserText);

void SuperGoldenUserText::Started()
{
    Text* text = GetNode().Get<Text>();
    if (!text || !ThePass().IsGoldenTicketSuperPackPurchased()) return;
    auto& gradient = GetNode().GetOrAdd<GradientText>();
    gradient.topColor = {1, 0.914f, 0.165f, 1};
    gradient.bottomColor = {1, 0.725f, 0.063f, 1};
    text->SetOutline(1.5f);
    text->SetOutlineColor({0.765f, 0.29f, 0, 1});
}
