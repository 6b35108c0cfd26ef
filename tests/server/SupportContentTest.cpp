#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "server/support/Answers.h"
#include "tests/TemporaryFolder.h"

namespace server {

// With the other files that ship with the game: ./test Content
TEST(SupportContentTest, AnswersAreWholeInEveryLanguage) {
    for (const std::string& fault : Answers::Faults("content/tools/support")) {
        ADD_FAILURE() << fault;
    }
    EXPECT_EQ(Answers("content/tools/support/EN.md").topics.size(), 6);
}

class AnswersTest : public testing::Test {
protected:
    void Write(const char* file, const std::string& text) {
        engine::Files::Write(folder / file, text);
    }
    TemporaryFolder folder;
};

TEST_F(AnswersTest, BecomeWhatTheGameReads) {
    Write(
        "EN.md",
        "# Answers\n\n## Nobody sees this\n\n## a | Ducks\n\n### one | Why?\nsearch: duck, pond\n\n"
        "See [this](two) [sic] or [that](https://example.org/a?b=c).\nIt has <b> & \"quotes\".\n"
        "1. first [one](two)\n2. second\n\n- dash\n\n![](duck.png)\n\ncheck\n\n"
        "### two | Who?\nsearch: who\nShe.\n# Replies\n### A praise\nsearch: x\nDear {Mila}\n");
    const engine::Json all = Answers(folder / "EN.md").Describe("http://x/");
    ASSERT_EQ(all.GetItems().size(), 2);
    const engine::Json& questions = all[1]["questions"];
    ASSERT_EQ(questions.GetItems().size(), 2);
    EXPECT_EQ(questions[0]["keywords"].Text(), "duck, pond");
    const engine::Json& article = questions[0]["article"];
    ASSERT_EQ(article.GetItems().size(), 5);
    EXPECT_EQ(
        article[0]["text"].Text(),
        "See <a href=\"two\">this</a> [sic] or <a href=\"https://example.org/a?b=c\">that</a>."
        "\nIt has <b> & \"quotes\".");
    EXPECT_EQ(article[1].Write(),
              R"({"type":3,"text":"","list":["first <a href=\"two\">one</a>","second"],)"
              R"("images":[],"listType":1})");
    EXPECT_EQ(article[2]["listType"].Whole(), 0);
    EXPECT_EQ(article[3]["images"][0].Text(), "http://x/duck.png");
}

TEST_F(AnswersTest, FaultsNameTheFileAndTheQuestion) {
    const std::string whole =
        "## a | A\n### one | One?\nsearch: x\nYes.\n### two | Two?\nsearch: x\n";
    for (const char* file : {"EN.md", "RU.md", "ZH_CN.md"}) {
        Write(file, whole + "No, [one](one).\n");
    }
    Write("DE.md",
          "## a | A\n### one | Eins?\n[a](nowhere), [b](file:x), [c] (one), [d](one\n"
          "![](no.png)\n### three | Drei?\nsearch: x\n");
    EXPECT_THAT(Answers::Faults(folder.path),
                testing::UnorderedElementsAre(
                    "DE.md needs a/two once", "DE.md has a/three, which English lacks",
                    "DE.md: one has no words that find it",
                    testing::HasSubstr("DE.md: one has a broken link"),
                    "DE.md: one shows no.png, which isn't there",
                    "DE.md: one leads to nowhere, which isn't there",
                    "DE.md: one leads to file:x, which isn't there", "DE.md: three has no answer"));
}

}  // namespace server
