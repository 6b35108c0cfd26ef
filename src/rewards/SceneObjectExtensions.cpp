#include "rewards/SceneObjectExtensions.h"

#include "game/products/BoosterSource.h"
#include "game/products/CurrencySource.h"
#include "ui/anim/SimpleBezierPath.h"
#include "ui/screen/IGameScreen.h"

namespace rewards {

using engine::PathKind;
using engine::SceneObject;
using engine::Tween;
using engine::Vec3;

// Where the arc bends, as a part of the sum of both ends: near their middle, and high above it on
// the way down.
constexpr float NearMiddle = 0.42545176f;
constexpr float HighAbove = 1 + NearMiddle;

Tween SceneObjectExtensions::FlyToPoint(SceneObject& flying, const SceneObject& start,
                                        const SceneObject& end, float duration, PathKind pathType) {
    Vec3 from = start.WorldPosition();
    Vec3 to = end.WorldPosition();
    const float height = from.y > to.y ? HighAbove : NearMiddle;
    const Vec3 between((from.x + to.x) * NearMiddle, (from.y + to.y) * height, to.z);
    return Tween::MoveAlongInWorld(flying, {from, between, to}, pathType, duration);
}

constexpr int BezierFlightPoints = 100;

Tween SceneObjectExtensions::FlyToPointBezier(engine::Moved flying, Vec3 p0, Vec3 p1, Vec3 p2,
                                              float duration, PathKind pathType) {
    std::vector<Vec3> points(BezierFlightPoints);
    ui::SimpleBezierPath::GetPath(p0, p1, p2, points);
    return Tween::MoveAlongInWorld(flying, std::move(points), pathType, duration);
}

Tween SceneObjectExtensions::FlyToPointBezier(engine::Moved flying, Vec3 p0, Vec3 p1, Vec3 p2,
                                              Vec3 p3, float duration, PathKind pathType) {
    std::vector<Vec3> points(BezierFlightPoints);
    ui::SimpleBezierPath::GetPath(p0, p1, p2, p3, points);
    return Tween::MoveAlongInWorld(flying, std::move(points), pathType, duration);
}

// --- where rewards fly to

engine::SceneObject* SceneObjectExtensions::GetItemOnGameUI(core::SoftCurrencyType currency) {
    ui::IGameScreen* park = ui::IGameScreen::Find();
    return park ? &park->CounterOf(currency) : nullptr;
}

engine::SceneObject* SceneObjectExtensions::GetItemOnGameUI() {
    ui::IGameScreen* park = ui::IGameScreen::Find();
    return park ? &park->CounterOfLives() : nullptr;
}

engine::SceneObject* SceneObjectExtensions::GetItemOnGameUI(core::BoosterType) {
    ui::IGameScreen* park = ui::IGameScreen::Find();
    return park ? &park->LevelButton() : nullptr;
}

engine::SceneObject* SceneObjectExtensions::GetItemOnGameUIByProductSource(
    const game::ProductSource* source) {
    if (auto* currency = dynamic_cast<const game::CurrencySource*>(source)) {
        return GetItemOnGameUI(currency->CurrencyType());
    }
    if (auto* booster = dynamic_cast<const game::BoosterSource*>(source)) {
        return GetItemOnGameUI(booster->BoosterType());
    }
    return GetItemOnGameUI();
}

}  // namespace rewards
