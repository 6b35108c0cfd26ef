/*
 * Staggers clips of one name over several collections, which come either from a nested search or
 * from the direct children, in the order found.
 */
#include "ui/spare/UITweenClipDelayHelper.h"

namespace ui {

using engine::TweenClip;
using engine::TweenClips;

FIELDS(UITweenClipDelayHelper, delay, firstDelay, nestedSearch, playOnEnable, id)
METHODS(UITweenClipDelayHelper, PlayAnimation)

void UITweenClipDelayHelper::WhenEnabled() {
    if (playOnEnable) {
        PlayAnimation(id);
    }
}

void UITweenClipDelayHelper::PlayAnimation(const std::string& wanted) {
    float due = firstDelay;
    for (TweenClips* collection : FindCollections()) {
        bool waited = true;
        for (TweenClip* clip : collection->Find(wanted)) {
            if (clip->ownDelay) {
                waited = false;
            } else {
                clip->delay = due;
            }
            clip->Play(collection->Object());
        }
        // With firstDelay 0.5 and delay 0.2, three collections get 0.5, 0.7 and 0.9. If the second
        // has a clip with its own delay, it takes no turn and the third gets 0.7. A collection
        // without the name still takes one.
        due += waited ? delay : 0;
    }
}

std::vector<TweenClips*> UITweenClipDelayHelper::FindCollections() const {
    if (nestedSearch) {
        return Object().FindAll<TweenClips>();
    }
    std::vector<TweenClips*> found;
    for (auto& child : Object().Children()) {
        if (TweenClips* clips = child->Get<TweenClips>()) {
            found.push_back(clips);
        }
    }
    return found;
}

}  // namespace ui
