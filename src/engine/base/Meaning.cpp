#include "engine/base/Meaning.h"

#include <set>

#include "engine/base/Format.h"
#include "engine/base/Log.h"

namespace engine {

std::pair<std::string_view, std::string_view> SplitName(std::string_view name) {
    std::size_t colon = name.find(':');
    return colon == name.npos ? std::pair(std::string_view(), name)
                              : std::pair(name.substr(0, colon), name.substr(colon + 1));
}

std::string InFolder(std::string_view folder, std::string_view name) {
    auto [bundle, rest] = SplitName(name);
    return Format("{0}{1}{2}/{3}", bundle, bundle.empty() ? "" : ":", folder, rest);
}

std::string OutOfFolder(std::string_view folder, std::string_view name) {
    auto [bundle, rest] = SplitName(name);
    rest.remove_prefix(rest.empty() ? 0 : folder.size() + 1);
    return Format("{0}{1}{2}", bundle, bundle.empty() ? "" : ":", rest);
}

const std::string& SaidByCode(const Meaning& meaning) {
    static std::set<std::string> said;
    if (!meaning.fault.empty() && said.insert(meaning.fault).second) {
        Log::Warning("{0}", meaning.fault);
    }
    return meaning.name;
}

Meaning FindMeaning(std::string_view name, std::string_view saidBy,
                    const std::vector<std::string>& bundles, const PlaceInBundle& placeOf) {
    auto [named, rest] = SplitName(name);
    for (std::string_view nearest : {named, saidBy, std::string_view("shared")}) {
        std::string bundle(nearest);
        if (!bundle.empty() && !placeOf(bundle, rest).empty()) {
            return {bundle + ":" + std::string(rest), ""};
        }
        if (!named.empty()) {
            return {};
        }
    }
    Meaning meaning;
    std::string first;
    for (const std::string& bundle : bundles) {
        std::string place = placeOf(bundle, rest);
        if (first.empty() && !place.empty()) {
            first = place;
            meaning.name = bundle + ":" + std::string(rest);
        } else if (!place.empty()) {
            meaning.fault =
                Format("\"{0}\" may be {1} or {2}: put the bundle before it", name, first, place);
            break;
        }
    }
    return meaning;
}

}  // namespace engine
