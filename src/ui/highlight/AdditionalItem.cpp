#include "ui/highlight/AdditionalItem.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/draw/Display.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/Time.h"

namespace ui {

using engine::Vec2;

FIELDS(AdditionalItem, hand, arrow, isAsLarge)

AdditionalItem& AdditionalItem::CreateItem(const engine::Template& item, engine::SceneObject& root,
                                           PlaceOnScreen at, PlaceOnScreen to) {
    AdditionalItem& made = item.Make(&root).Need<AdditionalItem>();
    made.at = std::move(at);
    made.to = std::move(to);
    made.began = engine::Time::Now();
    made.EachLateStep();
    return made;
}

// Seconds of one gesture, and how far it has come at a time of it.
constexpr float Period = 1.6f;

// The way takes half of the time; then the hand rests, and begins anew.
static float PartOfWay(float time) {
    float part = std::clamp(time / (Period / 2), 0.f, 1.f);
    return part * part * (3 - 2 * part);
}

void AdditionalItem::EachLateStep() {
    const std::optional<engine::Rect> place = at ? at() : std::nullopt;
    const std::optional<engine::Rect> goal = to ? to() : std::nullopt;
    if (!place) {
        Object().SetScale({});
        return;
    }
    Object().SetScale({1, 1, 1});
    const engine::RectTransform& root = *Object().Parent()->Rect();
    Vec2 from = root.ToLocal(place->Centre());
    Object().SetPosition(from);
    if (isAsLarge) {
        Object().Rect()->SetSize(root.ToLocal(place->Max()) - root.ToLocal(place->Min()));
    }
    Draw(place->Centre(), goal ? root.ToLocal(goal->Centre()) - from : Vec2());
}

void AdditionalItem::Draw(Vec2 from, Vec2 way) {
    constexpr float Press = 16;
    const float time = static_cast<float>(std::fmod(engine::Time::Now() - began, Period));
    const bool hasWay = way != Vec2();
    if (hand) {
        // From where there is room.
        const Vec2 screen = engine::Display::Size();
        const float sideways = from.x > screen.x * 0.85f ? -1.f : 1.f;
        const float upright = from.y < screen.y * 0.2f ? -1.f : 1.f;
        const float pressed =
            Press * std::abs(std::sin(time / Period * 2 * std::numbers::pi_v<float>));
        hand->SetScale({sideways, upright, 1});
        hand->SetPosition(hasWay ? way * PartOfWay(time) : Vec2(sideways, -upright) * pressed);
    }
    if (arrow) {
        arrow->SetActive(hasWay);
        arrow->SetPosition(way / 2);
        arrow->SetAngles({0, 0, std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>});
    }
}

}  // namespace ui
