#include "tests/FreshStart.h"

#include <gtest/gtest.h>

#include "engine/base/BeginAnew.h"
#include "match3/board/FieldAssistant.h"

void FreshStart() {
    engine::BeginAnew::Everything();
}

class FreshStartAfterEachTest : public testing::EmptyTestEventListener {
    void OnTestEnd(const testing::TestInfo&) override {
        EXPECT_EQ(match3::FieldAssistant::TakeLostPieces(), 0) << "The log names them.";
        FreshStart();
    }
};

static const bool isListening = [] {
    testing::UnitTest::GetInstance()->listeners().Append(new FreshStartAfterEachTest);
    return true;
}();
