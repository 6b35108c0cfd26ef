#include "park/buildings/skins/BuildingSkinPlayableComponent.h"

#include "core/util/InvokeHelper.h"
#include "engine/base/FindIn.h"
#include "engine/base/Log.h"

namespace park {

FIELDS(BuildingSkinPlayableComponent::MultipleClipData, transitionType, clipData, leaveData)
FIELDS(BuildingSkinPlayableComponent::AnimationEvent, name, m_event)
FIELDS(BuildingSkinPlayableComponent, onlyActivate, forceDisable, doNotPlayAnimWhenDisable,
       clipData, multipleClipData, events)
METHODS(BuildingSkinPlayableComponent, Event)

void BuildingSkinPlayableComponent::ForceSetSkin(bool value) {
    m_Value = value;
    ++changes;
    BuildingSkinComponent::ForceSetSkin(value);
}

void BuildingSkinPlayableComponent::SetSkin(bool value, BuildingTransitionType transition) {
    if (!value && onlyActivate) {
        if (forceDisable) {
            m_Value = false;
            Object().SetActive(false);
        }
        return;
    }
    if (!m_Value && doNotPlayAnimWhenDisable) {
        return;
    }
    const bool comesOrGoes = m_Value || value;
    m_Value = value;
    const int change = ++changes;
    if (!comesOrGoes) {
        return OnComplete();
    }
    Object().SetActive(true);
    float seconds = 0;
    if (HasFlag(transitionType, transition) && !clipData.name.empty()) {
        seconds = Play(clipData);
    }
    for (const MultipleClipData& data : multipleClipData) {
        if (data.ShouldPlay(transition)) {
            const bool leaves = !value && !data.leaveData.name.empty();
            seconds = std::max(seconds, Play(leaves ? data.leaveData : data.clipData));
        }
    }
    if (seconds == 0) {
        return OnComplete();
    }
    // The park may be switched off meanwhile, as by a level: the look must be right all the same.
    core::InvokeHelper::Invoke(
        [self = engine::Ref(this), change] {
            if (self && self->changes == change) {
                self->OnComplete();
            }
        },
        seconds);
}

float BuildingSkinPlayableComponent::Play(const assets::AssetBundleAnimationClip& clip) {
    engine::Clips* clips = clip.GetSource();
    std::shared_ptr<const engine::Clip> found = clips ? clips->Find(clip.name) : nullptr;
    if (!found) {
        engine::Log::Warning("Source null, {0}", Object().Name());
        return 0;
    }
    if (!m_Animator) {
        m_Animator = &Object().GetOrAdd<engine::ClipPlayer>();
    }
    m_Animator->Replace(clip.name, found);
    played = clip.name;
    return m_Animator->Play(clip.name);
}

void BuildingSkinPlayableComponent::OnComplete() {
    if (m_Animator) {
        m_Animator->Show(played, m_Animator->Length(played));
    }
    Object().SetActive(m_Value);
}

void BuildingSkinPlayableComponent::Event(const std::string& name) {
    if (AnimationEvent* event = engine::FindIn(events, name, &AnimationEvent::name)) {
        event->m_event();
    }
}

}  // namespace park
