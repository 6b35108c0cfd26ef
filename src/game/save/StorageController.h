#pragma once

#include <cstdint>
#include <memory>

#include "core/util/MonoSingleton.h"

namespace game {

class ProgressData;
class SaveUserData;

enum class FromMatch3 { No, Yes };

// The save of the running game. Features ask for it to be written whenever something has happened
// that mustn't be lost:
//
//     StorageController::Instance()->SaveAll(FromMatch3::Yes);
//
// Parts take in the game's state at once; the text is made at the end of the step, so that what
// belongs together is in it together, and written in the background. Rewards that are still flying
// to their counters are given before.
class StorageController : public core::MonoSingleton<StorageController> {
    REFLECTED(core::MonoSingleton<StorageController>)

    static constexpr const char* SAVE_FILENAME = "data.json";
    static constexpr const char* BUNDLES_FILENAME = "bundles_{0}.json";  // the list of a version

    // The save is about to be read anew: the state of the game no longer belongs into it.
    bool WaitForReapply = false;

    // Null before ReadAll. Features reach their parts of it by Saved<TrainingData>(): SavePart.h.
    std::shared_ptr<SaveUserData> data;
    bool isReady = false;
    engine::Event<> OnUserProgressLoaded;

    void Init() override;

    ProgressData& Progress();  // throws before ReadAll
    std::int64_t GetLastSessionTime();

    void ReadAll();
    bool SaveExists() const;

    // During a scene nothing can be saved, and during a level only when that itself asks. Then it
    // is done as soon as it can be.
    void SaveAll(FromMatch3 fromMatch3);
    // False: nothing was saved yet. Else it is on the disk when this returns.
    bool ForceSaveAll(FromMatch3 fromMatch3);

    // The player is about to go on with another save, and what this one notes is lost.
    bool IsReplaced() const;

    // The characters in it are those of park::SavedCharacters.

    void EachLateStep() override;
    void WhenPaused(bool paused) override;
    void WhenQuitting() override;

private:
    static bool MaySave(FromMatch3 fromMatch3);
    bool TakeInState(FromMatch3 fromMatch3);  // false: it can't be saved now
    void Save();
    void SaveWhatWaits();

    bool askedToSave = false;
    bool isPostponed = false;  // asked during a scene or a level
    bool isPaused = false;
};

}  // namespace game
