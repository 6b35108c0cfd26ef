#include "engine/base/Meaning.h"

#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "engine/canvas/Image.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/draw/Picture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "tests/TemporaryFolder.h"

namespace engine {

using testing::AllOf;
using testing::HasSubstr;

// Bundles with pictures and parts of the same names.
class MeaningTest : public testing::Test {
protected:
    void Write(const std::string& file, const std::string& text) {
        Files::Write(folder / file.c_str(), text);
    }
    void Open() {
        Content::Open(folder.path);
        for (const std::string& bundle : Content::Bundles()) {
            Pictures::AddFolder(*Content::FolderOf(bundle));
        }
    }
    // The picture that a scene shows, and what was said while it was read.
    std::pair<std::string, std::string> Shown(const std::string& scene) {
        testing::internal::CaptureStderr();
        SceneObject& made = Assets::Get<Template>(scene)->Make();
        return {made.Find<Image>()->picture, testing::internal::GetCapturedStderr()};
    }

    TemporaryFolder folder;
    World world;
};

TEST_F(MeaningTest, ANameMeansTheNearest) {
    const std::string svg = R"(<svg viewBox="0 0 8 8"/>)";
    for (const char* picture : {"board/art/orange.svg", "board/art/kite.svg", "park/art/orange.svg",
                                "shared/art/kite.svg", "park/art/kite.svg", "park/art/swing.svg",
                                "attic/art/chest.svg", "cellar/art/chest.svg"}) {
        Write(picture, svg);
    }
    struct {
        const char* bundle;
        const char* name;
        const char* meaning;
    } cases[] = {
        {"board", "orange", "board:orange"}, {"park", "orange", "park:orange"},
        {"board", "kite", "board:kite"},     {"attic", "kite", "shared:kite"},
        {"board", "swing", "park:swing"},    {"board", "park:kite", "park:kite"},
    };
    for (auto& each : cases) {
        std::string file = std::string(each.bundle) + "/" + each.name + ".scene";
        Write(file, std::string("a: Image ") + each.name + ", size 9\n");
    }
    Write("board/chest.scene", "a: Image chest, size 9\n");
    Write("board/boat.scene", "a: Image boat, size 9\n");
    Open();
    for (auto& each : cases) {
        auto [picture, said] = Shown(std::string(each.bundle) + ":" + each.name);
        EXPECT_EQ(picture, each.meaning) << each.bundle;
        EXPECT_EQ(said, "");
    }
    auto [doubtful, complaint] = Shown("board:chest");
    EXPECT_EQ(doubtful, "attic:chest");
    EXPECT_THAT(complaint,
                AllOf(HasSubstr("board:chest.scene:1: "), HasSubstr("attic/art/chest.svg"),
                      HasSubstr("cellar/art/chest.svg")));
    EXPECT_THAT(Shown("board:boat").second,
                HasSubstr("board:boat.scene:1: there is no picture \"boat\""));
}

TEST_F(MeaningTest, AValueForAPartBelongsToTheFileThatWroteIt) {
    Write("shared/art/gift.svg", R"(<svg viewBox="0 0 8 8"/>)");
    Write("park/art/gift.svg", R"(<svg viewBox="0 0 8 8"/>)");
    Write("shared/parts/Icon.scene", "with picture gift\nicon: Image $picture, size 9\n");
    Write("attic/parts/Icon.scene", "icon: size 1\n");
    Write("park/Told.scene", "a:\n  b: Icon gift\n");
    Write("park/Usual.scene", "a:\n  b: Icon\n");
    Open();
    EXPECT_EQ(Shown("park:Told").first, "park:gift");
    EXPECT_EQ(Shown("park:Usual").first, "shared:gift");
}

}  // namespace engine
