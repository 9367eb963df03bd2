/*
 * Gives the three lose conditions one popup class and one prefab. The small final types differ
 * only in the ContinueKind they pass on, which sets the price, ad, lesson and texts.
 */
#pragma once

#include "level/popups/continue/ContinueOffer.h"

// Offers a second chance after a broken lose condition.
class ZQ_Popup_Condition : public ContinueOffer
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/popup_Condition.prefab";

    void OnStart() override;

protected:
    using ContinueOffer::ContinueOffer;
};

// A type of its own for each condition lets ShowDialog pick the offer by its template argument.
// The base keeps only a reference to the kind, so that has to be a lasting object such as these
// statics.
struct ZQ_Popup_Condition_Guest final : ZQ_Popup_Condition
{
    ZQ_Popup_Condition_Guest() : ZQ_Popup_Condition(ContinueKind::Angry) {}
};

struct ZQ_Popup_Condition_Overcooked final : ZQ_Popup_Condition
{
    ZQ_Popup_Condition_Overcooked() : ZQ_Popup_Condition(ContinueKind::Burnt) {}
};

struct ZQ_Popup_Condition_Trashed final : ZQ_Popup_Condition
{
    ZQ_Popup_Condition_Trashed() : ZQ_Popup_Condition(ContinueKind::Trashed) {}
};
