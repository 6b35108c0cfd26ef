#include <map>

#include "engine/base/Crypto.h"
#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "engine/base/Regex.h"
#include "engine/base/Text.h"
#include "server/Command.h"
#include "server/Settings.h"

namespace server {

namespace fs = std::filesystem;
using engine::Json;

// Null: it lies somewhere else.
static std::optional<int> VersionOf(const fs::path& file) {
    const std::string folder = file.parent_path().filename();
    return folder.starts_with('v') ? engine::ParseNumber<int>(folder.substr(1)) : std::nullopt;
}

// The file v3/match3.bundle in the folder of new bundles is the third version of "match3".
static Json DescribeNewBundle(const fs::path& file, int version) {
    std::string bytes = engine::Files::Read(file).value_or("");
    return Json::Object({{"v", version},
                         {"fs", bytes.size()},
                         {"crc", engine::Crypto::Hex(engine::Crypto::Md5(bytes))},
                         {"isExist", false},
                         {"fu", false}});
}

// The bundles of content/ have no hash, here and in the game: so it takes those it came with.
static const Command listBundles("bundles_v3", Who::Anybody, [](Call&) -> Reply {
    Json main = Json::Object();
    for (const auto& entry : fs::directory_iterator(Settings::Get().content)) {
        if (entry.is_directory()) {
            main.Set(entry.path().filename().native(),
                     Json::Object({{"v", 1}, {"fs", 0}, {"crc", ""}, {"isExist", true}}));
        }
    }
    for (const fs::path& file : engine::Files::List(Settings::Get().bundles, ".bundle")) {
        const std::optional<int> version = VersionOf(file);
        const Json known = main[file.stem().native()];
        if (version && (known["isExist"].Bool() || known["v"].Whole() < *version)) {
            main.Set(file.stem().native(), DescribeNewBundle(file, *version));
        }
    }
    return Json::Object({{"main", main}, {"extra", Json::Object()}});
});

// "android/gv12/v3/match3.bundle"
static const Command giveBundle("v2-bundles", Who::Anybody, [](Call& call) -> Reply {
    static const engine::Regex pattern("^android/gv[0-9]+/(v[0-9]+/[A-Za-z0-9_-]+\\.bundle)$");
    auto match = pattern.Search(call.rest);
    auto bytes =
        match ? engine::Files::Read(Settings::Get().bundles / match->groups[1]) : std::nullopt;
    return bytes ? Reply(200, *bytes) : Reply(404, "there is no such bundle");
});

}  // namespace server
