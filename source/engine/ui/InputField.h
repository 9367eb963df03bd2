#pragma once

#include "engine/base/Action.h"
#include "engine/input/Handlers.h"
#include "engine/input/TextInput.h"
#include "engine/scene/ComponentClass.h"

#include <string>

class Text;

// A line of text that the player edits (the kit's `input_field`). A tap begins the edit; Return, a press elsewhere or the app
// going to the background ends it. The text is drawn as it was typed, never as markup. A disabled field only shows its text.
class InputField final : public Component,
                         public PointerDownHandler,
                         public SelectHandler,
                         public DeselectHandler,
                         public UpdateSelectedHandler,
                         public SubmitHandler
{
public:
    static void Describe(Description<InputField>& is);

    Action<const std::string&> onEndEdit; // not called when the field is hidden or destroyed during an edit

    std::string GetText() const;                         // without an unfinished composition
    void SetText(const std::string& text);               // not cut to the limit
    std::size_t Length() const { return m_text.size(); } // in characters
    bool IsEditing() const { return m_isEditing; }
    void EndEdit();

    void OnPointerDown(PointerEvent& event) override;
    void OnSelect(EventData& event) override;
    void OnDeselect(EventData& event) override;
    void OnUpdateSelected(EventData& event) override;
    void OnSubmit(EventData&) override { EndEdit(); }

    void Started() override { Refresh(); }
    void Disabled() override;
    void AppPaused(bool paused) override;

private:
    void Apply(const TextInput::Event& event);
    void ApplyKey(TextInput::Edit key);
    void Insert(const std::u32string& typed);
    std::size_t StepFrom(std::size_t place, int direction) const;
    std::size_t PlaceAt(Vec2 screenPoint) const;
    void StopEditing();

    void Refresh();
    float WidthOf(std::u32string_view text) const;
    void Blink();

    // The label's left edge lies on the left edge of its parent, which clips it. The caret and the underline are its children.
    Ref<Text> m_label;
    Ref<Node> m_caretNode, m_underline, m_placeholder;
    int m_limit = 0; // of typed characters; 0: none

    std::u32string m_text, m_composition;
    std::size_t m_caret = 0, m_compositionCursor = 0;
    bool m_isEditing = false;
    double m_lastChangeTime = 0;
};
