#include "audio/AudioManager.h"
#include "core/util/InvokeHelper.h"
#include "engine/data/Assets.h"
#include "story/graph/ActionNode.h"

namespace story {

static std::string FaultOfSound(const std::string& container, const std::string& clip) {
    const std::string file = "audio:" + container;
    auto* sounds =
        engine::Assets::Has(file) ? engine::Assets::Get<audio::AudioDataBase>(file) : nullptr;
    return !sounds || sounds->GetAudioData(clip)
               ? ""
               : engine::Format("{0}.asset has no sound \"{1}\"", container, clip);
}

// A sound of the scene. Who skips the scene doesn't hear it.
class AudioClipNode : public InstantNode {
    REFLECTED(InstantNode)

    std::string containerName;
    std::string clipName;
    float delay = 0;

    void Apply() override {
        if (delay > 0) {
            core::InvokeHelper::Invoke(
                [container = containerName, clip = clipName] {
                    audio::AudioManager::PlaySceneSound(container, clip);
                },
                delay);
        } else {
            audio::AudioManager::PlaySceneSound(containerName, clipName);
        }
    }

    std::string Fault() const { return FaultOfSound(containerName, clipName); }

protected:
    Skipped WhenSkipped() const override { return Skipped::Passes; }
};

FIELDS(AudioClipNode, containerName, clipName, delay)

// What is heard all the time.
class AmbientNode : public InstantNode {
    REFLECTED(InstantNode)

    enum class ActionName { Stop, Play, Switch };

    ActionName action = ActionName::Stop;
    std::string containerName;
    std::string clipName;

    void Apply() override {
        audio::AudioManager* sounds = audio::AudioManager::Instance();
        if (!sounds || !sounds->ambientPlayers) {
            return;
        }
        switch (action) {
            case ActionName::Stop:
                return sounds->ambientPlayers->StopAmbient();
            case ActionName::Play:
                return sounds->ambientPlayers->PlayAmbient();
            case ActionName::Switch:
                return sounds->ambientPlayers->SwitchAmbientClip(containerName, clipName);
        }
    }

protected:
    Skipped WhenSkipped() const override { return Skipped::Passes; }
};

NAMES(AmbientNode::ActionName, Stop, Play, Switch)
FIELDS(AmbientNode, action, containerName, clipName)

}  // namespace story
