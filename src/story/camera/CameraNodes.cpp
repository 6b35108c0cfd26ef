#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "park/Ground.h"
#include "park/ParkNames.h"
#include "park/camera/CameraController.h"
#include "park/characters/Characters.h"
#include "story/graph/ActionNode.h"
#include "ui/screen/IGameScreen.h"

namespace story {

using engine::SceneObject;
using engine::Vec2;
using engine::Vec3;
using park::CameraController;

// Meanwhile the player can't move the camera. A scene that is skipped leaves that to its curtain.
class LeadCameraNode : public WaitNode {
    REFLECTED(WaitNode)

    void Start() override {
        ActionNode::Start();
        if (CameraController* camera = CameraController::Instance()) {
            camera->IsFreezed = true;
            Lead(*camera);
        }
    }
    void Finish() override {
        ActionNode::Finish();
        if (CameraController* camera = CameraController::Instance()) {
            camera->IsFreezed = false;
            camera->ForceZoom = false;
            camera->ResetSpeed();
            Leave(*camera);
        }
    }
    bool IsOver() override {
        const CameraController* camera = CameraController::Instance();
        return !camera || IsThere(*camera);
    }

protected:
    LeadCameraNode() = default;

    virtual void Lead(CameraController&) {}
    virtual bool IsThere(const CameraController& camera) const {
        return !camera.IsMovingToTarget();
    }
    virtual void Leave(CameraController&) {}

    static SceneObject* FindCharacter(const std::string& name) {
        park::BaseCharacter* character = park::Characters::GetCharacterByName(name);
        return character ? &character->Object() : nullptr;
    }
};

// Shows a place, or somebody, with whom it stays until something else leads it away.
class CameraNode : public LeadCameraNode {
    REFLECTED(LeadCameraNode)

    float x = 0;  // on the ground
    float y = 0;
    park::PersonName CharacterToFollow;
    std::string ObjectToFollow;
    bool DetachCamera = false;  // it doesn't stay
    float Speed = 1;

    Vec3 Target() const { return {x, 0, y}; }

protected:
    void Lead(CameraController& camera) override {
        if (CharacterToFollow.empty() && ObjectToFollow.empty()) {
            camera.MoveCameraByQuestTargetPosition(Target(), Speed);
            return;
        }
        SceneObject* followed = CharacterToFollow.empty() ? FindThing(ObjectToFollow)
                                                          : FindCharacter(CharacterToFollow);
        if (followed) {
            camera.SetTargetTransform(*followed, camera.defaultLerpValue * Speed);
        }
    }
    void Leave(CameraController& camera) override {
        if (DetachCamera) {
            camera.ResetTargetTransform();
        }
    }

private:
    // What is far out of sight may rest, and is switched on when the camera comes.
    static SceneObject* FindThing(const std::string& name) {
        SceneObject* thing = engine::World::Current().Find(name);
        return thing ? thing : engine::World::Current().Top().FindByName(name);
    }
};

// The blinds have met: nobody sees the way of the camera.
static bool IsDark() {
    const ui::IGameScreen* screen = ui::IGameScreen::Find();
    const ui::UIBlackoutScreen* blinds = screen ? screen->BlackoutScreen() : nullptr;
    return blinds && blinds->Object().IsActive() && blinds->topBlind->Rect()->AnchorMin().y < 0.5f;
}

// The same with another zoom. With somebody it stays, and the player still can't move it.
class CameraMoveWithZoomNode : public LeadCameraNode {
    REFLECTED(LeadCameraNode)

    float x = 0;
    float y = 0;
    float zoomValue = 0;
    float width = CameraController::WidthForTwo / park::Ground::Points;  // seen on any screen
    park::PersonName CharacterToFollow;

    Vec3 Target() const { return {x, 0, y}; }

protected:
    void Lead(CameraController& camera) override {
        camera.ForceZoom = true;
        character = FindCharacter(CharacterToFollow);
        Vec3 target =
            character ? park::Ground::FromPoints(character->WorldPosition().Flat()) : Target();
        IsDark() ? BeThere(camera, target) : GoThere(camera, target);
    }
    bool IsThere(const CameraController& camera) const override {
        return !camera.IsMovingToTarget() && !camera.IsZooming();
    }
    void Leave(CameraController& camera) override {
        if (character) {
            camera.IsFreezed = true;
            camera.SetTargetTransform(*character, camera.defaultLerpValue);
        }
    }

private:
    // The size comes first: how near the park's edge it may stand depends on it.
    void BeThere(CameraController& camera, Vec3 target) const {
        constexpr float AtOnce = 0.01f;
        camera.ZoomCameraImmediately(zoomValue);
        const float usual = std::exchange(camera.defaultQuestZoomDurationMultiplier, AtOnce);
        GoThere(camera, target);
        camera.defaultQuestZoomDurationMultiplier = usual;
    }

    void GoThere(CameraController& camera, Vec3 target) const {
        camera.QuestMoveWithZoom(target, zoomValue, park::Ground::Points * width);
    }

    engine::Ref<SceneObject> character;
};

class CameraZoomNode : public WaitNode {
    REFLECTED(WaitNode)

    float zoomValue = 0;  // 2 shows everything twice as large as 1
    bool immediately = false;

    void Start() override {
        ActionNode::Start();
        CameraController* camera = CameraController::Instance();
        if (camera && !immediately) {
            camera->ZoomCameraByQuest(zoomValue);
            return;
        }
        if (camera) {
            camera->ZoomCameraImmediately(zoomValue);
        }
        Finish();
    }
    bool IsOver() override {
        const CameraController* camera = CameraController::Instance();
        return !camera || !camera->IsZooming();
    }
};

class CameraRectNode : public InstantNode {
    REFLECTED(InstantNode)

    bool useLock = false;  // no: the camera may look beyond the park

    void Apply() override {
        if (CameraController* camera = CameraController::Instance()) {
            camera->LockCameraRect(useLock);
        }
    }
};

// Something heavy has fallen. The curves tell how far the view is from where it was, in points,
// from the beginning to the end of the duration; z makes it larger.
class CameraShakeNode : public LeadCameraNode {
    REFLECTED(LeadCameraNode)

    float duration = 1;
    engine::Curve x;
    engine::Curve y;
    engine::Curve z;

protected:
    class CameraShake : public park::ICameraMovement, public park::ICameraZoom {
    public:
        CameraShake(const CameraController& camera, const CameraShakeNode& node)
            : startPosition(camera.Place()),
              startSize(camera.MainCamera().halfHeight),
              x(node.x, node.duration),
              y(node.y, node.duration),
              z(node.z, node.duration) {}

        bool IsOver() const { return x.Progress() >= 1; }

        Vec2 Move(Vec2, Vec2) override {
            isAtRest = IsOver();
            return startPosition + Vec2(x.Now(), y.Now());
        }
        bool IsMoving(const CameraController&) const override { return !isAtRest; }
        float Zoom(float, float) override { return startSize + z.Now(); }

    private:
        Vec2 startPosition;
        float startSize;
        park::RunningCurve x, y, z;
        bool isAtRest = false;
    };

    void Lead(CameraController& camera) override {
        camera.ForceZoom = true;
        shake = std::make_shared<CameraShake>(camera, *this);
        camera.SetMoveWithZoom(shake);
    }
    bool IsThere(const CameraController&) const override { return shake->IsOver(); }

private:
    std::shared_ptr<CameraShake> shake;
};

FIELDS(LeadCameraNode)
FIELDS(CameraNode, x, y, CharacterToFollow, ObjectToFollow, DetachCamera, Speed)
FIELDS(CameraMoveWithZoomNode, x, y, zoomValue, width, CharacterToFollow)
FIELDS(CameraZoomNode, zoomValue, immediately)
FIELDS(CameraRectNode, useLock)
FIELDS(CameraShakeNode, duration, x, y, z)

}  // namespace story
