#pragma once

#include <string>
#include <vector>

#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/SceneObject.h"
#include "park/buildings/BuildingGameObject.h"
#include "park/buildings/skins/BuildingSkinComponent.h"

namespace flow {

// A piece of the park's scene, and which of its pictures come from which bundle.
class LocationAssetPart : public engine::Component {
    REFLECTED(engine::Component)

    struct LocationSprites {
        REFLECTED()
        std::string spritePath;  // the picture's name in the atlas
        engine::Refs<engine::SpriteRenderer> spriteRenderers;
    };
    struct LocationSpritesAtlas {
        REFLECTED()
        std::string spriteAtlasName;
        std::vector<LocationSprites> assets;
    };
    struct LocationPart {
        REFLECTED()
        std::string bundleName;  // that of the large pictures
        std::vector<LocationSpritesAtlas> atlases;
    };

    std::vector<LocationPart> locationParts;
    bool autoStart = true;  // told to the LocationAssetManager by itself
    engine::Refs<park::BuildingGameObject> buildings;
    engine::Refs<park::BuildingSkinComponent> linkSkins;  // looks of buildings of other parts

    void LinkBuildings();  // once: hands each to its model
    void LinkSkins();      // once, when all buildings are linked

    void WhenStarted() override;

private:
    void OnStart();

    bool buildingsLinked = false;
    bool skinsLinked = false;
};

}  // namespace flow
