#include "story/people/SmallTalk.h"

#include <algorithm>
#include <map>

#include "engine/base/BeginAnew.h"
#include "engine/base/Random.h"
#include "engine/scene/Time.h"

namespace story {

namespace {

struct Voice {
    std::string last;
    std::map<std::string, double> said;  // when, by the game's time
};

std::map<std::string, Voice>& Voices() {
    static std::map<std::string, Voice> voices;
    return voices;
}

const engine::BeginAnew silence([] { Voices().clear(); });

Voice& VoiceOf(const std::string& key) {
    return Voices()[key.substr(0, key.find('.'))];
}

// Before that nobody would find it new.
constexpr double SecondsToForget = 11 * 60;

}  // namespace

const std::string& SmallTalk::Freshest(const std::vector<std::string>& keys) {
    std::vector<const std::string*> news;
    for (const std::string& key : keys) {
        if (!VoiceOf(key).said.contains(key)) {
            news.push_back(&key);
        }
    }
    if (!news.empty()) {
        return *engine::Random::Decoration().Pick(news);
    }
    return *std::ranges::min_element(
        keys, {}, [](const std::string& key) { return VoiceOf(key).said.at(key); });
}

bool SmallTalk::MaySay(const std::string& key) {
    const Voice& voice = VoiceOf(key);
    const auto before = voice.said.find(key);
    return before == voice.said.end() ||
           (voice.last != key && engine::Time::Now() - before->second > SecondsToForget);
}

void SmallTalk::Note(const std::string& key) {
    Voice& voice = VoiceOf(key);
    voice.last = key;
    voice.said[key] = engine::Time::Now();
}

}  // namespace story
