/*
 * Records achievements in the save and passes them on to the games service. Won levels and used or
 * unlocked boosters lead to TryReportAchievement, which stores an achievement once, marked as not
 * yet sent; a lost life only ends the row of wins. SocialServices sets the mark when the service
 * confirms, and SendWaiting repeats what still lacks it. At the start CatchUp derives from the
 * save what was earned earlier.
 */
#include "game/achievements/Achievements.h"

#include <algorithm>

#include "core/util/Settings.h"
#include "game/GameSteps.h"
#include "game/Lives.h"
#include "game/achievements/GplayServices.h"
#include "game/achievements/SocialServices.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "game/settings/BoostersSettings.h"

namespace game {

using core::BoosterType;

FIELDS(Achievements)

static const StartStep createAchievements(GameStart::CreateAchievements, [](Start) {
    Achievements& achievements = Achievements::CreateInstance(true);
    // Removing first keeps LoseLife attached just once when this step runs again for another
    // start.
    Lives::Instance()->OnLoseLife.RemoveAll(&achievements);
    Lives::Instance()->OnLoseLife.Add(&achievements, &Achievements::LoseLife);
    // Comes before the sign-in, so what it finds is already in the save when the waiting
    // achievements are sent.
    achievements.CatchUp();
    GplayServices::InitAndConnect(ByHand::No, nullptr);
});

// --- levels

static constexpr int LastOfTutorial = 20;

void Achievements::LevelComleted(int level) {
    SendWaiting();  // the service may not have answered the last time
    ProgressData& progress = Saved<ProgressData>();
    // Winning the level recorded last once more must not lengthen the row.
    if (level == progress.LastLevelCompleted) {
        return;
    }
    if (level == LastOfTutorial) {
        TryReportAchievement(AchievementIds::CompleteTutorial);
    }
    progress.LastLevelCompleted = level;
    ++progress.LevelsInRowWithOutFail;
    CountLevelsInRow();
}

void Achievements::CountLevelsInRow() {
    struct Row {
        int levels;
        AchievementIds achievement;
    };
    // The test is "at least", since CatchUp can set the row to a number that skips some: 12
    // reports the rows of 3, 5 and 10. Those stored before are ignored by TryReportAchievement.
    for (const Row& row : {Row{3, AchievementIds::Complete3LevelWithOutFail},
                           Row{5, AchievementIds::Complete5LevelWithOutFail},
                           Row{10, AchievementIds::Complete10LevelWithOutFail},
                           Row{15, AchievementIds::Complete15LevelWithOutFail}}) {
        if (Saved<ProgressData>().LevelsInRowWithOutFail >= row.levels) {
            TryReportAchievement(row.achievement);
        }
    }
}

void Achievements::LoseLife() {
    Saved<ProgressData>().LevelsInRowWithOutFail = 0;
}

// --- boosters

// The tutorial has the player use each kind once.
void Achievements::TrackUseBooster(BoosterType type) {
    // A flag for each kind, not a count: the first use only sets it, a second use of the same kind
    // reports. The list needs an entry for every type, as `at` throws beyond its end.
    int& used = Saved<ProgressData>().BoostsUsedCounter.at(static_cast<std::size_t>(type));
    if (used != 0) {
        TryReportAchievement(AchievementIds::UseAnyPowerOutsideTutorial);
    }
    used = 1;
}

void Achievements::BoosterUnlocked(BoosterType type) {
    switch (type) {
        case BoosterType::Lightning:
            return TryReportAchievement(AchievementIds::UnlockBooster0);
        case BoosterType::Hammer:
            return TryReportAchievement(AchievementIds::UnlockBooster1);
        case BoosterType::Bomb:
            return TryReportAchievement(AchievementIds::UnlockBooster2);
        case BoosterType::Dynamite:
            return TryReportAchievement(AchievementIds::UnlockBooster3);
        case BoosterType::Warhead:
            return TryReportAchievement(AchievementIds::UnlockBooster4);
        case BoosterType::TwoBombs:
            return TryReportAchievement(AchievementIds::UnlockBooster5);
        case BoosterType::DynamiteAndLightning:
            // Two achievements come with this one; if Lightning has brought UnlockBooster0
            // already, the first call changes nothing.
            TryReportAchievement(AchievementIds::UnlockBooster0);
            return TryReportAchievement(AchievementIds::UnlockBooster6);
        default:
            return;
    }
}

// --- the save, and the games service

void Achievements::TryReportAchievement(AchievementIds id) {
    auto& reached = Saved<ProgressData>().CompletedAchievements;
    if (std::ranges::find(reached, id, &ProgressData::AchievementData::id) == reached.end()) {
        // Stored before it is sent, because the confirmation looks for the entry in this list.
        // Without a signed-in player `false` keeps it waiting.
        reached.push_back({id, false});
        SocialServices::CompleteAchievement(id);
    }
}

void Achievements::CatchUp() {
    ProgressData& progress = Saved<ProgressData>();
    if (progress.Match3Level > LastOfTutorial) {
        TryReportAchievement(AchievementIds::CompleteTutorial);
    }
    for (const auto& booster : core::Settings::Get<BoostersSettings>().boosterItems) {
        if (booster.autoReward && booster.minMatch3Level <= progress.Match3Level) {
            BoosterUnlocked(booster.type);
        }
    }
    // At 0 LevelComleted has not recorded a win in this save yet, so the row is taken from
    // WinningStreak. Later that would overwrite the row counted here.
    if (progress.LastLevelCompleted == 0) {
        progress.LevelsInRowWithOutFail = progress.WinningStreak;
    }
    CountLevelsInRow();
}

void Achievements::SendWaiting() {
    // A confirmation that arrives during the loop only changes `value` in an entry and adds none,
    // so the iteration stays valid.
    for (const auto& achievement : Saved<ProgressData>().CompletedAchievements) {
        if (!achievement.value) {
            SocialServices::CompleteAchievement(achievement.id);
        }
    }
}

void Achievements::SendAll() {
    // The marks are cleared first; each returns only when the service now signed in confirms it.
    for (auto& achievement : Saved<ProgressData>().CompletedAchievements) {
        achievement.value = false;
    }
    SendWaiting();
}

}  // namespace game
