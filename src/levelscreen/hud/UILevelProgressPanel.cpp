/*
 * Fills the bar with the level's number, the moves or time left and a slot for each goal added.
 * The setters write their labels in either mode, while SetTimeLimitMode decides which of the two
 * counters is seen. AddSlot, GetSlot and ResetAll work on the shared _slots map, which leads from
 * a goal's id to its cloned slot. Where a slot stands follows the order of LevelPanel's goals, not
 * that of the map.
 */
#include "levelscreen/hud/UILevelProgressPanel.h"

#include <algorithm>
#include <cmath>

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "engine/scene/World.h"
#include "match3/levels/LevelPanel.h"
#include "ui/effects/DestroyObjectByTimer.h"
#include "ui/toolkit/IfThere.h"

namespace levelscreen {

using match3::LevelPanel;

FIELDS(UILevelProgressPanel, LevelNumLabel, MovesCountLabel, MovesWord, TimeLeftLabel, AlertsGlow,
       CollectSlotsContainer, CollectSlotTemplate, MoveCountAnimation)

void UILevelProgressPanel::SetLevelNum(int level) {
    ui::SetTextIfThere(LevelNumLabel, std::to_string(level));
}

void UILevelProgressPanel::SetMovesCount(int count) {
    const std::string number = std::to_string(count);
    MovesCountLabel->SetText(number);
    // The key depends on the number, so the word has to be chosen anew with each count, not just
    // once.
    MovesWord->SetTextKey(core::Language::CurrentPf().GetPluralizedKey("Moves", number), "Hud");
    MovesWord->UpdateLocalizedText();
}

void UILevelProgressPanel::SetTimeLeft(float seconds) {
    // Without the limit, -0.5 would be floored to -1 and show a negative time.
    TimeLeftLabel->SetText(ToTimerFormat(std::max(0.f, seconds)));
}

void UILevelProgressPanel::SetTimeLimitMode(bool enabled) {
    MovesCountLabel->Object().Parent()->SetActive(!enabled);
    TimeLeftLabel->Object().Parent()->SetActive(enabled);
}

std::string UILevelProgressPanel::ToTimerFormat(float seconds) {
    // Parts of a second are dropped: 125.9 becomes 125 and reads 02:05. Minutes don't turn into
    // hours, so 3600 reads 60:00.
    int whole = static_cast<int>(std::floor(seconds));
    return engine::Format("{0:D2}:{1:D2}", whole / 60, whole % 60);
}

void UILevelProgressPanel::ShowAddMovesAnimation(int count) {
    constexpr float LongestWay = 10;  // seconds
    engine::SceneObject& moves = MovesCountLabel->Object();
    engine::SceneObject& copy =
        engine::World::Current().Clone(MoveCountAnimation->Object(), &moves);
    copy.SetScale({1, 1, 1});
    copy.SetWorldPosition(moves.WorldPosition());
    copy.Need<engine::Label>().SetText(std::to_string(count));
    // The copy goes after this time at the latest, so repeated calls don't pile up copies under
    // the label.
    copy.Add<ui::DestroyObjectByTimer>().DestroyObject(LongestWay);
    copy.SetActive(true);
}

// --- goals

UICollectTaskInfo* UILevelProgressPanel::AddSlot(int targetId) {
    if (UICollectTaskInfo* there = GetSlot(targetId)) {
        return there;
    }
    engine::SceneObject& slot =
        engine::World::Current().Clone(CollectSlotTemplate->Object(), CollectSlotsContainer.Get());
    slot.SetActive(true);
    auto* info = slot.Get<UICollectTaskInfo>();
    info->SetIcon(targetId);
    // Entered before PlaceSlots, which finds slots through GetSlot and would otherwise leave the
    // new one where it was cloned.
    _slots[targetId] = info;
    PlaceSlots();
    return info;
}

// They share the room that there is, as LevelPanel says too.
void UILevelProgressPanel::PlaceSlots() {
    constexpr float LargeOnes = 3;  // have room beside each other
    auto count = static_cast<float>(LevelPanel::Goals().size());
    float number = 0;
    for (const LevelPanel::Goal& goal : LevelPanel::Goals()) {
        if (UICollectTaskInfo* slot = GetSlot(goal.id)) {
            // Four goals have their centres at 0.125, 0.375, 0.625 and 0.875 of the width, each at
            // a scale of 3 / 4 = 0.75. Two stand at 0.25 and 0.75 in full size.
            engine::Vec2 anchor{(number + 0.5f) / count, 0.5f};
            slot->Object().Rect()->SetAnchors(anchor, anchor);
            float scale = std::min(1.f, LargeOnes / count);
            slot->Object().SetScale({scale, scale, 1});
        }
        // Goes on for a goal without a slot too, so its place stays free and the others don't move
        // when it comes.
        ++number;
    }
}

UICollectTaskInfo* UILevelProgressPanel::GetSlot(int targetId) const {
    auto slot = _slots.find(targetId);
    return slot == _slots.end() ? nullptr : slot->second.Get();
}

void UILevelProgressPanel::HideCollectSlots() {
    for (auto& [id, slot] : _slots) {
        // Only hidden: the slots stay in the map, and GetSlot still finds them.
        slot->Object().SetActive(false);
    }
}

void UILevelProgressPanel::ResetAll() {
    for (auto& [id, slot] : _slots) {
        if (slot) {
            slot->Object().Destroy();
        }
    }
    // Otherwise AddSlot would look up entries of the last level instead of making new slots.
    _slots.clear();
}

}  // namespace levelscreen
