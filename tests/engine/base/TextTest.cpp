#include "engine/base/Text.h"

#include <gtest/gtest.h>

namespace engine {

TEST(Text, GoesToWideLettersAndBack) {
    std::string text = "aé漢😀";
    EXPECT_EQ(ToUtf16(text), u"aé漢😀");
    EXPECT_EQ(ToUtf32(text), U"aé漢😀");
    EXPECT_EQ(ToUtf8(std::u16string_view(u"aé漢😀")), text);
    EXPECT_EQ(ToUtf8(std::u32string_view(U"aé漢😀")), text);
}

TEST(Text, BrokenLettersAreReplaced) {
    std::pair<std::string, std::u32string> cases[] = {
        {"a\xFFz", U"a\uFFFDz"},          // no letter begins so
        {"\xE6\xBC", U"\uFFFD"},          // ends too early
        {"\xE6z", U"\uFFFDz"},            // the next letter is not eaten
        {"\xE0\x80\xAF", U"\uFFFD"},      // a slash, written longer than allowed
        {"\xED\xA0\x80", U"\uFFFD"},      // half of a pair
        {"\xF4\x90\x80\x80", U"\uFFFD"},  // beyond the last letter
    };
    for (const auto& [text, expected] : cases) {
        EXPECT_EQ(ToUtf32(text), expected);
    }
    const char16_t half[] = {0xD83D, 'a', 0xDE00, 0};
    EXPECT_EQ(ToUtf8(std::u16string_view(half)), "\uFFFDa\uFFFD");
}

TEST(Text, SplitsAndJoins) {
    EXPECT_EQ(Split("a,,b", ','), (std::vector<std::string>{"a", "", "b"}));
    EXPECT_EQ(Split("", ','), (std::vector<std::string>{""}));
    EXPECT_EQ(Join(Split("a,,b", ','), ", "), "a, , b");
}

TEST(Text, TrimsAndChangesCase) {
    EXPECT_EQ(Trim(" \t a b\r\n"), "a b");
    EXPECT_EQ(Trim(" \n"), "");
    EXPECT_EQ(Lower("ÄBc[@"), "Äbc[@");
    EXPECT_EQ(Upper("äbC{`"), "äBC{`");
}

TEST(Text, ANumberIsAllOfItsText) {
    EXPECT_EQ(ParseNumber<int>("-12"), -12);
    EXPECT_EQ(ParseNumber<double>("1.5"), 1.5);
    for (const char* text : {"1O", "", " 5", "5 ", "1.5", "99999999999"}) {
        EXPECT_EQ(ParseNumber<int>(text), std::nullopt) << text;
    }
}

TEST(Text, TellsLineAndColumn) {
    EXPECT_EQ(LineAndColumn("ab\ncd", 1), "1:2");
    EXPECT_EQ(LineAndColumn("ab\ncd", 4), "2:2");
}

}  // namespace engine
