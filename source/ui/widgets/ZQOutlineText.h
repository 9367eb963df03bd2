#pragma once

#include "engine/ui/Text.h"

// One label in two layers: the texts on the children "outline" and "value". Both are always opaque.
class ZQOutlineText final : public Component
{
public:
    static void Describe(Description<ZQOutlineText>& is);

    std::string text; // the layers follow it by themselves
    Color OutLineColor{0, 0, 0, 1}, ValueColor{0, 0, 0, 1};

    void Update() override;

    // asleep
    void UpdateContent(); // at once; needed after a change of colour

private:
    void FindLayers();
    void Show(Text* layer, Color color) const;

    Ref<Text> m_outline, m_value;
};
