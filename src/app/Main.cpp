#include <malloc.h>

#include <cstdio>
#include <exception>

#include "app/Options.h"
#include "app/ScriptPlayer.h"
#include "app/WindowPlayer.h"
#include "engine/base/Registry.h"
#include "engine/script/Script.h"
#include "match3/levels/BoardLetters.h"
#include "tools/boards/BoardScript.h"

int main(int count, char** words) {
    // Otherwise the program keeps whatever pictures and bundles needed while they were read.
    constexpr int LargeBlock = 1 << 20;
    mallopt(M_MMAP_THRESHOLD, LargeBlock);
    try {
        engine::RegistryBase::ReportDoubleClaims();
        app::Options options = app::Options::Read(count, words);
        if (options.help) {
            app::Options::PrintHelp();
            engine::ScriptCommand::PrintAll();
            return 0;
        }
        if (options.letters) {
            for (const std::string& line : match3::BoardLetters::Table()) {
                std::puts(line.c_str());
            }
            return 0;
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
