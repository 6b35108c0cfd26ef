/*
 * Plays a level's sounds and its music through one component, which the static calls reach by way
 * of main. Sounds go through Play, which looks them up, drops repeats asked for close together and
 * sets the pitch from matches or rows. PlayMusic chooses a tune and remembers it, and PlayTune
 * starts or silences it, so that switching the music off and on makes no new choice. FadeMusic
 * silences the music for a while and brings it back.
 */
#include "levelscreen/view/AudioAssistant.h"

#include <algorithm>

#include "audio/AudioManager.h"
#include "core/util/UIConstants.h"
#include "engine/base/Random.h"
#include "engine/scene/Time.h"
#include "engine/sound/SoundLibrary.h"
#include "match3/board/Constants.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"

namespace levelscreen {

using match3::Constants;

FIELDS(AudioAssistant, audioData, menuMusic, fieldMusic)

void AudioAssistant::WhenCreated() {
    // Has to come before PlayMusic, which does nothing while main is empty.
    main = this;
    match3::EventManager::AddHandler(this);
    PlayMusic(Constants::MENU_MUSIC_SOUND);  // until a level begins
}

void AudioAssistant::WhenDestroyed() {
    constexpr float UntilTheParkTakesOver = 1;
    music.Stop(UntilTheParkTakesOver);
}

// --- sounds

void AudioAssistant::Shot(std::string_view name, float delay) {
    if (main) {
        main->Play(name, delay, Twice::No);
    }
}

void AudioAssistant::ShotForced(std::string_view name, float delay) {
    if (main) {
        main->Play(name, delay, Twice::Yes);
    }
}

void AudioAssistant::ShotWithFadeMusic(std::string_view name, float muteSpeed, float unmuteSpeed,
                                       float unmuteDelay) {
    const engine::Sound* sound = main ? main->Play(name, 0, Twice::No) : nullptr;
    // A sound that is unknown, switched off or just played gives null, and then the music isn't
    // faded for it.
    if (sound) {
        FadeMusic(sound->length, muteSpeed, unmuteSpeed, unmuteDelay);
    }
}

const engine::Sound* AudioAssistant::Play(std::string_view name, float delay, Twice twice) {
    constexpr double MixBufferClearDelay = 0.05;
    const AudioClipInform* inform = audioData ? audioData->Find(name) : nullptr;
    if (!soundOn || !inform) {
        return nullptr;
    }
    // Time is cut into slices of 0.05 seconds, and the buffer holds the names asked for in the
    // current one. If a slice were 3 steps, steps 6 to 8 would share number 2 and step 9 would
    // clear the buffer. Two calls on either side of such a border are both heard.
    std::int64_t number = engine::Time::Step() / engine::Time::StepsFor(MixBufferClearDelay);
    if (std::exchange(mixBufferNumber, number) != number) {
        mixBuffer.clear();
    }
    if (twice == Twice::No && std::ranges::count(mixBuffer, name)) {
        return nullptr;
    }
    // Forced sounds are entered too, so a plain Shot of the same name in this slice is dropped
    // after one.
    mixBuffer.emplace_back(name);
    const engine::Sound* sound = inform->Choose();
    // SemitonesHigher also lengthens the row, so it is called only for a sound that really plays;
    // dropped repeats don't climb.
    engine::Mixer::Play(
        sound, {.volume = inform->volume, .semitones = SemitonesHigher(*inform), .delay = delay});
    return sound;
}

void AudioAssistant::MovesChanged(int previous, int now) {
    constexpr int Few = core::UIConstants::MOVE_ALERT_LIMIT;
    const match3::LevelLogic* level = match3::SessionAssistant::Logic();
    matches = 0;
    // Only the step across the limit sounds, not each move below it. Moves added later that lift
    // the count above it let the warning sound again.
    if (previous > Few && now <= Few && !(level && level->IsFinished())) {
        Shot("MovesRunShort");
    }
}

// A long row climbs the stairs and comes down again, rather than to stay on the highest.
static int StairOf(int numberInRow) {
    constexpr int Highest = 8;
    // The stairs repeat every 14 sounds: 1 to 8 climb, 9 gives 7, 14 gives 2, and 15 is back at 1.
    // The number must be at least 1.
    const int place = (numberInRow - 1) % (2 * Highest - 2) + 1;
    return place <= Highest ? place : 2 * Highest - place;
}

int AudioAssistant::SemitonesHigher(const AudioClipInform& inform) {
    constexpr double LongestPause = 0.6;
    if (inform.rises == Rises::InARow) {
        const double now = engine::Time::Now();
        Row& row = rows[inform.name];
        // Worked out before the row is overwritten, as it needs the time of the sound before. A
        // pause of 0.6 seconds or more starts again at 1.
        const bool follows = row.length > 0 && now - row.last < LongestPause;
        row = {now, follows ? row.length + 1 : 1};
        return engine::CascadeSemitones(StairOf(row.length));
    }
    return inform.rises == Rises::WithMatches ? engine::CascadeSemitones(matches) : 0;
}

void AudioAssistant::SwitchSound(bool enable) {
    if (main) {
        main->soundOn = enable;
    }
}

// --- music

std::string AudioAssistant::TuneOf(std::string_view track) const {
    if (track == Constants::FIELD_MUSIC_SOUND && !fieldMusic.empty()) {
        return engine::Random::Decoration().Pick(fieldMusic);
    }
    if (track != Constants::MENU_MUSIC_SOUND) {
        return "";
    }
    const audio::AudioManager* park = audio::AudioManager::Instance();
    // The park's own tune goes first; menuMusic fills in without a park or when its clip is empty.
    return park && !park->gameMusic->clip.empty() ? park->gameMusic->clip : menuMusic;
}

void AudioAssistant::PlayMusic(std::string_view track) {
    if (main) {
        main->tune = main->TuneOf(track);
        main->PlayTune();
    }
}

void AudioAssistant::SwitchMusic(bool enable) {
    // An unchanged setting is passed over, else the tune would start from its beginning again.
    if (main && main->musicOn != enable) {
        main->musicOn = enable;
        main->PlayTune();
    }
}

void AudioAssistant::PlayTune() {
    music = engine::Mixer::PlayTune(musicOn ? engine::SoundLibrary::Find(tune) : nullptr);
    if (fading.IsRunning()) {
        music.SetVolume(0);  // it is heard when the other would have come back
    }
}

// A later call takes over from the one before, so the music always comes back.
void AudioAssistant::FadeMusic(float muteDuration, float muteSpeed, float unmuteSpeed,
                               float unmuteDelay) {
    if (main && main->musicOn) {
        main->fading.Stop();
        main->fading =
            main->FadeMusicRoutine(muteDuration + unmuteDelay, muteSpeed, unmuteSpeed).Start();
    }
}

engine::Routine AudioAssistant::FadeMusicRoutine(float silence, float muteSpeed,
                                                 float unmuteSpeed) {
    music.FadeTo(0, muteSpeed);
    // FadeTo isn't awaited, so the wait covers the fade and then the silence: 0.5 to fade and a
    // sound of 2 seconds bring the music back after 2.5. A negative silence counts as 0, so the
    // fade can still finish.
    co_await engine::Seconds(muteSpeed + std::max(silence, 0.f));
    // The voice is read only now, so a tune that PlayTune started silently in the meantime is the
    // one that rises.
    music.FadeTo(1, unmuteSpeed);
}

}  // namespace levelscreen
