/*
 * Groups the sprites of a location by atlas and switches each group on or off as a whole,
 * depending on whether the camera sees its circle. WhenStarted builds the groups and one circle
 * for each, in the same order. That shared order is what lets the index reported by SightOfCircles
 * pick the right entry of targets on every late step.
 */
#include "flow/location/LocationAssetPart.h"
#include "park/culling/SightOfCircles.h"

namespace flow {

// All pictures of a part of the park that come from the same atlas are off while none of them can
// be seen, and give their memory back.
class CullingAtlasGroupExample : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<LocationAssetPart> location;

    void WhenStarted() override;
    void EachLateStep() override {
        sight.Look([this](int index, bool isSeen) { Show(targets[index], isSeen); });
    }
    // Brings all groups back, so that pictures hidden at this moment don't stay off once nothing
    // watches them.
    void WhenDestroyed() override {
        for (Sprites& pictures : targets) {
            Show(pictures, true);
        }
    }

private:
    using Sprites = engine::Refs<engine::SpriteRenderer>;

    static void Show(Sprites& pictures, bool isSeen);

    std::vector<Sprites> targets;  // one atlas each
    park::SightOfCircles sight;
};

FIELDS(CullingAtlasGroupExample, location)

void CullingAtlasGroupExample::WhenStarted() {
    std::vector<std::string> names;
    for (const LocationAssetPart::LocationPart& part : location->locationParts) {
        for (const LocationAssetPart::LocationSpritesAtlas& atlas : part.atlases) {
            auto known = std::ranges::find(names, atlas.spriteAtlasName);
            // Taken before push_back, which may invalidate the iterator. With names {a, b}, atlas
            // b gives 1; a new atlas c gives 2, the index of the group added just below. An atlas
            // used by several parts thus fills a single group.
            std::size_t number = known - names.begin();
            if (known == names.end()) {
                names.push_back(atlas.spriteAtlasName);
                targets.emplace_back();
            }
            for (const LocationAssetPart::LocationSprites& sprites : atlas.assets) {
                std::ranges::copy(sprites.spriteRenderers, std::back_inserter(targets[number]));
            }
        }
    }
    std::vector<park::Circle> circles;
    for (Sprites& pictures : targets) {
        std::vector<engine::SpriteRenderer*> all(pictures.begin(), pictures.end());
        circles.push_back(park::Circle::Around(all));
    }
    sight = park::SightOfCircles(engine::Camera::Main(), std::move(circles));
    // Gives every group its first state at once, without waiting for a late step.
    for (std::size_t i = 0; i < targets.size(); ++i) {
        Show(targets[i], sight.Sees(static_cast<int>(i)));
    }
}

void CullingAtlasGroupExample::Show(Sprites& pictures, bool isSeen) {
    for (engine::Ref<engine::SpriteRenderer>& picture : pictures) {
        picture->Object().SetActive(isSeen);
        // A renderer whose picture name isn't found is still switched, but has no image to unload.
        const engine::Picture* shown = engine::Pictures::Find(picture->picture);
        if (!isSeen && shown) {
            engine::ImageTable::Unload(shown->image);
        }
    }
}

}  // namespace flow
