/*
 * Turns the store's currency code into the symbol that stands before a price, and keeps a label
 * showing it. Symbol looks the code up at each call, so a text made by WithSymbol fits the
 * currency of that moment and does not change later. The component's own label does: Created draws
 * it and then has ShowSymbol run at each change of the currency code.
 */
#include "shop/products/CurrencyCodeUpdater.h"

#include "framework/events/ZQEventDispatcher.h"
#include "shop/products/ShopDataManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(CurrencyCodeUpdater);

namespace
{
// One currency code and what is shown for it. Some codes stand for themselves, as AED does.
struct CurrencySymbol
{
    std::string_view code, symbol;
};
// clang-format off
constexpr CurrencySymbol CurrencySymbolMap[] = {
    {"AED", "AED"}, {"AFN", "Af"}, {"ALL", "ALL"}, {"AMD", "AMD"}, {"ARS", "AR$"}, {"AUD", "AU$"},
    {"AZN", "man."}, {"BAM", "KM"}, {"BDT", "Tk"}, {"BGN", "BGN"}, {"BHD", "BD"}, {"BIF", "FBu"},
    {"BND", "BN$"}, {"BOB", "Bs"}, {"BRL", "R$"}, {"BWP", "BWP"}, {"BYN", "Br"}, {"BZD", "BZ$"},
    {"CAD", "CA$"}, {"CDF", "CDF"}, {"CHF", "CHF"}, {"CLP", "CL$"}, {"CNY", "CN￥"}, {"COP", "CO$"},
    {"CRC", "₡"}, {"CVE", "CV$"}, {"CZK", "Kč"}, {"DJF", "Fdj"}, {"DKK", "Dkr"}, {"DOP", "RD$"},
    {"DZD", "DA"}, {"EEK", "Ekr"}, {"EGP", "EGP"}, {"ERN", "Nfk"}, {"ETB", "Br"}, {"EUR", "€"},
    {"GBP", "£"}, {"GEL", "GEL"}, {"GHS", "GH₵"}, {"GNF", "FG"}, {"GTQ", "GTQ"}, {"HKD", "HK$"},
    {"HNL", "HNL"}, {"HRK", "kn"}, {"HUF", "Ft"}, {"IDR", "Rp"}, {"ILS", "₪"}, {"INR", "₹"},
    {"IQD", "IQD"}, {"IRR", "IRR"}, {"ISK", "Ikr"}, {"JMD", "J$"}, {"JOD", "JD"}, {"JPY", "JPY"},
    {"KES", "Ksh"}, {"KHR", "KHR"}, {"KMF", "CF"}, {"KRW", "₩"}, {"KWD", "KD"}, {"KZT", "KZT"},
    {"LBP", "L.L."}, {"LKR", "SLRs"}, {"LTL", "Lt"}, {"LVL", "Ls"}, {"LYD", "LD"}, {"MAD", "MAD"},
    {"MDL", "MDL"}, {"MGA", "MGA"}, {"MKD", "MKD"}, {"MMK", "MMK"}, {"MOP", "MOP$"}, {"MUR", "MURs"},
    {"MXN", "MX$"}, {"MYR", "RM"}, {"MZN", "MTn"}, {"NAD", "N$"}, {"NGN", "₦"}, {"NIO", "C$"},
    {"NOK", "Nkr"}, {"NPR", "NPRs"}, {"NZD", "NZ$"}, {"OMR", "OMR"}, {"PAB", "B/."}, {"PEN", "S/."},
    {"PHP", "₱"}, {"PKR", "PKRs"}, {"PLN", "zł"}, {"PYG", "₲"}, {"QAR", "QR"}, {"RON", "RON"},
    {"RSD", "din."}, {"RUB", "RUB"}, {"RWF", "RWF"}, {"SAR", "SR"}, {"SDG", "SDG"}, {"SEK", "Skr"},
    {"SGD", "S$"}, {"SOS", "Ssh"}, {"SYP", "SY£"}, {"THB", "฿"}, {"TND", "DT"}, {"TOP", "T$"},
    {"TRY", "TL"}, {"TTD", "TT$"}, {"TWD", "NT$"}, {"TZS", "TSh"}, {"UAH", "₴"}, {"UGX", "USh"},
    {"USD", "$"}, {"UYU", "$U"}, {"UZS", "UZS"}, {"VEF", "Bs.F."}, {"VND", "₫"}, {"XAF", "FCFA"},
    {"XOF", "CFA"}, {"YER", "YR"}, {"ZAR", "R"}, {"ZMK", "ZK"}, {"ZWL", "ZWL$"},
};
// clang-format on
} // namespace

std::string CurrencyCodeUpdater::Symbol()
{
    const std::string& code = ShopDataManager::Instance().GetCurrencyCode();
    // Must come before the table, whose entry for CNY would give the longer sign.
    if (code == "CNY" && ZQGameConfigManager::Instance().IsChannelCN()) return "￥"; // at home it needs no code
    // A plain search from the front, so the table's order does not matter to it.
    const CurrencySymbol* found = std::ranges::find(CurrencySymbolMap, code, &CurrencySymbol::code);
    // A code that is not in the table is shown as it is, so a price is not left without a
    // currency.
    return found == std::end(CurrencySymbolMap) ? code : std::string(found->symbol);
}

void CurrencyCodeUpdater::Created()
{
    // Drawn at once, so that the label is right even if the currency never changes.
    ShowSymbol();
    // The dispatcher drops the listener when this component is gone.
    ZQEventDispatcher::AddEventAction(ShopDataManager::OnCurrencyCodeChanged, this, &CurrencyCodeUpdater::ShowSymbol);
}

void CurrencyCodeUpdater::ShowSymbol()
{
    // The node need not have a text of its own: one is added if it is missing.
    ZQUILangText& label = GetNode().GetOrAdd<ZQUILangText>();
    // The id is set first, so that the symbol is the last thing written to the label.
    label.OnSetLanCfgId(0);
    label.SetText(Symbol());
}
