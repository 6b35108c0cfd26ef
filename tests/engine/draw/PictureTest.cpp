/*
 * Writes small SVG files, registers their folder, and checks what is known of each picture by its
 * name. The first test covers sizes and the stretching borders that a comment in the file can
 * name, the second what happens when two files in different folders share a name.
 */
#include "engine/draw/Picture.h"

#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "tests/TemporaryFolder.h"

namespace engine {

TEST(Picture, KnowsItsSizeAndTheBordersThatItsCommentNames) {
    // Names double as file names and so must differ. The texts never close their svg tag: size and
    // borders have to be found without a complete document.
    struct {
        std::string name;
        std::string text;
        Vec2 size;
        // Sides that a comment doesn't name stay 0. In the last case the words after the semicolon
        // are not taken as a border, so the 7 must not appear.
        Borders borders;
    } cases[] = {
        {"plain", R"(<svg viewBox="0 0 256 128">)", {256, 128}, {}},
        {"offset", R"(<svg viewBox="-16 0 288.5 512">)", {288.5, 512}, {}},
        {"attributes", R"(<svg width="40px" height="30">)", {40, 30}, {}},
        {"every-side",
         R"(<svg viewBox="0 0 9 9"><!-- nine-slice: 96 on every side -->)",
         {9, 9},
         {96, 96, 96, 96}},
        {"two-sides",
         R"(<svg viewBox="0 0 9 9"><!-- nine-slice: left 116, right 48 -->)",
         {9, 9},
         {.left = 116, .right = 48}},
        {"upright",
         R"(<svg viewBox="0 0 9 9"><!-- nine-slice: top 24, bottom 28 -->)",
         {9, 9},
         {.bottom = 28, .top = 24}},
        {"said-more",
         R"(<svg viewBox="0 0 9 9"><!-- nine-slice: left 1, right 2; at the top 7 -->)",
         {9, 9},
         {.left = 1, .right = 2}},
    };
    TemporaryFolder folder;
    for (const auto& each : cases) {
        Files::Write(folder.path / (each.name + ".svg"), each.text);
    }
    // Registered once, after all the files have been written, so the pictures are also told apart
    // within one folder.
    Pictures::AddFolder(folder.path);
    for (const auto& each : cases) {
        const Picture* picture = Pictures::Find(each.name);
        // Stops here when a picture is not found, since the checks below follow the pointer.
        ASSERT_TRUE(picture) << each.name;
        EXPECT_EQ(picture->size, each.size) << each.name;
        EXPECT_EQ(picture->borders, each.borders) << each.name;
    }
}

TEST(Picture, TwoOfOneBundleAreToldApartByTheirFolders) {
    TemporaryFolder folder;
    Files::Write(folder / "warm/sun.svg", R"(<svg viewBox="0 0 1 1">)");
    Files::Write(folder / "cold/sun.svg", R"(<svg viewBox="0 0 2 2">)");
    Pictures::AddFolder(folder.path);
    // The fault has to name both files, so that whoever wrote the short name can see which folders
    // to choose from.
    std::string fault = PictureName::Find("sun", "").fault;
    EXPECT_THAT(fault, testing::HasSubstr("cold/sun.svg"));
    EXPECT_THAT(fault, testing::HasSubstr("warm/sun.svg"));
    // The short name still finds one of the two. Which one is left open here; the sizes 1 and 2
    // below tell the full names apart.
    EXPECT_TRUE(Pictures::Find("sun"));
    EXPECT_EQ(Pictures::Find("warm/sun")->size.x, 1);
    EXPECT_EQ(Pictures::Find("cold/sun")->size.x, 2);
}

}  // namespace engine
