/*
 * Chooses the file for a level, reads it and starts a session with it. A numbered level goes
 * through GetFieldData, which settles the name, finds the file and stores the choice in Place, and
 * then through Play, which builds the field before the session. The last lookup is kept in found,
 * while played remembers what was put on the board, so a lookup for another level doesn't disturb
 * a replay. Place's level is changed by copying it, editing the copy and setting it back. Play
 * expects both Place and played to be filled in already.
 */
#include "match3/levels/choice/LevelLoadController.h"

#include <algorithm>

#include "core/util/Constants.h"
#include "core/util/InvokeHelper.h"
#include "core/util/UIConstants.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/data/FieldText.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/Purse.h"
#include "game/save/SavePart.h"
#include "game/settings/ABTestData.h"
#include "match3/board/FieldAssistant.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelFlow.h"
#include "match3/levels/choice/DynamicDifficultyController.h"
#include "match3/levels/choice/LevelLosses.h"
#include "match3/levels/files/LevelLoaderXML.h"
#include "match3/moves/SessionAssistant.h"
#include "settings/levels/AdditionalMatch3Data.h"
#include "ui/windows/UIMainController.h"

namespace match3 {

using engine::FindIn;
using engine::Format;
using game::GameController;
using game::Place;
using game::PlayedLevel;

FIELDS(LevelLoadController, AutoLoad)

static const std::string LevelsFolder = "Levels";

// Null while nothing is known of the player.
static game::LevelLines* Lines() {
    return GameController::IsProgressLoaded() ? game::LevelLines::Instance() : nullptr;
}

// The lines beside the main one may take its boards, in an order of their own.
std::string LevelLoadController::LevelName(int levelNum) {
    const auto* line = Match3Type == core::Match3Type::Default ? nullptr : CurrLevelBalanceGroup();
    // Level numbers start at 1 and the list at 0. A number outside the list falls through to the
    // plain name, such as st007 for 7.
    if (line && levelNum >= 1 && levelNum <= std::ssize(line->levels)) {
        return line->levels[static_cast<std::size_t>(levelNum - 1)].levelId;
    }
    return Format("st{0:D3}", levelNum);
}

// --- lists

static std::string PathOf(const std::string& folder, const std::string& name) {
    return Format("{0}:{1}/{2}", core::Constants::LEVEL_SETTINGS_BUNDLE_NAME, folder, name);
}

template <class List>
static List ReadList(const std::string& name) {
    std::optional<std::string> text = engine::Content::Read(PathOf(LevelsFolder, name) + ".xml");
    std::optional<List> list = text ? LevelLoaderXML::Parse<List>(*text, name) : std::nullopt;
    // A list that is absent or can't be parsed becomes an empty one. It is then kept like any
    // other, so the read isn't repeated until ForgetLevel.
    return list.value_or(List());
}

void LevelLoadController::ReadLists() {
    if (!_levelsBalance) {
        _levelsBalance = ReadList<settings::LevelsBalance>("Match3Levels");
    }
}

const settings::LevelsScheme& LevelLoadController::Scheme() {
    if (!_scheme) {
        _scheme = ReadList<settings::LevelsScheme>("ABTestScheme");
    }
    return *_scheme;
}

// The reference, and pointers to groups inside it, hold only until ForgetLevel drops the lists.
const std::vector<settings::LevelBalanceGroup>& LevelLoadController::BalanceGroups() {
    ReadLists();
    return _levelsBalance->groups;
}

const settings::LevelBalanceGroup* LevelLoadController::GetBalanceGroupByTypeAndKey(
    core::Match3Type type, const std::string& levelKey) {
    return settings::FindLine(BalanceGroups(), type, levelKey);
}

void LevelLoadController::ForgetLevel() {
    found = {};
    played = {};
    _levelsBalance.reset();
    _scheme.reset();
    drawnVariants.clear();
}
static const engine::BeginAnew level(&LevelLoadController::ForgetLevel);

// --- which file

static std::string VariantKey(core::Match3Type type, const std::string& key,
                              const std::string& groupId, const std::string& level) {
    // All four parts are needed: the same level name can stand in several lines and test groups,
    // and a draw for one mustn't decide another.
    return Format("{0}/{1}/{2}/{3}", engine::NameOf(type), key, groupId, level);
}

std::optional<LevelLoadController::ABTestVariant> LevelLoadController::GetABTestVariant(
    core::Match3Type groupType, const std::string& groupKey, const std::string& abTestGroupId,
    const std::string& levelKey) {
    auto* line = settings::FindLine(Scheme().groups, groupType, groupKey);
    auto* group =
        line ? FindIn(line->abGroups, abTestGroupId, &settings::ABGroup::groupId) : nullptr;
    auto* level = group ? FindIn(group->levels, levelKey, &settings::ABLevel::key) : nullptr;
    if (!level || level->variants.empty()) {
        return std::nullopt;
    }
    const std::string key = VariantKey(groupType, groupKey, abTestGroupId, levelKey);
    // A drawn variant stays through retries, so a lost level comes back with the same file. Once
    // it was won, the draw is forgotten and a new one follows below. Clearing the played key makes
    // this happen once for each win.
    if (played.Completed && key == played.variant) {
        drawnVariants.erase(key);
        played.variant.clear();
    }
    const int count = static_cast<int>(level->variants.size());
    if (!drawnVariants.contains(key)) {
        drawnVariants[key] = engine::Random::Rules().Range(0, count);
    }
    // Keeps a remembered draw inside the list: a 3 with only two variants left gives 1, the last.
    const int id = std::min(drawnVariants[key], count - 1);
    return ABTestVariant{id, level->variants[id].filename, group->difficultySchema};
}

static std::optional<settings::DifficultyOverride> FindOverride(const std::string& name,
                                                                const std::string& schema) {
    auto* difficulty = DynamicDifficultyController::Instance();
    return difficulty ? difficulty->GetDifficultyOverride(name, schema) : std::nullopt;
}

// What follows how the player does comes before what his group has, and both before the plain file.
std::string LevelLoadController::ChooseFile(PlayedLevel& level, int levelNum) {
    const std::string name = LevelName(levelNum);
    const settings::LevelBalanceGroup* group = CurrLevelBalanceGroup();
    level.difficultySchema = group ? group->difficultySchema : "";
    // The level comes in as a copy of the one in Place, so an earlier choice has to be wiped
    // before a new one is made.
    level.variant.reset();
    level.groupId.clear();
    std::string file = name;
    if (GameController::IsProgressLoaded()) {
        auto& saved = game::Saved<game::ABTestData>();
        if (!saved.groupId.empty()) {
            level.variant = GetABTestVariant(level.type, level.key, saved.groupId, name);
        }
        // Zeros are saved when no variant applies, so the save doesn't go on naming an older one.
        saved.level = level.variant ? levelNum : 0;
        saved.variant = level.variant ? level.variant->id : 0;
        if (level.variant) {
            level.groupId = saved.groupId;
            // The variant's schema replaces that of the line, even when it is empty, and an empty
            // schema means no override. The override is then looked up by the level's name, not by
            // the variant's file.
            level.difficultySchema = level.variant->difficultySchema;
            file = level.variant->filename;
        }
    }
    level.difficulty = FindOverride(name, level.difficultySchema);
    return level.difficulty ? level.difficulty->fileName : file;
}

// A level in letters or, as level editors write it, in XML. That is read once, as any asset.
LevelData* LevelLoadController::ReadLevel(const std::string& folder, const std::string& name) {
    const std::string asset = PathOf(folder, name);
    // A level parsed from XML is added below under this same name, so later calls end here.
    if (engine::Assets::Has(asset)) {
        return engine::Assets::Get<LevelData>(asset);
    }
    std::optional<std::string> text = engine::Content::Read(asset + ".xml");
    std::optional<LevelData> read =
        text ? LevelLoaderXML::Parse<LevelData>(*text, name) : std::nullopt;
    if (!read) {
        return nullptr;
    }
    auto level = std::make_unique<LevelData>();
    level->levelData = std::move(read->levelData);
    // Assets takes ownership; callers get a plain pointer that they mustn't delete.
    return static_cast<LevelData*>(&engine::Assets::Add(asset, std::move(level)));
}

// Who has lost the level so many times may find another file.
LevelData* LevelLoadController::FindLevel(const std::string& name) {
    std::string folder = LevelsFolder;
    if (Match3Type != core::Match3Type::Default) {
        folder = engine::Lower(
            Format("{0}/{1}/{2}", LevelsFolder, engine::NameOf(Match3Type), LevelKey));
    }
    // "st060_5" is for whoever has lost it five times, or more often.
    auto read = [&name](const std::string& from) {
        // Counts down to find the nearest file at or below the losses. After seven losses it tries
        // st060_7 and st060_6 before st060_5. The suffix _0 is tried as well, ahead of the plain
        // name.
        for (int losses = LevelLosses::Count(); losses >= 0; --losses) {
            if (LevelData* own = ReadLevel(from, Format("{0}_{1}", name, losses))) {
                return own;
            }
        }
        return ReadLevel(from, name);
    };
    LevelData* level = read(folder);
    const settings::LevelBalanceGroup* line = CurrLevelBalanceGroup();
    // The main folder serves another line only for names that the line lists, so a wrong name
    // isn't quietly answered with a main board.
    if (!level && line && FindIn(line->levels, name, &settings::LevelBalance::levelId)) {
        level = read(LevelsFolder);
    }
    if (!level) {
        engine::Log::Error("There is no level {0}/{1}", folder, name);
    }
    return level;
}

FieldData* LevelLoadController::GetFieldData(int levelNum, Cashed cashed) {
    PlayedLevel chosen = Place::Level();
    if (chosen.type != core::Match3Type::Default) {
        // Beside the main line the number in Place counts, and the argument is ignored.
        levelNum = chosen.number;
    }
    const std::string name = ChooseFile(chosen, levelNum);
    // The choice is stored before the kept data is considered, so Place is up to date even when
    // nothing is read.
    Place::SetLevel(std::move(chosen));
    if (cashed == Cashed::Yes && found.data.LevelId == name) {
        // The pointer leads into found, so the next lookup that reads a level changes what it
        // shows.
        return &found.data;
    }
    found = {.file = FindLevel(name)};
    if (!found.file) {
        // Otherwise Place would keep the balance of the level before.
        SetBalance(std::nullopt);
        return nullptr;
    }
    TakeData(name);
    return &found.data;
}

// Files that only some players find stand in a group of their own behind the line's.
static std::optional<settings::LevelBalance> FindBalance(const std::string& name) {
    std::optional<settings::LevelBalance> balance;
    for (const settings::LevelBalanceGroup& group : LevelLoadController::BalanceGroups()) {
        const bool isOfLine = group.type == Place::Level().type && group.key == Place::Level().key;
        auto* entry = FindIn(group.levels, name, &settings::LevelBalance::levelId);
        if (isOfLine && entry) {
            // The search goes on after a hit, so an entry in a later group of the same line
            // replaces an earlier one.
            balance = *entry;
        }
    }
    return balance;
}

void LevelLoadController::TakeData(const std::string& name) {
    found.data = found.file->levelData;
    // The copy gets the chosen name without a suffix for losses, so st060_5 is kept as st060.
    // GetFieldData compares this name to tell whether it can reuse the data.
    found.data.LevelId = name;
    SetBalance(FindBalance(name));
}

void LevelLoadController::SetBalance(std::optional<settings::LevelBalance> balance) {
    PlayedLevel level = Place::Level();
    level.balance = std::move(balance);
    Place::SetLevel(std::move(level));
}

// Neither one that follows on it, nor the same in the park.
static bool IsOnBoard(int levelNum) {
    const PlayedLevel& onBoard = SessionAssistant::Level();
    return onBoard.number == levelNum && onBoard.type == LevelLoadController::Match3Type &&
           onBoard.key == LevelLoadController::LevelKey;
}

std::vector<LevelTask> LevelLoadController::GetLevelTasks(int levelNum) {
    // Number 0 marks a level that was handed over directly. Its tasks have to come from that data,
    // as a lookup by number would find a different level.
    if (played.number == 0 && played.file && IsOnBoard(levelNum)) {
        return LevelTasks::Of(played.file->levelData);
    }
    const FieldData* data = GetFieldData(levelNum);
    return data ? LevelTasks::Of(*data) : std::vector<LevelTask>();
}

// Unlike GetLevelTasks, this skips ChooseFile and leaves Place, found and the drawn variants as
// they are. The price is that, for a level other than the current one, variants and overrides
// aren't considered.
std::vector<LevelTask> LevelLoadController::PeekLevelTasks(int levelNum) {
    if (levelNum == CurrentLevel && found.file) {
        return LevelTasks::Of(found.file->levelData);
    }
    const std::string name = LevelName(levelNum);
    const settings::LevelBalanceGroup* line = CurrLevelBalanceGroup();
    // Checked first because FindLevel logs an error for a level that it can't find, and a number
    // past the end of the line is no error here.
    const bool isThere = line && FindIn(line->levels, name, &settings::LevelBalance::levelId);
    const LevelData* level = isThere ? FindLevel(name) : nullptr;
    return level ? LevelTasks::Of(level->levelData) : std::vector<LevelTask>();
}

std::string LevelLoadController::WindowName(const std::string& window) {
    LoadLevelBalance();
    const settings::LevelBalance* balance = CurrLevelBalance();
    const int complexity = balance ? balance->complexity : 0;
    const std::string own = Format("{0}{1}", window, complexity);
    // With complexity 2 the window's name gets a 2 at its end, if such a window exists. Complexity
    // 0 means the plain window.
    return complexity != 0 && engine::Assets::Has("windows/" + own) ? own : window;
}

// --- opening

// Not while the loading screen still leads here: whoever turned round on the way got stuck there.
static void BackToPark() {
    core::InvokeHelper::Invoke(&Place::ToPark,
                               engine::Until([] { return !Place::IsBetweenBoth(); }));
}

bool LevelLoadController::LoadLevel(int levelNum) {
    played.number = levelNum;
    const FieldData* data = GetFieldData(levelNum);
    if (!data) {
        BackToPark();
        return false;
    }
    // The lookup left the file in found, which the next lookup may replace; played holds on to it
    // for the tasks and for replays.
    played.file = found.file;
    Play(*data);
    return true;
}

void LevelLoadController::LoadLevel(const FieldData& data, const settings::LevelBalance& balance) {
    PlayedLevel level = Place::Level();
    level.variant.reset();
    level.balance = balance;
    Place::SetLevel(std::move(level));
    // Static because played keeps a pointer to it after this call returns. The next level given
    // this way overwrites it.
    static LevelData unlisted;
    unlisted.levelData = data;
    LoadLevel(unlisted);
}

// The caller keeps ownership and must keep the level alive while it can be replayed, since only
// its address is stored. Number 0 tells the other methods that no file stands behind it.
void LevelLoadController::LoadLevel(LevelData& edited) {
    played.number = 0;
    played.file = &edited;
    Play(edited.levelData);
}

bool LevelLoadController::LoadCurrLevel() {
    if (played.number != 0 || !played.file) {
        // A numbered level is looked up again instead of reusing its file, so losses and attempts
        // since then can lead to another one.
        return LoadLevel(played.number);
    }
    Play(played.file->levelData);
    return true;
}

void LevelLoadController::Play(const FieldData& data) {
    FieldAssistant::CreateField(data);
    const PlayedLevel& level = Place::Level();
    SessionAssistant::Main().StartSession(level);
    // The flag has to last until here: the lookup before needs it to forget the draw of a variant
    // that was won.
    played.Completed = false;
    played.variant =
        level.variant ? VariantKey(level.type, level.key, level.groupId, LevelName(played.number))
                      : "";
}

engine::Routine LevelLoadController::LevelSetupRoutine() {
    return EventManager::GetSequence<ICoreTaskLogic>(&ICoreTaskLogic::LevelSetupRoutine);
}

void LevelLoadController::WhenStarted() {
    if (!AutoLoad) {
        return;
    }
    if (GameController::HasInstance()) {
        // With a GameController, opening waits until the game is ready, as the level number may
        // come from the player's progress. Without one there is nothing to wait for.
        GameController::OnGameReady.Add(this, &LevelLoadController::Open);
    } else {
        Open();
    }
}

static int LastLevel() {
    const settings::LevelBalanceGroup* group = LevelLoadController::CurrLevelBalanceGroup();
    // Without a line the last level is 1, which is then the highest number that SetNumber allows.
    return group ? static_cast<int>(group->levels.size()) : 1;
}

// No further than the line goes.
static void SetNumber(int number) {
    PlayedLevel level = Place::Level();
    level.number = std::min(number, LastLevel());
    Place::SetLevel(std::move(level));
}

// Null when nothing hides the level while it is made.
static ui::UIBaseWindow* LoadingScreen() {
    return ui::UIMainController::FindMadeWindow(core::UIConstants::WINDOW_SCENE_LOADING_SCREEN);
}

void LevelLoadController::Open() {
    const game::LevelLines* lines = Lines();
    // A trial level and one beside the main line keep the number that Place already has.
    if (Match3Type == core::Match3Type::Default && !Place::Level().isTrial) {
        SetNumber(lines ? lines->GetMatch3Level() : std::max(CurrentLevel, 1));
    }
    if (!LoadLevel(CurrentLevel)) {
        return;
    }
    if (ui::UIBaseWindow* screen = LoadingScreen()) {
        // The board is made behind the loading screen, but its setup routine waits until that
        // screen starts to close.
        screen->OnCurrentWindowState.Add(this, &LevelLoadController::SceneLoadingScreenChanged);
    } else {
        core::InvokeHelper::Invoke(LevelSetupRoutine());
    }
}

void LevelLoadController::SceneLoadingScreenChanged(ui::WindowState state) {
    if (state == ui::WindowState::CloseAnimation) {
        // Unsubscribes before starting the setup, so a later closing of the same window doesn't
        // run it again.
        LoadingScreen()->OnCurrentWindowState.Remove(
            this, &LevelLoadController::SceneLoadingScreenChanged);
        core::InvokeHelper::Invoke(LevelSetupRoutine());
    }
}

void LevelLoadController::PlayNext(const std::vector<settings::LevelReward>& rewards) {
    if (GameController::IsProgressLoaded()) {
        CompleteMatch3Level(rewards);
        game::Purse::Instance()->UpdateCurrencyChanged();
    } else {
        // Without loaded progress there is nothing to reward, but the win must still be noted for
        // the drawn variant.
        played.Completed = true;
    }
    // The number is limited first and copied to played afterwards. On the last level it therefore
    // stays the same, and that level is played again.
    SetNumber(CurrentLevel + 1);
    played.number = CurrentLevel;
    PlayAgain();
}

void LevelLoadController::PlayAgain() {
    core::InvokeHelper::Invoke(
        [] {
            // The conditions are checked when the call runs, not when it is requested, since the
            // field may be gone by then. Levels handed over directly have number 0 and aren't
            // restarted from here.
            if (FieldAssistant::HasMain() && played.number > 0 && LoadCurrLevel()) {
                core::InvokeHelper::Invoke(LevelSetupRoutine());
            }
        },
        0);
}

// --- for those who make levels

FieldData* LevelLoadController::GetCreatorFieldData(int levelNum) {
    Place::SetLevel({.number = levelNum, .isTrial = true});
    const std::string name = LevelName(levelNum);
    // ReadLevel would return the asset if it were still loaded, so it is dropped to pick up
    // changes in the file.
    engine::Assets::Unload(PathOf(LevelsFolder, name));
    // Reads the named file directly, without variants, overrides or files for losses, so its maker
    // sees exactly that one.
    found = {.file = ReadLevel(LevelsFolder, name)};
    if (!found.file) {
        engine::Log::Error("There is no level {0}", name);
        return nullptr;
    }
    TakeData(name);
    // Returns the file's own data and not the copy in found, so edits reach the loaded level.
    return &found.file->levelData;
}

}  // namespace match3
