#include "engine/sound/SoundReader.h"

#include <gtest/gtest.h>

#include "tests/LoggedText.h"

namespace engine {

TEST(SoundReader, ReadsTheNotesOfATune) {
    std::vector<Sound> sounds = ReadSounds(
        "# a comment\n"
        "tune walk 1 .5\n"
        "tri .5 + sin .25 v.1 : A4 - . A3/A5 | %\n"
        "\n"
        "saw 1 :\n"
        "  A4 - - - | - - . .\n"
        "tap: sin A4 .1\n",
        "test");
    ASSERT_EQ(sounds.size(), 2u);
    const Sound& tune = sounds[0];
    EXPECT_EQ(tune.name, "walk");
    EXPECT_EQ(tune.length, 8);
    std::string text;
    for (const Sound::Part& part : tune.parts) {
        for (const Note& note : part.notes) {
            text += Format("{0:F0} Hz {1}+{2}, ", note.pitch.from.hertz, note.start, note.length);
        }
        text += "\n";
    }
    EXPECT_EQ(text,
              "440 Hz 0+2.5, 220 Hz 3+1.5, 880 Hz 3+1.5, "
              "440 Hz 4+2.5, 220 Hz 7+1.5, 880 Hz 7+1.5, \n"
              "440 Hz 0+2.25, 220 Hz 3+1.25, 880 Hz 3+1.25, "
              "440 Hz 4+2.25, 220 Hz 7+1.25, 880 Hz 7+1.25, \n"
              "440 Hz 0+7, \n");
}

TEST(SoundReader, LeavesOutAFaultySoundAndSaysWhere) {
    struct {
        const char* text;
        const char* message;
    } cases[] = {
        {"a: sine A4 .1", "file:1: \"sine\" is no wave: there are sin, tri, sqr, saw and noi"},
        {"a: sin H4 .1", "file:1: \"H4\" is no pitch: write a note like C#4 or a number in Hz"},
        {"a: sin 0 .1", "file:1: \"0\" should be a number from 1 to 22050"},
        {"a: sin A4", "file:1: a length is missing at the end"},
        {"a: sin A4 .1 x3", "file:1: \"x3\" is no option: there are n, @, v, a, c, w and l"},
        {"a: sin A4 .1 w5", "file:1: \"w5\" should tell rate and depth: w6,0.5"},
        {"a: sin A4 .1 + ", "file:1: a wave is missing at the end"},
        {"a: sin A4 .1 echo .1 1", "file:1: \"1\" should be a number from 0 to 0.9"},
        {"a: sin A4 .1 echo .1 .5 v1", "file:1: \"v1\" doesn't belong here"},
        {"sin A4 .1", "file:1: this line belongs to no sound"},
        {"a: sin A4 .1\nsin A4 .1", "file:2: this line belongs to no sound"},
        {"tune a 1 1\nC4", "file:2: notes need an instrument and a colon before them"},
        {"tune a 1 1\nsin 1 : - C4", "file:2: - has no note to hold on"},
        {"tune a 1 1\nsin 1 : %", "file:2: % has no bar before it"},
        {"tune a 1 1\nsin 1 echo 1 .5 : C4", "file:2: \"echo\" doesn't belong here"},
        {"tune a 1 1\n\nsin 1 : C4 C5\nsin 1 : C4", "file:1: one voice has 2 steps, another 1"},
        {"tune a 1 1\n", "file:1: the tune has no notes"},
    };
    for (const auto& each : cases) {
        LoggedText log;
        std::vector<Sound> sounds =
            ReadSounds(std::string(each.text) + "\nnext: sin A4 .1", "file");
        EXPECT_EQ(log.text, std::string(each.message) + "\n");
        ASSERT_EQ(sounds.size(), 1u) << each.text;
        EXPECT_EQ(sounds[0].name, "next");
    }
}

}  // namespace engine
