#pragma once

#include <string>

// The layout of the application configuration document, with ad and partner settings. The game doesn't read it so far.

// An ad unit's id in each Chinese ad network.
struct ZQAds_id
{
    std::string toutiao, vivo;
};

// Which of those networks are on.
struct ZQAds_switch
{
    bool vivo = false, toutiao = false;
};

struct ZQAds_config
{
    ZQAds_id splash_id, interstitial_id, reward_id;
    ZQAds_switch ads_switch;
};

struct ZQDTea
{
    std::string tea_appid;
};

struct ZQAppCfg
{
    int update_seconds = 0, fdiamond_seconds = 0;
    bool ads_switch = false;
    ZQAds_config ads_config;
    ZQDTea data_tea;
    bool show_adgift = false;
};

// The envelope, which holds the document as text.
struct ZQDConfig
{
    std::string app_config;
};
