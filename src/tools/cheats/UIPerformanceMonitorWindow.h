#pragma once

#include <cstdint>
#include <string>

#include "engine/canvas/Label.h"
#include "ui/windows/IUIDisableAutoClose.h"
#include "ui/windows/UIBaseWindow.h"

namespace tools {

// How quickly the game is drawn, and what memory it takes. It lies over everything and stays until
// the testers' panel closes it, also in the next start.
class UIPerformanceMonitorWindow : public ui::UIBaseWindow, public ui::IUIDisableAutoClose {
    REFLECTED(ui::UIBaseWindow)
    static constexpr const char* File = "PerformanceMonitor";

    class FPSCounter {
    public:
        static constexpr double fpsMeasurePeriod = 0.5;

        explicit FPSCounter(double now) : m_FpsNextPeriod(now + fpsMeasurePeriod) {}
        // `frames` have been drawn since the last time.
        void Update(double now, std::int64_t frames);
        int CurrentFps() const { return currentFps; }

    private:
        int currentFps = 0;
        std::int64_t m_FpsAccumulator = 0;
        double m_FpsNextPeriod;
    };

    engine::Ref<engine::Label> fpsText;
    engine::Ref<engine::Label> memoryText;
    engine::Ref<engine::Label> memoryReserverText;
    engine::Ref<engine::Label> memoryTexturesText;

    static float ConvertBytesToMegabytes(std::int64_t bytes);
    static std::int64_t GetTexturesRuntimeMemorySize() { return -1; }  // nobody measures it

    void UpdateTexturesSize(bool state);
    void DestroyCullingGroups();  // the park is drawn whole, wherever the player looks

    void EachStep() override;

protected:
    void CreateWindow() override;

private:
    FPSCounter counter{0};
    std::int64_t framesBefore = 0;
};

}  // namespace tools
