#pragma once

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/types/Match3Type.h"
#include "engine/scene/Routine.h"
#include "game/Place.h"
#include "match3/levels/files/LevelData.h"
#include "match3/levels/files/LevelTasks.h"
#include "ui/windows/WindowState.h"

namespace match3 {

struct FoundLevel {
    engine::Ref<LevelData> file;  // what it was read from, for who edits it
    FieldData data;               // a copy, to be changed as one likes
};

struct BegunLevel {
    int number = 0;  // by which it was asked for; 0: it is in no list
    engine::Ref<LevelData> file;
    std::string variant;     // which of its group's files it is, if it is one
    bool Completed = false;  // it was won
};

// Decides which file a level is read from, and opens it. Whoever sends the player into a level
// hands it to UIMatch3TaskWindow::Open() or to Place::ToLevel(); the component in the scene of
// levels then loads it. What is played is told by SessionAssistant::Level().
//
// A level is a file of its own, in the bundle settings_levels. Match3Levels.xml lists them with
// moves and rewards. A level may have other files for groups of players, for those who find it too
// easy or too hard, and for those who have lost it so many times.
class LevelLoadController : public engine::Component {
    REFLECTED(engine::Component)

    bool AutoLoad = true;  // when its scene opens

    using ABTestVariant = game::ABTestVariant;

    // --- Place::Level() by the names of its parts: to be read only

    static inline const int& CurrentLevel = game::Place::Level().number;
    static inline const core::Match3Type& Match3Type = game::Place::Level().type;
    static inline const std::string& LevelKey = game::Place::Level().key;

    // --- the level that was looked up last: nobody need play it

    static inline FoundLevel found;
    // Null when it isn't in the list.
    static const settings::LevelBalance* CurrLevelBalance() {
        return game::Place::Level().Balance();
    }

    // Null, and said in the log, when there is no such level. Lines beside the main one give their
    // CurrentLevel.
    enum class Cashed { No, Yes };  // Yes: the data at hand will do if it is the same level's
    static FieldData* GetFieldData(int levelNum, Cashed cashed = Cashed::No);
    static void LoadLevelBalance() { GetFieldData(CurrentLevel); }
    static std::vector<LevelTask> GetLevelTasks(int levelNum);
    // The same for those who only want to know: nothing changes, not even for the next one.
    static std::vector<LevelTask> PeekLevelTasks(int levelNum);
    // Harder levels may have windows of their own: "TaskPanel2" for a complexity of 2.
    static std::string WindowName(const std::string& window);
    static void ForgetLevel();  // as if none had been played yet

    // --- opening

    static inline BegunLevel played;  // the last that came to the board
    static bool LoadLevel(int levelNum);
    // A board that is in no list.
    static void LoadLevel(const FieldData& data, const settings::LevelBalance& balance);
    // Place::Level(), but not as its file has it. What is played is a copy.
    static void LoadLevel(LevelData& level);
    static bool LoadCurrLevel();  // the same again
    static engine::Routine LevelSetupRoutine();

    // Where no window asks what comes next: the next level, or the last one there is; or the same
    // again. It begins a little later, never inside this call.
    static void PlayNext(const std::vector<settings::LevelReward>& rewards);
    static void PlayAgain();

    // --- the lists, read once

    static inline std::optional<settings::LevelsBalance> _levelsBalance;
    static inline std::optional<settings::LevelsScheme> _scheme;

    static const std::vector<settings::LevelBalanceGroup>& BalanceGroups();
    static const settings::LevelBalanceGroup* CurrLevelBalanceGroup() {
        return GetBalanceGroupByTypeAndKey(Match3Type, LevelKey);
    }
    static const settings::LevelBalanceGroup* GetBalanceGroupByTypeAndKey(
        core::Match3Type type, const std::string& levelKey);
    // Drawn once for each level and group, until the level is won. The level's key is its file's
    // name: "st007".
    static std::optional<ABTestVariant> GetABTestVariant(core::Match3Type groupType,
                                                         const std::string& groupKey,
                                                         const std::string& abTestGroupId,
                                                         const std::string& levelKey);
    static std::string LevelName(int levelNum);

    // --- for those who make levels

    // Reads the level's plain file anew, whatever the player's group or luck. It is the game's own
    // from then on (found.file), and the next to be played. Null, and said in the log,
    // when there is none.
    static FieldData* GetCreatorFieldData(int levelNum);

    void WhenStarted() override;

private:
    static void ReadLists();
    static std::string ChooseFile(game::PlayedLevel& level, int levelNum);
    static LevelData* FindLevel(const std::string& name);
    static LevelData* ReadLevel(const std::string& folder, const std::string& name);
    static void TakeData(const std::string& name);
    static void SetBalance(std::optional<settings::LevelBalance> balance);
    static const settings::LevelsScheme& Scheme();
    static void Play(const FieldData& data);

    void Open();
    void SceneLoadingScreenChanged(ui::WindowState state);

    static inline std::map<std::string, int> drawnVariants;
};

}  // namespace match3
