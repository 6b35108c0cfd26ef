#pragma once

#include <string>

#include "engine/base/Files.h"
#include "engine/canvas/Canvas.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/draw/Display.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "tests/TemporaryFolder.h"

namespace engine {

// A world with the game's pictures, styles and parts, where a unit of a canvas is a pixel.
class Easel {
protected:
    Easel() {
        Content::AddBundle(Content::DefaultRoot() / "shared");
        Content::AddBundle(folder.path);
        Pictures::AddFolder(Content::DefaultRoot() / "shared/art/ui");
    }

    // What a scene file with this text makes.
    SceneObject& Make(const std::string& text) {
        std::string name = "scene-" + std::to_string(++made);
        Files::Write(folder.path / (name + ".scene"), text);
        return Assets::Get<Template>(name)->Make();
    }

    const DrawList& Paint() {
        list.Clear();
        PaintWorld(world, list);
        return list;
    }

    TemporaryFolder folder;
    World world;
    DrawList list;
    int made = 0;
};

}  // namespace engine
