#include <map>

#include "core/localization/Language.h"
#include "core/localization/LanguageAsset.h"
#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "engine/script/Script.h"
#include "story/dialogue/UIDialogueBubble.h"

namespace tools {

using engine::Script;

namespace {

// Hears what is said over people's heads in the park.
class Listener {
public:
    Listener() {
        for (const auto& phrase : core::Language::GetLanguageFileAsset("Phrases")->values) {
            keys.emplace(phrase.value, phrase.key);
        }
    }

    void Listen() {
        for (auto* bubble : engine::World::Current().All<story::UIDialogueBubble>()) {
            std::string& words = overHeads[bubble];
            const bool speaks = bubble->Object().IsActive();
            const std::string now = speaks ? bubble->dialogueTextElement->text : "";
            if (now != words && !now.empty()) {
                Hear(now);
            }
            words = now;
        }
    }

    void Tell() const {
        for (const auto& [key, count] : times) {
            engine::Log::Info("{0} times {1}", count, key);
        }
    }

private:
    // A phrase's key begins with whose it is.
    void Hear(const std::string& words) {
        const auto known = keys.find(words);
        const std::string key = known == keys.end() ? "?." + words : known->second;
        engine::Log::Info("{0}: {1}", key, words);
        ++times[key];
        if (std::exchange(last[key.substr(0, key.find('.'))], key) == key) {
            throw engine::ScriptError(engine::Format("twice in a row: {0}", key));
        }
    }

    std::map<std::string, std::string> keys;  // by what is read
    std::map<const void*, std::string> overHeads;
    std::map<std::string, std::string> last;  // of each voice
    std::map<std::string, int> times;
};

}  // namespace

static void ListenToTalk(Script& script, Script::Words words) {
    const auto steps = engine::Time::StepsFor(60 * engine::ScriptNumber<double>(words, 0));
    Listener listener;
    for (std::int64_t step = 0; step < steps; ++step) {
        script.Step();
        listener.Listen();
    }
    listener.Tell();
}

static const engine::ScriptCommand talk{
    "talk MINUTES",
    "the park goes on for so long, and the log tells who says what: nobody the same twice in a row",
    ListenToTalk};

}  // namespace tools
