#pragma once

#include "engine/canvas/Image.h"
#include "social/cups/CupController.h"
#include "ui/widgets/UIProgress.h"
#include "ui/windows/WindowName.h"

namespace social {

// A cup on the profile's shelf: its picture, or the shadow that it has left, a star for each rank,
// and how far the next one is. Of those that are missing, one shows itself already.
class CupView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> _defaultImage;
    engine::Ref<engine::Image> _shadowImage;
    engine::Ref<engine::Image> _nextImage;  // over the shadow
    engine::Refs<engine::SceneObject> _stars;
    engine::Ref<ui::UIProgress> _progressBar;
    engine::Ref<engine::SceneObject> _gift;           // for the next rank
    engine::Ref<engine::SceneObject> _tooltipAnchor;  // above which is said what it is
    ui::WindowName _tooltipCupNamePopup;              // a UITextTooltip
    float _starAnimationDelay = 0.3f;                 // seconds from one new star to the next

    const std::string& CupId() const { return cupId; }
    void SetItem(const CupSettings::CupItem& item);
    void SetProgress(const CupProgress& progress);  // what is new since the last time moves
    void ShowAsNext(bool isNext) { _nextImage->Object().SetActive(isNext); }

    void ShowCupNameTooltip();
    void ShowRewardTooltip();

private:
    void ShowStars(int before, int now);

    std::string cupId;
    std::optional<CupProgress> _prevProgress;
};

}  // namespace social
