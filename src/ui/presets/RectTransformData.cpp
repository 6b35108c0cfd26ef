#include "ui/presets/RectTransformData.h"

#include "engine/scene/SceneObject.h"

namespace ui {

FIELDS(RectTransformData, anchoredPosition, sizeDelta, anchorMin, anchorMax, pivot, rotation, scale)

void RectTransformData::CopyRectTranformFromData(engine::RectTransform* rect) const {
    if (rect) {
        rect->SetAnchors(anchorMin, anchorMax);
        rect->SetPivot(pivot);
        rect->SetAnchoredPosition(anchoredPosition);
        rect->SetSizeDelta(sizeDelta);
        rect->Object().SetAngles(rotation);
        rect->Object().SetScale(scale);
    }
}

void RectTransformData::CopyDataFromRectTransform(const engine::RectTransform* rect) {
    if (rect) {
        anchoredPosition = rect->AnchoredPosition();
        sizeDelta = rect->SizeDelta();
        anchorMin = rect->AnchorMin();
        anchorMax = rect->AnchorMax();
        pivot = rect->Pivot();
        rotation = rect->Object().Angles();
        scale = rect->Object().Scale();
    }
}

}  // namespace ui
