#include "engine/motion/Tween.h"
#include "events/parts/LevelEventPart.h"
#include "events/windows/UIThanksgivingDay2019Popup.h"
#include "ui/widgets/UIProgressLine.h"

namespace events {

// Somebody goes along the levels, from one place to the next: a duck behind bushes.
class UIPrizeRushEventPopup : public UIThanksgivingDay2019Popup {
    REFLECTED(UIThanksgivingDay2019Popup)

    engine::Ref<engine::SceneObject> _target;
    engine::Refs<engine::SceneObject> _points;  // with one more behind the last level

protected:
    void UpdateElements() override {
        if (!m_LevelPart) {
            return UIThanksgivingDay2019Popup::UpdateElements();
        }
        const int seen = m_LevelPart->Progress;
        UIThanksgivingDay2019Popup::UpdateElements();
        const int won = m_LevelPart->Progress;
        _target->SetPosition(Point(seen));
        if (won > seen) {
            constexpr float UntilSeen = 0.3f, Walk = 0.9f;
            engine::Tween::Move(_target, Point(won), Walk).SetDelay(UntilSeen);
        }
    }

private:
    engine::Vec3 Point(int won) const {
        return _points[std::min<std::size_t>(won, _points.size() - 1)]->Position();
    }
};

FIELDS(UIPrizeRushEventPopup, _target, _points)

}  // namespace events
