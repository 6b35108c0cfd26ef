/*
 * Adds letters to the mail manager by key, opens the popup on the oldest one that can be shown and
 * presses its button, then compares the pending list, the coins and the saved data. The rule under
 * test is that a letter leaves the list together with the payment of its gift, once and only on
 * that press. The last test instead lays out each letter in each language.
 */
#include <gmock/gmock.h>

#include "core/util/Settings.h"
#include "engine/input/HitTest.h"
#include "game/Purse.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "mainscreen/UINotificationsPanel.h"
#include "mainscreen/mail/UIMailPopup.h"
#include "story/mail/MailManager.h"
#include "tests/levelscreen/hud/DrawnLevel.h"
#include "tools/testing/TextFaults.h"

namespace mainscreen {

using story::MailManager;
using story::Mails;
using Letters = std::vector<std::string>;

class LettersTest : public levelscreen::DrawnLevel {
protected:
    static UIMailPopup& Popup() { return *ui::Window<UIMailPopup>(); }
    static Letters& Pending() { return MailManager::Instance()->mails; }
    static int Coins() { return game::Purse::Instance()->GetCoins(); }

    void OpenOldest() {
        // A letter that the game knows must be pending here, since the result is null otherwise
        // and is dereferenced.
        Popup().Show(*Mails::GetOldestPending());
        Wait(1);
    }
    void Thank() {
        Popup().Object().Find<UIMailObject>()->OnActionButtonClick();
        Wait(3);
    }

    // Read while the fixture is built, before a test adds letters, so the tests check the gain and
    // not a fixed sum.
    int coins = Coins();
};

TEST_F(LettersTest, AGiftIsThePlayersWhenHeThanksForItAndNotBefore) {
    MailManager::Instance()->AddMail("mail_welcome");
    MailManager::Instance()->AddMail("mail_lamp");
    OpenOldest();
    Popup().TryCloseWindowByEscapeButton();
    Wait(1);
    EXPECT_EQ(Pending(), Letters({"mail_welcome", "mail_lamp"}));
    EXPECT_EQ(Coins(), coins);

    OpenOldest();
    Thank();
    EXPECT_EQ(Pending(), Letters({"mail_lamp"}));
    EXPECT_EQ(Coins(), coins + 50);
    EXPECT_TRUE(Popup().IsWindowCompletelyClosed());
}

TEST_F(LettersTest, TwoTapsTakeOneGift) {
    MailManager::Instance()->AddMail("mail_welcome");
    MailManager::Instance()->AddMail("mail_welcome");
    OpenOldest();
    // There is no wait between this press and the one in Thank. If both counted, the two equal
    // letters would be gone and the coins up by 100 instead of 50.
    Popup().Object().Find<UIMailObject>()->OnActionButtonClick();
    Thank();
    EXPECT_EQ(Pending(), Letters({"mail_welcome"}));
    EXPECT_EQ(Coins(), coins + 50);
}

// The game may end at any moment: the letter waits on, or its gift is there.
TEST_F(LettersTest, ASaveHasEitherTheLetterOrItsGift) {
    auto saved = [] {
        auto& save = game::DeviceSaves();
        auto copy = save.GetLocalSaves();
        return std::pair(copy->Get<story::MailData>().mails,
                         copy->progressData.GetCurrency(core::SoftCurrencyType::Coins));
    };
    MailManager::Instance()->AddMail("mail_welcome");
    OpenOldest();
    world.SetPaused(true);
    EXPECT_EQ(saved(), std::pair(Letters({"mail_welcome"}), coins));
    world.SetPaused(false);
    // Nothing waits between the press and the pause, so the saved copy must by then lack the
    // letter and hold the 50 coins.
    Popup().Object().Find<UIMailObject>()->OnActionButtonClick();
    world.SetPaused(true);
    EXPECT_EQ(saved(), std::pair(Letters(), coins + 50));

    // Apply has to carry the letters of the save into the manager's own list.
    game::Saved<story::MailData>().mails = {"mail_hook"};
    game::Saved<story::MailData>().Apply();
    EXPECT_EQ(Pending(), Letters({"mail_hook"}));
}

TEST_F(LettersTest, ALetterThatThisGameDoesntKnowWaitsForANewerOne) {
    MailManager::Instance()->AddMail("mail_from_later");
    EXPECT_EQ(Mails::GetOldestPending(), nullptr);
    MailManager::Instance()->AddMail("mail_hook");
    // The unknown letter came first but is passed over, and it still counts among the two pending.
    EXPECT_EQ(Mails::GetOldestPending(), Mails::GetMail("mail_hook"));
    EXPECT_EQ(Pending().size(), 2u);
}

TEST_F(LettersTest, EachFitsOntoItsSheetInEveryLanguage) {
    for (core::LanguageCode language : core::Language::languageFilter()) {
        core::Language::SwitchLanguage(language);
        for (auto& mail : core::Settings::Get<Mails>().mails) {
            Popup().Show(*mail);
            Wait(1);
            EXPECT_THAT(tools::FaultsOfTexts(Popup().Object()), testing::IsEmpty()) << mail->key;
            EXPECT_TRUE(engine::IsOnScreen(*Popup().Object().FindByName("take")->Rect()));
            Popup().HideWindowImmediately();
            Wait(0.1f);
        }
    }
}

}  // namespace mainscreen
