#pragma once

#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/base/Vector.h"
#include "engine/data/Outline.h"
#include "engine/scene/Component.h"

namespace engine {

class RectTransform;

// What is different about its object while the screen stands upright. All else stays, so whoever
// turns the screen goes on in the same window. It takes places and fields as they stand on the
// object's own line, but none that point at something:
//
//     topics: GridLayout 2, cell 0 136, at top
//       + Upright "columns 1, at top 0 -40"
class Upright : public Component {
    REFLECTED(Component)
    static constexpr StepMoment Moment = StepMoment::Input;

    std::string differences;

    static bool IsScreen();

    void WhenRead() override;
    void WhenEnabled() override { Fit(); }
    void EachStep() override { Fit(); }

private:
    using Clauses = std::vector<OutlineClause>;

    void Fit();
    Clauses Read(const std::string& text) const;
    std::pair<const Field*, void*> Find(const OutlineClause& clause) const;
    std::string SetFields(const Clauses& clauses) const;

    // Where a rectangle was.
    struct Place {
        explicit Place(const RectTransform& rect);
        void PutBack(RectTransform& rect) const;

        Vec2 anchorMin, anchorMax, pivot, size, position;
    };

    bool isUpright = false;
    std::string fieldsBefore;  // as a file would tell them
    std::optional<Place> placeBefore;
};

}  // namespace engine
