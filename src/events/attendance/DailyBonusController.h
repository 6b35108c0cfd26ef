#pragma once

#include <cstdint>
#include <optional>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "engine/base/Clock.h"
#include "engine/base/Event.h"

namespace settings {
class DailyBonusSettings;
}  // namespace settings

namespace events {

class UIDailyBonusPopup;

// Attendance: on each day on which the player comes there is a gift, a better one at the end of a
// row. Whoever misses a day begins a new row. Days are those of the calendar where the player is,
// and only count while the server has told what time it is. One that was skipped on the way over
// the date line wasn't missed; it brings nothing either.
class DailyBonusController : public core::MonoSingleton<DailyBonusController> {
    REFLECTED(core::MonoSingleton<DailyBonusController>)

    // --- what is saved

    int day = 0;                // of the row, whose gift comes next, from 1 on; 0: never had one
    std::int64_t lastTime = 0;  // when the last gift was taken: see Days::LocalMidnight()
    std::int64_t takenAt = 0;   // the same as a moment; 0: an older game took it
    std::vector<int> index;     // what was drawn on each day of this row, by its place in the pack

    // --- in this run

    std::optional<bool> Received;  // false: a gift waits. None: there is none today
    int Days = 0;                  // since the last visit
    engine::Event<> onBonusReceived;

    static const settings::DailyBonusSettings& Settings();
    static UIDailyBonusPopup* Popup();

    // Looks whether a gift is due, and shows it. False when nobody can tell yet.
    bool RefreshBonusSystem();
    // It is taken, and whoever calls this gives it: the one at this place in the day's pack.
    void ApplyReward(int drawn);
    bool IsDue() const { return Received == false; }

    // The player is in the park. From now on each sign of life of the server is a reason to look
    // again: it may not have told the time yet, and a game that is left open meets the next
    // morning.
    void Follow();

    void DebugSkip24Hours() {
        lastTime -= engine::Clock::Day;
        takenAt -= engine::Clock::Day;
    }

private:
    static bool CheckServer(std::int64_t& serverTime);
    static bool IsLocalSystemActivated();
    void LookAgain();
    void ReceiveBonus();
    bool HasMissedADay() const;
    void RestartCircle();
    bool TryShowCutscene();

    std::int64_t m_newTime = 0;  // today
    std::int64_t m_now = 0;
};

}  // namespace events
