#include <atomic>
#include <charconv>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/data/Assets.h"
#include "engine/data/FieldText.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/script/Script.h"
#include "game/GameController.h"
#include "match3/hud/HUDController.h"

namespace tools {

using engine::Script;
using engine::ScriptError;
using game::GameController;
using match3::HUDController;

static int ReadCount(Script::Words words, std::size_t index) {
    int count = 0;
    std::string text = index < words.size() ? words[index].text : "";
    if (std::from_chars(text.data(), text.data() + text.size(), count).ec != std::errc()) {
        throw ScriptError(engine::Format("a number, not \"{0}\"", text));
    }
    return count;
}

static GameController& StartedGame() {
    if (!GameController::GameStarted()) {
        throw ScriptError("the game hasn't started yet");
    }
    return *GameController::Instance();
}

// What the HUD shows depends on both.
static void ShowChanges() {
    HUDController::RefreshBoosterButton();
    HUDController::ShowHUD();
}

static void ReachLevel(Script&, Script::Words words) {
    StartedGame().GetProgress().Match3Level = ReadCount(words, 0);
    ShowChanges();
}

static void GiveBoosters(Script&, Script::Words words) {
    using match3::BoosterType;
    for (BoosterType type :
         {BoosterType::Hammer, BoosterType::Glove, BoosterType::CrossRocket, BoosterType::TwoBombs,
          BoosterType::Lightning, BoosterType::DynamiteAndLightning}) {
        if (!words.empty() && words[0].text == engine::NameOf(type)) {
            StartedGame().AddBooster(type, ReadCount(words, 1));
            ShowChanges();
            return;
        }
    }
    throw ScriptError("a kind of booster, like Hammer");
}

static void GiveCoins(Script&, Script::Words words) {
    StartedGame().AddCurrency(ReadCount(words, 0), game::SoftCurrencyType::Coins,
                              game::IgnoreSave::Yes, game::InvokeUpdate::Yes);
}

static void PlayByItself(Script& script, Script::Words words) {
    int seconds = ReadCount(words, 0);
    std::atomic<int> errors = 0;
    int listener = engine::Log::AddListener([&errors](engine::LogLevel level, const std::string&) {
        errors += level == engine::LogLevel::Error;
    });
    engine::SceneObject& player =
        engine::Assets::Get<engine::Template>("example:scenes/SelfPlay")->Make();
    script.Step(engine::Time::StepsFor(seconds));
    player.Destroy();
    engine::Log::RemoveListener(listener);
    if (errors > 0) {
        throw ScriptError(engine::Format("{0} errors in the log", errors.load()));
    }
}

static const engine::ScriptValue values[] = {
    {"lives", [] { return std::to_string(StartedGame().GetHearts()); }},
    {"coins", [] { return std::to_string(StartedGame().GetCoins()); }},
};

static const engine::ScriptCommand commands[] = {
    {"selfplay SECONDS", "the computer plays level after level for so long", PlayByItself},
    {"reach LEVEL", "the player has come so far", ReachLevel},
    {"earn COINS", "the player has so many more", GiveCoins},
    {"give BOOSTER COUNT", "the player has so many more of them: give Hammer 3", GiveBoosters},
};

}  // namespace tools
