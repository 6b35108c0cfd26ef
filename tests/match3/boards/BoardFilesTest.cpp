#include <gtest/gtest.h>

#include <filesystem>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Files.h"
#include "engine/base/Random.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/scene/World.h"
#include "tools/boards/BoardScript.h"

namespace match3 {

// Every board written in letters beside this file: what is played on it must end as it says.
class BoardFiles : public testing::TestWithParam<std::filesystem::path> {};

static std::vector<std::filesystem::path> ListBoardFiles() {
    std::vector<std::filesystem::path> files;
    for (auto& entry : std::filesystem::directory_iterator("tests/match3/boards")) {
        if (entry.path().extension() == ".txt") {
            files.push_back(entry.path());
        }
    }
    std::ranges::sort(files);
    return files;
}

TEST_P(BoardFiles, EndAsTheySay) {
    engine::World world;
    engine::Random::Seed(1);
    assets::AssetBundlesLoader::LoadShippedBundles();
    int faults = engine::CountDataProblems();
    std::string printed;
    tools::BoardScript script(
        engine::ParseOutline(*engine::Files::Read(GetParam()), GetParam().string()),
        [&](const std::string& line) { printed += line + "\n"; });
    EXPECT_TRUE(script.Play()) << printed;
    EXPECT_EQ(engine::CountDataProblems(), faults) << printed;
    engine::Assets::UnloadAll();
    engine::Content::Close();
}

INSTANTIATE_TEST_SUITE_P(Match3, BoardFiles, testing::ValuesIn(ListBoardFiles()),
                         [](const auto& file) {
                             std::string name = file.param.stem().string();
                             std::ranges::replace(name, '-', '_');
                             return name;
                         });

}  // namespace match3
