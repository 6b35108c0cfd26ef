/*
 * Checks how asset names lead to loaded objects, using two small bundles that the fixture writes
 * into a temporary folder before it opens the content there. Names with and without a bundle
 * prefix must meet in the same object, and links between assets may close a circle across bundles.
 * Other tests look at what unloading a bundle takes away, at how faulty input is logged with its
 * line, and at names that try to leave a bundle.
 */
#include "engine/data/Assets.h"

#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/data/Content.h"
#include "tests/TemporaryFolder.h"

namespace engine {

class Hamper : public DataAsset {
    REFLECTED(DataAsset)
    int apples = 0;
    Ref<Hamper> next;
};
FIELDS(Hamper, apples, next)

struct InBowl {
    REFLECTED()
    std::string name;
    // A text reports the value as faulty and an empty one accepts it. The text turns up in the log
    // behind the file and line.
    std::string Fault() const { return name == "stone" ? "that is no fruit" : ""; }
};
FIELDS(InBowl, name)

class Bowl : public DataAsset {
    REFLECTED(DataAsset)
    std::vector<InBowl> fruits;
};
FIELDS(Bowl, fruits)

class AssetsTest : public testing::Test {
protected:
    // Both bundles hold food/Hamper, so a name without a prefix has two candidates. Other lies in
    // bundle two but is linked from bundle one, and secret.asset lies beside the bundles, where no
    // name may reach it.
    AssetsTest() {
        Files::Write(folder / "one/food/Hamper.asset", "Hamper\n  apples 1\n  next Other\n");
        Files::Write(folder / "two/food/Hamper.asset", "Hamper\n  apples 2\n");
        Files::Write(folder / "two/Other.asset", "Hamper\n  apples 3\n  next one:food/Hamper\n");
        Files::Write(folder / "secret.asset", "Hamper\n");
        Content::Open(folder.path);
    }

    TemporaryFolder folder;
};

TEST_F(AssetsTest, OneFileIsOneAssetWhateverItIsCalled) {
    Hamper* first = Assets::Get<Hamper>("food/Hamper");
    ASSERT_NE(first, nullptr);
    EXPECT_EQ(Assets::Get<Hamper>("one:food/Hamper"), first);
    EXPECT_EQ(first->next->next, first);
    EXPECT_EQ(first->AssetName(), "Hamper");
    EXPECT_EQ(Assets::Get<Hamper>("two:food/Hamper")->apples, 2);
}

TEST_F(AssetsTest, ABundleGoesWithAllThatWasReadFromIt) {
    Ref<Hamper> one = Assets::Get<Hamper>("food/Hamper");
    Ref<Hamper> two = Assets::Get<Hamper>("Other");
    // Changed in memory but not in the file: finding 1 again below proves that the asset was read
    // anew.
    one->apples = 9;
    Assets::UnloadBundle("one");
    EXPECT_TRUE(one.Lost());
    EXPECT_FALSE(two.Lost());
    EXPECT_EQ(Assets::Get<Hamper>("food/Hamper")->apples, 1);
}

TEST_F(AssetsTest, AListThatStandsThereTwiceIsReportedAndTheFirstOneCounts) {
    Files::Write(
        folder / "one/Bowl.asset",
        "Bowl\n  fruits\n    - pear\n    - stone\n  fruits\n    - fig\n    - fig\n    - fig\n");
    Content::AddBundle(folder / "one");
    std::string log;
    const int listener = Log::AddListener([&](auto, auto& line) { log += line + "\n"; });
    // Two means pear and stone: the second list neither replaces the first, which would give 3,
    // nor is added to it, which would give 5. The stone is reported but stays in the list.
    EXPECT_EQ(Assets::Get<Bowl>("one:Bowl")->fruits.size(), 2);
    Log::RemoveListener(listener);
    EXPECT_THAT(log, testing::AllOf(testing::HasSubstr("Bowl.asset:4: that is no fruit"),
                                    testing::HasSubstr("Bowl.asset:5: this list")));
}

TEST_F(AssetsTest, NoNameLeadsOutOfItsBundle) {
    std::string whole = (folder / "secret").string();
    // The ways out tried here are a step up, a step up from inside a folder, an absolute path, and
    // a name of 5000 characters.
    for (const std::string& name : {std::string("../secret"), std::string("one:food/../../secret"),
                                    whole, std::string(5000, 'x')}) {
        EXPECT_FALSE(Assets::Has(name)) << name;
        EXPECT_FALSE(Content::Read(name + ".asset")) << name;
    }
}

}  // namespace engine
