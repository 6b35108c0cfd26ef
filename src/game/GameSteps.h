#pragma once

#include "core/util/OrderedStep.h"
#include "game/Start.h"

// What the game does at its turning points, in order. A feature joins from its own file:
//
//     static const StartStep training(GameStart::CreateTraining, [](Start) {
//         TrainingController::CreateInstance(true);
//     });
//
// Whoever needs a place that isn't there yet adds it where it belongs; a place without a step costs
// nothing.

namespace game {

// The bundles are there. Makes what the park needs and brings it to what was saved. What is "once"
// does something for Start::First alone.
enum class GameStart {
    // --- nothing is read yet, and nothing may be saved
    CreateStorage,
    CreateCrashReports,  // once
    TakeSettings,
    CountLevels,
    ForgetCharacters,
    Report1,
    CreateJournal,
    CreateNotifications,
    CreateTutorials,
    CreateLocations,
    Report2,
    ReadSave,
    TellSaveRead,

    // --- the save is read, but nobody has taken in what it says
    CreateAchievements,
    StopActions,
    InitQuests,
    CreateDialogues,
    CreateMail,
    CreateAdvertisements,
    CreateRequests,
    CreateAnimalAreas,
    CreateBuildings,
    CreateBadges,
    Report3,
    CreateTraining,
    CreateDailyBonus,
    CreateWaypoints,
    ApplySave,

    // --- every part of the save was applied
    RunZeroQuests,
    LoadShop,
    LoadBuildings,
    ReportLastSession,
    Report4,
    CreateSharing,
    CreateTooltips,
    EndInterruptedLevel,
    CountAbsence,
    FollowFacebook,
    ShowCurrencies,
    Report5,
    RepairQuests,
    RepairSave,
    InitBadges,  // each feature counts what waits for the player
    SpawnSavedCharacters,
    FollowActions,
    AllowSaving,

    // --- from here on the game may be saved
    CreateLevelStatistics,
    CreateDynamicDifficulty,
    InitTeams,
    InitRating,
    InitReferrals,
    InitPushNotifications,
    ApplyRemoteConfig,
    UpdateOffers,
    Ready,  // once: GameController::OnGameReady

    // --- what follows finds a game that is ready, but when it starts again: then that is the last
    CreatePurchases,
    CreateOffers,
    CreateEvents,
    LoadLocationAssets,
    FollowScenes,  // once
    InvitePassers,
    StartCharacters,
    ChooseTests,
    LimitLevels,
    ProcessPromotedPurchases,
    ReportBalance,  // once
    AllowPush,
    TellProgressLoaded,   // once
    CheckForGameUpdates,  // once
    CreatePuzzle,
    ReadyAgain
};
using StartStep = core::OrderedStep<GameStart, Start>;

// Another save or scene takes the place of this one, right after this.
enum class GameReset {
    ClearEvents,
    SettleRewards,
    ForgetExtraHearts,
    CloseWindows,
    ShowMainScreen,
    RemoveNotifications
};
using ResetStep = core::OrderedStep<GameReset, Start>;

// The player leaves the running game for another program. It may be ended there without a word.
enum class GamePause { StoreSessionLength, Save, ScheduleNotifications, PauseEvents, PauseOffers };
using PauseStep = core::OrderedStep<GamePause>;

// ... and is back.
enum class GameReturn { CancelNotifications, ContinueEvents, ContinueOffers };
using ReturnStep = core::OrderedStep<GameReturn>;

// The player comes to the park, from a level or from another scene.
enum class ParkEntry {
    EnableCamera,
    ContinueActions,
    ShowCharacters,
    ShowLocation,
    LoadLocationAssets,
    AllowSaving,
    ClearSelectedBoosters,
    TellListeners,  // GameController::OnMainSceneLoaded
    UpdateQuests,
    UpdateMainScreen,
    UpdateEvents,
    UpdateOffers
};
using ParkStep = core::OrderedStep<ParkEntry>;

// ... or goes into a level.
enum class LevelEntry { DisableCamera, PauseActions, HideCharacters };
using LevelStep = core::OrderedStep<LevelEntry>;

// A loading screen has ended, and the player is in the park.
enum class ParkShown {
    ShowTutorials,
    RefreshDailyBonus,
    GiveReturnBonus,
    GiveSignInPresent,
    UpdateEvents
};
using ParkShownStep = core::OrderedStep<ParkShown>;

}  // namespace game
