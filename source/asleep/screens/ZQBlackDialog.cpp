/*
 * Inserts the account id into the notice if there is a text, and shows the node in either case.
 */
#include "asleep/screens/ZQBlackDialog.h"

REGISTER_COMPONENT(ZQBlackDialog);

void ZQBlackDialog::Show(const std::string& userid)
{
    if (m_text)
        m_text->SetText("检测到您的账号 " + userid +
                        " 数据异常，该账号已被禁止登录。\r\n\t\r\n如有疑问，请及时联系官方客服。");
    GetNode().SetActive(true);
}
