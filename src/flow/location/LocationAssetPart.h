#pragma once

#include <string>
#include <vector>

#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/SceneObject.h"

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
    // Awaits BuildingGameObject: the list `buildings`, and LinkBuildings(), which once hands each
    // to the model of its name.
    // Awaits BuildingSkinComponent: the list `linkSkins`, and LinkSkins(), which once adds each to
    // the smart building of its name.

    void WhenStarted() override;

private:
    void OnStart();
};

}  // namespace flow
