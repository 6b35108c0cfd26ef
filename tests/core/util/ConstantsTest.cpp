/*
 * Checks the names and keys that are looked up per environment or deployment, and how a constant
 * is written to JSON and read back. The key test opens the content for the whole process and
 * closes it again, so its steps depend on their order.
 */
#include "core/util/Constants.h"

#include <gmock/gmock.h>

#include "core/util/ConstantsStorage.h"
#include "core/util/GenericConstant.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/data/RecordJson.h"
#include "game/settings/DeploymentSettings.h"
#include "net/gameserver/ConstantsNetwork.h"

namespace core {

TEST(ConstantsTest, EachEnvironmentHasItsOwnPlayer) {
    EXPECT_STREQ(Constants::GetKeyGameId(Environment::Office), "office_game_id");
    EXPECT_STREQ(Constants::GetKeyGameId(Environment::Development), "game_id");
    EXPECT_STREQ(Constants::GetKeyGameToken(Environment::Production), "p_game_token");
}

TEST(ConstantsTest, TheKeysComeFromTheDeploymentOrNotAtAll) {
    // This has to be asked before the content is opened, for it is the lack of content that makes
    // it throw.
    EXPECT_THROW(net::ConstantsNetwork::GetServerKeyBytes(), std::runtime_error);
    engine::Content::Open(engine::Content::DefaultRoot());
    EXPECT_EQ(net::ConstantsNetwork::GetServerKeyBytes().size(), 128);
    EXPECT_EQ(game::DeploymentSettings::Get().savePassPhrase.size(), 16);
    EXPECT_EQ(game::DeploymentSettings::Get().saveVector.size(), 16);
    engine::Content::Close();
    engine::Assets::UnloadAll();
}

TEST(GenericConstantTest, IsStoredWithKeyAndValue) {
    IntConstant source;
    // An untouched constant has the key none and the value -1; reading replaces both.
    EXPECT_EQ(engine::WriteRecord(source), R"({"key":"none","value":-1})");
    std::string error;
    engine::ReadRecord(source, *engine::Json::Parse(R"({"key":"bank","value":4})", error));
    EXPECT_EQ(source.key, "bank");
    EXPECT_EQ(source.value, 4);
}

}  // namespace core
