#include "game/save/LocalStorage.h"

#include <chrono>
#include <exception>
#include <utility>

#include "core/util/Constants.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "game/save/ProgressData.h"
#include "game/save/StorageController.h"
#include "game/save/StringCipher.h"
#include "game/save/TrackerData.h"
#include "settings/DeploymentSettings.h"
#include "settings/GeneralSettings.h"
#include "ui/windows/UILostConnectionPopup.h"

namespace game {

namespace fs = std::filesystem;
namespace Preferences = engine::Preferences;
using engine::Log;

// Empty, so that nothing is stored, when the game has no data folder.
static fs::path InDataFolder(const char* name) {
    fs::path folder = Preferences::Folder();
    return folder.empty() ? folder : folder / name;
}

LocalStorage::LocalStorage()
    : file(InDataFolder(StorageController::SAVE_FILENAME)),
      keyChainFile(InDataFolder("keyChainStore.dat")),
      keyChain(keyChainFile) {
    engine::Files::RemoveUnfinished(file);
}

// --- reading

std::shared_ptr<SaveUserData> LocalStorage::GetLocalSaves() {
    if (!CachedUserProgress) {
        CachedUserProgress = ReadLocalSaves();
    }
    return CachedUserProgress;
}

std::shared_ptr<SaveUserData> LocalStorage::GetNewLocalSaves() {
    if (!GetLocalSaves()) {
        CachedUserProgress = SaveUserData::MakeNew();
        CachedUserProgress->Get<TrackerData>().adjustStats.firstEntryTime =
            core::DateTimeUtils::GetCurrentTime();
        // The device may have lost its save. Then the server's mustn't pass for an older state of
        // this one, which would be put over it.
        if (GetLastSaveDate() != -1) {
            SetLastSaveDate(-1);
        }
    }
    return CachedUserProgress;
}

bool LocalStorage::HasFile() const {
    std::error_code ignored;
    return fs::exists(file, ignored);
}

std::shared_ptr<SaveUserData> LocalStorage::ReadLocalSaves() {
    FinishWriting();
    if (!HasFile()) {
        return nullptr;
    }
    const settings::DeploymentSettings& keys = settings::DeploymentSettings::Get();
    std::string error = "it isn't encrypted with this game's pass phrase";
    auto text = StringCipher::Decrypt(engine::Files::Read(file).value_or(""), keys.savePassPhrase,
                                      keys.saveVector);
    auto json = text ? engine::Json::Parse(*text, error) : std::nullopt;
    auto save = json ? SaveUserData::Read(*json) : nullptr;
    fileIsUnreadable = !save;
    if (!save) {
        Log::Error("Cant decrypt saves! {0}: {1}", file.native(), error);
        return nullptr;
    }
    save->progressData.LastSaveDate = GetLastSaveDate();
    return save;
}

// --- writing

SaveText LocalStorage::SaveUserProgress(std::shared_ptr<SaveUserData> save) {
    CachedUserProgress = std::move(save);
    if (!CachedUserProgress) {
        return nullptr;
    }
    CachedUserProgress->progressData.TryInitCurrency();
    return WriteLocalSaves(*CachedUserProgress);
}

static bool WriteEncrypted(const fs::path& file, const std::string& text,
                           const std::string& passPhrase, const std::string& vector) {
    try {
        return engine::Files::Write(file, StringCipher::Encrypt(text, passPhrase, vector));
    } catch (const std::exception& error) {
        Log::Error("{0} can't be written: {1}", file.native(), error.what());
        return false;
    }
}

// In the background, when everything before it is on the disk.
static void WriteNext(std::shared_future<bool>& writing, std::function<bool()> write) {
    auto wait = [before = std::move(writing), write = std::move(write)]() mutable {
        if (before.valid()) {
            std::exchange(before, {}).wait();  // else each one would keep all those before it
        }
        return write();
    };
    writing = std::async(std::launch::async, std::move(wait));
}

SaveText LocalStorage::WriteLocalSaves(SaveUserData& save) {
    if (file.empty()) {
        return nullptr;
    }
    PutUnreadableFileAside();
    const settings::DeploymentSettings& keys = settings::DeploymentSettings::Get();
    auto text = std::make_shared<const std::string>(save.ToString());
    WriteNext(writing, [this, text, passPhrase = keys.savePassPhrase, vector = keys.saveVector] {
        hasFailed = !WriteEncrypted(file, *text, passPhrase, vector);
        return !hasFailed;
    });
    return text;
}

// Somebody may be able to help the player later.
void LocalStorage::PutUnreadableFileAside() {
    if (!std::exchange(fileIsUnreadable, false)) {
        return;
    }
    fs::path aside = file;
    aside += engine::Format(".damaged-{0}", core::DateTimeUtils::GetCurrentTime());
    std::error_code failure;
    fs::rename(file, aside, failure);
    Log::Warning("The save that couldn't be read is kept as {0}", aside.native());
}

void LocalStorage::DeleteSave() {
    ClearSave();
    FinishWriting();  // else it would be there again
    std::error_code ignored;
    fs::remove(file, ignored);
}

bool LocalStorage::IsWriting() const {
    return writing.valid() &&
           writing.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
}

bool LocalStorage::FinishWriting() {
    return writing.valid() && writing.get();
}

void LocalStorage::TellFailure() {
    if (hasFailed && !std::exchange(hasTold, true)) {
        ui::UILostConnectionPopup::OpenPopupDiskFullTooltip(
            [this](const core::PopupCallbackParameters& answer) {
                // A new scene closes it before anybody has read it.
                hasTold = answer.CallbackType != core::PopupCallbackType::None;
            });
    }
}

// --- the account

static core::Environment CurrentEnvironment() {
    return core::Settings::Get<settings::GeneralSettings>().environment;
}

std::string LocalStorage::GetGameId() const {
    return Preferences::GetText(core::Constants::GetKeyGameId(CurrentEnvironment()));
}

void LocalStorage::SaveGameId(std::string_view id) {
    if (id == GetGameId()) {
        return;  // each start says it again
    }
    Preferences::SetText(core::Constants::GetKeyGameId(CurrentEnvironment()), id);
    Preferences::Flush();  // as safe as the token that belongs to it
}

std::string LocalStorage::GetGameToken() const {
    return keyChain.Get(core::Constants::GetKeyGameToken(CurrentEnvironment())).value_or("");
}

void LocalStorage::SaveGameToken(std::string_view token) {
    if (token == GetGameToken()) {
        return;
    }
    keyChain.Set(core::Constants::GetKeyGameToken(CurrentEnvironment()), token);
}

static std::string KeyOfGuests(std::int64_t player) {
    return engine::Format("{0}_guests_{1}", core::Constants::GetKeyGameToken(CurrentEnvironment()),
                          player);
}

engine::Json LocalStorage::GetGuests(std::int64_t player) const {
    return engine::Json::Parse(keyChain.Get(KeyOfGuests(player)).value_or("[]"))
        .value_or(engine::Json::List());
}

void LocalStorage::AddGuest(std::int64_t player, std::string_view token) {
    if (!token.empty()) {
        engine::Json guests = GetGuests(player);
        guests.Add(token);
        keyChain.Set(KeyOfGuests(player), guests.Write());
    }
}

void LocalStorage::ForgetGuests(std::int64_t player) {
    if (keyChain.Get(KeyOfGuests(player))) {
        keyChain.Delete(KeyOfGuests(player));
    }
}

void LocalStorage::ClearKeyChain() {
    std::error_code ignored;
    fs::remove(keyChainFile, ignored);
    keyChain = engine::ProtectedStore(keyChainFile);
}

std::int64_t LocalStorage::GetLastSaveDate() const {
    return Preferences::GetWhole(core::Constants::PLAYER_PREFS_LAST_SAVE_DATE, -1);
}

void LocalStorage::SetLastSaveDate(std::int64_t date) {
    SetLastSaveDate(std::to_string(date));
}

void LocalStorage::SetLastSaveDate(std::string_view date) {
    Preferences::SetText(core::Constants::PLAYER_PREFS_LAST_SAVE_DATE, date);
    // Behind the save that it belongs to. Without it the next start takes this device's own save
    // for another's.
    WriteNext(writing, [flush = Preferences::PrepareFlush()] { return flush(); });
}

}  // namespace game
