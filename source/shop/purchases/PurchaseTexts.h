/*
 * Gives names to the language ids of purchase and redeem messages; dialogs and toasts that take an
 * id get the constant, and Translated serves those that need the finished text.
 */
#pragma once

#include "ui/language/ZQLanguageManager.h"

// What the player is told about purchases and redeem codes.
namespace PurchaseTexts
{
constexpr int Ok = 9100004, Offline = 9100089, PleaseConnect = 9100090;
constexpr int ThankYou = 9100029, Failed = 9100026, NotCompleted = 9100091, Unanswered = 9417900;
constexpr int Restored = 9100030, NothingToRestore = 9100031;
constexpr int CodeUnknown = 9200047, CodeUsed = 9200048, CodeInvalid = 9200049, CodeAccepted = 9200051,
              CodeTooLong = 9200068, CodeUnavailable = 9200092, CodeLeadsBack = 9417909;

inline std::string Translated(int id) { return ZQLanguageManager::Instance().GetLanString(id); }
} // namespace PurchaseTexts
