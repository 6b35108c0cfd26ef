#include "app/WindowPlayer.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <future>
#include <thread>

#include "app/Game.h"
#include "engine/base/Clock.h"
#include "engine/base/Device.h"
#include "engine/base/Log.h"
#include "engine/device/GyroSensor.h"
#include "engine/device/Screen.h"
#include "engine/device/Speakers.h"
#include "engine/device/Window.h"
#include "engine/draw/Display.h"
#include "engine/input/Clipboard.h"
#include "engine/input/Input.h"
#include "engine/scene/Time.h"
#include "tools/social/LocalShare.h"

namespace app {

namespace {

using engine::Input;
using engine::Time;
using engine::WindowEvent;

class WindowPlayer {
public:
    WindowPlayer(engine::Window& window, std::unique_ptr<engine::Atlas> pictures, Game& game)
        : window(window),
          screen(window, engine::Content::DefaultRoot() / "effects", std::move(pictures)),
          game(game) {
        engine::Device::SetLinkOpener(&engine::Window::OpenLink);
        engine::Clipboard::Connect(&engine::Window::CopiedText, &engine::Window::CopyText);
        tools::LocalShare::Pictures = tools::LocalShare::UsualPictures();
    }

    // What ends the game is said while there is somebody to report it.
    void Play() {
        try {
            PlayOn();
        } catch (const std::exception& error) {
            engine::Log::Error("The game has to end: {0}", error.what());
            throw;
        }
    }

private:
    void PlayOn() {
        double last = engine::Clock::SinceStart();
        while (!closed && !engine::Device::IsQuitting()) {
            for (const WindowEvent& event : window.TakeEvents()) {
                Take(event);
            }
            gyroscope.Update();
            double now = engine::Clock::SinceStart();
            bool moved = Go(now - last);
            last = now;
            if (!moved) {  // nothing new to see: let the machine rest
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
                continue;
            }
            screen.Show(game.Paint());
            speakers.Update();
        }
    }

    // A slow machine plays slower rather than in leaps: what goes beyond four steps is dropped.
    // False when it wasn't time for a step yet.
    bool Go(double seconds) {
        constexpr float MostSteps = 4;
        float speed = std::max(Time::Scale(), 1.f);
        owedSteps += static_cast<float>(seconds * Time::StepsPerSecond) * speed;
        owedSteps = std::min(owedSteps, MostSteps * speed);
        bool moves = owedSteps >= 1;
        for (; owedSteps >= 1; --owedSteps) {
            game.GetWorld().Step();
        }
        return moves;
    }

    void Take(const WindowEvent& event) {
        switch (event.kind) {
            case WindowEvent::Kind::Press:
                return Input::Press(event.place, event.pointer);
            case WindowEvent::Kind::Move:
                return Input::Move(event.place, event.pointer);
            case WindowEvent::Kind::Release:
                return Input::Release(event.place, event.pointer);
            case WindowEvent::Kind::Wheel:
                return Input::TurnWheel(event.place);
            case WindowEvent::Kind::KeyDown:
                return Input::PressKey(event.text);
            case WindowEvent::Kind::KeyUp:
                return Input::ReleaseKey(event.text);
            case WindowEvent::Kind::Text:
                return Input::Type(event.text);
            case WindowEvent::Kind::Resize:
                return engine::Display::Set(window.Size());
            case WindowEvent::Kind::FocusGained:
                return game.GetWorld().SetFocused(true);
            case WindowEvent::Kind::FocusLost:
                return game.GetWorld().SetFocused(false);
            case WindowEvent::Kind::Pause:
                speakers.Pause();
                return game.GetWorld().SetPaused(true);
            case WindowEvent::Kind::Resume:
                speakers.Resume();
                return game.GetWorld().SetPaused(false);
            case WindowEvent::Kind::Quit:
                closed = true;
                return game.GetWorld().SetPaused(true);
        }
    }

    engine::Window& window;
    engine::Screen screen;
    engine::GyroSensor gyroscope;
    Game& game;
    engine::Speakers speakers;  // prepare the sounds that the game has found
    float owedSteps = 0;
    bool closed = false;
};

// Who names one side gets the other in the screen's shape.
engine::Vec2 SizeOfWindow(const Options& options) {
    if (options.width && options.height) {
        return engine::Vec2(*options.width, *options.height);
    }
    const engine::Vec2 usual = engine::Window::UsualSize();
    if (options.width) {
        return engine::Vec2(*options.width, std::round(*options.width * usual.y / usual.x));
    }
    if (options.height) {
        return engine::Vec2(std::round(*options.height * usual.x / usual.y), *options.height);
    }
    return usual;
}

}  // namespace

int PlayInWindow(const Options& options) {
    engine::Speakers::HushLibraries();
    const auto driver = std::async(std::launch::async, &engine::Window::ReadDriver);
    const engine::Vec2 size = SizeOfWindow(options);
    engine::Display::Set(size);
    Game game(options);
    // While the window opens, the player is logged in and the first pictures are drawn.
    game.GetWorld().Step();
    auto pictures = std::make_unique<engine::Atlas>();
    pictures->Foresee(game.Paint());

    engine::Window window("Velmora", static_cast<int>(size.x), static_cast<int>(size.y));
    engine::Display::Set(window.Size());
    WindowPlayer(window, std::move(pictures), game).Play();
    return 0;
}

}  // namespace app
