#include "core/localization/Language.h"
#include "core/util/UIConstants.h"
#include "engine/canvas/Label.h"
#include "engine/motion/Tween.h"
#include "events/CompositeEventItem.h"
#include "events/parts/RewardPart.h"
#include "ui/widgets/UIProgressLine.h"
#include "ui/windows/WindowName.h"

// What lies in windows of live events.

namespace events {

// Hands out one gift of the event, and is gone afterwards.
class UIEventRewardButton : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<UIEventWindow> eventWindow;
    ui::WindowName windowId = core::UIConstants::POPUP_REWARD;
    int rewardIndex = 0;

    void ShowReward() {
        RewardPart* gifts = Gifts();
        if (gifts && !gifts->IsReceived(rewardIndex)) {
            gifts->ShowReward(rewardIndex, nullptr, RewardPart::Queue::No, windowId);
        }
        Object().SetActive(false);
    }

    void WhenEnabled() override {
        RewardPart* gifts = Gifts();
        if (gifts && gifts->IsReceived(rewardIndex)) {
            Object().SetActive(false);
        }
    }

private:
    RewardPart* Gifts() const {
        CompositeEventItem* event = eventWindow ? eventWindow->Item() : nullptr;
        return event ? event->GetPart<RewardPart>() : nullptr;
    }
};

FIELDS(UIEventRewardButton, eventWindow, windowId, rewardIndex)
METHODS(UIEventRewardButton, ShowReward)

// A text with a number in it, which something else tells.
class UIStringEventItem : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> text;
    core::SheetName sheet;
    core::TextKey key;

    void Init(int value) { text->SetText(engine::Format(core::Language::Get(key, sheet), value)); }
};

FIELDS(UIStringEventItem, text, sheet, key)
METHODS(UIStringEventItem, Init)

// A number that counts up to where something has come.
class UIProgressText : public ui::UIProgress {
    REFLECTED(ui::UIProgress)

    float duration = 0.6f;
    engine::Ease ease = engine::Ease::OutExpo;
    engine::Ref<engine::Label> text;

    void SetData(int, int needValue, int oldValue, bool needAnimation, bool) override {
        SetValue(needAnimation ? oldValue : needValue);
        if (needAnimation) {
            engine::Tween::Value(this, static_cast<float>(oldValue), needValue, duration,
                                 [this](float now) { SetValue(static_cast<int>(now)); })
                .SetEase(ease);
        }
    }

private:
    void SetValue(int value) { text->SetText(std::to_string(value)); }
};

FIELDS(UIProgressText, duration, ease, text)

// A row of things: those that are done, the next one, and those ahead.
class UIProgressStates : public ui::UIProgress {
    REFLECTED(ui::UIProgress)

    engine::Refs<ui::UIStateElement> elements;  // with the states ahead, next and done

    void SetData(int, int needValue, int, bool, bool) override {
        int index = 0;
        for (ui::UIStateElement* element : elements) {
            element->SetState(ui::UIProgressLine::State(index++, needValue));
        }
    }
};

FIELDS(UIProgressStates, elements)

}  // namespace events
