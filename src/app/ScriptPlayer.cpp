#include "app/ScriptPlayer.h"

#include <memory>
#include <optional>

#include "app/Game.h"
#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/data/Content.h"
#include "engine/data/Outline.h"
#include "engine/device/Screen.h"
#include "engine/device/Window.h"
#include "engine/draw/Display.h"
#include "engine/net/Http.h"
#include "engine/scene/Time.h"
#include "engine/script/Script.h"

namespace app {

namespace {

// A Monday noon in May: scripts and saves look the same in every run.
constexpr double ScriptStart = 1809950400;

// Made by the first picture: most scripts need none.
class Photographer {
public:
    void Save(Game& game, const std::string& file) {
        engine::Vec2 size = engine::Display::Size();
        int width = static_cast<int>(size.x), height = static_cast<int>(size.y);
        if (!screen) {
            window.emplace("Velmora", width, height, engine::Window::Kind::Hidden);
            screen.emplace(*window, engine::Content::DefaultRoot() / "effects");
        }
        window->Resize(width, height);
        // Letters that have moved become sharp when they have stood still for some frames.
        for (int frame = 0; frame < 5; ++frame) {
            game.Paint();
        }
        std::filesystem::create_directories(std::filesystem::absolute(file).parent_path());
        if (!screen->Draw(game.Paint()).SavePng(file)) {
            throw engine::ScriptError("the picture " + file + " can't be saved");
        }
        engine::Log::Info("The picture {0} is saved", file);
    }

private:
    std::optional<engine::Window> window;
    std::optional<engine::Screen> screen;
};

// Removed with all that a run has left there.
class TemporaryData {
public:
    TemporaryData()
        : folder(std::filesystem::temp_directory_path() /
                 ("velmora-script-" + std::to_string(getpid()))) {}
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

}  // namespace

int PlayScript(const Options& given) {
    std::optional<std::string> text = engine::Files::Read(given.script);
    if (!text) {
        engine::Log::Error("The script {0} can't be read", given.script);
        return 2;
    }
    TemporaryData temporary;
    Options options = given;
    options.seed = options.seed ? options.seed : 1;
    options.UseFolder(temporary.folder);

    engine::Outline steps = engine::ParseOutline(*text, options.script);
    if (!BeginsWithStart(steps) && options.scene.empty()) {
        options.scene = "scenes/Match3";
    }

    engine::Clock::UseVirtual(ScriptStart);
    engine::Display::Set({static_cast<float>(options.width), static_cast<float>(options.height)});
    Photographer photographer;
    Game game(options);
    engine::Script script(
        {.savePicture = [&](const std::string& file) { photographer.Save(game, file); },
         .eachStep = [] { engine::Http::WaitForAnswers(engine::Time::StepSeconds); }});
    return script.Play(steps) ? 0 : 1;
}

}  // namespace app
