#include <gtest/gtest.h>

#include "sdk/account/Account.h"
#include "sdk/account/AccountRequests.h"
#include "sdk/requests/LoadImageRequest.h"
#include "sdk/requests/SparseRecord.h"

namespace sdk {

TEST(SparseRecord, LeavesOutWhatMayBeEmptyAndWritesNullForTheRest) {
    EXPECT_EQ(WriteSparse(InitRequestData{.applicationId = 7, .deviceId = "me"}).Write(),
              R"({"app":7,"p":0,"id":"me","f":false})");
    EXPECT_EQ(WriteSparse(FacebookAuthRequestData{.facebookToken = "x"}).Write(),
              R"({"fb":"x","app":0,"p":0,"tk":null})");
    EXPECT_EQ(WriteSparse(LinkGameCenterRequestData{.token = "t", .displayName = "Anna"}).Write(),
              R"({"tk":"t","name":"Anna","tid":{"id":null,"key":null,"sign":null,"salt":null,)"
              R"("ts":0}})");
    EXPECT_EQ(WriteSparse(InternalAccount{.id = 1, .token = "t"}).Write(),
              R"({"id":1,"uid":0,"tk":"t","on":false})");
}

TEST(LoadImageRequest, TakesNoPageForAPicture) {
    EXPECT_STREQ(PictureEnding("\x89PNG and so on"), ".png");
    EXPECT_STREQ(PictureEnding("<?xml version='1.0'?><svg/>"), ".svg");
    EXPECT_EQ(PictureEnding("<html>Sign in<svg/></html>"), nullptr);
    const std::string head = "\x89PNG" + std::string(12, '.');
    EXPECT_EQ(PictureEnding(head + std::string("\0\0\x59\xD8\0\0\x5B\xCC", 8)), nullptr);  // huge
}

// What somebody photographs comes as a JPEG, whose size stands behind whatever the camera says.
TEST(LoadImageRequest, KnowsTheShapeOfAPhotograph) {
    using namespace std::string_literals;
    const std::string start = "\xFF\xD8\xFF\xE1\x00\x06\xFF\xC0??"s;
    const std::string size = "\xFF\xC2\x00\x11\x08\x01\x2C\x02\x58\x03"s;
    EXPECT_EQ(PictureSize(start + size), engine::Vec2(600, 300));
    EXPECT_EQ(PictureSize(start), engine::Vec2());
    EXPECT_EQ(PictureSize(start + size.substr(0, 6)), engine::Vec2());
}

TEST(Account, ANewLinkTakesThePlaceOfTheOneThatItReplaces) {
    Account account(std::make_shared<InternalAccount>(), false);
    account.AddSerice({"1", "facebook", "Anna", "anna"});
    account.AddSerice({"1", "facebook", "Ann", "ann"});
    account.AddSerice({"2", "facebook", "Ann", "ann"});  // the same person
    account.AddSerice({"1", "google", "Ann", "ann"});
    EXPECT_EQ(account.internalAccount->links.size(), 2);
    EXPECT_TRUE(account.IsServiceLinked("facebook", "ann"));
    EXPECT_FALSE(account.IsServiceLinked("facebook", "anna"));
}

}  // namespace sdk
