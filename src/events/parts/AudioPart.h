#pragma once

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
    void PlayEventMusic() const;    // in place of the park's
    void PlayDefaultMusic() const;  // what was there before

    void OnInit() override;

private:
    engine::SoundName defaultMusic;
};

}  // namespace events
