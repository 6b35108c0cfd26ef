#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Routine.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/SoundName.h"
#include "levelscreen/view/BoardSounds.h"
#include "match3/events/Handlers.h"

namespace levelscreen {

// The music and the sounds of a level. All of it does nothing where there is none.
class AudioAssistant : public engine::Component,
                       public match3::ICollapseGroupEventHandler,
                       public match3::IMovesHandler {
    REFLECTED(engine::Component)

    engine::Ref<BoardSounds> audioData;
    engine::SoundName menuMusic;                // without the park's own
    std::vector<engine::SoundName> fieldMusic;  // one by chance for each level

    // A sound of the table. What is asked for several times at once is heard once.
    static void Shot(std::string_view name, float delay = 0);
    static void ShotForced(std::string_view name, float delay);  // in any case
    // The music is silent meanwhile.
    static void ShotWithFadeMusic(std::string_view name, float muteSpeed, float unmuteSpeed,
                                  float unmuteDelay);
    // In seconds: how long it stays silent, and how long it takes to go and to come back.
    static void FadeMusic(float muteDuration, float muteSpeed, float unmuteSpeed,
                          float unmuteDelay);

    static void PlayMusic(std::string_view track);  // "Menu" or "Field"
    static void SwitchSound(bool enable);
    static void SwitchMusic(bool enable);

    // The matches of one move, each a little higher.
    void MovesChanged(int previous, int now) override;
    void OnCollapseGroup(const std::vector<match3::Chip*>&) override { ++matches; }

    void WhenCreated() override;
    void WhenDestroyed() override;

private:
    enum class Twice { No, Yes };
    const engine::Sound* Play(std::string_view name, float delay, Twice twice);
    int SemitonesHigher(const AudioClipInform& inform);
    std::string TuneOf(std::string_view track) const;
    void PlayTune();
    engine::Routine FadeMusicRoutine(float silence, float muteSpeed, float unmuteSpeed);

    static inline engine::Ref<AudioAssistant> main;
    std::string tune;
    engine::Voice music;
    engine::RoutineHandle fading;
    std::vector<std::string> mixBuffer;
    std::int64_t mixBufferNumber = 0;
    int matches = 0;

    struct Row {
        double last = 0;
        int length = 0;
    };
    std::map<std::string, Row> rows;  // of a sound, closely one after another
    bool soundOn = true;
    bool musicOn = true;
};

}  // namespace levelscreen
