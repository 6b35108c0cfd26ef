/*
 * Shows the frame rate and memory use, refreshed at each step. CreateWindow sets the starting time
 * and frame count, and EachStep then passes the frames painted since the last step to FPSCounter,
 * which gives a new rate once a period is over. Texture memory is written only when
 * UpdateTexturesSize is called.
 */
#include "tools/cheats/UIPerformanceMonitorWindow.h"

#include "engine/base/Clock.h"
#include "engine/base/Device.h"
#include "engine/base/Format.h"
#include "engine/draw/Painter.h"
#include "park/culling/CullingManager.h"

namespace tools {

FIELDS(UIPerformanceMonitorWindow, fpsText, memoryText, memoryReserverText, memoryTexturesText)
METHODS(UIPerformanceMonitorWindow, UpdateTexturesSize, DestroyCullingGroups)

void UIPerformanceMonitorWindow::FPSCounter::Update(double now, std::int64_t frames) {
    m_FpsAccumulator += frames;
    if (now > m_FpsNextPeriod) {
        // Frames divided by the length of the period: 30 frames in 0.5 seconds give 60.
        currentFps = static_cast<int>(static_cast<double>(m_FpsAccumulator) / fpsMeasurePeriod);
        m_FpsAccumulator = 0;
        // Counted from the end of the last period and not from now, so small delays don't add up.
        m_FpsNextPeriod += fpsMeasurePeriod;
    }
}

void UIPerformanceMonitorWindow::CreateWindow() {
    UIBaseWindow::CreateWindow();
    // The default counter starts at time 0, so a window made later needs one that starts now.
    counter = FPSCounter(engine::Clock::SinceStart());
    framesBefore = engine::PaintedFrames();
}

static std::string Megabytes(float size) {
    return engine::Format("{0:#.##}", size);
}

void UIPerformanceMonitorWindow::EachStep() {
    const std::int64_t frames = engine::PaintedFrames();
    // The exchange returns the old total and stores the new one: 1000 before and 1003 now make 3
    // frames.
    counter.Update(engine::Clock::SinceStart(), frames - std::exchange(framesBefore, frames));
    fpsText->SetText(std::to_string(counter.CurrentFps()));
    memoryText->SetText(Megabytes(ConvertBytesToMegabytes(engine::Device::AllocatedMemory())));
    memoryReserverText->SetText(Megabytes(engine::Device::UsedMemory()));
}

float UIPerformanceMonitorWindow::ConvertBytesToMegabytes(std::int64_t bytes) {
    constexpr float Kilo = 1.f / 1024;
    return static_cast<float>(bytes) * Kilo * Kilo;
}

void UIPerformanceMonitorWindow::UpdateTexturesSize(bool state) {
    const std::int64_t size = GetTexturesRuntimeMemorySize();
    if (state) {
        // A negative size means that there is no measurement, and must not be shown as a number.
        memoryTexturesText->SetText(size < 0 ? "not measured"
                                             : Megabytes(ConvertBytesToMegabytes(size)));
    }
}

void UIPerformanceMonitorWindow::DestroyCullingGroups() {
    if (auto* culling = park::CullingManager::Instance()) {
        culling->TurnOff();
        culling->Component::Remove();
    }
}

}  // namespace tools
