#include "engine/ui/InputField.h"

#include "engine/base/Utf8.h"
#include "engine/drawing/FontLetters.h"
#include "engine/drawing/Letters.h"
#include "engine/input/EventSystem.h"
#include "engine/time/Clock.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"

#include <cmath>

namespace
{
// Control characters, such as the line break in a pasted text, have no place in one line.
bool IsControl(char32_t code) { return code < U' ' || (code >= 0x7f && code <= 0x9f); }

// Without what can't be drawn, such as emoji: the player would neither see it nor know that it is there.
std::u32string PrintableCharacters(std::string_view text)
{
    std::u32string characters;
    bool isPrintable = true;
    while (!text.empty())
    {
        const char32_t code = Utf8::TakeFirst(text);
        // A combining mark goes with its letter, and takes that one's font.
        if (!Letters::IsMark(code)) isPrintable = !IsControl(code) && FontLetters::Have(code);
        if (isPrintable) characters += code;
    }
    return characters;
}

std::string AsUtf8(std::u32string_view characters)
{
    std::string text;
    for (const char32_t code : characters) Utf8::Append(text, code);
    return text;
}

Affine WorldToScreenAt(const Node& node)
{
    const Canvas* canvas = Canvas::Around(node);
    const Camera* camera = canvas ? canvas->SeenBy() : nullptr;
    return camera ? camera->WorldToScreen() : Affine{};
}
} // namespace

void InputField::Describe(Description<InputField>& is)
{
    is.Field("label", &InputField::m_label);
    is.Field("caret", &InputField::m_caretNode);
    is.Field("underline", &InputField::m_underline);
    is.Field("placeholder", &InputField::m_placeholder);
    is.Field("limit", &InputField::m_limit);
}
REGISTER_COMPONENT(InputField);

std::string InputField::GetText() const { return AsUtf8(m_text); }

void InputField::SetText(const std::string& text)
{
    m_text = PrintableCharacters(text);
    m_composition.clear();
    m_caret = m_text.size();
    Refresh();
}

// ---- the beginning and the end of an edit

void InputField::OnPointerDown(PointerEvent& event)
{
    if (m_composition.empty()) m_caret = PlaceAt(event.position);
    EventSystem::Select(&GetNode());
    Refresh();
}

void InputField::OnSelect(EventData&)
{
    m_isEditing = true;
    TextInput::Start(WorldToScreenAt(GetNode()).BoundsOf(GetNode().WorldBox()));
    Refresh();
}

void InputField::EndEdit()
{
    if (m_isEditing) EventSystem::Select(nullptr);
}

void InputField::OnDeselect(EventData&)
{
    if (!m_isEditing) return;
    Insert(std::exchange(m_composition, {})); // the player keeps what the field has shown
    StopEditing();
    onEndEdit(GetText());
}

void InputField::Disabled()
{
    if (!m_isEditing) return;
    StopEditing();
    if (EventSystem::Selected() == &GetNode()) EventSystem::Select(nullptr);
}

// The system may end an app that is in the background.
void InputField::AppPaused(bool paused)
{
    if (paused) EndEdit();
}

void InputField::StopEditing()
{
    m_isEditing = false;
    m_composition.clear();
    TextInput::Stop();
    Refresh();
}

// ---- editing

void InputField::OnUpdateSelected(EventData& event)
{
    const std::vector<TextInput::Event> typed = TextInput::TakeEvents();
    // During a composition Return belongs to the input method.
    event.isUsed = !m_composition.empty();
    for (const TextInput::Event& one : typed) Apply(one);
    if (!typed.empty()) Refresh();
    Blink();
}

void InputField::Apply(const TextInput::Event& event)
{
    if (event.edit == TextInput::Edit::Insert)
    {
        m_composition.clear();
        Insert(PrintableCharacters(event.text));
    }
    else if (event.edit == TextInput::Edit::Compose)
    {
        m_composition = PrintableCharacters(event.text);
        m_compositionCursor = static_cast<std::size_t>(std::max(event.cursor, 0));
    }
    else if (m_composition.empty())
        ApplyKey(event.edit);
}

void InputField::ApplyKey(TextInput::Edit key)
{
    using enum TextInput::Edit;
    // Backspace takes a combining mark off its letter; all other keys treat the two as one.
    if (key == Backspace && m_caret > 0) m_text.erase(--m_caret, 1);
    if (key == Delete) m_text.erase(m_caret, StepFrom(m_caret, 1) - m_caret);
    if (key == Left) m_caret = StepFrom(m_caret, -1);
    if (key == Right) m_caret = StepFrom(m_caret, 1);
    if (key == Home) m_caret = 0;
    if (key == End) m_caret = m_text.size();
}

void InputField::Insert(const std::u32string& typed)
{
    const std::ptrdiff_t room = m_limit > 0 ? m_limit - std::ssize(m_text) : std::ssize(typed);
    const auto count = static_cast<std::size_t>(std::clamp<std::ptrdiff_t>(room, 0, std::ssize(typed)));
    m_text.insert(m_caret, typed, 0, count);
    m_caret += count;
}

// The caret's next place to the left (-1) or to the right (1).
std::size_t InputField::StepFrom(std::size_t place, int direction) const
{
    const std::size_t last = direction < 0 ? 0 : m_text.size();
    while (place != last)
    {
        place = direction < 0 ? place - 1 : place + 1;
        if (place == last || !Letters::IsMark(m_text[place])) break;
    }
    return place;
}

std::size_t InputField::PlaceAt(Vec2 screenPoint) const
{
    if (!m_label) return m_text.size();
    const float x = m_label->GetNode().ToLocal(WorldToScreenAt(GetNode()).Inverse().Apply(screenPoint)).x;
    const auto distanceTo = [&](std::size_t place) { return std::abs(WidthOf(m_text.substr(0, place)) - x); };
    std::size_t place = 0;
    while (place < m_text.size() && distanceTo(StepFrom(place, 1)) <= distanceTo(place)) place = StepFrom(place, 1);
    return place;
}

// ---- the look

float InputField::WidthOf(std::u32string_view text) const { return m_label->WidthOf(AsUtf8(text)); }

void InputField::Refresh()
{
    if (!m_label || !m_caretNode || !m_underline) return;
    const std::u32string before = m_text.substr(0, m_caret), shown = before + m_composition + m_text.substr(m_caret);
    m_label->SetMarkup(false);
    m_label->SetText(AsUtf8(shown));
    if (m_placeholder) m_placeholder->SetActive(shown.empty());
    m_caretNode->SetActive(m_isEditing);
    m_underline->SetActive(!m_composition.empty());
    m_lastChangeTime = Clock::Now();

    Node& label = m_label->GetNode();
    if (!m_isEditing) return label.SetAt({0, label.At().y});
    const float caretX = WidthOf(before + m_composition.substr(0, m_compositionCursor));
    m_caretNode->SetAt({caretX, m_caretNode->At().y});
    m_underline->SetAt({WidthOf(before), m_underline->At().y});
    m_underline->SetSize({WidthOf(before + m_composition) - m_underline->At().x, m_underline->Size().y});

    // A long text scrolls as little as keeps the caret in view, and never leaves a gap on the right.
    const float room = label.Parent()->Size().x - m_caretNode->Size().x;
    const float scroll = std::min(std::max(-label.At().x, caretX - room), std::min(caretX, WidthOf(shown) - room));
    label.SetAt({-std::max(scroll, 0.0f), label.At().y});
}

void InputField::Blink()
{
    constexpr double Period = 1, ShownPart = 0.6;
    if (m_caretNode) m_caretNode->SetActive(std::fmod(Clock::Now() - m_lastChangeTime, Period) < ShownPart);
}
