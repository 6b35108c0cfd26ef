/*
 * Feeds the frame counter 61 frames at sixty a second.
 */
#include <gtest/gtest.h>

#include "tools/cheats/UIPerformanceMonitorWindow.h"

namespace tools {

using FPSCounter = UIPerformanceMonitorWindow::FPSCounter;

TEST(PerformanceMonitor, CountsWhatIsDrawnInHalfASecond) {
    FPSCounter counter(0);
    for (int frame = 1; frame <= 61; ++frame) {
        counter.Update(frame / 60., 1);
        // The figure changes once more than half a second has passed. Frame 31 closes the first
        // span with 31 frames, twice which is 62. Frame 61 closes the next with 30, which gives
        // 60.
        EXPECT_EQ(counter.CurrentFps(), frame <= 30 ? 0 : frame <= 60 ? 62 : 60) << frame;
    }
}

}  // namespace tools
