#pragma once

#include <string>

#include "engine/data/DataAsset.h"

namespace settings {

// What differs with who runs the game: keys, addresses and numbers given out by others.
class DeploymentSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "DeploymentSettings";

    // Throws when there are none: without its keys the game would write saves that nobody can read.
    static const DeploymentSettings& Get();

    // Signs requests to the game server, which has the same one.
    std::string serverKey;

    // Of the save on this device: 16 lower-case letters and digits each. With others than it was
    // written with it can't be read.
    std::string savePassPhrase;
    std::string saveVector;

    // Signs links that open the game; whoever else makes such links has the same one.
    std::string linkSalt;

    std::string storeLink;
    std::string webSiteLink;
    std::string socialPageLink;  // the game's page on the social network that players log in with
    std::string filmPageLink;    // and those with films, photographs and short news
    std::string photoPageLink;
    std::string newsPageLink;
    std::string privacyPolicyLink;
    std::string crashReportsLink;
    std::string supportEmail;
    std::string adsServerLink;  // who says what a player is worth to advertisers; empty: nobody

    // What the social network calls this game.
    std::string socialAppId;
    std::string socialTestAppId;
    std::string socialGroupId;
    std::string socialAppLink;
    std::string leaderboardLevelsIdAndroid;
};

}  // namespace settings
