/*
 * Runs an event of timed goals that is introduced once. On the first run StartEvent shows the
 * launcher window, whose button leads through Launch and the cutscene to OnComplete, which begins
 * the goals and stores saveKey. On later runs that key lets StartEvent begin the goals at once.
 * Goals().HasBegun() decides which window opens and whether the icon shows a time.
 */
#include "events/hotel/DogsHotel2SpecialEventItem.h"

#include "engine/base/Log.h"
#include "game/TextUtils.h"
#include "game/save/StorageController.h"
#include "story/graph/ActionManager.h"

namespace events {

using story::ActionManager;

FIELDS(DogsHotel2SpecialEventItem, _launcherPopupName, cutScene, saveKey)

static constexpr const char* SAVE_VALUE = "1";

void DogsHotel2SpecialEventItem::StartEvent() {
    // Read before the base call, which may change the answer.
    const bool isFirst = !IsStarted();
    SpecialEventItem::StartEvent();
    if (isFirst && !IsEventEnd()) {
        if (Prefs().HasString(saveKey)) {
            Goals().StartNextGoal(-1);
        }
        ShowPopup();
    }
}

// --- the first time

void DogsHotel2SpecialEventItem::Launch() {
    if (!IsStarted() || Goals().HasBegun()) {
        return;
    }
    if (cutScene) {
        ActionManager::Instance()->PlayQuestObject(*cutScene, nullptr, ActionManager::Clear::No);
    } else {
        engine::Log::Warning("Cutscene is null");
    }
    Afterwards([this] { OnComplete(); });
}

void DogsHotel2SpecialEventItem::OnComplete() {
    // Asked again because this runs later than Launch: a second Launch may have been queued, or
    // the event may have ended meanwhile.
    if (!Goals().HasBegun() && !IsEventEnd()) {
        Prefs().SetString(saveKey, SAVE_VALUE);
        // The goals begin before the save, the icon's update and the popup, since all three depend
        // on HasBegun(). Otherwise ShowPopup would bring the launcher window back.
        Goals().StartNextGoal(-1);
        game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
        OnUpdateEvent();
        ShowPopup();
    }
}

UIEventWindow* DogsHotel2SpecialEventItem::GetSpecialEventPopup() {
    return Goals().HasBegun() ? SpecialEventItem::GetSpecialEventPopup()
                              : FindPopup(_launcherPopupName, Own::No);
}

// --- on its icon: the goal's time, not its own

std::string DogsHotel2SpecialEventItem::IconText() const {
    return Goals().HasBegun() ? game::TextUtils::SecondsToText(Goals().GetSecondsLeft()) : "";
}

std::string DogsHotel2SpecialEventItem::Badge() const {
    return Goals().IsGoalReady() ? "1" : "";
}

// --- in the save

std::unique_ptr<EventData::SEvent> DogsHotel2SpecialEventItem::CreateNewSaveData() const {
    return std::make_unique<DogsHotel2EventSaveItem>();
}

void DogsHotel2SpecialEventItem::Save(EventData::SEvent& record) const {
    SpecialEventItem::Save(record);
    record.viewedStartCutscene = Goals().HasBegun();
}

}  // namespace events
