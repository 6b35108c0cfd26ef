/*
 * Checks that events are kept under one key in Preferences and handed out as one JSON list.
 */
#include "statistics/spare/WebGLBackofficeStorage.h"

#include <gtest/gtest.h>

#include "engine/base/Preferences.h"

namespace statistics {

TEST(WebGLBackofficeStorage, KeepsOneList) {
    WebGLBackofficeStorage storage("office");
    EXPECT_EQ(storage.GetSendData(), "");
    // The bracket within the text mustn't be taken for the end of the list.
    storage.SaveEvents({"a]"});
    storage.SaveEvents({"b", "c"});
    EXPECT_EQ(storage.GetSendData(), R"(["a]","b","c"])");
    // Comes after the list was handed out, so RemoveEvents drops the first three and keeps this
    // one.
    storage.SaveEvents({"d"});
    storage.RemoveEvents();
    EXPECT_EQ(storage.GetSendData(), R"(["d"])");
    storage.RemoveEvents();
    EXPECT_FALSE(engine::Preferences::Has("office"));
}

}  // namespace statistics
