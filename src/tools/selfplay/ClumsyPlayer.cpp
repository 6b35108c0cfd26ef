#include <algorithm>
#include <atomic>
#include <deque>
#include <vector>

#include "core/localization/Language.h"
#include "core/util/Whereabouts.h"
#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/canvas/Control.h"
#include "engine/canvas/Label.h"
#include "engine/data/FieldText.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Display.h"
#include "engine/input/HitTest.h"
#include "engine/input/Input.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "engine/script/Script.h"
#include "flow/SceneLoader.h"
#include "game/Boosters.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/Lives.h"
#include "game/Purse.h"
#include "levelscreen/hud/UIBoosterElement.h"
#include "levelscreen/windows/UILevelCompleteWindow.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "park/stalls/IncomeCounter.h"
#include "tools/autoplayer/Bot.h"
#include "ui/windows/UIMainController.h"

namespace tools {

using core::Whereabouts;
using engine::Format;
using engine::SceneObject;
using engine::Vec2;
using game::GameController;
using match3::SessionAssistant;

// Somebody who has never seen a game: taps whatever can be seen, also twice or three times, presses
// back, swaps, waits, turns the screen and changes the language. Whenever the game has come to
// rest, what is shown must be what is owned, and there must be a way on.
class ClumsyPlayer {
public:
    explicit ClumsyPlayer(engine::Script& script)
        : script(script), random(engine::Random::Decoration().state) {
        listener = engine::Log::AddListener([this](engine::LogLevel level, const std::string&) {
            errors += level == engine::LogLevel::Error;
        });
    }
    ~ClumsyPlayer() { engine::Log::RemoveListener(listener); }

    void Play(double seconds) {
        const double end = engine::Time::Now() + seconds;
        while (engine::Time::Now() < end) {
            for (int left = random.Range(1, 8); left > 0; --left) {
                Act();
            }
            ComeToRest();
            Compare();
        }
    }

private:
    // --- what it does

    void Act() {
        const int what = random.Range(0, 100);
        if (what < 40) {
            TapSomething();
        } else if (what < 76) {
            Swap();
        } else if (what < 80) {
            GetHelp();
        } else if (what < 88) {
            PressBack();
        } else if (what < 96) {
            const float seconds = random.Range(0.f, 4.f);
            Note(Format("wait {0:F1}", seconds));
            Wait(seconds);
        } else if (what < 98) {
            TurnScreen();
        } else if (what < 99) {
            const core::LanguageCode code = random.Pick(core::Language::languageFilter());
            Note("language " + engine::NameOf(code));
            core::Language::SwitchLanguage(code);
        } else {
            constexpr double Minutes = 20;
            Note("wait for 20 minutes");
            Wait(Minutes * 60);
        }
    }

    void Wait(double seconds) { script.Step(engine::Time::StepsFor(seconds)); }

    void PressBack() {
        Note("back");
        engine::Input::PressKey("Escape");
        script.Step(random.Range(1, 8));
        engine::Input::ReleaseKey("Escape");
        script.Step(random.Range(1, 8));
    }

    void TurnScreen() {
        static const std::vector<Vec2> shapes{{1920, 1080}, {1440, 1080}, {2520, 1080},
                                              {1000, 1000}, {3440, 1080}, {1080, 1920}};
        const Vec2 shape = random.Pick(shapes);
        Note(Format("screen {0} {1}", shape.x, shape.y));
        engine::Display::Set(shape);
        script.Step(5);
    }

    // --- taps

    static std::vector<const SceneObject*> WhatCanBePressed() {
        std::vector<const SceneObject*> found;
        for (const engine::Control* control : engine::World::Current().All<engine::Control>()) {
            const SceneObject& object = control->Object();
            if (control->CanBeUsed() && object.Rect() && engine::WhatHinders(object).empty()) {
                found.push_back(&object);
            }
        }
        return found;
    }

    void TapSomething() {
        const std::vector<const SceneObject*> seen = WhatCanBePressed();
        if (seen.empty()) {
            return Wait(0.5);
        }
        const SceneObject& target = *random.Pick(seen);
        const int times = std::max(1, random.Range(-2, 4));
        Note(Format("tap {0}, {1} times", target.Path(), times));
        const Vec2 place = engine::PlaceOnScreen(*target.Rect());
        for (int i = 0; i < times; ++i) {
            engine::Input::Press(place);
            script.Step(random.Range(1, 8));
            engine::Input::Release(place);
            script.Step(random.Range(1, 12));
        }
    }

    // --- the board

    // Mostly one from which something comes.
    void Swap() {
        if (!Whereabouts::IsInLevel() || !SessionAssistant::IsFieldShown() ||
            !engine::Camera::Main()) {
            return TapSomething();
        }
        constexpr int Columns = 9;
        const std::vector<match3::Move> moves = SessionAssistant::FindMoves();
        match3::Cell from;
        from.x = random.Range(0, Columns);
        from.y = random.Range(0, Columns);
        match3::Cell to{from.x + 1, from.y};
        if (!moves.empty() && random.Chance(0.8f)) {
            const match3::Move& move = random.Pick(moves);
            from = {move.fromX, move.fromY};
            to = {move.toX, move.toY};
        }
        const match3::Board& field = match3::FieldAssistant::Main();
        if (field.GetSlot(from) && field.GetSlot(to)) {
            Note(Format("drag cell {0} {1} to {2} {3}", from.x, from.y, to.x, to.y));
            Drag(PlaceOf(*field.GetSlot(from)), PlaceOf(*field.GetSlot(to)));
        }
    }

    // Somebody who can play takes over for some moves, so that levels also come to their end.
    void GetHelp() {
        if (!Whereabouts::IsInLevel() || IsOver()) {
            return;
        }
        const int moves = random.Range(1, 25);
        Note(Format("play {0}", moves));
        engine::Ref<Bot> helper = &SessionAssistant::Main().Object().GetOrAdd<Bot>();
        helper->Help(moves);
        constexpr double Patience = 300;
        const double end = engine::Time::Now() + Patience;
        while (helper && helper->IsWorking() && !IsOver() && engine::Time::Now() < end) {
            Wait(0.5);
        }
    }

    static bool IsOver() {
        const match3::LevelLogic* level = SessionAssistant::Logic();
        return !level || level->IsFinished() || !SessionAssistant::IsPlaying();
    }

    static Vec2 PlaceOf(const match3::Slot& slot) {
        return engine::Camera::Main()->ToScreen(slot.Object().WorldPosition());
    }

    void Drag(Vec2 from, Vec2 to) {
        constexpr int Steps = 6;
        engine::Input::Press(from);
        for (int i = 1; i <= Steps; ++i) {
            script.Step();
            engine::Input::Move(from + (to - from) * (static_cast<float>(i) / Steps));
        }
        engine::Input::Release(to);
        script.Step(random.Range(2, 60));
    }

    // --- at rest

    void ComeToRest() {
        constexpr double Patience = 300;
        const double end = engine::Time::Now() + Patience;
        do {
            Wait(2);
            if (engine::Time::Now() > end) {
                Complain("nothing comes to rest: " + SessionAssistant::DescribeBusy());
            }
        } while (IsBusy());
    }

    static bool IsBusy() {
        flow::SceneLoader* scenes = flow::SceneLoader::Instance();
        if (!GameController::GameStarted() || (scenes && scenes->SceneLoadingScreenOpened())) {
            return true;
        }
        const ui::UIMainController& windows = *ui::UIMainController::Instance();
        if (!windows.GetTopWindow() || !windows.GetTopWindow()->IsWindowCompletelyOpen() ||
            IsAnyWindowClosing() ||
            (!Whereabouts::IsInLevel() && park::IncomeCounter::IsCounting())) {
            return true;
        }
        const auto* won = ui::MadeWindow<levelscreen::UILevelCompleteWindow>();
        const bool isWon = won && won->IsWindowVisible();
        if ((!Whereabouts::IsInLevel() || isWon) && WhatCanBePressed().empty()) {
            return true;  // a scene shows something, the day's picture is uncovered, or what was
                          // won flies: longer where two events pay something, too
        }
        const bool isBoardOnTop = Whereabouts::IsInLevel() && !windows.GetLastWindow();
        return isBoardOnTop && (SessionAssistant::inputLock > 0 || !SessionAssistant::CanIWait());
    }

    // It is no longer the top one, but still lies over everything.
    static bool IsAnyWindowClosing() {
        return std::ranges::any_of(
            engine::World::Current().All<ui::UIBaseWindow>(), [](const ui::UIBaseWindow* window) {
                return window->TakesPart() &&
                       window->CurrentWindowState() == ui::WindowState::CloseAnimation;
            });
    }

    void Compare() {
        if (errors > 0) {
            Complain(Format("{0} errors in the log", errors.load()));
        }
        CheckTheWayOn();
        const std::string coins = std::to_string(game::Purse::Instance()->GetCoins());
        const std::string lives = std::to_string(game::Lives::Instance()->GetHearts());
        const auto* won = ui::MadeWindow<levelscreen::UILevelCompleteWindow>();
        if (won && won->IsWindowVisible()) {
            return;  // what was won flies to its counters when the player goes on
        }
        if (Whereabouts::IsInLevel()) {
            ComparePanel("hud/around/safe/coins/count", coins);
            ComparePanel("user/currentCoins/count", coins);
            ComparePanel("user/hearts/heartsCount", lives);
            CompareMoves();
        } else {
            ComparePanel("top/coins/count", coins);
            ComparePanel("top/stars/count", std::to_string(game::Purse::Instance()->GetStars()));
            ComparePanel("top/hearts/heartsCount", lives);
            ComparePanel("hud/level/levelNumber",
                         std::to_string(game::LevelLines::Instance()->GetMatch3Level()));
        }
        CompareBoosters();
    }

    // Something is always there to be pressed; below all windows, what leads to the next level.
    void CheckTheWayOn() {
        if (WhatCanBePressed().empty()) {
            Complain("nothing can be pressed");
        }
        if (ui::UIMainController::Instance()->GetLastWindow()) {
            return;
        }
        const char* next = Whereabouts::IsInLevel() ? "settings/pause" : "GameUI/hud/level";
        const std::string hindrance = engine::WhatHinders(script.Find(next));
        if (!hindrance.empty()) {
            Complain(Format("{0} can't be pressed: {1}", next, hindrance));
        }
    }

    void CompareMoves() {
        const match3::LevelLogic* level = SessionAssistant::Logic();
        if (level && !level->IsTimerSession() && SessionAssistant::IsPlaying()) {
            ComparePanel("medal/moves/movesCount", std::to_string(level->MovesCount()));
        }
    }

    void CompareBoosters() {
        for (auto* shown : engine::World::Current().All<levelscreen::UIBoosterElement>()) {
            if (shown->TakesPart() && shown->countTextElement->Object().IsActive()) {
                Compare(*shown->countTextElement,
                        std::to_string(
                            game::Boosters::Instance()->GetBoosterCount(shown->boosterType)));
            }
        }
    }

    void ComparePanel(const char* name, const std::string& owned) {
        const SceneObject* found = script.TryFind(name);
        const engine::Label* label = found ? found->Get<engine::Label>() : nullptr;
        // Panels wait outside for their turn.
        if (label && engine::IsOnScreen(*found->Rect())) {
            Compare(*label, owned);
        }
    }

    void Compare(const engine::Label& label, const std::string& owned) const {
        if (label.text != owned) {
            Complain(Format("{0} shows {1}, not {2}", label.Object().Path(), label.text, owned));
        }
    }

    // --- what it says

    void Note(std::string act) {
        constexpr std::size_t Kept = 15;
        acts.push_back(std::move(act));
        if (acts.size() > Kept) {
            acts.pop_front();
        }
    }

    [[noreturn]] void Complain(const std::string& fault) const {
        std::string story;
        for (const std::string& act : acts) {
            story += "\n    " + act;
        }
        throw engine::ScriptError(
            Format("{0}, at {1:F0} s, after{2}", fault, engine::Time::Now(), story));
    }

    engine::Script& script;
    engine::Random random;
    std::deque<std::string> acts;  // the last ones
    std::atomic<int> errors = 0;
    int listener = 0;
};

static const engine::ScriptCommand clumsy{
    "clumsy SECONDS", "somebody taps, swaps and turns whatever there is for so long",
    [](engine::Script& script, engine::Script::Words words) {
        ClumsyPlayer(script).Play(engine::ScriptNumber<double>(words, 0));
    }};

}  // namespace tools
