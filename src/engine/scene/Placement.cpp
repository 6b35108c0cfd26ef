/*
 * Applies the placing clauses of an outline, such as "at top 0 -20" or "fill 10", to a scene
 * object. For a rectangle, Placer turns anchors, position and size into two Sides, lets the
 * clauses change these and writes them back at the end; other clauses, like turn or scale, go
 * straight to the object. A clause with a word that doesn't fit is reported and left out, and the
 * others still count.
 */
#include "engine/scene/Placement.h"

#include <algorithm>
#include <map>
#include <optional>

#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/scene/RectTransform.h"

namespace engine {

namespace {

// Parts of the parent's width and height, counted from its bottom left corner.
const std::map<std::string, Vec2, std::less<>> AnchorNames{
    {"middle", {.5f, .5f}}, {"left", {0, .5f}},      {"right", {1, .5f}},
    {"top", {.5f, 1}},      {"bottom", {.5f, 0}},    {"top-left", {0, 1}},
    {"top-right", {1, 1}},  {"bottom-left", {0, 0}}, {"bottom-right", {1, 0}}};

// Only a rectangle has the first ones.
constexpr std::string_view RectKeys[]{"size", "fill", "across", "upright", "pivot"};
constexpr std::string_view PlaceKeys[]{"at", "turn", "scale", "off", "tag", "layer"};

bool IsRectKey(const OutlineClause& clause) {
    return std::ranges::find(RectKeys, clause.Key()) != std::end(RectKeys);
}

// What stands behind a key: "top-left 20 -20".
struct PlaceValues {
    // Set only if the first word after the key is one of the names.
    std::optional<Vec2> anchor;
    std::vector<float> numbers;

    float Number(std::size_t index, float otherwise = 0) const {
        return index < numbers.size() ? numbers[index] : otherwise;
    }
};

// One direction of a rectangle, as a person thinks of it.
struct Side {
    bool stretched = false;
    // Both count inwards, so a positive high keeps the rectangle away from the far edge.
    float low = 0, high = 0;         // stretched: the margins
    float anchor = .5f, offset = 0;  // else: which edge, and how far from it
    float size = 100;
    float pivot = .5f;

    static Side Of(float min, float max, float position, float delta, float pivot) {
        Side side{min != max, 0, 0, min, position - delta * (pivot - min), delta, pivot};
        // Undoes what Write does: margins 10 and 20 with pivot .5 are stored as delta -30 and
        // position 10 - 15 = -5; from these come low -5 + 15 = 10 and high 30 - 10 = 20.
        side.low = position - delta * pivot;
        side.high = -delta - side.low;
        return side;
    }

    void Write(float& min, float& max, float& position, float& delta) const {
        min = stretched ? 0 : anchor;
        max = stretched ? 1 : anchor;
        delta = stretched ? -low - high : size;
        // The offset leads from a point of the parent to the same point of the rectangle, while
        // position is that of the pivot. With size 100 and pivot .5, anchor 0 and offset 20 give
        // 20 + 50 = 70, so the left edge is 20 from the parent's left; anchor 1 and offset -20
        // give -70, so the right edge is 20 inside.
        position = stretched ? low + delta * pivot : offset + size * (pivot - anchor);
    }

    void Stretch(float newLow, float newHigh) {
        stretched = true;
        low = newLow;
        high = newHigh;
    }
};

class Placer {
public:
    Placer(SceneObject& object, const std::string& file, int line)
        : object(object), file(file), line(line) {}

    void Place(const std::vector<OutlineClause>& clauses) {
        bool inRect = object.Parent() && object.Parent()->Rect();
        // Inside a rectangle an object needs one of its own whatever its clauses say; elsewhere
        // only a key that makes sense for rectangles brings one.
        if (!object.Rect() && (inRect || std::ranges::any_of(clauses, IsRectKey))) {
            object.Add<RectTransform>();
        }
        if (RectTransform* rect = object.Rect()) {
            Vec2 min = rect->AnchorMin(), max = rect->AnchorMax(), delta = rect->SizeDelta();
            Vec2 position = rect->AnchoredPosition();
            x = Side::Of(min.x, max.x, position.x, delta.x, rect->Pivot().x);
            y = Side::Of(min.y, max.y, position.y, delta.y, rect->Pivot().y);
        }
        // "at top" ends an older stretch, "across 5 5" on the same line begins a new one.
        for (bool places : {true, false}) {
            for (const OutlineClause& clause : clauses) {
                // The first round takes the "at" clauses, the second all others, both in the order
                // given.
                if ((clause.Key() == "at") == places) {
                    Read(clause);
                }
            }
        }
        if (RectTransform* rect = object.Rect()) {
            Vec2 min, max, position, delta;
            x.Write(min.x, max.x, position.x, delta.x);
            y.Write(min.y, max.y, position.y, delta.y);
            rect->SetPivot({x.pivot, y.pivot});
            rect->SetAnchors(min, max);
            rect->SetSizeDelta(delta);
            rect->SetAnchoredPosition(position);
        }
    }

private:
    void Read(const OutlineClause& clause) {
        if (clause.Key() == "tag") {
            // Just one word may follow; otherwise the old tag stays.
            object.tag = clause.words.size() == 2 ? clause.words[1].text : object.tag;
        } else if (std::optional<PlaceValues> values = ReadValues(clause)) {
            Apply(clause.Key(), *values);
        }
    }

    // None, and reported, when a word is no place.
    std::optional<PlaceValues> ReadValues(const OutlineClause& clause) {
        PlaceValues values;
        for (std::size_t i = 1; i < clause.words.size(); ++i) {
            const std::string& word = clause.words[i].text;
            auto anchor = AnchorNames.find(word);
            // A name counts only in first place: "at left 20" is read, "at 20 left" is reported.
            if (i == 1 && anchor != AnchorNames.end()) {
                values.anchor = anchor->second;
            } else if (auto number = ParseNumber<float>(word)) {
                values.numbers.push_back(*number);
            } else {
                ReportData(file, line,
                           Format("\"{0}\" is no place after \"{1}\"", word, clause.Key()));
                // Gives up the whole clause, so that it is never half applied.
                return std::nullopt;
            }
        }
        return values;
    }

    void Apply(const std::string& key, const PlaceValues& values) {
        float first = values.Number(0);
        // A single number stands for both: "size 50" is 50 by 50.
        float second = values.Number(1, first);
        if (key == "at" && object.Rect()) {
            PutAt(values);
        } else if (key == "at") {
            // Here a number left out is 0 and does not repeat the first: "at 5" is 5, 0, 0.
            object.SetPosition({first, values.Number(1), values.Number(2)});
        } else if (key == "size") {
            // Write uses the size only for a side that isn't stretched.
            x.size = first;
            y.size = second;
        } else if (key == "fill") {
            // The order is left, bottom, right, top, and the later two repeat the earlier: "fill
            // 10 20" leaves 10 at the left and right and 20 at the bottom and top.
            x.Stretch(first, values.Number(2, first));
            y.Stretch(second, values.Number(3, second));
        } else if (key == "across") {
            x.Stretch(first, second);
        } else if (key == "upright") {
            y.Stretch(first, second);
        } else if (key == "pivot") {
            // A name wins over numbers, and a number left out means the middle.
            Vec2 pivot = values.anchor.value_or(Vec2(values.Number(0, .5f), values.Number(1, .5f)));
            x.pivot = pivot.x;
            y.pivot = pivot.y;
        } else if (key == "turn") {
            bool isFlat = values.numbers.size() < 2;
            // One number turns about z, in the plane of the screen; from two on they are x, y and
            // z.
            object.SetAngles(isFlat ? Vec3(0, 0, first) : Vec3(first, second, values.Number(2)));
        } else if (key == "scale") {
            float across = values.Number(0, 1);
            // "scale 2" is 2, 2, 1 and "scale 2 3" is 2, 3, 1: the depth stays 1.
            object.SetScale({across, values.Number(1, across), 1});
        } else if (key == "off") {
            object.SetActive(false);
        } else if (key == "layer") {
            object.layer = static_cast<int>(first);
        }
    }

    // Without an anchor, a rectangle that is stretched stays so.
    void PutAt(const PlaceValues& values) {
        // Numbers alone count from the middle, even if the rectangle hung on an edge before. A
        // side that stays stretched is written from its margins, so anchor and offset have no
        // effect there.
        Vec2 anchor = values.anchor.value_or(Vec2(.5f, .5f));
        x.stretched = x.stretched && !values.anchor;
        y.stretched = y.stretched && !values.anchor;
        x.anchor = anchor.x;
        y.anchor = anchor.y;
        x.offset = values.Number(0);
        y.offset = values.Number(1);
    }

    SceneObject& object;
    // Only referred to, so a Placer must not outlive the call that made it.
    const std::string& file;
    int line;
    Side x, y;
};

}  // namespace

bool IsPlacement(const OutlineClause& clause) {
    return IsRectKey(clause) || std::ranges::find(PlaceKeys, clause.Key()) != std::end(PlaceKeys);
}

void PlaceObject(SceneObject& object, const std::vector<OutlineClause>& clauses,
                 const std::string& file, int line) {
    Placer(object, file, line).Place(clauses);
}

}  // namespace engine
