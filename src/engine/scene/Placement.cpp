#include "engine/scene/Placement.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <map>

#include "engine/base/Format.h"
#include "engine/scene/RectTransform.h"

namespace engine {

namespace {

const std::map<std::string, Vec2, std::less<>> AnchorNames{
    {"middle", {.5f, .5f}}, {"left", {0, .5f}},      {"right", {1, .5f}},
    {"top", {.5f, 1}},      {"bottom", {.5f, 0}},    {"top-left", {0, 1}},
    {"top-right", {1, 1}},  {"bottom-left", {0, 0}}, {"bottom-right", {1, 0}}};

constexpr std::array<std::string_view, 11> PlacementKeys{
    "at", "size", "fill", "across", "upright", "pivot", "turn", "scale", "off", "tag", "layer"};

// One direction of a rectangle, as a person thinks of it.
struct Side {
    bool stretched = false;
    float low = 0, high = 0;         // stretched: the margins
    float anchor = .5f, offset = 0;  // else: which edge, and how far from it
    float size = 100;
    float pivot = .5f;

    static Side Of(float min, float max, float position, float delta, float pivot) {
        Side side{min != max, 0, 0, min, position - delta * (pivot - min), delta, pivot};
        side.low = position - delta * pivot;
        side.high = -delta - side.low;
        return side;
    }

    void Write(float& min, float& max, float& position, float& delta) const {
        min = stretched ? 0 : anchor;
        max = stretched ? 1 : anchor;
        delta = stretched ? -low - high : size;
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
        auto isRect = [](const OutlineClause& clause) {
            return std::ranges::find(PlacementKeys.begin() + 1, PlacementKeys.begin() + 6,
                                     clause.Key()) != PlacementKeys.begin() + 6;
        };
        bool inRect = object.Parent() && object.Parent()->Rect();
        if (!object.Rect() && (inRect || std::ranges::any_of(clauses, isRect))) {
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
        const std::string& key = clause.Key();
        std::vector<float> n;
        Vec2 anchor;
        bool anchored = false;
        for (std::size_t i = 1; i < clause.words.size() && key != "tag"; ++i) {
            const std::string& word = clause.words[i].text;
            float number = 0;
            auto named = AnchorNames.find(word);
            auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), number);
            if (i == 1 && named != AnchorNames.end()) {
                anchor = named->second;
                anchored = true;
            } else if (error == std::errc() && end == word.data() + word.size()) {
                n.push_back(number);
            } else {
                ReportData(file, line, Format("\"{0}\" is no place after \"{1}\"", word, key));
                return;
            }
        }
        auto number = [&n](std::size_t i, float otherwise = 0) {
            return i < n.size() ? n[i] : otherwise;
        };

        if (key == "at" && object.Rect()) {
            x.stretched = x.stretched && !anchored;
            y.stretched = y.stretched && !anchored;
            x.anchor = anchored ? anchor.x : .5f;
            y.anchor = anchored ? anchor.y : .5f;
            x.offset = number(0);
            y.offset = number(1);
        } else if (key == "at") {
            object.SetPosition({number(0), number(1), number(2)});
        } else if (key == "size") {
            x.size = number(0);
            y.size = number(1, x.size);
        } else if (key == "fill") {
            x.Stretch(number(0), number(2, number(0)));
            y.Stretch(number(1, number(0)), number(3, number(1, number(0))));
        } else if (key == "across") {
            x.Stretch(number(0), number(1, number(0)));
        } else if (key == "upright") {
            y.Stretch(number(0), number(1, number(0)));
        } else if (key == "pivot") {
            x.pivot = anchored ? anchor.x : number(0, .5f);
            y.pivot = anchored ? anchor.y : number(1, .5f);
        } else if (key == "turn") {
            object.SetAngles(n.size() > 1 ? Vec3(n[0], n[1], number(2)) : Vec3(0, 0, number(0)));
        } else if (key == "scale") {
            object.SetScale({number(0, 1), number(1, number(0, 1)), 1});
        } else if (key == "off") {
            object.SetActive(false);
        } else if (key == "tag" && clause.words.size() == 2) {
            object.tag = clause.words[1].text;
        } else if (key == "layer") {
            object.layer = static_cast<int>(number(0));
        }
    }

    SceneObject& object;
    const std::string& file;
    int line;
    Side x, y;
};

}  // namespace

bool IsPlacement(const OutlineClause& clause) {
    return std::ranges::find(PlacementKeys, clause.Key()) != PlacementKeys.end();
}

void PlaceObject(SceneObject& object, const std::vector<OutlineClause>& clauses,
                 const std::string& file, int line) {
    Placer(object, file, line).Place(clauses);
}

}  // namespace engine
