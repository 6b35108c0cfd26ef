#include "core/util/Settings.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "engine/canvas/Label.h"
#include "engine/draw/Painter.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "settings/GeneralSettings.h"

namespace tools {

// A label that says how many pictures a second are drawn. Steps can't tell: there are always 60.
class FpsCounterC : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> Text;
    float updateInterval = 0.5f;  // seconds of the game: while that stands still, so does the label

    void WhenEnabled() override { Begin(); }
    void EachStep() override;

private:
    void Begin();

    float timeleft = 0;
    double since = 0;
    std::int64_t framesBefore = 0;
};

FIELDS(FpsCounterC, Text, updateInterval)

void FpsCounterC::Begin() {
    timeleft = updateInterval;
    since = engine::Clock::SinceStart();
    framesBefore = engine::PaintedFrames();
}

void FpsCounterC::EachStep() {
    const bool isEnable = !core::Settings::Get<settings::GeneralSettings>().IsProductionBuild();
    Text->SetEnabled(isEnable);
    timeleft -= engine::Time::Delta();
    if (isEnable && timeleft <= 0) {
        const auto frames = static_cast<double>(engine::PaintedFrames() - framesBefore);
        Text->SetText(
            engine::Format("FPS - {0:F2}", frames / (engine::Clock::SinceStart() - since)));
        Begin();
    }
}

}  // namespace tools
