#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>

#include "account/GameServerAccount.h"
#include "account/SaveResponse.h"
#include "game/save/SaveUserData.h"

namespace account {

struct LeftPark;

enum class ResolveResult { KeepLocalSaves, GetServerSaves };
enum class ResolveStatus { Resolved, ResolvingSaves, ResolvingSavesOnMismatch };

// A player's progress exists twice: on this device and on the game server. Where they may differ,
// this finds out which one goes on, and asks the player when it can't tell. One question at a time.
// While it isn't Resolved nothing is uploaded.
class SavesConflictResolver : public engine::Referable {
public:
    using Account = std::shared_ptr<GameServerAccount>;
    // May be null. Not called when the game is too old for the save that should go on.
    using Callback = std::function<void(ResolveResult)>;

    ResolveStatus CurrentResolveStatus = ResolveStatus::Resolved;

    // After a login. `isKorvaneLogin`: the player has been on this account before. That is for the
    // log: which save goes on depends on what is in them.
    void ResolveSaveConflictOnStart(Account account, Callback callback, bool isKorvaneLogin);
    // The server has a save that this device has never seen.
    void ResolveSaveConflictOnMismatch(Account account, Callback callback);
    // The login has led to another account than that of this device.
    void ResolveAccountConflictOnStart(Account account, Account conflictAccount, std::string reason,
                                       Callback callback);

    void OnSaved(const Account& account);  // the server has it

    // The park is loaded again, with the save that lies on the device now.
    void ShowSave(const Callback& callback);

private:
    struct ConflictCase {
        Account account;
        Callback callback;
        ResolveStatus kind = ResolveStatus::ResolvingSaves;
        Account conflictAccount;  // null unless accounts differ
        std::string reason;       // for that

        std::int64_t player = 0;
        std::shared_ptr<game::SaveUserData> localState;
        SaveResponse serverSave;

        const Account& GetSyncAccount() const {
            return conflictAccount ? conflictAccount : account;
        }
        std::string ToString() const;
    };
    enum class Decision { KeepLocal, TakeServer, AskPlayer };

    void Resolve(ConflictCase conflict);
    void OnServerSave(ConflictCase conflict);
    static Decision Decide(const ConflictCase& conflict, std::string& why);
    static Decision DecideByProgress(const ConflictCase& conflict, std::string& why);
    bool Ask(const ConflictCase& conflict, game::SaveUserData& here, game::SaveUserData& there,
             std::function<void(bool current)> chosen);  // false: there is nowhere to ask
    void ShowResolvePopup(const ConflictCase& conflict);
    // A park that the player has left here may go on in place of the one that `result` would bring.
    void LookForLeftPark(const ConflictCase& conflict, ResolveResult result);
    void ChooseLeftPark(const ConflictCase& conflict, const LeftPark& left, ResolveResult otherwise,
                        bool isChosen);
    void LookForNextPark(const Account& account);
    void ForgetFailures();

    static void TakeAlong(const ConflictCase& conflict, ResolveResult result);
    void Finish(const ConflictCase& conflict, ResolveResult result);
    void GoOnWithoutServer(const ConflictCase& conflict);
    void KeepLocal(const ConflictCase& conflict);
    void TakeServer(const ConflictCase& conflict);
    void OnSoftReset();

    Callback afterReload;
    bool hasKeptLocal = false;  // the server hasn't taken it yet
    bool wasRefused = false;    // the server has since neither taken a save nor had a newer one
    bool hasForgotten = true;   // the last of their left parks that had its turn
};

}  // namespace account
