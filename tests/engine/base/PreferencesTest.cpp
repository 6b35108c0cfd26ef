#include "engine/base/Preferences.h"

#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "engine/base/ProtectedStore.h"
#include "tests/TemporaryFolder.h"

namespace engine {

class PreferencesTest : public testing::Test {
protected:
    PreferencesTest() { Preferences::Open(folder.path); }

    TemporaryFolder folder;
};

TEST_F(PreferencesTest, LastOnceTheyAreFlushed) {
    Preferences::SetWhole("GraphicsSD", 1);
    Preferences::SetText("name", "Ånna \"A\"\n");
    ASSERT_TRUE(Preferences::Flush());
    Preferences::SetWhole("GraphicsSD", 2);
    Preferences::Open(folder.path);
    EXPECT_EQ(Preferences::GetWhole("GraphicsSD"), 1);
    EXPECT_EQ(Preferences::GetText("name"), "Ånna \"A\"\n");

    Preferences::Delete("name");
    EXPECT_FALSE(Preferences::Has("name"));
    EXPECT_EQ(Preferences::GetText("name", "nobody"), "nobody");
}

TEST_F(PreferencesTest, WhatIsWrittenLateDoesntOverwriteWhatIsNewer) {
    Preferences::SetWhole("level", 1);
    std::function<bool()> write = Preferences::PrepareFlush();
    Preferences::SetWhole("level", 2);
    EXPECT_TRUE(write());
    Preferences::Open(folder.path);
    EXPECT_EQ(Preferences::GetWhole("level"), 1);

    write = Preferences::PrepareFlush();
    Preferences::SetWhole("level", 2);
    EXPECT_TRUE(Preferences::Flush());
    EXPECT_TRUE(write());
    Preferences::Open(folder.path);
    EXPECT_EQ(Preferences::GetWhole("level"), 2);
}

TEST_F(PreferencesTest, ADamagedFileIsKeptAside) {
    Files::Write(folder / "preferences.json", "{\"coins\": 5, ");
    Preferences::Open(folder.path);
    EXPECT_FALSE(Preferences::Has("coins"));
    Preferences::Flush();
    auto files = Files::List(folder.path, "");
    ASSERT_EQ(files.size(), 2);
    EXPECT_EQ(Files::Read(files[1]), "{\"coins\": 5, ");
}

TEST_F(PreferencesTest, WhatAKilledGameHadBegunToWriteGoes) {
    Files::Write(folder / "preferences.json.4711-3.new", "{\"coi");
    Preferences::Open(folder.path);
    EXPECT_TRUE(Files::List(folder.path, "").empty());
}

TEST(ProtectedStore, IsReadByNobodyElse) {
    TemporaryFolder folder;
    ProtectedStore(folder / "tokens").Set("game_token", "secret");
    EXPECT_EQ(std::filesystem::status(folder / "tokens").permissions(),
              std::filesystem::perms(0600));
    ProtectedStore store(folder / "tokens");
    EXPECT_EQ(store.Get("game_token"), "secret");
    store.Delete("game_token");
    EXPECT_EQ(ProtectedStore(folder / "tokens").Get("game_token"), std::nullopt);
}

}  // namespace engine
