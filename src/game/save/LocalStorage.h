#pragma once

#include <atomic>
#include <cstdint>
#include <filesystem>
#include <future>
#include <memory>
#include <string>
#include <string_view>

#include "engine/base/ProtectedStore.h"
#include "game/save/SaveUserData.h"

namespace game {

// The save as it lies on this device, encrypted, and who the player is to the game server. Main
// thread only. Saves are written in the background, one after the other.
class LocalStorage {
public:
    LocalStorage();

    // The save last read, written or made.
    std::shared_ptr<SaveUserData> CachedUserProgress;

    std::shared_ptr<SaveUserData> GetLocalSaves();     // null when the device has none
    std::shared_ptr<SaveUserData> GetNewLocalSaves();  // a new player's when there is none
    std::shared_ptr<SaveUserData> ReadLocalSaves();    // what the file says, whatever is cached
    bool HasFile() const;

    // Null only empties the cache. Gives the text that it writes; null when it writes none.
    SaveText SaveUserProgress(std::shared_ptr<SaveUserData> save);
    void ClearSave() { CachedUserProgress = nullptr; }  // the file stays
    void DeleteSave();

    bool IsWriting() const;
    bool FinishWriting();                         // false when the last one failed
    bool HasFailed() const { return hasFailed; }  // the file isn't what it should be
    // Lets the player know. Once, else he would hear it after each move.
    void TellFailure();

    // Of the account on the game server that this build talks to; empty when there is none.
    std::string GetGameId() const;
    void SaveGameId(std::string_view id);
    std::string GetGameToken() const;
    void SaveGameToken(std::string_view token);
    // The tokens of guests whose place a player has taken while the game server was away: what
    // friends have sent them is for that player, who is known by the maker's account.
    engine::Json GetGuests(std::int64_t player) const;
    void AddGuest(std::int64_t player, std::string_view token);
    void ForgetGuests(std::int64_t player);
    void ClearKeyChain();  // forgets the tokens

    // Of the last save that the server took, as it counts; -1 when there is none.
    std::int64_t GetLastSaveDate() const;
    void SetLastSaveDate(std::int64_t date);
    void SetLastSaveDate(std::string_view date);

private:
    SaveText WriteLocalSaves(SaveUserData& save);
    void PutUnreadableFileAside();

    const std::filesystem::path file;
    const std::filesystem::path keyChainFile;
    engine::ProtectedStore keyChain;
    bool fileIsUnreadable = false;
    std::atomic<bool> hasFailed = false;
    bool hasTold = false;
    std::shared_future<bool> writing;
};

}  // namespace game
