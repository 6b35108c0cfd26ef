#include "app/Options.h"

#include <cstdio>
#include <cstdlib>
#include <functional>
#include <map>
#include <optional>
#include <stdexcept>

#include "engine/base/Text.h"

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

Options Options::Read(int count, char** words) {
    Options options;
    std::map<std::string, std::function<void(const std::string&)>> takesValue{
        {"--script", [&](auto& value) { options.script = value; }},
        {"--board", [&](auto& value) { options.board = value; }},
        {"--autoplay", [&](auto& value) { options.autoplay.level = value; }},
        {"--times", [&](auto& value) { options.autoplay.times = WholeNumber<int>(value); }},
        {"--sees", [&](auto& value) { options.autoplay.sees = WholeNumber<int>(value); }},
        {"--scene", [&](auto& value) { options.scene = value; }},
        {"--data", [&](auto& value) { options.data = value; }},
        {"--accounts", [&](auto& value) { options.accounts = value; }},
        {"--link", [&](auto& value) { options.link = value; }},
        {"--seed", [&](auto& value) { options.seed = WholeNumber<std::uint64_t>(value); }},
        {"--width", [&](auto& value) { options.width = WholeNumber<int>(value); }},
        {"--height", [&](auto& value) { options.height = WholeNumber<int>(value); }},
    };
    for (int i = 1; i < count; ++i) {
        std::string word = words[i];
        auto option = takesValue.find(word);
        if (word == "--help") {
            options.help = true;
        } else if (word == "--letters") {
            options.letters = true;
        } else if (word == "--steps") {
            options.steps = true;
        } else if (word == "--offline") {
            options.offline = true;
        } else if (word == "--workshop") {
            options.workshop = true;
        } else if (word == "--selfplay") {
            options.selfplay = true;
        } else if (word == "--log") {
            options.log = true;
        } else if (word == "--any-move") {
            options.autoplay.choice = tools::Bot::Choice::Any;
        } else if (word == "--blasts") {
            options.autoplay.choice = tools::Bot::Choice::Blasts;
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
    std::puts(
        "velmora                  opens the game in a window\n"
        "  --script FILE          plays the steps in FILE without a display, as fast as it can\n"
        "  --board FILE           plays a match-3 board written in letters, see docs/boards.md\n"
        "  --letters              lists the letters and signs of such boards\n"
        "  --steps                lists all steps and conditions of the story's scenes\n"
        "  --autoplay LEVEL       the computer plays a level and tells how hard it is: a file, "
        "12,\n"
        "                         \"OneDuck 3\"; or each of the main line, \"levels\", of "
        "another,\n"
        "                         \"OneDuck\", or of all \"lines\"\n"
        "    --times N            so often\n"
        "    --any-move           and takes any move in place of the best\n"
        "    --sees N             and takes the best of so many: 3 as most people, 5 as practised\n"
        "    --blasts             and makes power-ups and sets them off\n"
        "  --workshop             with the testers' panel and the level editors\n"
        "  --selfplay             the computer plays the whole game, with a save of its own\n"
        "  --scene NAME           opens this scene file alone\n"
        "  --data FOLDER          keeps saves and preferences there: a device of its own\n"
        "  --accounts FILE        plays with the players that a game server keeps there\n"
        "  --offline              plays as without a game server\n"
        "  --link ADDRESS         plays as if this link had opened the game\n"
        "  --log                  says here what the game else writes only into Logs, beside the "
        "saves\n"
        "  --seed NUMBER          the same chance in every run\n"
        "  --width W --height H   the size of the window or of the pictures, in pixels\n"
        "\n"
        "The steps of a script:");
}

}  // namespace app
