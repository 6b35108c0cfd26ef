/*
 * Finds sharing items and level icons by their keys and builds links and analytics names from
 * patterns. A link is made in steps: the item is found by id, the keys and the current language
 * fill its pattern, and the server's address goes in front. An unknown id gives an empty string,
 * an unknown icon a null pointer.
 */
#include "sharing/OpenGraphSharingSettings.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "engine/data/FieldText.h"
#include "settings/ConstantsNetwork.h"

namespace sharing {

FIELDS(OpenGraphSharingInfoItem, id, ogTitle, ogAppId, ogType, ogSiteName, ogUrl, ogImagePath,
       ogDescription, analyticsSourceId)
FIELDS(OpenGraphMatch3SharingIconItem, match3Type, match3Key, match3IconPath)
FIELDS(OpenGraphSharingSettings, hashTag, templateName, production, items, match3Icons)

std::string OpenGraphSharingSettings::ServerLink() {
    return settings::ConstantsNetwork::GetBaseURL();
}

const OpenGraphSharingInfoItem* OpenGraphSharingSettings::GetItem(const std::string& id) const {
    return engine::FindIn(items, id, &OpenGraphSharingInfoItem::id);
}

const OpenGraphMatch3SharingIconItem* OpenGraphSharingSettings::GetMatch3Icon(
    core::Match3Type type, const std::string& key) const {
    // Type and key must both match; the first such icon is taken.
    const auto found = std::ranges::find_if(match3Icons, [&](const auto& icon) {
        return icon.match3Type == type && icon.match3Key == key;
    });
    return found == match3Icons.end() ? nullptr : &*found;
}

static std::string Fill(const std::string& pattern, const OpenGraphSharingSettings::Keys& keys) {
    return engine::FormatList(pattern, {keys.begin(), keys.end()});
}

std::string OpenGraphSharingSettings::GetCustomLink(const std::string& id, const Keys& keys) const {
    const OpenGraphSharingInfoItem* item = GetItem(id);
    if (!item) {
        return "";
    }
    // The caller's keys are copied because the language is added as the last one: with two keys it
    // fills {2}, with none {0}. A caller who passes more or fewer keys thus moves its place.
    Keys values = keys;
    values.push_back(engine::NameOf(core::Language::CurrentLanguage()));
    return ServerLink() + Fill(item->ogUrl, values);
}

std::string OpenGraphSharingSettings::GetAnalyticsSourceId(const std::string& id,
                                                           const Keys& keys) const {
    const OpenGraphSharingInfoItem* item = GetItem(id);
    // No language is added here, so the pattern has just the caller's keys to draw on.
    return item ? Fill(item->analyticsSourceId, keys) : "";
}

}  // namespace sharing
