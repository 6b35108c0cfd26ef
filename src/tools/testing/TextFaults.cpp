#include "tools/testing/TextFaults.h"

#include <algorithm>

#include "engine/base/Overlap.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/ClipArea.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/scene/World.h"
#include "engine/script/Script.h"
#include "sdk/emoji/EmojiText.h"
#include "ui/widgets/UIBubble.h"
#include "ui/windows/UIBaseWindow.h"

namespace tools {

using engine::Format;
using engine::Label;
using engine::Rect;
using engine::SceneObject;
using engine::TextLayout;
using engine::Vec2;

static bool IsRead(const Label& label) {
    constexpr float Faint = 0.1f;
    return label.TakesPart() && label.Object().IsActive() && !label.text.empty() &&
           label.colour.a * engine::CanvasGroup::Above(label.Object()).alpha > Faint;
}

// What all letters cover, in the label's own units.
static Rect Ink(const Label& label) {
    Vec2 low{TextLayout::Boundless, TextLayout::Boundless};
    Vec2 high = -low;
    const TextLayout& text = label.Layout();
    for (const TextLayout::Unit& unit : text.Units()) {
        Rect covered = text.Covered(unit);
        if (covered.width > 0) {
            low = {std::min(low.x, covered.x), std::min(low.y, covered.y)};
            high = {std::max(high.x, covered.Max().x), std::max(high.y, covered.Max().y)};
        }
    }
    if (low.x > high.x) {
        return {};
    }
    Vec2 size = high - low;
    Vec2 place = label.Area().Min() + low;
    return {place.x, place.y, size.x, size.y};
}

static Rect InWorld(const SceneObject& object, Rect area) {
    const engine::Matrix& toWorld = object.ToWorld();
    Vec2 low = toWorld.Point(area.Min()).Flat();
    Vec2 size = toWorld.Point(area.Max()).Flat() - low;
    return {low.x, low.y, size.x, size.y};
}

// Of a row in a long list, only what its list lets through.
static Rect Clipped(const SceneObject& object, Rect ink) {
    for (const SceneObject* above = object.Parent(); above; above = above->Parent()) {
        if (above->Get<engine::ClipArea>() && above->Rect()) {
            Rect area = InWorld(*above, above->Rect()->LocalRect());
            Vec2 low{std::max(ink.x, area.x), std::max(ink.y, area.y)};
            Vec2 high{std::min(ink.Max().x, area.Max().x), std::min(ink.Max().y, area.Max().y)};
            ink = {low.x, low.y, high.x - low.x, high.y - low.y};
        }
    }
    return ink;
}

// A hair beyond the frame is seen by nobody.
static bool IsInside(Rect ink, Rect frame) {
    constexpr float Hair = 3;
    return ink.x >= frame.x - Hair && ink.y >= frame.y - Hair &&
           ink.Max().x <= frame.Max().x + Hair && ink.Max().y <= frame.Max().y + Hair;
}

static bool Hides(const SceneObject& object, Rect ink) {
    auto* picture = object.Get<engine::Image>();
    return picture && object.IsActive() && IsInside(ink, InWorld(object, picture->Area()));
}

// Whether the later one of two texts comes with a picture that covers the earlier: a button over
// another, say, of which only one is there at a time. The picture holds the text, or lies beside
// it. What people say walks past with them, on its own paper, also over half a word.
static bool IsCovered(const SceneObject& earlier, Rect ink, const SceneObject& later) {
    if (later.FindAbove<ui::UIBubble>()) {
        return true;
    }
    for (const SceneObject* above = &later; !earlier.IsBelow(above); above = above->Parent()) {
        const bool isBeside = std::ranges::any_of(
            above->Children(), [&](const auto& child) { return Hides(*child, ink); });
        if (isBeside || Hides(*above, ink)) {
            return true;
        }
    }
    return false;
}

// Chinese may begin a new line anywhere, and so may an emoji.
static bool TearsAWord(const TextLayout& text) {
    constexpr char32_t FirstIdeograph = 0x2E80;
    auto isInAWord = [](const TextLayout::Unit& unit) {
        return unit.kind == TextLayout::Unit::Kind::Letter && unit.letter &&
               unit.letter->letter < FirstIdeograph &&
               unit.letter->letter != sdk::EmojiText::EMOJI_SPACE;
    };
    return std::ranges::any_of(text.Lines(), [&](const TextLayout::Line& line) {
        return line.first > 0 && line.first < static_cast<int>(text.Units().size()) &&
               isInAWord(text.Units()[line.first - 1]) && isInAWord(text.Units()[line.first]);
    });
}

std::vector<std::string> FaultsOfTexts(const SceneObject& root) {
    struct Text {
        const Label* label;
        const ui::UIBaseWindow* window;
        Rect ink;  // in the world
    };
    std::vector<std::string> faults;
    std::vector<Text> texts;
    for (const Label* label : root.FindAll<Label>()) {
        if (!IsRead(*label)) {
            continue;
        }
        const std::string name = Format("{0} \"{1}\"", label->Object().Path(), label->text);
        Rect ink = Ink(*label);
        if (!IsInside(ink, label->Area())) {
            faults.push_back(name + " leaves its frame");
        }
        if (TearsAWord(label->Layout())) {
            faults.push_back(name + " has a word in two lines");
        }
        Text here{label, label->Object().FindAbove<ui::UIBaseWindow>(),
                  Clipped(label->Object(), InWorld(label->Object(), ink))};
        for (const Text& other : texts) {
            if (other.window == here.window && engine::Overlap(other.ink, here.ink) &&
                !IsCovered(other.label->Object(), other.ink, label->Object())) {
                faults.push_back(name + " lies over " + other.label->Object().Path());
            }
        }
        texts.push_back(here);
    }
    return faults;
}

// "fit", or what doesn't: `expect texts fit` looks at all that is on the screen.
static std::string Texts() {
    std::string all;
    for (const engine::Canvas* canvas : engine::World::Current().All<engine::Canvas>()) {
        if (canvas->IsRoot()) {
            for (const std::string& fault : FaultsOfTexts(canvas->Object())) {
                all += (all.empty() ? "" : "; ") + fault;
            }
        }
    }
    return all.empty() ? "fit" : all;
}

static const engine::ScriptValue texts("texts", Texts);

}  // namespace tools
