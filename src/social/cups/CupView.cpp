#include "social/cups/CupView.h"

#include "analytics/DTOTrackProfile.h"
#include "engine/motion/Tween.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "ui/widgets/UITextTooltip.h"
#include "ui/windows/UIMainController.h"

namespace social {

using engine::Ease;
using engine::Tween;

FIELDS(CupView, _defaultImage, _shadowImage, _nextImage, _stars, _progressBar, _gift,
       _tooltipAnchor, _tooltipCupNamePopup, _starAnimationDelay)
METHODS(CupView, ShowCupNameTooltip, ShowRewardTooltip)

void CupView::SetItem(const CupSettings::CupItem& item) {
    cupId = item.id;
    Object().SetName(item.id);
    _defaultImage->picture = item.defaultSprite;
    _nextImage->picture = item.defaultSprite;
    _shadowImage->picture = item.shadowSprite;
}

void CupView::SetProgress(const CupProgress& progress) {
    const CupProgress before = _prevProgress.value_or(progress);
    const bool isThere = progress.totalPoints > 0;
    _defaultImage->Object().SetActive(isThere);
    _shadowImage->Object().SetActive(!isThere);
    if (isThere && before.totalPoints == 0) {
        Tween::Scale(_defaultImage, 1, 0.4f).From(0.f).SetEase(Ease::OutBack);
    }
    const bool isSameRank = before.rank == progress.rank;
    const int from = isSameRank ? before.collectedPoints : 0;
    _progressBar->MoveTo(progress.requiredPoints, progress.collectedPoints, from);
    ShowStars(before.rank, progress.rank);
    _gift->SetActive(progress.rank < CupSettings::MAX_RANK);
    _prevProgress = progress;
}

void CupView::ShowStars(int before, int now) {
    for (int i = 0; i < static_cast<int>(_stars.size()); ++i) {
        _stars[i]->SetActive(i < now);
        if (i >= before && i < now) {
            Tween::Scale(_stars[i], 1, 0.3f)
                .From(0.f)
                .SetEase(Ease::OutBack)
                .SetDelay(_starAnimationDelay * static_cast<float>(i - before + 1));
        }
    }
}

void CupView::ShowCupNameTooltip() {
    const CupSettings::CupItem* item = CupController::GetCupItemById(cupId);
    auto* tooltip = ui::UIMainController::FindWindow<ui::UITextTooltip>(_tooltipCupNamePopup);
    if (item && tooltip) {
        tooltip->SetData(item->tooltipTextKey.ToString(), _tooltipAnchor->WorldPosition());
        tooltip->OpenPopup();
        CupController::Track(analytics::DTOTrackProfile::ACTION_CUP_TAP, cupId);
    }
}

void CupView::ShowRewardTooltip() {
    const CupSettings::CupItem* item = CupController::GetCupItemById(cupId);
    const int rank = _prevProgress ? _prevProgress->rank : CupSettings::MAX_RANK;
    if (item && rank < CupSettings::MAX_RANK) {
        rewards::UIRewardTooltipPopup::Show(item->ranks[rank].pack, *_gift);
        CupController::Track(analytics::DTOTrackProfile::ACTION_CUP_TAP, cupId);
    }
}

}  // namespace social
