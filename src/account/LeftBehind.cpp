#include "account/LeftBehind.h"

#include "account/GameServer.h"
#include "account/GameServerAccount.h"
#include "account/LoginResponse.h"
#include "account/SaveResponse.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/base/ValueFile.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/OwnerData.h"
#include "game/save/StringCipher.h"
#include "net/gameserver/GameServerAPI.h"
#include "net/gameserver/GameServerPostRequest.h"
#include "net/platform/AppUtils.h"
#include "settings/ConstantsNetwork.h"
#include "settings/DeploymentSettings.h"

namespace account {

using engine::Json;
using net::GameServerPostRequest;
using settings::ConstantsNetwork;

// By the player's id on the game server. What is in them is encrypted as the save itself is.
static engine::ValueFile OpenParks() {
    engine::ValueFile parks{.access = engine::FileAccess::OwnerOnly};
    const std::filesystem::path folder = engine::Preferences::Folder();
    parks.Open(folder.empty() ? folder : folder / "leftParks.dat");
    return parks;
}

static bool isTakingHome = false;
static const engine::BeginAnew wayHome([] { isTakingHome = false; });

// --- putting it away

bool LeftBehind::PutAway() {
    game::LocalStorage& device = game::DeviceSaves();
    const std::shared_ptr<game::SaveUserData> save = device.GetLocalSaves();
    using Relation = game::OwnerData::Relation;
    if (!save || save->Get<game::OwnerData>().ToPlayer() != Relation::OfAnother) {
        return false;
    }
    if (device.GetGameId().empty()) {
        // The game server has never heard of them and couldn't give it back: so it stays here.
        save->Get<game::OwnerData>().user = 0;
        return false;
    }
    const Json park = Json::Object({{"token", device.GetGameToken()},
                                    {"date", device.GetLastSaveDate()},
                                    {"state", save->ToString()}});
    const settings::DeploymentSettings& keys = settings::DeploymentSettings::Get();
    engine::ValueFile parks = OpenParks();
    parks.values.Set(device.GetGameId(), game::StringCipher::Encrypt(
                                             park.Write(), keys.savePassPhrase, keys.saveVector));
    if (!parks.Write()) {
        return false;  // then it is better seen than lost
    }
    device.SaveUserProgress(game::SaveUserData::MakeNew());
    device.FinishWriting();
    device.SetLastSaveDate(-1);
    GameServer::Instance().ForgetAccount();
    return true;
}

// --- taking it home

template <class Response>
static void Post(const char* command, const Json& data, std::shared_ptr<GameServerAccount> account,
                 std::function<void(const Response&)> callback) {
    net::GameServerAPI::CreateInstance(true).Post(
        0, std::make_shared<GameServerPostRequest<Json, Response>>(command, data, callback),
        std::move(account));
}

static void TakeNextHome();

static void GoOnWithout(const std::string& id) {
    engine::ValueFile parks = OpenParks();
    parks.values.Remove(id);
    parks.Write();
    TakeNextHome();
}

static void Upload(const std::string& id, const Json& park, const std::string& session) {
    const auto owner = std::make_shared<GameServerAccount>(id, park["token"].Text(), session);
    const Json save = Json::Object({{"state", Json::Parse(park["state"].Text()).value_or(Json())},
                                    {"payments", Json::List()},
                                    {"previous", park["date"]}});
    Post<SaveResponse>(
        ConstantsNetwork::UPLOAD_SAVES, save, owner, [id](const SaveResponse& reply) {
            // The server has it already, or what they have played elsewhere since.
            const bool isOld = reply.code == net::GameServerResponseStatuses::MISMATCH_ERROR_CODE;
            if (reply.Status() == net::GameServerResponseStatus::Ok || isOld) {
                GoOnWithout(id);
            } else {
                isTakingHome = false;
            }
        });
}

static void TakeNextHome() {
    const engine::ValueFile parks = OpenParks();
    isTakingHome = !parks.values.GetMembers().empty();
    if (!isTakingHome) {
        return;
    }
    const auto& [id, encrypted] = parks.values.GetMembers().front();
    const settings::DeploymentSettings& keys = settings::DeploymentSettings::Get();
    const auto text =
        game::StringCipher::Decrypt(encrypted.Text(), keys.savePassPhrase, keys.saveVector);
    const Json park = Json::Parse(text.value_or("")).value_or(Json());
    const Json login = Json::Object(
        {{"device", net::AppUtils::GetDeviceId()}, {"token", park["token"]}, {"korvane", ""}});
    Post<LoginResponse>(ConstantsNetwork::LINK_LOGIN, login, nullptr,
                        [id, park](const LoginResponse& reply) {
                            if (reply.Status() != net::GameServerResponseStatus::Ok) {
                                isTakingHome = false;
                            } else if (reply.data.id != id) {
                                engine::Log::Warning("Nobody has the park of player {0}", id);
                                GoOnWithout(id);
                            } else {
                                Upload(id, park, reply.data.session);
                            }
                        });
}

void LeftBehind::TakeHome() {
    if (!isTakingHome) {
        TakeNextHome();
    }
}

}  // namespace account
