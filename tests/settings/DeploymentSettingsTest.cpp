#include "settings/DeploymentSettings.h"

#include <gmock/gmock.h>

#include "engine/data/Content.h"

namespace settings {

TEST(DeploymentSettings, HaveTheirKeysOrThereAreNone) {
    EXPECT_THROW(DeploymentSettings::Get(), std::runtime_error);
    engine::Content::Open(engine::Content::DefaultRoot());
    EXPECT_EQ(DeploymentSettings::Get().serverKey.size(), 128);
    EXPECT_EQ(DeploymentSettings::Get().savePassPhrase.size(), 16);
    EXPECT_EQ(DeploymentSettings::Get().saveVector.size(), 16);
}

}  // namespace settings
