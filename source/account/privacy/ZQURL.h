#pragma once

#include <string>

// The legal pages. Where each site is hosted stands in sites.json (framework/net/Sites.h).
namespace ZQURL
{
// What the game says itself where there is no site, or no browser that opens it.
struct OwnText
{
    int title = 0, text = 0;
};
constexpr OwnText Privacy{9403016, 9418001}, Terms{9403017, 9418000};

struct Page
{
    const char* site; // a key of that file
    const char* path = "";
    OwnText own;
};

// The publisher's, for every channel.
constexpr Page PublisherPrivacy{"publisherPrivacy", "", Privacy}, PublisherTerms{"publisherTerms", "", Terms};

// The studio's own, for China.
constexpr Page PRIVACY{"studio", "/privacy/cn/privacy.html", Privacy};
constexpr Page PROTOCOL{"studio", "/privacy/cn/userprotocol.html", Terms};
constexpr Page KIDS_PRIVACY{"studio", "/privacy/cn/kids_privacy.html", Privacy};
constexpr Page KIDS_PROTOCOL{"studio", "/privacy/cn/kids_user_protocol.html", Terms};
constexpr Page ICP{"filingRegistry", "/"}; // the government's registry of website filings

void Open(const Page& page); // outside the game, if possible
} // namespace ZQURL
