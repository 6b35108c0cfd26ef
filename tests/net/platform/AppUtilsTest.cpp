/*
 * Checks what goes out to the system and what is read from it, with a link opener that records and
 * a phone of the test's own.
 */
#include "net/platform/AppUtils.h"

#include <gmock/gmock.h>

#include "engine/base/Device.h"
#include "sdk/core/CoreInteractor.h"
#include "sdk/core/DesktopNativeInteractor.h"

namespace net {

using engine::Device;

TEST(AppUtils, OpensNothingButWebPagesAndMail) {
    std::string opened;
    Device::SetLinkOpener([&](auto& link) { opened += link + "\n"; });
    // Subject and body are percent-encoded byte by byte: + becomes %2B, a space %20, and ü its two
    // UTF-8 bytes %C3%BC.
    AppUtils::SendEmail("help@velmora.example", "A+B", "50 % für\nmich");
    AppUtils::OpenLinkInNewTab("https://velmora.example/");
    // Neither this nor the next may reach the opener, so `opened` holds just two lines.
    AppUtils::OpenLinkInNewTab("file:///etc/passwd");
    AppUtils::OpenLinkInNewTab("--help");
    EXPECT_EQ(opened,
              "mailto:help@velmora.example?subject=A%2BB&body=50%20%25%20f%C3%BCr%0Amich\n"
              "https://velmora.example/\n");
}

TEST(AppUtils, KnowsTheDeviceAgain) {
    EXPECT_EQ(AppUtils::GetDeviceId(), AppUtils::GetDeviceId());
    EXPECT_EQ(AppUtils::GetDeviceId().size(), 40);
    EXPECT_THAT(AppUtils::GetMobileOSVersion(), testing::MatchesRegex("[0-9.]+"));
}

TEST(AppUtils, AsksThePhoneHowThePlayerCameToTheGame) {
    struct Phone : sdk::DesktopNativeInteractor {
        std::string GetAdvertisingId() const override { return "a-phone"; }
        std::string GetReferrer() const override { return "a-friend"; }
    };
    // Must be set before AppUtils asks; what Phone doesn't override comes from the desktop
    // interactor.
    sdk::CoreInteractor::SetNativeInteractor(std::make_unique<Phone>());
    EXPECT_EQ(AppUtils::GetAdvertisingId(), "a-phone");
    EXPECT_EQ(AppUtils::GetInstallReferrer(), "a-friend");
}

}  // namespace net
