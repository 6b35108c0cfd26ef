/*
 * Makes each part under parts/ on one screen, paints it and fails if anything but Info is logged
 * meanwhile.
 */
#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "engine/data/Outline.h"
#include "engine/text/Font.h"
#include "tests/engine/canvas/Easel.h"

namespace engine {

class PartsTest : public testing::Test, protected Easel {};

TEST_F(PartsTest, EveryOneCanBeUsedAsItIs) {
    Font::AddList(Content::DefaultRoot() / "shared/fonts.txt");
    std::vector<std::string> said;
    int listener = Log::AddListener([&](LogLevel level, const std::string& line) {
        if (level != LogLevel::Info) {
            said.push_back(line);
        }
    });
    SceneObject& screen = Make("screen: Canvas\n");
    for (const std::string& file : Content::List(".scene")) {
        if (file.starts_with("parts/")) {
            // Assets are asked for by their names without the ending.
            Template* part = Assets::Get<Template>(file.substr(0, file.rfind('.')));
            ASSERT_TRUE(part) << file;
            part->Make(&screen);
            Paint();
            // The message is put together only when the check fails, so front() isn't called on an
            // empty list.
            EXPECT_TRUE(said.empty()) << file << ": " << said.front();
            said.clear();
        }
    }
    Log::RemoveListener(listener);
}

}  // namespace engine
