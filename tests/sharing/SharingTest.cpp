#include "engine/base/Files.h"
#include "net/platform/ShareSheet.h"
#include "sharing/SharingManager.h"
#include "sharing/UISharingFacebookButton.h"
#include "tests/flow/WholeGame.h"
#include "tools/social/LocalPeople.h"

namespace sharing {

class Sharing : public flow::WholeGame {
protected:
    // A phone's sheet, which the player leaves when the test says so.
    Sharing() {
        net::ShareSheet::Open = [this](const net::ShareSheet::Letter& letter,
                                       const std::function<void()>& returned) {
            letters.push_back(letter);
            comeBack = returned;
        };
    }
    ~Sharing() override { net::ShareSheet::Open = usual; }

    std::vector<net::ShareSheet::Letter> letters;
    std::function<void()> comeBack;

private:
    decltype(net::ShareSheet::Open) usual = net::ShareSheet::Open;
};

TEST_F(Sharing, OpensOneSheetAtATimeAndTakesThePictureAlong) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    SharingManager& sharing = *SharingManager::Instance();
    engine::Files::Write(SharingManager::GetFullPath("park.png"), "pixels");
    std::string returned;
    sharing.Share("Share", "My park", "Come", "park.png", [&] { returned += "first"; });
    sharing.Share("Share", "", "Come", "", [&] { returned += "second "; });
    EXPECT_EQ(returned, "second ");
    comeBack();
    EXPECT_EQ(returned, "second first");
    ASSERT_EQ(letters.size(), 1);
    EXPECT_EQ(letters[0].picture, SharingManager::GetFullPath("park.png"));
    EXPECT_THAT(letters[0].text, testing::StartsWith("Come\nhttp"));

    sharing.Share("Share", "", "Come", "gone.png", nullptr);
    ASSERT_EQ(letters.size(), 2);
    EXPECT_EQ(letters[1].text, "Come");
    EXPECT_TRUE(letters[1].picture.empty());
}

TEST_F(Sharing, PostsOnlyWhatWasSharedLastBeforeThePlayerSignedIn) {
    StartServer();
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    engine::Files::Write(SharingManager::GetFullPath("park.png"), "pixels");
    std::string posted;
    for (const char* text : {"first ", "second "}) {
        SharingManager::Instance()->PostToFaceBook(text, "park.png",
                                                   [&posted, text](bool) { posted += text; });
    }
    const auto window = [] { return engine::World::Current().Find("WhoAreYou"); };
    ASSERT_TRUE(StepUntil([&] { return window() != nullptr; }));
    window()->Get<tools::LocalPeople>()->Choose("Anna");
    EXPECT_TRUE(StepUntil([&] { return !posted.empty(); }));
    game.Wait(2);
    EXPECT_EQ(posted, "second ");
}

TEST_F(Sharing, LinksSayWhatIsSharedAndInWhichLanguage) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    OpenGraphSharingSettings links;
    links.items = {{.id = "Area", .ogUrl = "a/{0}/{0}?lang={1}", .analyticsSourceId = "area_{0}"},
                   {.id = "Park", .ogUrl = "park?lang={0}", .analyticsSourceId = "park"}};
    const std::string server = OpenGraphSharingSettings::ServerLink();
    EXPECT_EQ(links.GetCustomLink("Area", {"lions"}), server + "a/lions/lions?lang=EN");
    EXPECT_EQ(links.GetCustomLink("Park", {}), server + "park?lang=EN");
    EXPECT_EQ(links.GetCustomLink("Nothing", {"lions"}), "");
    EXPECT_EQ(links.GetAnalyticsSourceId("Area", {"lions"}), "area_lions");
}

}  // namespace sharing
