#include "match3/board/BoardArt.h"

#include "engine/draw/Renderer.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/SceneObject.h"

namespace match3 {

void BoardArt::Show(const engine::Component& who, std::string_view picture, std::string_view part) {
    engine::SceneObject* art = who.Object().Child(part);
    if (auto* sprite = art ? art->Get<engine::SpriteRenderer>() : nullptr) {
        sprite->picture = std::string(picture);
        art->SetActive(!picture.empty());
    }
}

void BoardArt::ShowLevel(const engine::Component& who,
                         const std::vector<engine::PictureName>& pictures, int level,
                         std::string_view part) {
    bool has = level > 0 && level <= static_cast<int>(pictures.size());
    Show(who, has ? std::string_view(pictures[level - 1]) : "", part);
}

void BoardArt::SetVisible(const engine::Component& who, bool visible, std::string_view part) {
    if (engine::SceneObject* art = who.Object().Child(part)) {
        art->SetActive(visible);
    }
}

void BoardArt::SetScale(const engine::Component& who, float scale, std::string_view part) {
    if (engine::SceneObject* art = who.Object().Child(part)) {
        art->SetScale({scale, scale, 1});
    }
}

void BoardArt::Turn(const engine::Component& who, float degrees, std::string_view part) {
    if (engine::SceneObject* art = who.Object().Child(part)) {
        art->SetAngles({0, 0, degrees});
    }
}

void BoardArt::MoveTo(const engine::Component& who, engine::Vec2 place, std::string_view part) {
    if (engine::SceneObject* art = who.Object().Child(part)) {
        art->SetPosition(place);
    }
}

void BoardArt::Fill(const engine::Component& who, float filled, std::string_view part) {
    engine::SceneObject* art = who.Object().Child(part);
    if (auto* liquid = art ? art->Get<engine::SpriteRenderer>() : nullptr) {
        liquid->material.SetNumber("_Filled", filled);
    }
}

void BoardArt::Raise(const engine::Component& who, int orders) {
    if (engine::SceneObject* art = who.Object().Child("art")) {
        for (auto* picture : art->FindAll<engine::Renderer>(engine::Inactive::Include)) {
            picture->order += orders;
        }
    }
}

}  // namespace match3
