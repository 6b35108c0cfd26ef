#pragma once

#include "engine/scene/Component.h"
#include "match3/board/Show.h"

namespace engine {
class ClipPlayer;
}  // namespace engine

namespace levelscreen {

// Lets everything be seen and heard that the rules ask for. Sounds go through an AudioAssistant,
// effects through the PoolManager beside it. AroundBoard.cpp tells the HUD, the camera and the
// tutorials, each if it is there.
class BoardShow : public engine::Component, public match3::Show {
    REFLECTED(engine::Component)

    void WhenCreated() override { Begin(); }

protected:
    void ShowSound(std::string_view name, float delay) override;
    void ShowEffect(std::string_view name, engine::Vec3 place, float angle) override;
    void ShowLightning(const engine::Component& from, const engine::Component& to) override;
    void ShowClip(const engine::Component& who, std::string_view name, When when) override;
    void ShowStop(const engine::Component& who) override;
    void ShowFlight(const engine::Component& who, engine::Vec3 place, float seconds) override;
    void ShowFly(std::string_view name, engine::Vec3 from, engine::Vec3 to, float seconds) override;
    void ShowNumber(const engine::Component& who, int number) override;
    engine::Routine ShowBoardGone(float speed) override;

    void Follow(Turn turn) override;
    void ShowPanel(Part part, int goal) override;
    void ShowMoreMoves(int count) override;
    std::optional<engine::Vec3> SeenPlace(Part part, int goal) const override;
    void ShowBooster(core::BoosterType type, Waits waits) override;
    bool Teaches() const override;
};

}  // namespace levelscreen
