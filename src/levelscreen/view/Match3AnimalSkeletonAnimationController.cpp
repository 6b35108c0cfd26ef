/*
 * Passes events of the match on to an animator as triggers and chooses the animal's picture by the
 * complexity of the level. It is registered for events only between being enabled and being
 * disabled. The picture is chosen on enabling and again when the HUD is shown; then the appearing
 * trigger follows, at once or after a delay. All triggers go through Play, which ignores empty
 * names.
 */
#include <algorithm>

#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "engine/canvas/Image.h"
#include "engine/motion/Animator.h"
#include "engine/scene/SceneObject.h"
#include "match3/events/Handlers.h"
#include "match3/levels/choice/LevelLoadController.h"

namespace levelscreen {

using match3::Slot;

// The animal beside the board is glad of what happens there. Its object has an animator; the fields
// name the triggers, and an empty one leaves the animal cold.
class Match3AnimalSkeletonAnimationController : public engine::Component,
                                                public match3::IMovesHandler,
                                                public match3::IBombDestroyHandler,
                                                public match3::IRocketDestroyHandler,
                                                public match3::IBoosterHandler,
                                                public match3::IRainbowHandler,
                                                public match3::IHudEventHandler {
    REFLECTED(engine::Component)

    std::string _appearingAnimation;
    std::string _destroyBombAnimation;
    std::string _destroyRocketAnimation;
    std::string _useBoosterAnimation;
    // Set off when a rainbow is activated.
    std::string _orangeActivationAnimation;
    // Set off only when the moves that are left equal steps, not at each change.
    std::string _movesChangedAnimation;
    // With 0 or less it appears as soon as the HUD is shown.
    float _appearingDelay = 0;  // seconds
    int steps = 5;              // moves that are left when it begins to worry
    engine::Ref<engine::Image> _skeletonGraphic;
    std::vector<engine::PictureName> _skinsArray;  // its pictures, by how hard a level is

    void WhenEnabled() override {
        match3::EventManager::AddHandler(this);
        Dress();
    }
    // Undoes the AddHandler of WhenEnabled; without it the manager would go on calling an animal
    // that is switched off.
    void WhenDisabled() override { match3::EventManager::RemoveHandler(this); }

    void MovesChanged(int, int now) override {
        // With steps at 5 this happens on the way from 6 to 5 and not again at 4. If moves are
        // added later, it happens once more when the count comes back to 5.
        if (now == steps) {
            Play(_movesChangedAnimation);
        }
    }
    using match3::IBombDestroyHandler::OnBomb;
    void OnBomb(int radius, const match3::IExplosion&, Slot*) override {
        // The radius is set before the trigger, so that the animator already has it when it
        // reacts. It is set even if the trigger has no name.
        Object().Need<engine::Animator>().SetFloat("bomb_radius", static_cast<float>(radius));
        Play(_destroyBombAnimation);
    }
    void OnRocket(Slot*) override { Play(_destroyRocketAnimation); }
    void UseBooster(core::BoosterType, int, Slot*) override { Play(_useBoosterAnimation); }
    void OnRainbowActivation(Slot*, const std::vector<Slot*>&) override {
        Play(_orangeActivationAnimation);
    }
    void ShowHUD() override {
        // There may have been no current level on enabling, in which case Dress changed nothing,
        // so the picture is chosen again before the animal appears.
        Dress();
        if (_appearingDelay > 0) {
            core::InvokeHelper::Invoke(
                engine::IfAlive(this, &Match3AnimalSkeletonAnimationController::Appear),
                _appearingDelay);
        } else {
            Appear();
        }
    }

private:
    // The last picture is that of all levels which are harder still.
    void Dress() {
        const settings::LevelBalance* level = match3::LevelLoadController::CurrLevelBalance();
        // Without a level or pictures the animal keeps the look it has. The check for an empty
        // list also keeps last from being -1, which would put the bounds of the clamp in the wrong
        // order.
        if (_skeletonGraphic && level && !_skinsArray.empty()) {
            int last = static_cast<int>(_skinsArray.size()) - 1;
            // With three pictures a complexity of 1 gives the second, 7 gives the third and a
            // negative one gives the first.
            _skeletonGraphic->picture = _skinsArray[std::clamp(level->complexity, 0, last)];
        }
    }
    void Appear() { Play(_appearingAnimation); }
    void Play(const std::string& trigger) {
        if (!trigger.empty()) {
            Object().Need<engine::Animator>().SetTrigger(trigger);
        }
    }
};

FIELDS(Match3AnimalSkeletonAnimationController, _appearingAnimation, _destroyBombAnimation,
       _destroyRocketAnimation, _useBoosterAnimation, _orangeActivationAnimation,
       _movesChangedAnimation, _appearingDelay, steps, _skeletonGraphic, _skinsArray)

}  // namespace levelscreen
