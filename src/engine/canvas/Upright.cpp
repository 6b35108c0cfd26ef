/*
 * Changes fields and place of an object when the screen turns upright, and changes them back when
 * it turns again. Fit compares the remembered state with the screen on enabling and on each step,
 * and does nothing while they agree. SetFields writes the told fields and returns their former
 * values as text, which is read the same way on the way back. The rectangle is kept as a copy
 * instead.
 */
#include "engine/canvas/Upright.h"

#include "engine/base/Format.h"
#include "engine/data/FieldText.h"
#include "engine/data/ReadFields.h"
#include "engine/draw/Display.h"
#include "engine/scene/Placement.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace engine {

FIELDS(Upright, differences)

bool Upright::IsScreen() {
    return Display::Size().x < Display::Size().y;
}

Upright::Clauses Upright::Read(const std::string& text) const {
    const Outline outline = ParseOutline(text, WrittenAt());
    return outline.lines.empty() ? Clauses() : outline.lines[0].clauses;
}

// A told field of one of its components, and the record that has it.
std::pair<const Field*, void*> Upright::Find(const OutlineClause& clause) const {
    for (const auto& component : Object().Components()) {
        // Gives the start of the complete object, not of its Component part.
        void* record = dynamic_cast<void*>(component.get());
        if (const Field* field = component->GetType().FindField(clause.Key(), record)) {
            return {field, record};
        }
    }
    return {};
}

// Now, and not when somebody turns a screen for the first time.
void Upright::WhenRead() {
    for (const OutlineClause& clause : Read(differences)) {
        if (!IsPlacement(clause) && !Find(clause).first) {
            ReportData(clause.words[0],
                       Format("{0} has no \"{1}\"", Object().Name(), clause.Key()));
        }
    }
}

// What its fields were before, as a file would tell it.
std::string Upright::SetFields(const Clauses& clauses) const {
    std::string before;
    for (const OutlineClause& clause : clauses) {
        const auto [field, record] = Find(clause);
        if (!field || IsPlacement(clause)) {
            continue;
        }
        void* value = field->In(record);
        // Noted before ReadValue overwrites it: for "columns 1" on a grid with 2 columns, this
        // adds "columns 2".
        before += Format("{0}{1} {2}", before.empty() ? "" : ", ", clause.Key(),
                         FieldText(field->type(), value));
        const std::string file = WrittenAt();
        FieldReader(file, nullptr)
            .ReadValue(field->type(), value, FieldReader::Words(clause.words).subspan(1), {});
    }
    return before;
}

void Upright::Fit() {
    // `isUpright` begins as false, so on an upright screen the first call already applies the
    // differences.
    if (isUpright == IsScreen()) {
        return;
    }
    isUpright = !isUpright;
    Clauses clauses = Read(isUpright ? differences : fieldsBefore);
    fieldsBefore = SetFields(clauses);
    // SetFields leaves placements out of what it returns, so on the way back nothing remains here
    // and the kept rectangle is put back.
    std::erase_if(clauses, [](const OutlineClause& clause) { return !IsPlacement(clause); });
    if (!clauses.empty()) {
        // Has to be copied before PlaceObject moves the rectangle.
        placeBefore.emplace(*Object().Rect());
        PlaceObject(Object(), clauses, WrittenAt(), 0);
    } else if (placeBefore) {
        placeBefore->PutBack(*Object().Rect());
        placeBefore.reset();
    }
}

Upright::Place::Place(const RectTransform& rect)
    : anchorMin(rect.AnchorMin()),
      anchorMax(rect.AnchorMax()),
      pivot(rect.Pivot()),
      size(rect.SizeDelta()),
      position(rect.AnchoredPosition()) {}

void Upright::Place::PutBack(RectTransform& rect) const {
    rect.SetAnchors(anchorMin, anchorMax);
    rect.SetPivot(pivot);
    rect.SetSizeDelta(size);
    rect.SetAnchoredPosition(position);
}

}  // namespace engine
