#include "engine/base/Regex.h"

#include <gtest/gtest.h>

namespace engine {

TEST(Regex, FindsWholeWordsInAnyAlphabet) {
    Regex word(R"((?<![\w\d])(дом|cat)s?(?![\w\d]))", RegexCase::Ignored);
    for (const char* text : {"CATS!", "мой Дом.", "\xFF cat"}) {
        EXPECT_TRUE(word.IsIn(text)) << text;
    }
    for (const char* text : {"домик", "éCat", "cat9", ""}) {
        EXPECT_FALSE(word.IsIn(text)) << text;
    }
}

TEST(Regex, SearchTellsPlaceAndGroups) {
    Regex pair(R"((\w+)=(\w+)?(;)?)");
    auto match = pair.Search("a=1;é=2", 1);
    ASSERT_TRUE(match);
    EXPECT_EQ(match->start, 4);
    EXPECT_EQ(match->length, 4);
    EXPECT_EQ(match->groups, (std::vector<std::string>{"é=2", "é", "2", ""}));
    EXPECT_FALSE(pair.Search("a=1", 99));
}

TEST(Regex, ReplacesEveryPlace) {
    EXPECT_EQ(Regex("(\\d+)").Replace("1 and 22", "<$1>"), "<1> and <22>");
    EXPECT_EQ(Regex("x").Replace("xxxx", std::string(100, 'y')), std::string(400, 'y'));
    EXPECT_EQ(Regex("x").Replace("", "y"), "");
}

TEST(Regex, ABrokenPatternSaysWhyAndIsFoundNowhere) {
    Regex broken("a(b");
    EXPECT_EQ(broken.Error(), "missing closing parenthesis at character 4");
    EXPECT_FALSE(broken.IsIn("ab"));
    EXPECT_EQ(broken.Replace("ab", "x"), "ab");
}

TEST(Regex, AnEndlessSearchIsGivenUp) {
    EXPECT_FALSE(Regex("(a+)+(?<=c)b").IsIn(std::string(40, 'a') + "!b"));
}

}  // namespace engine
