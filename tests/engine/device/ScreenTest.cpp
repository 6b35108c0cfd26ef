/*
 * Draws lists of quads on a hidden window of 64 by 48 and compares single pixels of the resulting
 * bitmap. Tests fill the list in painting order, call Draw, and read colours with At, whose origin
 * is at the bottom left. Pictures are mostly tiny SVG files written into a temporary folder and
 * registered in the static ImageTable. Beyond plain drawing, the tests follow pictures over many
 * frames to see when their memory is kept or released, and cover photos, effects and blurs.
 */
#include "engine/device/Screen.h"

#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/draw/UnseenPictures.h"
#include "tests/TemporaryFolder.h"

namespace engine {

namespace {

// A small screen in memory, and quads to fill it with.
class ScreenTest : public testing::Test {
protected:
    static constexpr Colour Red{1, 0, 0, 1};
    static constexpr Colour Blue{0, 0, 1, 1};

    // Pictures are filled with an empty colour, which shows them in their own colours.
    void Fill(Rect place, Colour colour, ImageId image = WhiteImage) {
        list.Add({.image = image, .corners = place.Corners(), .colours = colour});
    }

    ImageId AddSvg(const std::string& name, const std::string& content) {
        Files::Write(folder.path / name, "<svg viewBox=\"0 0 10 10\">" + content + "</svg>");
        return ImageTable::Add({.file = folder.path / name, .size = {10, 10}});
    }

    // The list isn't cleared here: quads stay for the next Draw until a test calls Clear.
    void Draw() { drawn = screen.Draw(list); }

    // The colour at a place, origin bottom left, as 0xRRGGBB.
    int At(int x, int y) {
        // Rows of the bitmap run from the top down, so on a screen 48 high y 0 is read from row
        // 47.
        const std::uint8_t* pixel = drawn.At(x, drawn.height - 1 - y);
        return pixel[0] << 16 | pixel[1] << 8 | pixel[2];
    }

    TemporaryFolder folder;
    // The order of these members matters: they are constructed as declared, and the screen needs
    // both the folder and the window.
    Window window{"Test", 64, 48, Window::Kind::Hidden};
    Screen screen{window, folder.path};
    DrawList list;
    Bitmap drawn;
};

TEST_F(ScreenTest, DrawsQuadsWhereTheyLieAndMixesTheirColours) {
    Fill({0, 0, 64, 48}, Blue);
    Fill({0, 0, 8, 4}, Red);
    // Half red over full blue leaves about half of each, 0x80 and 0x7f. The next quad is added
    // instead, so its blue stays full.
    Fill({8, 0, 8, 4}, Red.WithAlpha(0.5f));
    list.SetBlend(Blend::Add);
    Fill({16, 0, 8, 4}, Red);
    list.SetBlend(Blend::Normal);
    list.PushClip({24, 0, 4, 48});
    // The quad reaches from 20 to 40 but the clip from 24 to 28, so 27 is the last red column.
    Fill({20, 0, 20, 4}, Red);
    Draw();

    EXPECT_EQ(At(7, 3), 0xff0000);
    EXPECT_EQ(At(7, 4), 0x0000ff) << "the origin lies at the bottom";
    EXPECT_EQ(At(8, 3), 0x80007f);
    EXPECT_EQ(At(16, 3), 0xff00ff);
    EXPECT_EQ(At(27, 3), 0xff0000);
    EXPECT_EQ(At(28, 3), 0x0000ff) << "clipped";
    EXPECT_EQ(screen.DrawCalls(), 2) << "only the clip needs a call of its own";
}

TEST_F(ScreenTest, DrawsAnUnloadedPictureAnew) {
    ImageId red = AddSvg("red.svg", R"(<rect width="10" height="10" fill="red"/>)");
    for (int i = 0; i < 2; i++) {
        list.Clear();
        Fill({0, 0, 10, 10}, {}, red);
        Draw();
        EXPECT_EQ(At(5, 5), 0xff0000) << i;
        // The id outlives the unloading: the second round fills with the same one and must get its
        // red from the file again.
        ImageTable::Unload(red);
    }
}

TEST_F(ScreenTest, LetsPicturesGoThatNobodySeesAnyMore) {
    constexpr int Side = 1024;  // 4 MB each
    const ImageId red = AddSvg("red.svg", R"(<rect width="10" height="10" fill="red"/>)");
    const ImageId blue = AddSvg("blue.svg", R"(<rect width="10" height="10" fill="blue"/>)");
    auto show = [&](ImageId image, int side, int frames) {
        for (int i = 0; i < frames; i++) {
            list.Clear();
            Fill({0, 0, static_cast<float>(side), static_cast<float>(side)}, {}, image);
            // A plain quad goes along in every frame, so that the last check can tell whether it
            // still shows after textures came and went around it.
            Fill({50, 40, 10, 5}, Red);
            Draw();
        }
        return Texture::Megabytes();
    };
    const int least = show(red, Side, 5);
    // At one and a half times the side the picture takes 1536 * 1536 * 4 bytes, 9 MB, on top of
    // the first size. Five frames are too few for the first to be dropped.
    EXPECT_GT(show(red, Side * 3 / 2, 5), least + 8) << "both sizes";
    EXPECT_EQ(show(red, Side, 130), least) << "the other size is over";
    // Unlike an outgrown size, a picture that is no longer shown is still held after 130 frames:
    // red's 4 MB remain beside blue's.
    EXPECT_EQ(show(blue, Side, 130), least + 4) << "it may come back";

    UnseenPictures::Unload();
    // After the call to Unload, 70 frames are enough for red to go, and one picture's worth of
    // memory remains.
    EXPECT_EQ(show(blue, Side, 70), least) << "another scene has begun";
    EXPECT_EQ(At(5, 5), 0x0000ff);
    EXPECT_EQ(At(55, 42), 0xff0000) << "on a page that has moved";
}

TEST_F(ScreenTest, KeepsAPhotoOfWhatWasThere) {
    ImageId photo = ImageTable::Add({.kind = ImageSource::Kind::Photo, .size = {32, 24}});
    Fill({0, 0, 64, 24}, Blue);
    Fill({0, 24, 64, 24}, Red);
    // The photo is taken at this point of the list: it holds the blue and red before it but not
    // the green that follows.
    list.TakePhoto(photo);
    Fill({0, 0, 64, 48}, {0, 1, 0, 1});
    Fill({0, 0, 32, 48}, {}, photo);
    Draw();
    EXPECT_EQ(At(16, 4), 0x0000ff);
    EXPECT_EQ(At(16, 44), 0xff0000);
    EXPECT_EQ(At(40, 44), 0x00ff00);
    EXPECT_TRUE(ImageTable::IsTaken(photo));

    list.Clear();
    Fill({0, 0, 64, 48}, {}, photo);
    // This list takes no photo, so the red can come from nowhere but the one kept from the frame
    // before.
    Draw();
    EXPECT_EQ(At(40, 44), 0xff0000) << "in later frames too";
    ImageTable::Remove(photo);
    Draw();
    // A quad whose image was removed draws nothing, and the empty screen reads as black.
    EXPECT_EQ(At(40, 44), 0);
}

TEST_F(ScreenTest, ShowsPicturesSharpAndFullUpToTheirEdge) {
    ImageId halves = AddSvg("halves.svg",
                            R"(<rect width="10" height="10" fill="#f00"/>
                               <rect width="10" height="5" fill="#00f"/>)");
    // First small: the large one must not come from the same pixels.
    Fill({0, 0, 5, 5}, {}, halves);
    Draw();
    // The quad spans y 4 to 44, so the colours meet at 24. SVG counts y downwards, which puts the
    // blue half on top. Pixels of the 5 wide copy stretched eightfold would smear rows 23 and 24.
    Fill({10, 4, 40, 40}, {}, halves);
    Draw();

    for (int x : {10, 30, 49}) {
        EXPECT_EQ(At(x, 4), 0xff0000);
        EXPECT_EQ(At(x, 23), 0xff0000);
        EXPECT_EQ(At(x, 24), 0x0000ff);
        EXPECT_EQ(At(x, 43), 0x0000ff);
    }
}

TEST_F(ScreenTest, ShowsSharpWhatIsCutOutOfAPicture) {
    const ImageId halves = AddSvg("halves.svg",
                                  R"(<rect width="10" height="10" fill="#f00"/>
                                     <rect width="10" height="5" fill="#00f"/>)");
    // Serves as texture places and as corners alike, so the cut-out shows the picture exactly
    // where the whole square would have it. Texture y counts upwards, as the screen does.
    const std::array<Vec2, 4> diamond{{{0.5f, 0}, {1, 0.5f}, {0.5f, 1}, {0, 0.5f}}};
    // The small side comes first, so that the large one could wrongly reuse its coarse pixels.
    for (const float side : {5.f, 40.f}) {
        Quad quad{.image = halves, .texture = diamond};
        for (int i = 0; i < 4; i++) {
            quad.corners[i] = Vec2(10, 4) + diamond[i] * side;
        }
        list.Add(quad);
        Draw();
    }
    EXPECT_EQ(At(30, 23), 0xff0000);
    EXPECT_EQ(At(30, 24), 0x0000ff);
}

TEST_F(ScreenTest, ShowsGivenPixelsOneForOne) {
    ImageSource source{.kind = ImageSource::Kind::Pixels, .size = {5, 3}};
    for (int i = 0; i < 15; i++) {
        source.rgba.insert(source.rgba.end(), {static_cast<std::uint8_t>(i * 17), 0, 0, 255});
    }
    Fill({11, 7, 5, 3}, {}, ImageTable::Add(source));
    Draw();
    for (int i = 0; i < 15; i++) {
        // Given pixels start at the top left. Pixel 7, for example, is the third of the second
        // row: it lies at x 13, y 8 and has red 119.
        EXPECT_EQ(At(11 + i % 5, 9 - i / 5), i * 17 << 16);
    }
}

TEST_F(ScreenTest, LargePicturesAreDrawnInPartsThatFitTogether) {
    window.Resize(1500, 1500);
    ImageId slope = AddSvg("slope.svg", R"(<path d="M0 0L10 10L0 10z" fill="#f00"/>)");
    Fill({0, 0, 1500, 1500}, {}, slope);
    Draw();
    // The slope runs along x + y = 1500. Testing a few pixels to either side leaves room for its
    // smoothed edge, while parts that are shifted against each other would fail somewhere along
    // the way.
    for (int y = 10; y < 1490; y++) {
        ASSERT_EQ(At(1500 - y - 3, y), 0xff0000) << y;
        ASSERT_EQ(At(1500 - y + 2, y), 0) << y;
    }
}

TEST_F(ScreenTest, AnImageThatIsRemovedOrBrokenShowsNothing) {
    ImageId red = AddSvg("red.svg", R"(<rect width="10" height="10" fill="#f00"/>)");
    ImageId missing = ImageTable::Add({.file = folder / "missing.svg", .size = {10, 10}});
    Fill({0, 0, 10, 10}, {}, red);
    Fill({10, 0, 10, 10}, {}, missing);
    Draw();
    EXPECT_EQ(At(5, 5), 0xff0000);
    EXPECT_EQ(At(15, 5), 0);

    ImageTable::Remove(red);
    Draw();
    EXPECT_EQ(At(5, 5), 0);
}

TEST_F(ScreenTest, AnEffectColoursQuadsAndAMissingOneIsReportedOnce) {
    // Place.x runs from 0 to 1 across the quad and is taken at pixel centres. The first of 64
    // columns has 0.5 / 64, which mixes in 2 of 255 parts blue and gives 0xfd0002.
    Files::Write(folder / "mirror.glsl",
                 "uniform float Part; uniform vec4 Other;"
                 "vec4 Effect(vec4 colour) { return mix(colour, Other, Part * Place.x); }");
    Material mirror{.effect = "mirror"};
    mirror.SetNumber("Part", 1);
    mirror.SetColour("Other", Blue);
    Material unknown{.effect = "unknown"};
    int errors = 0;
    // Counts log lines of whatever level, so anything else logged while drawing would fail the
    // test too.
    int listener = Log::AddListener([&](LogLevel, const std::string&) { errors++; });

    list.SetMaterial(&mirror);
    Fill({0, 0, 64, 10}, Red);
    list.SetMaterial(&unknown);
    Fill({0, 10, 64, 10}, Red);
    Draw();
    // The second frame meets the unknown effect again and must not report it again. Its quad is
    // drawn plain in both.
    Draw();

    Log::RemoveListener(listener);
    EXPECT_EQ(At(0, 5), 0xfd0002);
    EXPECT_EQ(At(63, 5), 0x0200fd);
    EXPECT_EQ(At(32, 15), 0xff0000);
    EXPECT_EQ(errors, 1);
}

TEST_F(ScreenTest, EveryEffectOfTheGameCanBeUsed) {
    std::filesystem::path content = Content::DefaultRoot() / "effects";
    Effects effects(content);
    for (const std::filesystem::path& file : Files::List(content, ".glsl")) {
        EXPECT_NE(&effects.Find(file.stem()), &effects.Find("")) << file;
    }
}

TEST_F(ScreenTest, BlursWhatLiesBelowAndNothingElse) {
    Fill({0, 24, 64, 24}, Red);
    list.AddBlur({0, 0, 32, 48}, 3, {});
    // Added after the blur, so it stays sharp although it lies inside the blurred area.
    Fill({0, 0, 4, 4}, Blue);
    Draw();

    EXPECT_EQ(At(16, 46), 0xff0000);
    // On the border between red and black the blur mixes about half of each. The margin leaves the
    // exact weights open.
    EXPECT_NEAR(At(16, 24) >> 16, 0x80, 0x18);
    EXPECT_EQ(At(16, 6), 0);
    EXPECT_EQ(At(3, 3), 0x0000ff);
    EXPECT_EQ(At(40, 24), 0xff0000) << "sharp beside the blur";
    EXPECT_EQ(At(40, 23), 0);
}

}  // namespace

}  // namespace engine
