#pragma once

#include <string>

// The legal pages. Where each site is hosted stands in Assets/GameCfg/Resources/sites.json.
namespace ZQURL
{
struct Page
{
    const char* site; // a key of that file
    const char* path = "";
};

// The publisher's, for every channel.
constexpr Page PublisherPrivacy{"publisherPrivacy"}, PublisherTerms{"publisherTerms"};

// The studio's own, for China.
constexpr Page PRIVACY{"studio", "/privacy/cn/privacy.html"};
constexpr Page PROTOCOL{"studio", "/privacy/cn/userprotocol.html"};
constexpr Page KIDS_PRIVACY{"studio", "/privacy/cn/kids_privacy.html"};
constexpr Page KIDS_PROTOCOL{"studio", "/privacy/cn/kids_user_protocol.html"};
constexpr Page ICP{"filingRegistry", "/"}; // the government's registry of website filings

void Open(const Page& page); // outside the game
} // namespace ZQURL
