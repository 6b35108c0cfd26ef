#include "assets/text/BadWordController.h"

#include <gmock/gmock.h>

#include "core/localization/Language.h"
#include "tests/GameBundles.h"

namespace assets {

class BadWordTest : public GameBundles, public testing::Test {};

TEST_F(BadWordTest, FindsWholeWordsHoweverTheyAreWritten) {
    Write("shared/Languages/LocalizationSettings.asset",
          "LocalizationSettings\n  languageFilter EN DE\n");
    Write("settings_text/BadWords/EN.txt", "# a list\r\ntoad#not nice\r\nnew+t\r\n\r\n");
    Write("settings_text/BadWords/DE.txt", "(broken\n");
    LoadBundles();
    BadWordController::CreateInstance(true);
    world.Steps(5);
    for (const char* bad : {"toad", "You TOADS!", "t0@d", "a newwt"}) {
        EXPECT_TRUE(BadWordController::HasBadWord(bad)) << bad;
    }
    for (const char* fine : {"", "toadstool", "Ada", "untoad"}) {
        EXPECT_FALSE(BadWordController::HasBadWord(fine)) << fine;
    }
}

}  // namespace assets
