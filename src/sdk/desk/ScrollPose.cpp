/*
 * Plays the start clip when scrolling begins and the finish clip when it ends. Both methods do
 * nothing unless Has allows it. Play also refuses while either clip runs, so a caller that gets
 * false must ask again.
 */
#include "sdk/desk/ScrollPose.h"

#include "engine/canvas/Upright.h"
#include "engine/scene/SceneObject.h"
#include "sdk/support/SupportConstants.h"

namespace sdk {

constexpr const char* Start = SupportConstants::SCROLL_START_ANIMATION;
constexpr const char* Finish = SupportConstants::SCROLL_FINISH_ANIMATION;

ScrollPose::ScrollPose(const engine::Component& window)
    : player(window.Object().Need<engine::ClipPlayer>()) {}

bool ScrollPose::Has() const {
    // Only the start clip is looked for, so a player that has it needs the finish clip too.
    return player.Has(Start) && !engine::Upright::IsScreen();
}

bool ScrollPose::Play(bool isScrolled) const {
    if (!Has() || player.IsPlaying(Start) || player.IsPlaying(Finish)) {
        return false;
    }
    player.Play(isScrolled ? Start : Finish);
    return true;
}

void ScrollPose::Reset() const {
    if (Has()) {
        // Jumps to the last moment of the finish clip, the look at rest, without playing it.
        player.Show(Finish, player.Length(Finish));
    }
}

}  // namespace sdk
