#include "ui/loading/RetryOffer.h"

REGISTER_COMPONENT(RetryOffer);

void RetryOffer::Bind(Binder& b) { b.Node("btn_retry", m_button); }

void RetryOffer::Created() { BindNodeAndEvent(*this, GetNode()); }

Task<> RetryOffer::Ask(Ref<Node> progressBar)
{
    constexpr int NoticeableMilliseconds = 300; // a try that fails at once would look like a dead button
    progressBar->SetActive(false);
    GetNode().SetActive(true);
    co_await m_button->Tapped();
    GetNode().SetActive(false);
    progressBar->SetActive(true);
    co_await Delay(NoticeableMilliseconds);
}
