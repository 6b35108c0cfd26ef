#include <algorithm>

#include "core/localization/Language.h"
#include "engine/motion/Tween.h"
#include "events/firstattempt/FirstAtemptEventItem.h"
#include "events/parts/RewardPart.h"
#include "events/windows/UICollectEventWindowBase.h"
#include "ui/toolkit/IfThere.h"
#include "ui/widgets/UIProgressLine.h"

// What is seen of a FirstAtemptEventItem.

namespace events {

// Its boxes, in its window. What is new flies to the one that it fills.
class UIFirstAtemptPart : public ui::UIProgress {
    REFLECTED(ui::UIProgress)

    engine::Refs<ui::UIStateElement> boxes;  // with the states ahead, next and done
    engine::Refs<engine::Label> counts;
    engine::Ref<engine::SceneObject> first;  // flies for a level that was won at the first try
    engine::Ref<engine::SceneObject> next;   // for any other

    void SetData(int, int needValue, int oldValue, bool needAnimation, bool) override {
        Show(needAnimation ? oldValue : needValue);
        if (needAnimation && needValue > oldValue) {
            Fly(needValue - oldValue > 1 ? first : next, oldValue, needValue).Start();
        }
    }

private:
    // Returns the box that is being filled.
    std::size_t Show(int value) const {
        const auto& gifts =
            Object().FindAbove<UIEventWindow>()->Item()->GetPart<RewardPart>()->rewards;
        std::size_t filled = 0;
        for (std::size_t i = 0; i < boxes.size() && i < gifts.size(); ++i) {
            const int before = i > 0 ? gifts[i - 1].level : 0;
            const int wanted = gifts[i].level - before;
            const int there = std::clamp(value - before, 0, wanted);
            const bool isFull = there == wanted;
            boxes[i]->SetState(isFull ? 2 : i == filled ? 1 : 0);
            counts[i]->SetText(isFull ? "" : engine::Format("{0}/{1}", there, wanted));
            filled += isFull;
        }
        return filled;
    }
    engine::Routine Fly(engine::Ref<engine::SceneObject> claps, int from, int to) {
        constexpr float UntilSeen = 0.6f, Flight = 0.7f, Applause = 0.8f;
        const std::size_t box = std::min(Show(from), boxes.size() - 1);
        const engine::Vec3 place = claps->Position();
        co_await engine::Seconds(UntilSeen);
        claps->SetActive(true);
        engine::Tween::MoveInWorld(claps, boxes[box]->Object().WorldPosition(), Flight)
            .SetEase(engine::Ease::OutQuad);
        co_await engine::Seconds(Flight + Applause);
        claps->SetActive(false);
        claps->SetPosition(place);
        Show(to);
    }
};

// Is only there while the next level can still be won at the first try.
class UIFirstAtemptNotificationPart : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<engine::SceneObject> shown;

    void WhenEnabled() override {
        const auto* window = Object().FindAbove<UIEventWindow>();
        const auto* event =
            window ? dynamic_cast<const FirstAtemptEventItem*>(window->Item()) : nullptr;
        ui::SetActiveIfThere(shown, event && event->LosingValue == 0);
    }
};

// Beside the window after a lost level: what is safe.
class UIFirstAtemptLoseLevelPart : public UICollectEventWindowBase {
    REFLECTED(UICollectEventWindowBase)

    engine::Ref<engine::Label> _losingText;
    core::KeySheetPair _keyLosingText;

    void OpenWindow() override {
        if (IsActive()) {
            UICollectEventWindowBase::OpenWindow();
            const auto& boxes = dynamic_cast<const FirstAtemptEventItem&>(*Item());
            _losingText->SetText(engine::Format(_keyLosingText.ToString(), boxes.CurrentCount(),
                                                boxes.GetCurrentCountByBox()));
        }
    }
};

FIELDS(UIFirstAtemptPart, boxes, counts, first, next)
FIELDS(UIFirstAtemptNotificationPart, shown)
FIELDS(UIFirstAtemptLoseLevelPart, _losingText, _keyLosingText)

}  // namespace events
