#include <malloc.h>

#include <cstdio>
#include <exception>

#include "app/Options.h"
#include "app/ScriptPlayer.h"
#include "app/WindowPlayer.h"
#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Registry.h"
#include "engine/base/Terminal.h"
#include "engine/scene/World.h"
#include "engine/script/Script.h"
#include "match3/levels/files/BoardLetters.h"
#include "tools/boards/BoardScript.h"
#include "tools/story/StepList.h"

static int Print(const std::vector<std::string>& lines) {
    for (const std::string& line : lines) {
        std::puts(line.c_str());
    }
    return 0;
}

int main(int count, char** words) {
    // Otherwise the program keeps whatever pictures and bundles needed while they were read.
    constexpr int LargeBlock = 1 << 19;
    mallopt(M_MMAP_THRESHOLD, LargeBlock);
    // Small change isn't given back at once: while the park is read, that took a fifth of the time.
    constexpr int SmallChange = 1 << 20;
    mallopt(M_TRIM_THRESHOLD, SmallChange);
    // Each thread that ever asks for memory would keep some of its own.
    constexpr int Heaps = 2;
    mallopt(M_ARENA_MAX, Heaps);
    try {
        engine::RegistryBase::ReportDoubleClaims();
        app::Options options = app::Options::Read(count, words);
        engine::Terminal::logFrom =
            options.log ? engine::LogLevel::Info : engine::LogLevel::Warning;
        if (options.help) {
            app::Options::PrintHelp();
            engine::ScriptCommand::PrintAll();
            return 0;
        }
        if (options.letters) {
            return Print(match3::BoardLetters::Table());
        }
        if (options.steps) {
            engine::World world;
            assets::AssetBundlesLoader::LoadShippedBundles();
            return Print(tools::StepList());
        }
        if (!options.board.empty()) {
            return tools::PlayBoardFile(options.board);
        }
        if (!options.autoplay.level.empty()) {
            return tools::Autoplay(options.autoplay);
        }
        return options.script.empty() ? app::PlayInWindow(options) : app::PlayScript(options);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 2;
    }
}
