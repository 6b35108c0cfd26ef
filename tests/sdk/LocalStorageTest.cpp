#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "sdk/account/KorvaneIdLocalStorage.h"
#include "sdk/core/KorvaneSettings.h"
#include "tests/GameBundles.h"
#include "tests/TemporaryFolder.h"

namespace sdk {

// What the device remembers of the account.
class AccountFile : public testing::Test {
protected:
    AccountFile() {
        bundles.Write("shared/KorvaneSettings.asset",
                      "KorvaneSettings accountPassPhrase one, accountVector 0123456789abcdef\n");
        bundles.LoadBundles();
        engine::Preferences::Open(folder.path);
    }

    struct Bundles : GameBundles {
        using GameBundles::LoadBundles;
        using GameBundles::Write;
    } bundles;
    TemporaryFolder folder;
    std::filesystem::path file = folder / "korvane/korvaneid-test.data";
};

TEST_F(AccountFile, KeepsAddressesAndACodeThatIsOnItsWay) {
    KorvaneIdLocalStorage storage(false);
    storage.AddSavedEmail("a@b.c", "one");
    storage.AddSavedEmail("a@b.c", "two");
    storage.SaveCodeRequest({"request", "a@b.c", "facebook", "link", 60});
    KorvaneIdLocalStorage next(false);
    EXPECT_EQ(next.GetSavedEmailsCount(), 1);
    EXPECT_EQ(next.GetSavedEmailToken("a@b.c"), "two");
    EXPECT_EQ(next.GetCodeRequest()->linkToken, "link");
    next.RemoveSavedEmail("a@b.c");
    next.RemoveCodeRequest();
    EXPECT_EQ(KorvaneIdLocalStorage(false).GetSavedEmailsCount(), 0);
    EXPECT_EQ(KorvaneIdLocalStorage(true).GetAccount(), nullptr);  // a file of its own
}

TEST_F(AccountFile, ADamagedOrForeignOneIsNobodysAndStaysUntilTheNextChange) {
    KorvaneIdLocalStorage(false).AddSavedEmail("a@b.c", "one");
    const std::string good = *engine::Files::Read(file);
    KorvaneSettings::Instance().accountPassPhrase = "another";
    EXPECT_EQ(KorvaneIdLocalStorage(false).GetSavedEmailsCount(), 0);
    EXPECT_EQ(engine::Files::Read(file), good);
    KorvaneSettings::Instance().accountPassPhrase = "one";
    EXPECT_EQ(KorvaneIdLocalStorage(false).GetSavedEmailsCount(), 1);
    engine::Files::Write(file, good.substr(0, 20));
    EXPECT_EQ(KorvaneIdLocalStorage(false).GetSavedEmailsCount(), 0);
}

TEST_F(AccountFile, TakesOverWhatOlderVersionsHaveLeft) {
    engine::Preferences::SetText("korvane_id_current_account", R"({"id":5,"tk":"t","on":true})");
    engine::Preferences::SetText("korvane_id_saved_emails", "nonsense");
    EXPECT_EQ(KorvaneIdLocalStorage(false).GetAccount()->Id(), 5);
    EXPECT_FALSE(engine::Preferences::Has("korvane_id_current_account"));
    EXPECT_EQ(KorvaneIdLocalStorage(false).GetAccount()->Token(), "t");
}

}  // namespace sdk
