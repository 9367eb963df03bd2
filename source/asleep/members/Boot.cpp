/*
 * Sets and activates the text label; an empty text changes nothing.
 */
#include "boot/StartVideo.h"

void StartVideo::ShowText(const std::string& text)
{
    if (text.empty()) return;
    m_VideoText->SetText(text);
    m_VideoText->GetNode().SetActive(true);
}
