/*
 * Checks that a parameter of the launch link is handed out only with a matching signature, and how
 * a link's query is split. The settings must be in Assets first, since the signature is made with
 * linkSalt.
 */
#include "net/platform/DeepLinkUtils.h"

#include <gmock/gmock.h>

#include "engine/base/Device.h"
#include "engine/base/Text.h"
#include "engine/data/Assets.h"
#include "settings/DeploymentSettings.h"

namespace net {

using testing::ElementsAre;
using testing::Pair;

class DeepLinkUtilsTest : public testing::Test {
protected:
    DeepLinkUtilsTest() {
        auto settings = std::make_unique<settings::DeploymentSettings>();
        settings->serverKey = settings->savePassPhrase = settings->saveVector = "unused";
        settings->linkSalt = "salt";
        engine::Assets::Add("DeploymentSettings", std::move(settings));
    }
};

TEST_F(DeepLinkUtilsTest, TrustsALinkOnlyWhenItIsSigned) {
    std::string sign = DeepLinkUtils::GetSign("42");
    // A fixed value, so a change in how the salt or the parameter goes into the signature shows
    // here.
    EXPECT_EQ(sign, "2e41ecf40d75613bcaeb79e2e372ba63");
    struct Case {
        std::string link;
        const char* team;
    };
    // The sign of 42 may be in upper or lower case but doesn't fit 43; a missing sign, query or
    // link gives nullopt.
    for (const Case& one : {Case{"velmora://v2/link?tp=0&f=42&s=" + sign, "42"},
                            Case{"velmora://v2/link?tp=0&f=42&s=" + engine::Upper(sign), "42"},
                            Case{"velmora://v2/link?tp=0&f=43&s=" + sign, nullptr},
                            Case{"velmora://v2/link?tp=0&f=42", nullptr},
                            Case{"velmora://v2/link", nullptr}, Case{"", nullptr}}) {
        engine::Device::SetLaunchLink(one.link);
        std::optional<std::string> team = DeepLinkUtils::GetParamFromLink("f");
        EXPECT_EQ(team, one.team ? std::optional<std::string>(one.team) : std::nullopt) << one.link;
    }
}

TEST_F(DeepLinkUtilsTest, ReadsParametersAsTheyAreWritten) {
    // The first x wins and %20 stays encoded; broken has no equals sign and z more than one, so
    // both are dropped.
    EXPECT_THAT(DeepLinkUtils::getParamsFromUri("a?x=1&x=2&y=%20&broken&z=1=2?w=3"),
                ElementsAre(Pair("x", "1"), Pair("y", "%20")));
}

}  // namespace net
