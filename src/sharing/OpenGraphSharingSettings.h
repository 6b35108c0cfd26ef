#pragma once

#include <string>
#include <vector>

#include "core/types/Match3Type.h"
#include "engine/data/DataAsset.h"

namespace sharing {

// A page of the game server that tells the social network what it is about. Where `ogUrl` and
// `analyticsSourceId` have {0}, {1} and so on, they take on what is shared.
struct OpenGraphSharingInfoItem {
    REFLECTED()
    std::string id;
    std::string ogTitle;
    std::string ogAppId;
    std::string ogType = "website";
    std::string ogSiteName = "Velmora Tales";
    std::string ogUrl;  // after the server's address; the place after the last key is the language
    std::string ogImagePath;
    std::string ogDescription;
    std::string analyticsSourceId;
};

struct OpenGraphMatch3SharingIconItem {
    REFLECTED()
    core::Match3Type match3Type = core::Match3Type::Default;
    std::string match3Key;
    std::string match3IconPath;
};

// The links that players share of what they have done in the park.
class OpenGraphSharingSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:OpenGraphSharingSettings";
    using Keys = std::vector<std::string>;

    std::string hashTag = "#VelmoraTales";
    std::string templateName = "template.html";
    bool production = false;
    std::vector<OpenGraphSharingInfoItem> items;
    std::vector<OpenGraphMatch3SharingIconItem> match3Icons;

    static std::string ServerLink();  // of the game server

    const OpenGraphSharingInfoItem* GetItem(const std::string& id) const;  // null: there is none
    const OpenGraphMatch3SharingIconItem* GetMatch3Icon(core::Match3Type type,
                                                        const std::string& key) const;

    // Empty without an item of that id.
    std::string GetCustomLink(const std::string& id, const Keys& keys) const;
    std::string GetAnalyticsSourceId(const std::string& id, const Keys& keys) const;
};

}  // namespace sharing
