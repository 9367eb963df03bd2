#pragma once

#include "engine/ui/ScrollView.h"

// A list that lies over a map. While its content is dragged, the map doesn't pan.
class OverMapScrollRect final : public ScrollView
{
public:
    static void Describe(Description<OverMapScrollRect>& is) { is.Also<ScrollView>(); }

    void OnInitializePotentialDrag(PointerEvent& event) override;
    void OnEndDrag(PointerEvent& event) override;
};
