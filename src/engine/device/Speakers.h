#pragma once

#include <AL/alc.h>

#include <chrono>
#include <cstdint>
#include <future>
#include <map>
#include <utility>
#include <vector>

#include "engine/sound/Mixer.h"

namespace engine {

// Makes heard what the mixer says. One at a time.
class Speakers {
public:
    enum class Output {
        SoundCard,  // opened beside the game, after its first frame; without one all stays silent
        Recording   // heard by Record() alone
    };

    // What goes wrong with the sound card is said by us alone. Call it before there are threads.
    static void HushLibraries();

    explicit Speakers(Output output = Output::SoundCard);
    ~Speakers();
    Speakers(const Speakers&) = delete;
    Speakers& operator=(const Speakers&) = delete;

    // Once a frame.
    void Update();

    // While the application sleeps.
    void Pause();
    void Resume();

    // What sounds during the next steps of the game.
    Samples Record(int steps = 1);

private:
    struct Card {
        ALCdevice* device = nullptr;
        ALCcontext* context = nullptr;
    };
    struct Channel {
        unsigned source = 0;
        std::uint32_t number = 0;  // the mixer's; 0: free
        float loudness = 0;
        bool loops = false;
    };

    static Card OpenSoundCard();
    static Card OpenRecording();
    static Card MakeContext(ALCdevice* device, std::vector<int> wishes);

    void Use(Card opened);
    void Close();
    void LookAfterCard();

    void Follow(Channel& channel);
    void Start(const PlayingSound& playing);
    void SetLoudness(Channel& channel, const PlayingSound& playing);
    unsigned BufferOf(const Sound& sound, int semitones);  // 0: it is still being made

    Output output;
    bool wanted;  // a card that isn't there yet, or no more
    Card card;
    std::future<Card> opening;
    bool cardLost = false;
    std::chrono::steady_clock::time_point nextTry;
    bool paused = false;

    std::vector<Channel> channels;
    std::map<std::pair<const Sound*, int>, unsigned> buffers;  // so many semitones higher
};

}  // namespace engine
