#include "app/Options.h"

#include <cstdio>
#include <cstdlib>
#include <functional>
#include <map>
#include <optional>
#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/Text.h"
#include "engine/data/Content.h"

namespace app {

// Empty, so that nothing is stored, for somebody without a home.
std::filesystem::path Options::UsualDataFolder() {
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data) {
        return std::filesystem::path(data) / "velmora";
    }
    const char* home = std::getenv("HOME");
    return home && *home ? std::filesystem::path(home) / ".local/share/velmora" : "";
}

template <class Number>
static Number WholeNumber(const std::string& text) {
    std::optional<Number> number = engine::ParseNumber<Number>(text);
    if (!number) {
        throw std::invalid_argument("A whole number is needed, not \"" + text + "\".");
    }
    return *number;
}

// In a smaller window nobody could press anything, and no graphics card draws a larger one.
static int Pixels(const std::string& text) {
    constexpr int Least = 100, Most = 16384;
    const int pixels = WholeNumber<int>(text);
    if (pixels < Least || pixels > Most) {
        throw std::invalid_argument(
            engine::Format("A window has {0} to {1} pixels, not {2}.", Least, Most, pixels));
    }
    return pixels;
}

Options Options::Read(int count, char** words) {
    Options options;
    std::map<std::string, bool*> switches{
        {"--help", &options.help},         {"--letters", &options.letters},
        {"--steps", &options.steps},       {"--offline", &options.offline},
        {"--workshop", &options.workshop}, {"--selfplay", &options.selfplay},
        {"--log", &options.log},
    };
    std::map<std::string, std::function<void(const std::string&)>> takesValue{
        {"--script", [&](auto& value) { options.script = value; }},
        {"--board", [&](auto& value) { options.board = value; }},
        {"--autoplay", [&](auto& value) { options.autoplay.level = value; }},
        {"--times", [&](auto& value) { options.autoplay.times = WholeNumber<int>(value); }},
        {"--sees", [&](auto& value) { options.autoplay.terms.sees = WholeNumber<int>(value); }},
        {"--lost", [&](auto& value) { options.autoplay.terms.losses = WholeNumber<int>(value); }},
        {"--scene", [&](auto& value) { options.scene = value; }},
        {"--data", [&](auto& value) { options.data = value; }},
        {"--accounts", [&](auto& value) { options.accounts = value; }},
        {"--link", [&](auto& value) { options.link = value; }},
        {"--seed", [&](auto& value) { options.seed = WholeNumber<std::uint64_t>(value); }},
        {"--width", [&](auto& value) { options.width = Pixels(value); }},
        {"--height", [&](auto& value) { options.height = Pixels(value); }},
    };
    for (int i = 1; i < count; ++i) {
        std::string word = words[i];
        auto option = takesValue.find(word);
        if (switches.contains(word)) {
            *switches[word] = true;
        } else if (word == "--any-move") {
            options.autoplay.terms.choice = tools::Bot::Choice::Any;
        } else if (word == "--blasts") {
            options.autoplay.terms.choice = tools::Bot::Choice::Blasts;
        } else if (option == takesValue.end()) {
            throw std::invalid_argument("There is no option " + word + "; --help lists all.");
        } else if (++i == count) {
            throw std::invalid_argument(word + " needs a value.");
        } else {
            option->second(words[i]);
        }
    }
    if (options.seed) {
        options.autoplay.firstSeed = options.seed;
    }
    if (options.script.empty()) {
        const std::filesystem::path folder = UsualDataFolder();
        options.UseFolder(options.selfplay && !folder.empty() ? folder / "selfplay" : folder);
    }
    return options;
}

void Options::UseFolder(const std::filesystem::path& folder) {
    data = data.empty() ? folder : data;
    accounts = accounts.empty() && !folder.empty() ? folder / "server/accounts.db" : accounts;
}

void Options::PrintHelp() {
    const auto options = engine::Content::DefaultRoot() / "shared/options.txt";
    std::puts(engine::Files::Read(options).value_or("").c_str());
    std::puts("The steps of a script:");
}

}  // namespace app
