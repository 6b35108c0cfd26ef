#include <gmock/gmock.h>

#include "assets/ArraySO.h"
#include "assets/bundles/BundleTrials.h"
#include "core/util/Settings.h"
#include "engine/base/Crypto.h"
#include "engine/base/Preferences.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Time.h"
#include "settings/GeneralSettings.h"
#include "tests/GameBundles.h"
#include "tests/MakeZip.h"
#include "tests/engine/net/SmallServer.h"

namespace assets {

using engine::Json;
using engine::SmallServer;
using testing::HasSubstr;
using testing::StartsWith;

// The game ships with a park of oaks; the server has one of elms.
class BundleDownloadTest : public testing::Test, protected GameBundles {
protected:
    BundleDownloadTest() {
        engine::Preferences::Open(data.path);
        Write("park/lists/Trees.asset", "SpriteArraySO\n  array oak\n");
        Write("park/art/oak.svg", "<svg/>");
        Write("park/art/download-tree.svg", R"(<svg viewBox="0 0 1 1">)");
        LoadBundles();
    }

    static AssetBundlesLoader& Loader() { return *AssetBundlesLoader::Instance(); }

    // The server's list, as it would come from there.
    void List(const std::string& address, const std::string& hash, bool isForced = false) {
        core::Settings::Get<settings::GeneralSettings>().serverBaseUrls = {address, address,
                                                                           address};
        Json park = Json::Object({{"v", 2}, {"fs", elms.size()}, {"crc", hash}, {"fu", isForced}});
        Json data = Json::Object({{"main", Json::Object({{"park", park}})}});
        Loader().ServerBundlesStorage->Deserialize(Json::Object({{"data", data}}).Write());
    }

    // False when it failed.
    bool Load() {
        bool loaded = false;
        Loader().LoadAssetBundleWithCallback("park", Necessary::No, [&] { loaded = true; });
        for (int step = 0; step < 200 && !loaded; ++step) {
            world.Step();
            engine::Http::WaitForAnswers(1);
        }
        return loaded;
    }

    // As the next start does, after a game that was left in good order.
    void StartAgain() {
        BundleTrials::Instance().SeePark();
        BundleTrials::Instance().Pass();
        Loader().UnloadAssetBundle("park", AssetBundlesLoader::Taken::Go);
        LoadBundles();
        Loader().Init();
    }

    static std::string FirstTree() {
        const std::string& picture =
            Loader().GetBundleAsset<SpriteArraySO>("park", "lists/Trees")->array[0];
        return picture.substr(picture.rfind(':') + 1);
    }

    TemporaryFolder data;
    const std::string elms = MakeZip({{"lists/Trees.asset", "SpriteArraySO\n  array elm\n"},
                                      {"art/elm.svg", "<svg/>"},
                                      {"art/download-tree.svg", R"(<svg viewBox="0 0 2 2">)"}});
    const std::string hash = engine::Crypto::Hex(engine::Crypto::Md5(elms));
};

TEST_F(BundleDownloadTest, ANewerVersionTakesThePlaceOfTheShippedOneAndComesOnce) {
    SmallServer server(elms);
    engine::Ref<SpriteArraySO> held = Loader().GetBundleAsset<SpriteArraySO>("park", "lists/Trees");
    List(server.Address(), hash);
    EXPECT_FALSE(Loader().IsBundleUpToDate("park"));
    EXPECT_FALSE(Loader().IsBundleCached("park"));
    EXPECT_EQ(FirstTree(), "oak");  // until the other one is there
    ASSERT_TRUE(Load());
    EXPECT_EQ(FirstTree(), "elm");
    EXPECT_EQ(engine::Pictures::Find("download-tree")->size.x, 2);
    EXPECT_FALSE(held.Lost());

    StartAgain();
    List(server.Address(), hash);
    ASSERT_TRUE(Load());
    EXPECT_EQ(FirstTree(), "elm");
    ASSERT_EQ(server.Requests().size(), 1);
    EXPECT_THAT(server.Requests()[0], HasSubstr("/v2/park.bundle"));
}

TEST_F(BundleDownloadTest, GoesOnWithAnOlderOneUntilTheListedFileComes) {
    for (auto [answer, status] : {std::pair<std::string, int>("<html>Please log in</html>", 200),
                                  std::pair<std::string, int>(elms, 503)}) {
        SmallServer wrong(answer, status);
        List(wrong.Address(), hash, true);
        EXPECT_FALSE(Load()) << "the old one mustn't be used any more";
        List(wrong.Address(), hash);
        EXPECT_TRUE(Load());
        EXPECT_EQ(FirstTree(), "oak");
        StartAgain();
    }
    SmallServer server(elms);
    List(server.Address(), hash);
    EXPECT_TRUE(Load());

    for (const auto& file : engine::Files::List(data.path, ".bundle")) {
        engine::Files::Write(file, "damaged");
    }
    StartAgain();
    List(server.Address(), hash);
    EXPECT_TRUE(Load());
    EXPECT_EQ(FirstTree(), "elm");
    EXPECT_EQ(server.Requests().size(), 2);

    // Of the older ones it is the newest.
    StartAgain();
    EXPECT_EQ(FirstTree(), "oak");
    List("http://127.0.0.1:9/", "0af3");
    EXPECT_TRUE(Load());
    EXPECT_EQ(FirstTree(), "elm");
}

TEST_F(BundleDownloadTest, KeepsOneVersionInItsOwnFolderWhateverTheListSays) {
    BundleCache cache(data.path);
    EXPECT_FALSE(cache.Keep({.name = "../park", .hash = hash}, elms));
    EXPECT_FALSE(cache.Keep({.name = "park", .hash = "../../" + hash}, elms));
    EXPECT_TRUE(cache.Keep({.name = "park", .fullVersion = 1}, elms));  // an old list: no hash
    EXPECT_FALSE(cache.Has({.name = "park", .fullVersion = 2}));
    EXPECT_TRUE(cache.Keep({.name = "park", .hash = hash}, elms));
    EXPECT_FALSE(cache.Has({.name = "park", .fullVersion = 1}));
    auto folder = cache.Open({.name = "park", .hash = hash});
    ASSERT_TRUE(folder);
    EXPECT_THAT(folder->string(), StartsWith(data.path.string() + "/bundles/park/"));
    cache.Clear();
    EXPECT_FALSE(cache.Open({.name = "park", .hash = hash}));
}

}  // namespace assets
