/*
 * Hands the data of one preset to three parts: the drawn line, a primitive asset and the element
 * that marks the steps. Each of them may be left unset and is then skipped, in setting as in
 * clearing.
 */
#include "assets/spare/UIPrimitiveAssetReference.h"
#include "ui/spare/UIPreset.h"
#include "ui/widgets/UIProgressLine.h"

namespace ui {

// The way that a progress line takes, and what marks its steps.
class UILinePreset : public UIPreset {
    REFLECTED(UIPreset)
    engine::Ref<UIProgressLine> line;
    engine::Ref<assets::UISpriteAssetReference> stageElementReference;
    engine::Ref<assets::UIPrimitiveAssetReference> lineReference;

    void Set(const PresetData& data) override;
    void Clear() override;
};

FIELDS(UILinePreset, line, lineReference, stageElementReference)

void UILinePreset::Set(const PresetData& data) {
    // The cast to a reference throws std::bad_cast for data of another kind, before anything has
    // been changed.
    auto& look = dynamic_cast<const LinePrimitivePresetData&>(data);
    if (line) {
        line->keyColor = look.keyColor;
        engine::Line& drawn = *line->layout->lineRenderer;
        drawn.thickness = look.lineThikness;
        drawn.kind = look.bezierMode;
        drawn.segments = look.bezierSegmentPerCurve;
        drawn.roundEnds = look.lineCaps;
        drawn.points = look.positions;
    }
    if (lineReference) {
        lineReference->asset = look.primitiveReference;
        lineReference->LoadObject();
    }
    if (stageElementReference) {
        look.stageElementData.Show(*stageElementReference);
    }
}

void UILinePreset::Clear() {
    if (line) {
        // Only the points go; colour, thickness and the rest stay until the next Set writes over
        // them.
        line->layout->lineRenderer->points.clear();
    }
    if (lineReference) {
        lineReference->Clear();
    }
    if (stageElementReference) {
        stageElementReference->Clear();
    }
}

}  // namespace ui
