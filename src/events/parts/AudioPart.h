#pragma once

#include <optional>
#include <string>

#include "engine/sound/SoundName.h"
#include "events/BaseEventPart.h"

namespace events {

// The music and the sounds of an event. Its windows decide when to play them.
class AudioPart : public EventPart {
    REFLECTED(EventPart)

    std::string containerName;  // its file in the bundle "audio"
    std::string eventMusic;     // what that file calls it

    void PlaySFX(const std::string& clipName) const;
    void PlayEventMusic();    // in place of the park's
    void PlayDefaultMusic();  // what was there before

    void OnInit() override {}
    void EndEvent() override { PlayDefaultMusic(); }
    void OnReset() override { PlayDefaultMusic(); }

private:
    std::optional<engine::SoundName> defaultMusic;  // while that of the event plays
};

}  // namespace events
