#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/PictureName.h"
#include "engine/scene/Component.h"

namespace match3 {

// What a thing on the board is drawn with: the child "art" of its row in Pieces.scene, or one below
// that ("art/lid"). Where nobody looks there is none, and all of this does nothing.
struct BoardArt {
    // "": nothing is seen of it.
    static void Show(const engine::Component& who, std::string_view picture,
                     std::string_view part = "art");
    // The picture for a level: the first is for 1. A level beyond them shows nothing.
    static void ShowLevel(const engine::Component& who,
                          const std::vector<engine::PictureName>& pictures, int level,
                          std::string_view part = "art");
    static void SetVisible(const engine::Component& who, bool visible,
                           std::string_view part = "art");
    static void SetScale(const engine::Component& who, float scale, std::string_view part = "art");
    static void Turn(const engine::Component& who, float degrees, std::string_view part = "art");
    static void MoveTo(const engine::Component& who, engine::Vec2 place, std::string_view part);
    // Up to which part of its height a picture is seen. Its row says "material liquid".
    static void Fill(const engine::Component& who, float filled, std::string_view part);

    // Draws all of it so much later.
    static void Raise(const engine::Component& who, int orders);
};

}  // namespace match3
