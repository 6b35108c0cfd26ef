#pragma once

#include <gtest/gtest.h>

#include "engine/data/Content.h"
#include "engine/text/Font.h"

namespace engine {

// Tests of texts run with the fonts of the game.
class GameFonts : public testing::Test {
protected:
    static void SetUpTestSuite() {
        ASSERT_TRUE(Font::AddList(Content::DefaultRoot() / "shared/fonts.txt"));
    }
};

}  // namespace engine
