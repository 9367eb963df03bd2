/*
 * Shows the mask only while its transition plays: the node is switched on, PlaySlotTransition
 * awaited, and the node switched off.
 */
#include "events/season/slots/KitchenCleanMaskItem.h"

#include "events/season/slots/SlotAnimation.h"

REGISTER_COMPONENT(KitchenCleanMaskItem);

Task<> KitchenCleanMaskItem::ShowCleanMaskAnimation()
{
    GetNode().SetActive(true);
    const Node* ani = GetNode().Child("ani");
    _animator = ani ? ani->Get<Animator>() : nullptr;
    co_await PlaySlotTransition(_animator);
    GetNode().SetActive(false);
}
