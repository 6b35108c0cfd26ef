/*
 * Parses short XML texts and checks the resulting tree, then writes a tree and reads it back, and
 * last feeds in broken texts. Parse returns something that tests false on failure and puts the
 * place and reason into the error string.
 */
#include "engine/data/Xml.h"

#include <gtest/gtest.h>

namespace engine {

TEST(Xml, ReadsElementsAttributesAndText) {
    std::string error;
    auto level = Xml::Parse(
        "<?xml version=\"1.0\"?>\n<level id=\"st&lt;7\">\n  <!-- why -->\n  <goal>5 &amp; "
        "6</goal>\n"
        "  <goal> </goal>\n  <note><![CDATA[<b>]]></note>\n</level>",
        error);
    ASSERT_TRUE(level) << error;
    EXPECT_EQ(level->name, "level");
    EXPECT_EQ(level->Attribute("id"), "st<7");
    // The second argument is the answer for an attribute that is missing.
    EXPECT_EQ(level->Attribute("moves", "20"), "20");
    ASSERT_EQ(level->children.size(), 3);
    EXPECT_EQ(level->FindChild("goal")->text, "5 & 6");
    EXPECT_EQ(level->children[1].text, " ");
    EXPECT_EQ(level->FindChild("note")->text, "<b>");
    EXPECT_EQ(level->FindChild("note")->line, 6);
    EXPECT_EQ(level->FindChild("other"), nullptr);
}

TEST(Xml, WritesWhatItReadsBack) {
    // A bare line break in an attribute is read as a space by XML's rules, so it survives if it is
    // written as a character reference.
    Xml root{.name = "list", .attributes = {{"a", "\"<\n>\""}}};
    root.children = {{.name = "item", .text = " é & \n"}, {.name = "empty"}};
    std::string error;
    auto read = Xml::Parse(root.Write(), error);
    ASSERT_TRUE(read) << error;
    EXPECT_EQ(read->attributes, root.attributes);
    EXPECT_EQ(read->children[0].text, root.children[0].text);
}

TEST(Xml, TellsWhereItIsBroken) {
    std::string error;
    EXPECT_FALSE(Xml::Parse("<a>\n  <b>\n</a>", error));
    // Column 3 of the last line is the a in the end tag, met while b is still open.
    EXPECT_EQ(error, "3:3: Start-end tags mismatch");
    EXPECT_FALSE(Xml::Parse("", error));

    std::string deep;
    for (int i = 0; i < 100'000; i++) {
        deep += "<a>";
    }
    for (int i = 0; i < 100'000; i++) {
        deep += "</a>";
    }
    EXPECT_FALSE(Xml::Parse(deep, error));
    // A start tag is 3 characters long, so 200 of them fill 600 columns. Column 602 is the name in
    // the 201st, where parsing ends long before the nesting can exhaust the stack.
    EXPECT_EQ(error, "1:602: Too many levels");
}

}  // namespace engine
