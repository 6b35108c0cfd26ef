#include "account/SavesConflictResolver.h"

#include <algorithm>
#include <utility>

#include "account/GameServer.h"
#include "account/LeftPark.h"
#include "account/UISavesResolver.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/EventHelper.h"
#include "core/util/InvokeHelper.h"
#include "core/util/Settings.h"
#include "engine/base/BeginAnew.h"
#include "game/GameController.h"
#include "game/Place.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/OwnerData.h"
#include "game/save/ParkMeasure.h"
#include "game/save/ProgressData.h"
#include "game/save/TakenAlong.h"
#include "sdk/account/KorvaneId.h"
#include "settings/GeneralSettings.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIUpdatePopup.h"

namespace account {

using engine::Log;
using net::GameServerResponseStatus;
using Save = std::shared_ptr<game::SaveUserData>;

// --- the questions

void SavesConflictResolver::ResolveSaveConflictOnStart(Account account, Callback callback,
                                                       bool isKorvaneLogin) {
    Log::Info("ResolveSaveConflictOnStart Id: {0} korvaneLogin: {1}", account->Id, isKorvaneLogin);
    Resolve({.account = std::move(account), .callback = std::move(callback)});
}

void SavesConflictResolver::ResolveSaveConflictOnMismatch(Account account, Callback callback) {
    Log::Info("ResolveSaveConflictOnMismatch Id: {0}", account->Id);
    Resolve({.account = std::move(account),
             .callback = std::move(callback),
             .kind = ResolveStatus::ResolvingSavesOnMismatch});
}

void SavesConflictResolver::ResolveAccountConflictOnStart(Account account, Account conflictAccount,
                                                          std::string reason, Callback callback) {
    Log::Info("ResolveAccountConflictOnStart Id: {0} reason: {1}", account->Id, reason);
    Resolve({.account = std::move(account),
             .callback = std::move(callback),
             .conflictAccount = std::move(conflictAccount),
             .reason = std::move(reason)});
}

// The server hasn't said what it has. Every save asks for that again, as the one after a level
// does; but who misses their park may do nothing that is saved. One that fails does so for all
// players at once: they ask it less and less often.
static constexpr float Soon = 5;
static float pause = Soon;
static bool asksAgain = false;
static const engine::BeginAnew noQuestion([] {
    pause = Soon;
    asksAgain = false;
});

static void AskAgainSoon() {
    constexpr float Longest = 300;
    if (!game::Place::IsLevel() && !std::exchange(asksAgain, true)) {
        core::InvokeHelper::Invoke(
            [] {
                asksAgain = false;
                GameServer::Instance().UploadSave(game::DeviceSaves().GetNewLocalSaves());
            },
            std::exchange(pause, std::min(2 * pause, Longest)));
    }
}

void SavesConflictResolver::Resolve(ConflictCase conflict) {
    // Refused again although it went on from the server's: at once that would never end.
    const bool isMismatch = conflict.kind == ResolveStatus::ResolvingSavesOnMismatch;
    const bool isRefusedAgain = isMismatch && std::exchange(wasRefused, true);
    if (isRefusedAgain) {
        conflict.account->SaveDate.clear();  // then the next upload begins with this question
    }
    if (isRefusedAgain || CurrentResolveStatus != ResolveStatus::Resolved ||
        game::Place::IsLevel() || GameServer::IsAccountChanging()) {
        AskAgainSoon();
        return;
    }
    CurrentResolveStatus = conflict.kind;
    conflict.player = LeftPark::WhoPlays();
    const Account account = conflict.GetSyncAccount();
    GameServer::Instance().LoadSave(
        account, [this, conflict = std::move(conflict)](const SaveResponse& reply) mutable {
            conflict.serverSave = reply;
            OnServerSave(std::move(conflict));
        });
}

// --- the answers

// Another may have come since it was asked.
static bool IsPlayers(const SavesConflictResolver::Account& account) {
    return account == GameServer::Instance().GetAccount();
}

void SavesConflictResolver::OnServerSave(ConflictCase conflict) {
    conflict.localState = game::DeviceSaves().GetLocalSaves();
    // Whoever has signed out since takes their park along: it isn't for who plays now.
    const bool isAboutPlayer =
        IsPlayers(conflict.account) && conflict.player == LeftPark::WhoPlays();
    if (!isAboutPlayer || game::Place::IsLevel() ||
        conflict.serverSave.Status() != net::GameServerResponseStatus::Ok) {
        AskAgainSoon();
        GoOnWithoutServer(conflict);
        return;
    }
    std::string why;
    const Decision decision = Decide(conflict, why);
    Log::Info("SavesConflictResolver::ResolveSaveConflict {0}", why);
    if (decision == Decision::AskPlayer) {
        Log::Info("{0}", conflict.ToString());
        ShowResolvePopup(conflict);
    } else {
        LookForLeftPark(conflict, decision == Decision::KeepLocal ? ResolveResult::KeepLocalSaves
                                                                  : ResolveResult::GetServerSaves);
    }
}

// The server's save is still the one from which a park on this device comes.
static bool IsOfDate(const SaveResponse::SaveResponceData& reply, std::int64_t date) {
    return !reply.date.empty() && reply.date == std::to_string(date);
}

SavesConflictResolver::Decision SavesConflictResolver::Decide(const ConflictCase& conflict,
                                                              std::string& why) {
    const SaveResponse::SaveResponceData& reply = conflict.serverSave.data;
    const game::SaveUserData* local = conflict.localState.get();
    auto because = [&why](const char* reason, Decision decision) {
        why = reason;
        return decision;
    };
    // A server that has lost its data makes a new account too: that mustn't cost the player his
    // game.
    if (conflict.conflictAccount && conflict.conflictAccount->IsNew) {
        return because("keep local saves, the account is new", Decision::KeepLocal);
    }
    if (!reply.state) {
        return because("keep local saves, if server state is null", Decision::KeepLocal);
    }
    // The server may still know this device by the guest who was here before.
    const sdk::AccountPtr player = sdk::KorvaneId::CurrentAccount();
    if (local && conflict.localState->Get<game::OwnerData>().isBegunAnew &&
        !(player && player->IsRegistered())) {
        return because("keep local saves, the player has begun anew", Decision::KeepLocal);
    }
    if (local && reply.uls) {
        return because("if server say use local save only", Decision::KeepLocal);
    }
    if (!local || reply.uss) {
        return because("keep server saves, if local absent, or server said", Decision::TakeServer);
    }
    const game::ProgressData& mine = local->progressData;
    const game::ProgressData& theirs = reply.state->progressData;
    if (theirs.SaveTime == 0) {
        return because("keep local saves, if server time is zero", Decision::KeepLocal);
    }
    if (!conflict.conflictAccount && IsOfDate(reply, game::DeviceSaves().GetLastSaveDate())) {
        return because("keep local saves, they come from the server's", Decision::KeepLocal);
    }
    // Its upload got through, and only the answer was lost.
    if (!conflict.conflictAccount && !mine.did.empty() && mine.did == theirs.did &&
        mine.syncValue == theirs.syncValue) {
        return because("keep local saves, the server's are from here", Decision::KeepLocal);
    }
    if (!conflict.conflictAccount && theirs.IsChosenOver(mine)) {
        return because("get server saves, the player has chosen them on another device",
                       Decision::TakeServer);
    }
    return DecideByProgress(conflict, why);
}

// Only when each has something that the other lacks, the player has to choose.
SavesConflictResolver::Decision SavesConflictResolver::DecideByProgress(
    const ConflictCase& conflict, std::string& why) {
    game::SaveUserData& mine = *conflict.localState;
    game::SaveUserData& theirs = *conflict.serverSave.data.state;
    if (!game::ParkMeasure::HasMore(mine, theirs)) {
        why = "get server saves, they have all that there is here";
        return Decision::TakeServer;
    }
    if (!game::ParkMeasure::HasMore(theirs, mine)) {
        why = "keep local saves, they have all that the server's have";
        return Decision::KeepLocal;
    }
    why = "show resolve popup";
    return Decision::AskPlayer;
}

// --- the player is asked

bool SavesConflictResolver::Ask(const ConflictCase& conflict, game::SaveUserData& here,
                                game::SaveUserData& there,
                                std::function<void(bool current)> chosen) {
    auto* window = ui::Window<UISavesResolver>();
    if (window) {
        window->SelectCallBack = std::move(chosen);
        window->closedUnanswered = [this, conflict] { GoOnWithoutServer(conflict); };
        window->SetSaves(here, there);
        window->OpenPopup();
    }
    return window;
}

void SavesConflictResolver::ShowResolvePopup(const ConflictCase& conflict) {
    const Save server = conflict.serverSave.data.state;
    const auto choose = [=, this](bool current) {
        if (current) {
            conflict.localState->progressData.GiveUp(server->progressData);
        }
        Finish(conflict, current ? ResolveResult::KeepLocalSaves : ResolveResult::GetServerSaves);
    };
    if (!Ask(conflict, *conflict.localState, *server, choose)) {
        Finish(conflict, ResolveResult::KeepLocalSaves);
    }
}

// --- a park that they have left here

void SavesConflictResolver::LookForLeftPark(const ConflictCase& conflict, ResolveResult result) {
    const SaveResponse::SaveResponceData& reply = conflict.serverSave.data;
    const bool keepsLocal = result == ResolveResult::KeepLocalSaves;
    const Save other = keepsLocal ? conflict.localState : reply.state;
    const std::optional<LeftPark> left = LeftPark::WaitingFor(conflict.GetSyncAccount()->Id);
    if (!left || !other) {
        Finish(conflict, result);
        return;
    }
    const bool isNewer = !keepsLocal && IsOfDate(reply, left->date);
    const bool hasMore = game::ParkMeasure::HasMore(*left->save, *other);
    if (isNewer || !hasMore || !game::ParkMeasure::HasMore(*other, *left->save)) {
        ChooseLeftPark(conflict, *left, result, isNewer || hasMore);
        return;
    }
    // The question is about a park that the server has: until then the left one waits.
    const bool isThere = !keepsLocal || IsOfDate(reply, game::DeviceSaves().GetLastSaveDate());
    const auto choose = [=, this](bool current) {
        ChooseLeftPark(conflict, *left, result, current);
    };
    if (!isThere || !Ask(conflict, *left->save, *other, choose)) {
        Finish(conflict, result);
    }
}

void SavesConflictResolver::ChooseLeftPark(const ConflictCase& conflict, const LeftPark& left,
                                           ResolveResult otherwise, bool isChosen) {
    ConflictCase chosen = conflict;
    Save& server = chosen.serverSave.data.state;
    const bool keepsLocal = !isChosen && otherwise == ResolveResult::KeepLocalSaves;
    const Save next = isChosen ? left.save : keepsLocal ? conflict.localState : server;
    for (const Save& own : {left.save, server}) {
        if (own && own != next) {
            game::TakenAlong::PutAll(*own, *next, game::TakenAlong::Left::Own);
        }
    }
    if (isChosen) {
        server = left.save;
    }
    Finish(chosen, keepsLocal ? otherwise : ResolveResult::GetServerSaves);
    if (game::DeviceSaves().GetLocalSaves() == next) {  // else it was put off
        hasForgotten = left.Forget();
        if (isChosen) {  // the other devices are to have it, too
            GameServer::Instance().UploadSave(left.save);
        }
    }
}

// They may have left several: each has its turn when the server has the one that goes on. One that
// a full disk still has would have the next turn, too, and all that follow.
void SavesConflictResolver::LookForNextPark(const Account& account) {
    core::InvokeHelper::Invoke(
        [this, account] {
            if (IsPlayers(account) && hasForgotten && LeftPark::WaitingFor(account->Id)) {
                ResolveSaveConflictOnStart(account, nullptr, true);
            }
        },
        engine::Until([] {
            return game::Place::IsPark() && !game::Place::IsBetweenBoth() &&
                   !GameServer::Instance().IsSaving();
        }));
}

// The server works: it has taken a save, or has refused one for a newer one.
void SavesConflictResolver::ForgetFailures() {
    pause = Soon;
    wasRefused = false;
}

void SavesConflictResolver::OnSaved(const Account& account) {
    ForgetFailures();
    if (IsPlayers(account) && std::exchange(hasKeptLocal, false)) {
        LookForNextPark(account);
    }
}

// --- what follows

// Where the accounts differ, the park of this device is from before the player signed in: that of
// anybody else who has played here was put away.
void SavesConflictResolver::TakeAlong(const ConflictCase& conflict, ResolveResult result) {
    game::SaveUserData& local = *conflict.localState;
    game::SaveUserData& server = *conflict.serverSave.data.state;
    using Left = game::TakenAlong::Left;
    const bool keepsLocal = result == ResolveResult::KeepLocalSaves;
    game::TakenAlong::PutAll(keepsLocal ? server : local, keepsLocal ? local : server,
                             conflict.conflictAccount ? Left::Guests : Left::Own);
}

void SavesConflictResolver::Finish(const ConflictCase& conflict, ResolveResult result) {
    game::SaveUserData* local = conflict.localState.get();
    game::SaveUserData* server = conflict.serverSave.data.state.get();
    if (local && server && !local->Get<game::OwnerData>().BelongsToAnother()) {
        TakeAlong(conflict, result);
    }
    if (result == ResolveResult::KeepLocalSaves) {
        KeepLocal(conflict);
    } else {
        TakeServer(conflict);
    }
}

// Nothing is known of the server's save: the next one that is to be uploaded asks again.
void SavesConflictResolver::GoOnWithoutServer(const ConflictCase& conflict) {
    CurrentResolveStatus = ResolveStatus::Resolved;
    if (!conflict.localState) {
        game::DeviceSaves().GetNewLocalSaves();
    }
    core::EventHelper::SafeCall(conflict.callback, ResolveResult::KeepLocalSaves);
}

static void AdoptDate(GameServerAccount& account, const std::string& date) {
    account.SaveDate = date.empty() ? std::to_string(core::DateTimeUtils::GetCurrentTime()) : date;
}

void SavesConflictResolver::KeepLocal(const ConflictCase& conflict) {
    const Account& account = conflict.GetSyncAccount();
    CurrentResolveStatus = ResolveStatus::Resolved;
    if (!conflict.localState) {
        game::DeviceSaves().GetNewLocalSaves();
    }
    AdoptDate(*account, conflict.serverSave.data.date);
    GameServer::Instance().ChangeAccount(account);
    // It goes on from the server's, also when the game is closed before that one is replaced.
    game::DeviceSaves().SetLastSaveDate(account->SaveDate);
    if (conflict.localState) {
        conflict.localState->Get<game::OwnerData>().isBegunAnew = false;
        conflict.localState->progressData.UpdateSyncValue();
        hasKeptLocal = true;
        GameServer::Instance().UploadSavePublic(account, conflict.localState);
    }
    core::EventHelper::SafeCall(conflict.callback, ResolveResult::KeepLocalSaves);
}

void SavesConflictResolver::TakeServer(const ConflictCase& conflict) {
    // One was begun since the question was asked. The next upload asks it again.
    if (game::Place::IsLevel()) {
        GoOnWithoutServer(conflict);
        return;
    }
    const std::shared_ptr<game::SaveUserData>& save = conflict.serverSave.data.state;
    const int build = core::Settings::Get<settings::GeneralSettings>().GetBuildNumber();
    if (save->progressData.MinSupportedVersion > build) {
        // It stays unresolved, so that this game doesn't write over it.
        ui::UIUpdatePopup::Ask(ui::UIUpdatePopup::UpdateType::HardUpdate);
        return;
    }
    const Account& account = conflict.GetSyncAccount();
    CurrentResolveStatus = ResolveStatus::Resolved;
    if (!IsOfDate(conflict.serverSave.data, game::DeviceSaves().GetLastSaveDate())) {
        ForgetFailures();  // another device had saved, and may do so again
    }
    AdoptDate(*account, conflict.serverSave.data.date);
    save->progressData.UpdateSyncValue();
    save->Get<game::OwnerData>().GiveToPlayer();
    game::DeviceSaves().SaveUserProgress(save);
    // A game that ends here must find the save before anything says that it has it: else the next
    // start puts its older one over the server's.
    game::DeviceSaves().FinishWriting();
    GameServer::Instance().ChangeAccount(account);
    game::DeviceSaves().SetLastSaveDate(account->SaveDate);
    ShowSave(conflict.callback);
    LookForNextPark(account);
}

void SavesConflictResolver::ShowSave(const Callback& callback) {
    if (!game::Place::guide || !game::GameController::IsProgressLoaded()) {
        core::EventHelper::SafeCall(callback, ResolveResult::GetServerSaves);
        return;
    }
    afterReload = callback;
    game::GameController& game = *game::GameController::Instance();
    game.OnSoftReset.Remove(this, &SavesConflictResolver::OnSoftReset);
    game.OnSoftReset.Add(this, &SavesConflictResolver::OnSoftReset);
    game::Place::ReloadPark();
}

void SavesConflictResolver::OnSoftReset() {
    core::EventHelper::SafeCall(std::exchange(afterReload, nullptr), ResolveResult::GetServerSaves);
}

// --- for the log

std::string SavesConflictResolver::ConflictCase::ToString() const {
    const game::ProgressData& theirs = serverSave.data.state->progressData;
    std::string text = engine::Format(
        "Id = {0}, on mismatch = {1}, local device = {2}, server device = {3}, local level = {4}, "
        "server level = {5}",
        account->Id, kind == ResolveStatus::ResolvingSavesOnMismatch, localState->progressData.did,
        theirs.did, localState->progressData.Match3Level, theirs.Match3Level);
    return conflictAccount ? engine::Format("{0}, conflict account = {1}, reason = {2}", text,
                                            conflictAccount->Id, reason)
                           : text;
}

}  // namespace account
