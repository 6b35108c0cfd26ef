#include "account/LeftPark.h"

#include <utility>
#include <vector>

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
#include "game/save/ParkMeasure.h"
#include "game/save/StringCipher.h"
#include "game/save/TakenAlong.h"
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

using Parks = std::vector<LeftPark>;

// --- as they lie on the device: a list of texts, each encrypted as the save itself is

static std::string Encrypt(const Json& park) {
    const settings::DeploymentSettings& keys = settings::DeploymentSettings::Get();
    return game::StringCipher::Encrypt(park.Write(), keys.savePassPhrase, keys.saveVector);
}

static Json Decrypt(const std::string& sealed) {
    const settings::DeploymentSettings& keys = settings::DeploymentSettings::Get();
    const auto text = game::StringCipher::Decrypt(sealed, keys.savePassPhrase, keys.saveVector);
    return Json::Parse(text.value_or("")).value_or(Json());
}

static void Seal(LeftPark& park) {
    park.sealed = Encrypt(Json::Object({{"user", park.user},
                                        {"id", park.id},
                                        {"token", park.token},
                                        {"date", park.date},
                                        {"state", park.save->ToString()}}));
}

// What can't be read is nobody's, and stays as it is. Older games have said in the save alone whose
// it is by the maker's account.
static LeftPark Open(const std::string& sealed) {
    const Json park = Decrypt(sealed);
    auto save = game::SaveUserData::Read(Json::Parse(park["state"].Text()).value_or(Json()));
    return save ? LeftPark{.user = park["user"].Whole(save->Get<game::OwnerData>().user),
                           .id = park["id"].Text(),
                           .token = park["token"].Text(),
                           .date = park["date"].Whole(-1),
                           .save = std::move(save),
                           .sealed = sealed}
                : LeftPark{.sealed = sealed};
}

// Older games said in a name whose it is: "12" on the game server; "waits 12" for one that its
// owner must be asked about, and "waits user 7" where only the maker's account knows them.
static std::string TakeOver(std::string_view name, const std::string& sealed) {
    constexpr std::string_view Waits = "waits ";
    Json park = Decrypt(sealed);
    if (name.starts_with(Waits)) {
        name.remove_prefix(Waits.size());
        park.Remove("token");
    }
    if (!name.starts_with("user ")) {
        park.Set("id", name);
    }
    return Encrypt(park);
}

constexpr const char* ListKey = "parks";

static engine::ValueFile OpenFile() {
    engine::ValueFile file{.access = engine::FileAccess::OwnerOnly};
    const std::filesystem::path folder = engine::Preferences::Folder();
    file.Open(folder.empty() ? folder : folder / "leftParks.dat");
    return file;
}

static Parks ReadParks() {
    const engine::ValueFile file = OpenFile();
    Parks parks;
    for (const Json& sealed : file.values[ListKey].GetItems()) {
        parks.push_back(Open(sealed.Text()));
    }
    for (const auto& [name, sealed] : file.values.GetMembers()) {
        if (name != ListKey) {
            parks.push_back(Open(TakeOver(name, sealed.Text())));
        }
    }
    return parks;
}

static bool Write(const Parks& parks) {
    Json list = Json::List();
    for (const LeftPark& park : parks) {
        list.Add(park.sealed);
    }
    engine::ValueFile file = OpenFile();
    file.values = Json::Object({{ListKey, std::move(list)}});
    return file.Write();
}

// --- whose it is

constexpr const char* OwnerKey = "gameOwner";

void LeftPark::RememberOwner(std::int64_t user) {
    if (engine::Preferences::GetWhole(OwnerKey) != user) {
        engine::Preferences::SetWhole(OwnerKey, user);
        engine::Preferences::Flush();
    }
}

void LeftPark::RememberFirstOwner(std::int64_t user) {
    if (engine::Preferences::GetWhole(OwnerKey) == 0) {
        RememberOwner(user);
    }
}

// Else it is that of who played here before them, and would bring a park to somebody else: the game
// server may not have heard of them.
static bool IsAccountOf(std::int64_t user) {
    const std::int64_t owner = engine::Preferences::GetWhole(OwnerKey);
    return !game::DeviceSaves().GetGameId().empty() && (owner == 0 || owner == user);
}

bool LeftPark::HasBegunAnew() {
    return game::DeviceSaves().GetGameToken().empty() &&
           engine::Preferences::GetWhole(OwnerKey) != 0;
}

// The numbers of a game server that has lost its accounts come again: they only count where the
// maker's account isn't known.
static bool IsOf(const LeftPark& park, std::int64_t user, const std::string& id) {
    return park.user != 0 && user != 0 ? park.user == user : !id.empty() && park.id == id;
}

std::int64_t LeftPark::WhoPlays() {
    const sdk::AccountPtr account = sdk::KorvaneId::CurrentAccount();
    return account ? account->InternalUserId() : 0;
}

// The one of the two that has everything goes on, and takes along what isn't a park's own; of equal
// ones it is the newer one, `park`. False: each has something that the other lacks.
static bool TakeIn(LeftPark& park, const LeftPark& other) {
    const bool isWorse = game::ParkMeasure::HasMore(*other.save, *park.save);
    if (isWorse && game::ParkMeasure::HasMore(*park.save, *other.save)) {
        return false;
    }
    const auto given = isWorse ? std::exchange(park.save, other.save) : other.save;
    game::TakenAlong::PutAll(*given, *park.save, game::TakenAlong::Left::Own);
    if (park.token.empty()) {
        park.id = other.id;
        park.token = other.token;
        park.date = other.date;
    }
    return true;
}

static void PutBeside(Parks& parks, LeftPark park) {
    std::erase_if(parks, [&park](const LeftPark& other) {
        return IsOf(other, park.user, park.id) && TakeIn(park, other);
    });
    Seal(park);
    parks.push_back(std::move(park));
}

// --- the player changes

static void GoOnWith(const std::shared_ptr<game::SaveUserData>& save, std::int64_t date) {
    game::LocalStorage& device = game::DeviceSaves();
    device.SaveUserProgress(save);
    device.FinishWriting();
    device.SetLastSaveDate(date);
}

static void PlayAs(const std::string& id, const std::string& token) {
    GameServer::Instance().BeginAs(id, token);
    LeftPark::RememberOwner(LeftPark::WhoPlays());
}

static bool PutAway() {
    game::LocalStorage& device = game::DeviceSaves();
    const std::shared_ptr<game::SaveUserData> save = device.GetLocalSaves();
    if (!save || !save->Get<game::OwnerData>().BelongsToAnother()) {
        return false;
    }
    const std::int64_t owner = save->Get<game::OwnerData>().user;
    const bool hasAccount = IsAccountOf(owner);
    LeftPark park{.user = owner, .save = save};
    if (hasAccount) {
        park.id = device.GetGameId();
        park.token = device.GetGameToken();
        park.date = device.GetLastSaveDate();
    }
    Parks parks = ReadParks();
    PutBeside(parks, std::move(park));
    if (!Write(parks)) {
        return false;  // then it is better seen than lost
    }
    const std::shared_ptr<game::SaveUserData> next = game::SaveUserData::MakeNew();
    next->Get<game::OwnerData>().isBegunAnew = true;
    if (!hasAccount) {
        device.AddGuest(owner, device.GetGameToken());
    }
    PlayAs("", "");
    GoOnWith(next, -1);
    return true;
}

static bool TakeBack() {
    const std::shared_ptr<game::SaveUserData> here = game::DeviceSaves().GetLocalSaves();
    const std::optional<LeftPark> left = LeftPark::WaitingFor("");
    if (!here || !left || IsAccountOf(left->user) ||
        here->Get<game::OwnerData>().BelongsToAnother() ||  // it couldn't be put away
        game::ParkMeasure::HasMore(*here, *left->save)) {
        return false;
    }
    game::TakenAlong::PutAll(*here, *left->save, game::TakenAlong::Left::Guests);
    left->save->Get<game::OwnerData>().GiveToPlayer();
    GoOnWith(left->save, left->date);
    game::DeviceSaves().AddGuest(left->user, game::DeviceSaves().GetGameToken());
    PlayAs(left->id, left->token);
    left->Forget();
    return true;
}

bool LeftPark::FollowPlayer() {
    const bool isPutAway = PutAway();
    return TakeBack() || isPutAway;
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

static bool isTakingHome = false;
static const engine::BeginAnew wayHome([] { isTakingHome = false; });

static void TakeNextHome();
static void Upload(const Owner& owner, const LeftPark& park);

// What couldn't be written down is tried again another time, not at once and for ever.
static void GoOn(const Parks& parks) {
    isTakingHome = false;
    if (Write(parks)) {
        TakeNextHome();
    }
}

// Its owner may have left another one meanwhile, which has taken it in: that is still to come.
static Parks ParksWithout(const LeftPark& park) {
    Parks parks = ReadParks();
    std::erase_if(parks, [&park](const LeftPark& one) { return one.sealed == park.sealed; });
    return parks;
}

static void KeepForOwner(const LeftPark& park, LeftPark kept) {
    Parks parks = ParksWithout(park);
    kept.token.clear();
    PutBeside(parks, std::move(kept));
    GoOn(parks);
}

// They have played elsewhere since. Where each park has something that the other lacks, only they
// know which one is theirs: they are asked when they are here again.
static void Compare(const Owner& owner, const LeftPark& park, const SaveResponse& reply) {
    const std::shared_ptr<game::SaveUserData>& theirs = reply.data.state;
    if (reply.Status() != net::GameServerResponseStatus::Ok) {
        isTakingHome = false;
        return;
    }
    std::string known;
    LeftPark next = park;
    if (theirs) {
        known = theirs->ToString();
        next.save = theirs;
        if (!TakeIn(next, park)) {
            KeepForOwner(park, park);
            return;
        }
    }
    if (next.save->ToString() == known) {
        GoOn(ParksWithout(park));
    } else {
        next.date = Json(reply.data.date).Whole();
        Upload(owner, next);
    }
}

static void Upload(const Owner& owner, const LeftPark& park) {
    const Json save = Json::Object({{"state", Json::Parse(park.save->ToString()).value_or(Json())},
                                    {"payments", Json::List()},
                                    {"previous", park.date}});
    Post<SaveResponse>(
        ConstantsNetwork::UPLOAD_SAVES, save, owner, [owner, park](const SaveResponse& reply) {
            if (reply.Status() == net::GameServerResponseStatus::Ok) {
                GoOn(ParksWithout(park));
            } else if (reply.code == net::GameServerResponseStatuses::MISMATCH_ERROR_CODE) {
                Post<SaveResponse>(
                    ConstantsNetwork::GET_SAVES, std::nullopt, owner,
                    [owner, park](const SaveResponse& theirs) { Compare(owner, park, theirs); });
            } else {
                isTakingHome = false;
            }
        });
}

// The game server may have lost its accounts, or never heard that this one has become theirs.
static bool IsOwnersAccount(const LeftPark& park, const LoginResponse::LoginData& account) {
    const bool isKnown = park.user != 0 && account.user != LoginResponse::LoginData::Untold;
    return account.id == park.id && (!isKnown || account.user == park.user);
}

// By a name of its own: the device itself is that of who plays here now.
static void LogIn(const LeftPark& park) {
    const Json login = Json::Object({{"device", net::AppUtils::GetDeviceId() + "-" + park.id},
                                     {"token", park.token},
                                     {"korvane", ""}});
    Post<LoginResponse>(
        ConstantsNetwork::LINK_LOGIN, login, nullptr, [park](const LoginResponse& reply) {
            if (reply.Status() != net::GameServerResponseStatus::Ok) {
                isTakingHome = false;
            } else if (!IsOwnersAccount(park, reply.data)) {
                game::DeviceSaves().AddGuest(park.user, park.token);
                LeftPark homeless = park;  // found by its owner alone, not by a number there
                homeless.id = park.user == 0 ? park.id : "";
                homeless.date = -1;
                KeepForOwner(park, std::move(homeless));
            } else {
                Upload(std::make_shared<GameServerAccount>(park.id, park.token, reply.data.session),
                       park);
            }
        });
}

static void TakeNextHome() {
    for (const LeftPark& park : ReadParks()) {
        if (!park.token.empty() && !IsOf(park, LeftPark::WhoPlays(), "")) {
            isTakingHome = true;
            LogIn(park);
            return;
        }
    }
}

void LeftPark::TakeHome() {
    if (!isTakingHome) {
        TakeNextHome();
    }
}

// --- its owner is here again

std::optional<LeftPark> LeftPark::WaitingFor(const std::string& id) {
    for (const LeftPark& park : ReadParks()) {
        if (IsOf(park, LeftPark::WhoPlays(), id)) {
            return park;
        }
    }
    return std::nullopt;
}

bool LeftPark::Forget() const {
    return Write(ParksWithout(*this));
}

}  // namespace account
