#include "account/LeftPark.h"

#include "account/GameServer.h"
#include "account/GameServerAccount.h"
#include "account/LoginResponse.h"
#include "account/SaveResponse.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/base/ValueFile.h"
#include "game/purchases/IAPHistory.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/OwnerData.h"
#include "game/save/ParkMeasure.h"
#include "game/save/StringCipher.h"
#include "net/gameserver/GameServerAPI.h"
#include "net/gameserver/GameServerPostRequest.h"
#include "net/platform/AppUtils.h"
#include "sdk/account/KorvaneId.h"
#include "settings/ConstantsNetwork.h"
#include "settings/DeploymentSettings.h"

namespace account {

using engine::Json;
using net::GameServerPostRequest;
using settings::ConstantsNetwork;

// By the player's id on the game server; one for which its owner must be asked has this before it,
// and further ones of theirs a "+" behind it. What is in them is encrypted as the save itself is.
constexpr const char* Waits = "waits ";

static std::string OfUser(std::int64_t user) {
    return "user " + std::to_string(user);
}

static engine::ValueFile OpenParks() {
    engine::ValueFile parks{.access = engine::FileAccess::OwnerOnly};
    const std::filesystem::path folder = engine::Preferences::Folder();
    parks.Open(folder.empty() ? folder : folder / "leftParks.dat");
    return parks;
}

static std::string Seal(const Json& park) {
    const settings::DeploymentSettings& keys = settings::DeploymentSettings::Get();
    return game::StringCipher::Encrypt(park.Write(), keys.savePassPhrase, keys.saveVector);
}

static Json Open(const Json& sealed) {
    const settings::DeploymentSettings& keys = settings::DeploymentSettings::Get();
    const auto text =
        game::StringCipher::Decrypt(sealed.Text(), keys.savePassPhrase, keys.saveVector);
    return Json::Parse(text.value_or("")).value_or(Json());
}

static std::shared_ptr<game::SaveUserData> SaveIn(const Json& park) {
    return game::SaveUserData::Read(Json::Parse(park["state"].Text()).value_or(Json()));
}

static bool isTakingHome = false;
static const engine::BeginAnew wayHome([] { isTakingHome = false; });

// --- whose it is

constexpr const char* OwnerKey = "gameOwner";

void LeftPark::RememberOwner(std::int64_t user) {
    if (engine::Preferences::GetWhole(OwnerKey) != user) {
        engine::Preferences::SetWhole(OwnerKey, user);
        engine::Preferences::Flush();
    }
}

// Their number on the game server. It may never have heard of them, and that of who played here
// before them would bring the park to somebody else: then it waits here for its owner.
static std::string NameFor(std::int64_t user) {
    const std::int64_t owner = engine::Preferences::GetWhole(OwnerKey);
    const std::string id = game::DeviceSaves().GetGameId();
    return !id.empty() && (owner == 0 || owner == user) ? id : Waits + OfUser(user);
}

// They may have left a park here before, with something that this one lacks: then both wait.
static std::string BesideOthers(const engine::ValueFile& parks, std::string name,
                                game::SaveUserData& save) {
    const auto isTaken = [&] {
        const std::shared_ptr<game::SaveUserData> other = SaveIn(Open(parks.values[name]));
        return other && game::ParkMeasure::HasMore(*other, save);
    };
    if (isTaken() && !name.starts_with(Waits)) {
        name = Waits + name;
    }
    while (isTaken()) {
        name += '+';
    }
    return name;
}

// --- putting it away

bool LeftPark::PutAway() {
    game::LocalStorage& device = game::DeviceSaves();
    const std::shared_ptr<game::SaveUserData> save = device.GetLocalSaves();
    if (!save || !save->Get<game::OwnerData>().BelongsToAnother()) {
        return false;
    }
    const Json park = Json::Object({{"token", device.GetGameToken()},
                                    {"date", device.GetLastSaveDate()},
                                    {"state", save->ToString()}});
    engine::ValueFile parks = OpenParks();
    const std::string name = NameFor(save->Get<game::OwnerData>().user);
    parks.values.Set(BesideOthers(parks, name, *save), Seal(park));
    if (!parks.Write()) {
        return false;  // then it is better seen than lost
    }
    const std::shared_ptr<game::SaveUserData> next = game::SaveUserData::MakeNew();
    next->Get<game::OwnerData>().isBegunAnew = true;
    device.SaveUserProgress(next);
    device.FinishWriting();
    device.SetLastSaveDate(-1);
    GameServer::Instance().ForgetAccount();
    return true;
}

// --- taking it home

template <class Response>
static void Post(const char* command, std::optional<Json> data,
                 std::shared_ptr<GameServerAccount> account,
                 std::function<void(const Response&)> callback) {
    net::GameServerAPI::CreateInstance(true).Post(
        0,
        std::make_shared<GameServerPostRequest<Json, Response>>(command, std::move(data),
                                                                std::move(callback)),
        std::move(account));
}

using Owner = std::shared_ptr<GameServerAccount>;

static void TakeNextHome();
static void Upload(const Owner& owner, const Json& park);

static bool Remove(const std::string& name) {
    engine::ValueFile parks = OpenParks();
    parks.values.Remove(name);
    return parks.Write();
}

// What couldn't be written down is tried again another time, not at once and for ever.
static void GoOn(bool isWritten) {
    isTakingHome = false;
    if (isWritten) {
        TakeNextHome();
    }
}

static void GoOnWithout(const std::string& id) {
    GoOn(Remove(id));
}

// They have played elsewhere since. Where each park has something that the other lacks, only they
// know which one is theirs: they are asked when they are here again.
static void Compare(const Owner& owner, Json park, const SaveResponse& reply) {
    const std::shared_ptr<game::SaveUserData> left = SaveIn(park);
    const std::shared_ptr<game::SaveUserData>& theirs = reply.data.state;
    if (reply.Status() != net::GameServerResponseStatus::Ok) {
        isTakingHome = false;
    } else if (!left || (theirs && !game::ParkMeasure::HasMore(*left, *theirs))) {
        GoOnWithout(owner->Id);
    } else if (!theirs || !game::ParkMeasure::HasMore(*theirs, *left)) {
        if (theirs) {
            left->Get<game::IAPData>().history.TakeOver(theirs->Get<game::IAPData>().history);
            park.Set("state", left->ToString());
        }
        park.Set("date", Json(reply.data.date).Whole());
        Upload(owner, park);
    } else {
        engine::ValueFile parks = OpenParks();
        parks.values.Set(BesideOthers(parks, Waits + owner->Id, *left), Seal(park));
        parks.values.Remove(owner->Id);
        GoOn(parks.Write());
    }
}

static void Upload(const Owner& owner, const Json& park) {
    const Json save = Json::Object({{"state", Json::Parse(park["state"].Text()).value_or(Json())},
                                    {"payments", Json::List()},
                                    {"previous", park["date"]}});
    Post<SaveResponse>(
        ConstantsNetwork::UPLOAD_SAVES, save, owner, [owner, park](const SaveResponse& reply) {
            if (reply.Status() == net::GameServerResponseStatus::Ok) {
                GoOnWithout(owner->Id);
            } else if (reply.code == net::GameServerResponseStatuses::MISMATCH_ERROR_CODE) {
                Post<SaveResponse>(
                    ConstantsNetwork::GET_SAVES, std::nullopt, owner,
                    [owner, park](const SaveResponse& theirs) { Compare(owner, park, theirs); });
            } else {
                isTakingHome = false;
            }
        });
}

// By a name of its own: the device itself is that of who plays here now.
static void LogIn(const std::string& id, const Json& park) {
    const Json login = Json::Object({{"device", net::AppUtils::GetDeviceId() + "-" + id},
                                     {"token", park["token"]},
                                     {"korvane", ""}});
    Post<LoginResponse>(ConstantsNetwork::LINK_LOGIN, login, nullptr,
                        [id, park](const LoginResponse& reply) {
                            if (reply.Status() != net::GameServerResponseStatus::Ok) {
                                isTakingHome = false;
                            } else if (reply.data.id != id) {
                                engine::Log::Warning("Nobody has the park of player {0}", id);
                                GoOnWithout(id);
                            } else {
                                Upload(std::make_shared<GameServerAccount>(id, park["token"].Text(),
                                                                           reply.data.session),
                                       park);
                            }
                        });
}

static void TakeNextHome() {
    const engine::ValueFile parks = OpenParks();
    for (const auto& [id, sealed] : parks.values.GetMembers()) {
        if (!id.starts_with(Waits)) {
            isTakingHome = true;
            return LogIn(id, Open(sealed));
        }
    }
    isTakingHome = false;
}

void LeftPark::TakeHome() {
    if (!isTakingHome) {
        TakeNextHome();
    }
}

// Who has signed out without the game server is known by the maker's account alone.
static std::string NameOfWaiting(const std::string& id) {
    const sdk::AccountPtr account = sdk::KorvaneId::CurrentAccount();
    const std::string user = Waits + (account ? OfUser(account->InternalUserId()) : "");
    const engine::ValueFile parks = OpenParks();
    for (const auto& [name, sealed] : parks.values.GetMembers()) {
        const std::string first = name.substr(0, name.find('+'));
        if (first == user || first == Waits + id) {
            return name;
        }
    }
    return "";
}

std::shared_ptr<game::SaveUserData> LeftPark::WaitingFor(const std::string& id) {
    return SaveIn(Open(OpenParks().values[NameOfWaiting(id)]));
}

void LeftPark::Forget(const std::string& id) {
    Remove(NameOfWaiting(id));
}

}  // namespace account
