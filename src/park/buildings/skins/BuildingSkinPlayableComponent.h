#pragma once

#include "assets/AssetBundleObject.h"
#include "engine/motion/Clip.h"
#include "engine/motion/ClipPlayer.h"
#include "park/buildings/skins/BuildingSkinComponent.h"

namespace park {

// A look that comes and goes with clips:
//
//     work: SpriteRenderer gate-work
//       + BuildingSkinPlayableComponent
//         multipleClipData
//           - Progress, clipData Rise park clips/Buildings, leaveData Cover park clips/Buildings
//
// The first word of a clip's place is its name in that file.
class BuildingSkinPlayableComponent : public BuildingSkinComponent {
    REFLECTED(BuildingSkinComponent)

    struct MultipleClipData {
        REFLECTED()
        BuildingTransitionAnimationType transitionType{BuildingTransitionType::None};
        assets::AssetBundleAnimationClip clipData;
        assets::AssetBundleAnimationClip leaveData;  // in its place when the look goes

        bool ShouldPlay(BuildingTransitionType transition) const {
            return HasFlag(transitionType, transition);
        }
    };
    struct AnimationEvent {
        REFLECTED()
        std::string name;
        engine::Event<> m_event;
    };

    bool onlyActivate = false;              // it never leaves by itself,
    bool forceDisable = false;              // or does so at once
    bool doNotPlayAnimWhenDisable = false;  // hidden at once, it only comes back at once
    assets::AssetBundleAnimationClip clipData;
    std::vector<MultipleClipData> multipleClipData;
    std::vector<AnimationEvent> events;  // what clips call

    void ForceSetSkin(bool value) override;
    void SetSkin(bool value, BuildingTransitionType transition) override;
    void OnComplete() override;

    void Event(const std::string& name);

private:
    float Play(const assets::AssetBundleAnimationClip& clip);

    bool m_Value = false;
    int changes = 0;  // an older one must not end a newer one
    engine::Ref<engine::ClipPlayer> m_Animator;
    std::string played;  // the last clip, which ends as the look stands at rest
};

}  // namespace park
