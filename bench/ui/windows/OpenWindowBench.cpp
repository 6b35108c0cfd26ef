/*
 * Times the opening of a large window together with the step that follows, once with a newly made
 * window and once with one that was closed before. BigWindow writes the window's description into
 * a temporary folder and adds that folder as a bundle, so the usual loading finds it. Closing or
 * removing the window happens while the clock is stopped.
 */
#include <benchmark/benchmark.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Files.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/scene/World.h"
#include "tests/TemporaryFolder.h"
#include "ui/windows/UIMainController.h"

namespace ui {

// A panel with a title and 23 buttons: 100 objects, all with their pictures, texts and animations.
struct BigWindow {
    BigWindow() {
        std::string text =
            "Big: Window\n"
            "  + UISimpleWindow\n"
            "  panel: Panel, size 1344 840\n"
            "    ribbon: Ribbon Prizes\n";
        for (int i = 0; i < 23; ++i) {
            text += "    prize" + std::to_string(i) + ": IconButton Take, clicked CloseWindow\n";
        }
        // Written before the folder becomes a bundle, so the window is there to be found.
        engine::Files::Write(folder / "windows/Big.scene", text);
        assets::AssetBundlesLoader::LoadShippedBundles();
        engine::Content::AddBundle(folder.path);
        engine::Assets::Get<engine::Template>("scenes/UIRoot")->Make();
    }
    ~BigWindow() {
        // Assets and content are shared by the whole process and are let go before the folder
        // disappears; the next BigWindow brings its own.
        engine::Assets::UnloadAll();
        engine::Content::Close();
    }

    TemporaryFolder folder;
    engine::World world;
};

// With all that happens in its first step.
void OpenNewWindow(benchmark::State& state) {
    BigWindow big;
    UIMainController& manager = *UIMainController::Instance();
    // Loaded ahead, so that reading the description doesn't count in the first iteration.
    engine::Assets::Load("windows/Big");
    for (auto _ : state) {
        manager.GetWindow("Big")->OpenWindow();
        big.world.Step();
        state.PauseTiming();
        // Removed and not just closed, so that the next GetWindow has to make it again.
        manager.RemoveWindow(*manager.GetWindow("Big"));
        big.world.Steps(30);
        state.ResumeTiming();
    }
}
BENCHMARK(OpenNewWindow)->Unit(benchmark::kMillisecond);

void OpenWindowAgain(benchmark::State& state) {
    BigWindow big;
    // Fetched once: CloseWindow leaves the window in place, so the reference holds for all
    // iterations.
    UIBaseWindow& window = *UIMainController::Instance()->GetWindow("Big");
    for (auto _ : state) {
        window.OpenWindow();
        big.world.Step();
        state.PauseTiming();
        window.CloseWindow();
        // Time for the closing to run its course before the window opens again.
        big.world.Steps(30);
        state.ResumeTiming();
    }
}
BENCHMARK(OpenWindowAgain)->Unit(benchmark::kMillisecond);

}  // namespace ui
