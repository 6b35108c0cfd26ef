#include <gmock/gmock.h>

#include "assets/bundles/StreamingBundlesStorage.h"
#include "engine/base/Files.h"
#include "tests/TemporaryFolder.h"

namespace assets {

class BundlesStorageTest : public testing::Test {
protected:
    TemporaryFolder folder;
    BundlesStorage storage{folder.path, 3};
    const std::string list = R"({"status": "ok", "data": {
        "main": {"audio": 7,
                 "park": {"v": 12, "fs": "500", "crc": "0AF3", "isExist": "True", "fu": false},
                 "../../evil": 1},
        "extra": {"park": {"s": true, "sn": "Park"}, "gone": {"s": true}}}})";
};

TEST_F(BundlesStorageTest, ReadsTheOldAndTheNewFormOfAnEntry) {
    ASSERT_TRUE(storage.Deserialize(list));
    EXPECT_EQ(storage.Bundles().size(), 2);  // and nothing with a path for a name
    const BundleParams& audio = storage.GetBundleParams("audio");
    EXPECT_EQ(audio.version, 7);
    EXPECT_EQ(audio.hash, "");
    EXPECT_EQ(audio.url, "v2-bundles/android/gv3/v7/audio.bundle");
    const BundleParams& park = storage.GetBundleParams("park");
    EXPECT_EQ(park.fullVersion, 300012);
    EXPECT_EQ(park.filesize, 500);
    EXPECT_TRUE(park.isExist);
    EXPECT_TRUE(storage.EqualHash("park", "0af3"));
    ASSERT_EQ(storage.AdditionalBundles().size(), 1);
    EXPECT_EQ(storage.AdditionalBundles()[0].sceneName, "Park");
    EXPECT_THROW(storage.GetBundleParams("gone"), std::out_of_range);

    BundlesStorage copy(folder.path, 3);
    EXPECT_TRUE(copy.Deserialize(storage.Serialize()));
    EXPECT_EQ(copy.Serialize(), storage.Serialize());
}

TEST_F(BundlesStorageTest, ABadReplyLeavesTheLastGoodList) {
    EXPECT_FALSE(storage.LoadFromFile());
    ASSERT_TRUE(storage.SaveToFile(list));
    ASSERT_TRUE(storage.LoadFromFile());
    for (const char* reply :
         {"", "x", "<html>busy</html>", R"({"data": {}})", R"({"data": {"main": {}}})",
          R"({"data": {"main": [1]}})", R"({"data": {"main": {"park": 99999999999}}})",
          R"({"data": {"main": {"park": {"v": 1, "fs": 1e30}}}})",
          R"({"data": {"main": {"a": {"fs": 1500000000},
                                                    "b": {"fs": 1500000000}}}})"}) {
        EXPECT_FALSE(storage.SaveToFile(reply)) << reply;
        EXPECT_FALSE(storage.Deserialize(reply)) << reply;
    }
    EXPECT_TRUE(storage.IsContainsBundle("park"));
    EXPECT_EQ(engine::Files::Read(folder / "bundles_3.json"), list);
}

TEST_F(BundlesStorageTest, OnlyWhatReallyShipsCountsAsShipped) {
    ASSERT_TRUE(storage.SaveToFile(list));
    StreamingBundlesStorage shipped(folder.path, 3);
    ASSERT_TRUE(shipped.LoadFromFile());
    EXPECT_TRUE(shipped.IsContainsBundle("park"));
    EXPECT_FALSE(shipped.IsContainsBundle("audio"));
    EXPECT_FALSE(shipped.EqualHash("audio", ""));
}

}  // namespace assets
