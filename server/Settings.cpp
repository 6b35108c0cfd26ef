#include "server/Settings.h"

#include <functional>
#include <map>
#include <optional>
#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/data/Content.h"
#include "engine/data/Outline.h"

namespace server {

static Settings settingsInForce;

const Settings& Settings::Get() {
    return settingsInForce;
}

static std::optional<std::string> FindWord(const std::vector<engine::OutlineLine>& lines,
                                           const std::string& name) {
    for (const engine::OutlineLine& line : lines) {
        for (const engine::OutlineClause& clause : line.clauses) {
            if (clause.Key() == name && clause.words.size() == 2) {
                return clause.words[1].text;
            }
        }
        if (auto below = FindWord(line.below, name)) {
            return below;
        }
    }
    return std::nullopt;
}

// The game has it among its settings.
static std::string ReadKey(const std::filesystem::path& file, const std::string& name) {
    const engine::Outline outline =
        engine::ParseOutline(engine::Files::Read(file).value_or(""), file.native());
    if (auto key = FindWord(outline.lines, name)) {
        return *key;
    }
    throw std::runtime_error(file.native() + " has no " + name);
}

static Settings ReadOptions(int count, char** words) {
    Settings read;
    std::map<std::string, std::function<void(const char*)>> takesValue{
        {"--port", [&](auto value) { read.port = std::stoi(value); }},
        {"--accounts", [&](auto value) { read.accounts = value; }},
        {"--content", [&](auto value) { read.content = value; }},
        {"--bundles", [&](auto value) { read.bundles = value; }},
        {"--calendar", [&](auto value) { read.calendar = value; }},
        {"--offers", [&](auto value) { read.offers = value; }},
        {"--seats", [&](auto value) { read.seats = std::stoi(value); }},
        {"--clock", [&](auto value) { read.clock = std::stod(value); }},
    };
    for (int i = 1; i < count; ++i) {
        std::string word = words[i];
        if (word == "--test") {
            read.test = true;
        } else if (word == "report") {
            read.report = true;
        } else if (word == "letters") {
            read.letters.assign(words + i, words + count);
            break;
        } else if (word == "crashes") {
            read.crashes = true;
        } else if (takesValue.contains(word) && i + 1 < count) {
            takesValue[word](words[++i]);
        } else {
            throw std::invalid_argument(
                "velmora's server takes --port NUMBER --accounts FILE --content FOLDER --bundles "
                "FOLDER --calendar FILE --offers FILE --clock SECONDS --test. With one of these it "
                "only tells something: report, how levels and live events fare; letters, what "
                "players have written; crashes, what went wrong on their devices; --seats TABLES, "
                "who ends where");
        }
    }
    return read;
}

// "" where the game has no such file.
static std::string FindKey(const std::filesystem::path& file, const std::string& name) {
    return std::filesystem::exists(file) ? ReadKey(file, name) : "";
}

void Settings::Read(int count, char** words) {
    Settings read = ReadOptions(count, words);
    if (read.content.empty()) {
        read.content = engine::Content::DefaultRoot();
    }
    if (read.calendar.empty()) {
        read.calendar = read.content / "tools/EventCalendar.txt";
    }
    if (read.offers.empty()) {
        read.offers = read.content / "tools/SpecialOffers.txt";
    }
    read.key = ReadKey(read.content / "shared/DeploymentSettings.asset", "serverKey");
    read.keyOfModules = FindKey(read.content / "shared/ServerConfig.asset", "signatureKey");
    read.keyOfCrashes =
        FindKey(read.content / "settings/CrashReportController.asset", "Android_APIKey");
    read.tokenOfBackoffice =
        FindKey(read.content / "shared/AnalyticsSettings.asset", "authorizationTokenTest");
    settingsInForce = read;
}

}  // namespace server
