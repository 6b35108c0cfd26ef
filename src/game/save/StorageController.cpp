#include "game/save/StorageController.h"

#include <stdexcept>

#include "account/GameServer.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/scene/World.h"
#include "game/GameSteps.h"
#include "game/Place.h"
#include "game/products/PendingGrant.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/ProgressData.h"
#include "game/save/SaveGate.h"
#include "game/save/SaveUserData.h"
#include "net/platform/AppUtils.h"
#include "settings/GeneralSettings.h"

namespace game {

FIELDS(StorageController)

void StorageController::Init() {
    engine::World::Current().KeepAcrossScenes(Object());
}

core::BaseData& FindSaved(const engine::Type& type) {
    StorageController* storage = StorageController::Instance();
    if (!storage || !storage->data) {
        throw std::logic_error("No save was read yet");
    }
    return storage->data->Find(type);
}

ProgressData& StorageController::Progress() {
    return Saved<ProgressData>();
}

std::int64_t StorageController::GetLastSessionTime() {
    return Progress().SaveTime >= 1 ? Progress().SaveTime : core::DateTimeUtils::GetCurrentTime();
}

void StorageController::ReadAll() {
    data = DeviceSaves().GetLocalSaves();
    if (!data) {
        data = DeviceSaves().GetNewLocalSaves();
    }
    OnUserProgressLoaded();
    isReady = true;
    if (core::Settings::Get<settings::GeneralSettings>().DebugMode()) {
        engine::Log::Info("DEVICE ID: {0}", net::AppUtils::GetDeviceId());
    }
}

bool StorageController::SaveExists() const {
    return DeviceSaves().HasFile();
}

// --- while the game starts nothing may be saved

static const StartStep createStorage(GameStart::CreateStorage, [](Start) {
    StorageController::CreateInstance(true).WaitForReapply = true;
});

// It may be the save that was played so far: then it takes in what was earned since it was written.
static const StartStep readSave(GameStart::ReadSave, [](Start) {
    StorageController::Instance()->ReadAll();
    Saved<ProgressData>().OnBeforeSerialize();
});

static const StartStep applySave(GameStart::ApplySave,
                                 [](Start) { StorageController::Instance()->data->Apply(); });

static void AllowSaving() {
    StorageController::Instance()->WaitForReapply = false;
}

static const StartStep allowSaving(GameStart::AllowSaving, [](Start) { AllowSaving(); });
static const ParkStep allowSavingInPark(ParkEntry::AllowSaving, AllowSaving);

static const PauseStep savePaused(GamePause::Save,
                                  [] { StorageController::Instance()->SaveAll(FromMatch3::Yes); });

// --- saving

bool StorageController::MaySave(FromMatch3 fromMatch3) {
    return (fromMatch3 == FromMatch3::Yes || !Place::IsLevel()) && !SaveGate::IsClosed();
}

bool StorageController::TakeInState(FromMatch3 fromMatch3) {
    if (!data || WaitForReapply || IsReplaced()) {
        return false;
    }
    isPostponed = !MaySave(fromMatch3);
    if (!isPostponed) {
        PendingGrant::SettleAll();
        data->Update();
    }
    return !isPostponed;
}

void StorageController::SaveAll(FromMatch3 fromMatch3) {
    if (!TakeInState(fromMatch3)) {
        return;
    }
    askedToSave = true;
    if (isPaused) {
        Save();  // this step may never end
    }
}

bool StorageController::IsReplaced() const {
    const auto& current = DeviceSaves().CachedUserProgress;
    return current && current != data;
}

bool StorageController::ForceSaveAll(FromMatch3 fromMatch3) {
    if (!TakeInState(fromMatch3)) {
        return false;
    }
    Save();
    return DeviceSaves().FinishWriting();
}

void StorageController::Save() {
    askedToSave = false;
    if (IsReplaced()) {
        return;
    }
    SaveText text = DeviceSaves().SaveUserProgress(data);
    if (account::GameServer::HasInstance()) {
        account::GameServer::Instance().UploadSave(data, std::move(text));
    }
    if (isPaused) {
        DeviceSaves().FinishWriting();  // the system may end a paused game without a word
    }
}

// Requests that come while a save is being written are answered by one more after it.
void StorageController::EachLateStep() {
    if (isPostponed && MaySave(FromMatch3::No)) {
        SaveAll(FromMatch3::No);
    }
    if (askedToSave && !DeviceSaves().IsWriting()) {
        Save();
    }
    DeviceSaves().TellFailure();
}

// Also what a full disk refused: somebody may have made room since.
void StorageController::SaveWhatWaits() {
    if (askedToSave || DeviceSaves().HasFailed()) {
        Save();
    }
}

void StorageController::WhenPaused(bool paused) {
    isPaused = paused;
    SaveWhatWaits();
}

void StorageController::WhenQuitting() {
    SaveWhatWaits();
    DeviceSaves().FinishWriting();
    MonoSingleton::WhenQuitting();
}

}  // namespace game
