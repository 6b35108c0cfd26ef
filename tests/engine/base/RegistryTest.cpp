#include "engine/base/Registry.h"

#include <gmock/gmock.h>

namespace engine {

using Words = Registry<std::string, int>;

TEST(Registry, TellsWhoeverClaimsAKeyTwice) {
    Words words("the word");
    Registered one = words.Add("pear", 1, {});
    EXPECT_THAT(RegistryBase::DoubleClaims(), testing::IsEmpty());
    Registered other = words.Add("pear", 2, {});
    EXPECT_THAT(RegistryBase::DoubleClaims(),
                testing::ElementsAre(testing::MatchesRegex(
                    "the word pear stands in .*RegistryTest.cpp:[0-9]+ and in "
                    ".*RegistryTest.cpp:[0-9]+; the first counts")));
    EXPECT_EQ(*words.Find("pear"), 1);
    EXPECT_EQ(words.Find("pea"), nullptr);
}

TEST(Registry, LetsOneReplaceAnotherAsLongAsItLives) {
    Words words("the word");
    {
        Registered another = words.Add("pear", 2, Replaces());
        Registered first = words.Add("pear", 1, {});
        EXPECT_EQ(*words.Find("pear"), 2) << "whichever came first";
        EXPECT_THAT(RegistryBase::DoubleClaims(), testing::IsEmpty());
        another.reset();
        EXPECT_EQ(*words.Find("pear"), 1);
    }
    EXPECT_EQ(words.Find("pear"), nullptr);
}

TEST(Registry, KeepsAListInTheOrderOfTheFiles) {
    Words words("the word", Words::Keys::Shared);
    Claim early;
    Claim late;
    Registered second = words.Add("pear", 2, late);
    Registered first = words.Add("pear", 1, early);
    auto numbers = [&] {
        std::vector<int> all;
        for (const int* number : words.All("pear")) {
            all.push_back(*number);
        }
        return all;
    };
    EXPECT_THAT(numbers(), testing::ElementsAre(1, 2));
    Registered instead = words.Add("pear", 3, Replaces());
    EXPECT_THAT(numbers(), testing::ElementsAre(3));
}

// In the whole program, with all that the tests bring along.
TEST(Registry, HasNoKeyThatTwoHaveClaimed) {
    EXPECT_THAT(RegistryBase::DoubleClaims(), testing::IsEmpty());
}

}  // namespace engine
