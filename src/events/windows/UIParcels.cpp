#include <algorithm>

#include "engine/canvas/CanvasGroup.h"
#include "engine/motion/Sequence.h"
#include "ui/widgets/UIProgress.h"
#include "ui/widgets/UIStateElement.h"

namespace events {

using engine::Tween;

// A parcel and the strings around it.
struct TiedParcel {
    REFLECTED()
    engine::Ref<ui::UIStateElement> parcel;    // 0: not there yet, 1: tied, 2: open
    engine::Ref<engine::SceneObject> strings;  // below it, in the order in which they come off

    int Count() const { return static_cast<int>(strings->Children().size()); }
};

// A parcel in a parcel: one string comes off for each step that was reached, and with its last one
// a parcel opens and shows the next.
class UIParcels : public ui::UIProgress {
    REFLECTED(ui::UIProgress)

    std::vector<TiedParcel> parcels;
    float delay = 0.7f;
    float duration = 0.4f;  // in which a string slides off
    float depth = 70;       // so far

    void SetData(int, int needValue, int oldValue, bool needAnimation, bool) override {
        const int from = needAnimation ? std::min(oldValue, needValue) : needValue;
        untying.Complete();
        Show(from);
        untying = engine::Sequence();
        untying.Wait(delay);
        for (int untied = from + 1; untied <= needValue; ++untied) {
            Untie(untied);
        }
    }

private:
    void Untie(int number) {
        engine::SceneObject* string = StringOf(number);
        if (!string) {
            return;  // they are all off
        }
        const engine::Vec3 place = string->Position();
        untying.Append(
            Tween::MoveY(string, place.y - depth, duration).SetEase(engine::Ease::InSine));
        untying.Join(Tween::Fade(string->Get<engine::CanvasGroup>(), 0, duration));
        untying.Call(this, [this, number, string, place] {
            string->SetPosition(place);
            string->Get<engine::CanvasGroup>()->alpha = 1;
            Show(number);
        });
    }
    engine::SceneObject* StringOf(int number) const {
        for (const TiedParcel& tied : parcels) {
            if (number <= tied.Count()) {
                return tied.strings->Children()[number - 1].get();
            }
            number -= tied.Count();
        }
        return nullptr;
    }
    void Show(int untied) {
        for (const TiedParcel& tied : parcels) {
            tied.parcel->SetState(untied < 0 ? 0 : untied < tied.Count() ? 1 : 2);
            for (int i = 0; i < tied.Count(); ++i) {
                tied.strings->Children()[i]->SetActive(untied >= 0 && i >= untied);
            }
            untied -= tied.Count();
        }
    }

    engine::Sequence untying;
};

FIELDS(TiedParcel, parcel, strings)
FIELDS(UIParcels, parcels, delay, duration, depth)

}  // namespace events
