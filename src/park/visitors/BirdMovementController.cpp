#include "park/visitors/BirdMovementController.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/scene/Time.h"
#include "park/Ground.h"
#include "park/characters/Characters.h"
#include "park/characters/MainCharacterAI.h"

namespace park {

using engine::Vec3;

FIELDS(BirdMovementController, deltaAngle, stretchX, stretchZ, shyness)

void BirdMovementController::WhenCreated() {
    MovementController::WhenCreated();
    shadow = Object().Find<CharacterShadow>();
}

void BirdMovementController::EachStep() {
    MovementController::EachStep();
    if (shadow) {  // it stays on the ground
        shadow->Object().SetPosition({0, -Character().GetPosition().y * Ground::Points, 0});
    }
    if (!IsMoving && IsSomebodyNear()) {
        Character().CharacterAI->BreakStage();
    }
}

bool BirdMovementController::IsSomebodyNear() const {
    return shyness > 0 && std::ranges::any_of(Characters::GetAllCharacters(), [this](auto* other) {
               return other->MovementController && other->MovementController->IsMoving &&
                      Distance(other->GetPosition(), Character().GetPosition()) < shyness;
           });
}

void BirdMovementController::MakePathSmooth() {
    std::vector<Waypoint> smooth;
    for (std::size_t i = 0; i + 1 < Path.size(); ++i) {
        Vec3 from = Path[i].position;
        Vec3 to = Path[i + 1].position;
        smooth.push_back(Path[i]);
        constexpr float Pi = std::numbers::pi_v<float>;
        const float first = deltaAngle * Pi * Distance(from, to);
        for (float angle = first; angle > 0; angle -= deltaAngle) {
            smooth.push_back({{to.x + angle * stretchX * std::cos(angle) / Pi,
                               std::lerp(to.y, from.y, angle / first),
                               to.z + angle * stretchZ * std::sin(angle) / Pi}});
        }
    }
    if (!Path.empty()) {
        smooth.push_back(Path.back());
    }
    Path = std::move(smooth);
}

void BirdMovementController::MoveMethod() {
    constexpr float Near = 0.15f;
    IsMoving = true;
    Vec3 place = Character().GetPosition();
    Vec3 way = Path.front().position - place;
    float far = way.Length();
    float step = Speed() * engine::Time::Delta();
    if (way.x != 0 || way.z != 0) {
        TurnTo(way);
    }
    Character().SetPosition(step >= far ? Path.front().position : place + way * (step / far));
    if (step >= far || (far < Near && Path.size() > 1)) {
        Path.erase(Path.begin());
    }
}

}  // namespace park
