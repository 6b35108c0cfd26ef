#include "assets/bundles/BundlesStorage.h"

#include <algorithm>
#include <stdexcept>

#include "assets/bundles/BundleCache.h"
#include "core/util/Settings.h"
#include "engine/base/Files.h"
#include "engine/base/Text.h"
#include "settings/ConstantsNetwork.h"
#include "settings/GeneralSettings.h"

namespace assets {

using engine::Json;

bool IsBundleName(const std::string& name) {
    constexpr std::string_view allowed =
        "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_-";
    return !name.empty() && name.find_first_not_of(allowed) == name.npos;
}

void BundlesStorage::AddBundleParams(const BundleParams& bundle) {
    _bundles.try_emplace(bundle.name, bundle);
}

void BundlesStorage::ExistBundleParams(const std::string& name, bool exist) {
    auto bundle = _bundles.find(name);
    if (bundle != _bundles.end()) {
        bundle->second.isExist = exist;
    }
}

const BundleParams& BundlesStorage::GetBundleParams(const std::string& name) const {
    auto bundle = _bundles.find(name);
    if (bundle == _bundles.end()) {
        throw std::out_of_range(name);
    }
    return bundle->second;
}

bool BundlesStorage::EqualHash(const std::string& name, const std::string& hash) const {
    return IsContainsBundle(name) && GetBundleParams(name).hash == hash;
}

// --- the list as text

// Sizes and versions are reckoned with later on: they and their sum stay far below what an int
// holds.
static bool AddsUp(const Json& bundles) {
    constexpr std::int64_t Most = 2'000'000'000;
    std::int64_t bytes = 0;
    for (const auto& [name, entry] : bundles.GetMembers()) {
        for (const Json* number : {&entry, &entry["v"], &entry["fs"]}) {
            const std::int64_t whole = number->Whole(number->IsNumber() ? -1 : 0);
            if (whole < 0 || whole > Most) {
                return false;
            }
        }
        bytes += entry["fs"].Whole();
    }
    return bytes <= Most;
}

// The object "main" of a list; null when the text is none.
static std::optional<Json> ReadBundleList(const std::string& text) {
    std::string error;
    std::optional<Json> list = Json::Parse(text, error);
    if (list && !(*list)["data"]["main"].IsObject()) {
        error = "\"data\" with \"main\" is missing";
        list.reset();
    } else if (list && !AddsUp((*list)["data"]["main"])) {
        error = "its numbers are none of bundles";
        list.reset();
    }
    if (!list) {
        engine::Log::Error("Exception reading bundles json {0}", error);
    }
    return list;
}

bool BundlesStorage::Deserialize(const std::string& text) {
    std::optional<Json> list = ReadBundleList(text);
    std::map<std::string, BundleParams> bundles;
    if (list) {
        bundles = ReadBundles((*list)["data"]["main"]);
    }
    if (bundles.empty()) {
        return false;
    }
    _bundles = std::move(bundles);
    additionalBundles.clear();
    for (const auto& [name, entry] : (*list)["data"]["extra"].GetMembers()) {
        if (IsContainsBundle(name)) {
            additionalBundles.push_back({name, entry["sn"].Text(), entry["s"].Bool()});
        }
    }
    return true;
}

std::map<std::string, BundleParams> BundlesStorage::ReadBundles(const Json& list) const {
    std::map<std::string, BundleParams> bundles;
    for (const auto& [name, entry] : list.GetMembers()) {
        if (IsBundleName(name)) {
            bundles.try_emplace(name, ReadBundle(name, entry));
        } else {
            engine::Log::Error("No bundle can be named \"{0}\"", name);
        }
    }
    return bundles;
}

// Older lists have the version alone in place of the entry.
BundleParams BundlesStorage::ReadBundle(const std::string& name, const Json& entry) const {
    BundleParams bundle{.name = name, .version = static_cast<int>(entry.Whole())};
    if (bundle.version == 0) {
        bundle.version = static_cast<int>(entry["v"].Whole());
        bundle.filesize = static_cast<int>(entry["fs"].Whole());
        bundle.hash = engine::Lower(entry["crc"].Text());
        bundle.isExist = entry["isExist"].Bool();
        bundle.forceUpdate = entry["fu"].Bool();
    }
    bundle.fullVersion = GetFullBundleVersion(bundle.version);
    bundle.url = engine::Format("{0}{1}{2}/gv{3}/v{4}/{5}.bundle",
                                core::Settings::Get<settings::GeneralSettings>().GetBundlesURL(),
                                settings::ConstantsNetwork::BUNDLES_PATH,
                                settings::ConstantsNetwork::GetBundleType(), majorBundleVersion,
                                bundle.version, name);
    return bundle;
}

std::string BundlesStorage::Serialize() const {
    Json main = Json::Object();
    for (const auto& [name, bundle] : _bundles) {
        main.Set(name, Json::Object({{"v", bundle.version},
                                     {"fs", bundle.filesize},
                                     {"crc", bundle.hash},
                                     {"isExist", bundle.isExist ? "True" : "False"},
                                     {"fu", bundle.forceUpdate}}));
    }
    return Json::Object({{"status", "ok"}, {"data", Json::Object({{"main", std::move(main)}})}})
        .Write();
}

// --- its file

std::filesystem::path BundlesStorage::GetFilePath() const {
    return path / engine::Format("bundles_{0}.json", majorBundleVersion);
}

bool BundlesStorage::LoadFromFile() {
    std::string text = engine::Files::Read(GetFilePath()).value_or("");
    if (text.empty()) {
        OnFailLoadFromFile();
        return false;
    }
    return Deserialize(text);
}

void BundlesStorage::OnFailLoadFromFile() {
    engine::Log::Error("Bundles {1} file not exists, at path {0}", GetFilePath().string(),
                       majorBundleVersion);
    BundleCache(path).Clear();  // nobody can tell any more what its bundles are good for
}

bool BundlesStorage::SaveToFile(const std::string& text) const {
    std::optional<Json> list = ReadBundleList(text);
    return list && !ReadBundles((*list)["data"]["main"]).empty() &&
           engine::Files::Write(GetFilePath(), text);
}

}  // namespace assets
