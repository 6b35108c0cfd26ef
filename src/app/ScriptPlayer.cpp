#include "app/ScriptPlayer.h"

#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <cstdlib>
#include <cstring>
#include <functional>
#include <optional>
#include <stdexcept>

#include "app/Game.h"
#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/Terminal.h"
#include "engine/data/Content.h"
#include "engine/data/Outline.h"
#include "engine/device/Screen.h"
#include "engine/device/Window.h"
#include "engine/draw/Display.h"
#include "engine/net/Http.h"
#include "engine/scene/Time.h"
#include "engine/script/Script.h"
#include "game/save/GlobalStorageController.h"

namespace app {

namespace {

// A Monday noon in May: scripts and saves look the same in every run.
constexpr double ScriptStart = 1809950400;

// Has its screen from the first picture on: most scripts need none.
class Photographer {
public:
    void Save(Game& game, const std::string& file) {
        FitScreen();
        // Letters that have moved become sharp when they have stood still for some frames.
        for (int frame = 0; frame < 5; ++frame) {
            game.Paint();
        }
        std::filesystem::create_directories(std::filesystem::absolute(file).parent_path());
        if (!screen->Draw(game.Paint()).SavePng(file)) {
            throw engine::ScriptError("the picture " + file + " can't be saved");
        }
        engine::Terminal::Say("The picture {0} is saved", file);
    }

    void Draw(Game& game) {
        FitScreen();
        screen->Draw(game.Paint());
    }

    // Each after a step of the game, as in a window.
    void TimeFrames(Game& game, int count) {
        FitScreen();
        const auto start = std::chrono::steady_clock::now();
        for (int i = 0; i < count; ++i) {
            game.GetWorld().Step();
            screen->Show(game.Paint());
        }
        const std::chrono::duration<double, std::milli> all =
            std::chrono::steady_clock::now() - start;
        engine::Terminal::Say("A frame takes {0:F1} ms, {1} draw calls and {2} MB of pictures",
                              all.count() / count, screen->DrawCalls(),
                              engine::Texture::Megabytes());
    }

private:
    void FitScreen() {
        const engine::Vec2 size = engine::Display::Size();
        const int width = static_cast<int>(size.x), height = static_cast<int>(size.y);
        if (!screen) {
            window.emplace("Velmora", width, height, engine::Window::Kind::Hidden);
            screen.emplace(*window, engine::Content::DefaultRoot() / "effects");
        }
        window->Resize(width, height);
    }

    std::optional<engine::Window> window;
    std::optional<engine::Screen> screen;
};

// Removed with all that a run has left there.
class TemporaryData {
public:
    TemporaryData() {
        // A name that nobody has had: a run that was stopped from outside leaves its files behind.
        std::string name = std::filesystem::temp_directory_path() / "velmora-script-XXXXXX";
        if (!mkdtemp(name.data())) {
            throw std::runtime_error(name + " can't be made");
        }
        folder = name;
    }
    ~TemporaryData() {
        std::error_code ignored;
        std::filesystem::remove_all(folder, ignored);
    }

    std::filesystem::path folder;
};

// Such a script plays the whole game from its first screen on.
bool BeginsWithStart(const engine::Outline& steps) {
    return !steps.lines.empty() && !steps.lines[0].Empty() &&
           steps.lines[0].clauses[0].Key() == "start";
}

// What a killed game leaves to the next one, beside its own files.
struct Relay {
    engine::Script::Progress script;
    double time = ScriptStart;
    engine::Vec2 screen;

    void Write(const std::filesystem::path& file) const {
        engine::Files::Write(file, engine::Json::Object({{"line", script.nextLine},
                                                         {"remembered", script.remembered},
                                                         {"time", time},
                                                         {"width", screen.x},
                                                         {"height", screen.y}})
                                       .Write());
    }

    // False when none was left: the game has ended by itself.
    bool Take(const std::filesystem::path& file) {
        std::optional<std::string> text = engine::Files::Read(file);
        if (!text) {
            return false;
        }
        std::filesystem::remove(file);
        engine::Json left = engine::Json::Parse(*text).value();
        script = {left["line"].Whole(), left["remembered"]};
        time = left["time"].Real();
        screen = engine::Vec2(left["width"].Real(), left["height"].Real());
        return true;
    }
};

// A second of the game is much shorter here. What a disk or a server does in that time for a player
// has to be waited for.
void WaitForMachine() {
    engine::Http::WaitForAnswers(engine::Time::StepSeconds);
    game::GlobalStorageController::Instance().LocalStorage().FinishWriting();
}

// One game, from its start to the end of the script or to its kill.
int PlayGame(const Options& options, const engine::Outline& steps, const Relay& before,
             const std::filesystem::path& relayFile) {
    engine::Clock::UseVirtual(before.time);
    engine::Display::Set(before.screen);
    Photographer photographer;
    Game game(options);
    engine::Script script(
        {.savePicture = [&](const std::string& file) { photographer.Save(game, file); },
         .drawFrame = [&] { photographer.Draw(game); },
         .timeFrames = [&](int count) { photographer.TimeFrames(game, count); },
         .eachStep = &WaitForMachine});
    script.progress = before.script;
    script.host.handOver = [&] {
        Relay{script.progress, engine::Clock::ExactNow(), engine::Display::Size()}.Write(relayFile);
    };
    return script.Play(steps) ? 0 : 1;
}

// In a process of its own, so that the script can kill it. The answer is how that ended.
int PlayApart(const std::function<int()>& play) {
    pid_t game = fork();
    if (game == 0) {
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        std::exit(play());
    }
    int end = 0;
    if (game < 0 || waitpid(game, &end, 0) != game) {
        throw std::runtime_error("The game can't be started in a process of its own.");
    }
    return end;
}

}  // namespace

int PlayScript(const Options& given) {
    std::optional<std::string> text = engine::Files::Read(given.script);
    if (!text) {
        engine::Log::Error("The script {0} can't be read", given.script);
        return 2;
    }
    // The same on every machine, whatever its people speak. LC_ALL asks for another language.
    const char* asked = std::getenv("LC_ALL");
    setenv("LC_ALL", asked && *asked ? asked : "C", 1);
    TemporaryData temporary;
    Options options = given;
    options.seed = options.seed ? options.seed : 1;
    options.UseFolder(temporary.folder);

    engine::Outline steps = engine::ParseOutline(*text, options.script);
    if (!BeginsWithStart(steps) && options.scene.empty()) {
        options.scene = "scenes/Match3";
    }

    const std::filesystem::path relayFile = temporary.folder / "relay.json";
    Relay relay{.screen = engine::Vec2(options.width.value_or(1280), options.height.value_or(720))};
    int end = 0;
    do {
        end = PlayApart([&] { return PlayGame(options, steps, relay, relayFile); });
    } while (relay.Take(relayFile));
    if (WIFEXITED(end)) {
        return WEXITSTATUS(end);
    }
    engine::Log::Error("The game has crashed: {0}", strsignal(WTERMSIG(end)));
    return 2;
}

}  // namespace app
