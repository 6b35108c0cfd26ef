#include "story/mail/spare/MailSystem.h"

#include <gtest/gtest.h>

#include "tests/GameBundles.h"

namespace story {

class MailSystemTest : public testing::Test, protected GameBundles {};

TEST_F(MailSystemTest, ReadsWhatItUnderstandsAndGoesOnWithTheNextLetter) {
    Write("settings/mails.xml", R"(<mails>
      <mail name="thanks" titleTextKey="Thanks.Title">
        <reward type="coins"><coins>100</coins></reward>
        <reward type="booster"><type>Hammer</type><amount>1</amount></reward>
        <reward type="booster"><type>Spoon</type><amount>1</amount></reward>
        <reward type="booster"><type>2</type><amount>3</amount></reward>
      </mail>
      <mail name="strange">
        <reward type="coins"><coins>5</coins></reward>
        <reward type="gems"/>
        <reward type="coins"><coins>7</coins></reward>
      </mail>
      <group><mail name="empty"/></group>
    </mails>)");
    LoadBundles();
    MailSystem letters;
    auto describe = [&](const std::string& id) {
        std::string all;
        for (const auto& reward : letters.GetMailById(id)->Rewards) {
            all += reward->GetUIPrefabName() + ":" + reward->GetUIText() + " ";
        }
        return all;
    };
    EXPECT_EQ(letters.GetMailById("thanks")->TitleTextKey, "Thanks.Title");
    EXPECT_EQ(describe("thanks"), "coins:100 Hammer: Bomb:3 ");
    EXPECT_EQ(describe("strange"), "coins:5 ");
    EXPECT_EQ(describe("empty"), "");
    EXPECT_EQ(letters.GetMailById("nobody"), nullptr);
}

}  // namespace story
