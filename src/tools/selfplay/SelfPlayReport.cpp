#include <array>
#include <atomic>

#include "engine/base/Device.h"
#include "engine/base/Log.h"
#include "engine/base/Terminal.h"
#include "engine/draw/ImageTable.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "engine/sound/Mixer.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "ui/windows/UIMainController.h"

namespace tools {

// Says each minute what there is, so that one sees what grows or stays open.
class SelfPlayReport : public engine::Component {
    REFLECTED(engine::Component)

    void WhenCreated() override {
        listener = engine::Log::AddListener([this](engine::LogLevel level, const std::string&) {
            ++lines[static_cast<int>(level)];
        });
    }
    void WhenDestroyed() override { engine::Log::RemoveListener(listener); }

    void EachStep() override {
        constexpr double Minute = 60;
        if (engine::Time::Now() >= next) {
            next = engine::Time::Now() + Minute;
            Report();
        }
    }

private:
    void Report() const {
        int objects = 0;
        engine::World::Current().Top().EachBelow([&objects](auto&) { ++objects; });
        engine::Terminal::Say(
            "[SelfPlay] {0:F0} min, level {1}: {2:F1} MB, {3} objects, {4} images, {5} sounds, "
            "{6} warnings, {7} errors; open:{8}",
            engine::Time::Now() / 60,
            game::GameController::GameStarted() ? game::LevelLines::Instance()->GetMatch3Level()
                                                : 0,
            engine::Device::UsedMemory(), objects, engine::ImageTable::Count(),
            engine::Mixer::Sounds().size(), lines[1].load(), lines[2].load(), OpenWindows());
    }

    static std::string OpenWindows() {
        std::string names;
        ui::UIMainController::Instance()->Call<ui::UIBaseWindow>([&names](auto& window) {
            names += window.IsWindowVisible() ? " " + window.nameId : "";
        });
        return names;
    }

    double next = 0;
    int listener = 0;
    std::array<std::atomic<int>, 3> lines{};  // of the log, by LogLevel
};

FIELDS(SelfPlayReport)

}  // namespace tools
