#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Format.h"
#include "engine/base/Json.h"
#include "engine/base/Registry.h"
#include "engine/base/Text.h"
#include "engine/base/Vector.h"
#include "engine/data/Outline.h"
#include "engine/scene/SceneObject.h"

namespace engine {

class ScriptError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// Plays the game from a short text, as fast as the machine can:
//
//     wait for panel
//     press ok
//     expect panel/title.text "Hello"
//     picture out/hello.png
//
// `velmora --help` lists all commands. An object is named by its name or the end of its
// path.
class Script {
public:
    using Words = std::span<const OutlineWord>;

    // What only whoever draws can do. Without it pictures are passed over.
    struct Host {
        std::function<void(const std::string& file)> savePicture;
        std::function<void()> drawFrame;  // for those who wait until they are seen
        std::function<void(int count)> timeFrames;
        std::function<void()> eachStep;
        std::function<void()> handOver;  // the game ends: another one shall go on with the script
    };

    // With it another process can go on where this one ended.
    struct Progress {
        std::int64_t nextLine = 0;  // counted without comments
        Json remembered;            // values by their names
    };

    explicit Script(Host host) : host(std::move(host)) {}

    // False, with the line and what is wrong there in the log, when it can't be played to its end.
    bool Play(const Outline& outline);

    // --- for commands; they fail by throwing ScriptError

    void Step(std::int64_t steps = 1);
    // Steps until it holds; after so many seconds of the game it gives up and says what it waited
    // for.
    void StepUntil(const std::function<bool()>& condition, const std::string& what,
                   double seconds = 60);

    SceneObject* TryFind(std::string_view name) const;  // active objects alone
    SceneObject& Find(std::string_view name) const;
    Vec2 PlaceOf(std::string_view name) const;  // its middle on the screen

    // "moves", a value that somebody offers, or "panel/title.text", any told field of an object,
    // or what was remembered under that name.
    std::string Value(std::string_view name) const;

    // Before a command ends the game. Throws where nobody could go on.
    void HandOver() const;

    // Keeps a value under a name that nobody offers yet.
    void Remember(const std::string& name, std::string value);

    Host host;
    Progress progress;
};

// The number behind a command's name, counted from 0. Throws where there is none.
template <class Number>
Number ScriptNumber(Script::Words words, std::size_t index) {
    const std::string word = index < words.size() ? words[index].text : "";
    std::optional<Number> number = ParseNumber<Number>(word);
    if (!number) {
        throw ScriptError(Format("a number is needed, not \"{0}\"", word));
    }
    return *number;
}

// One more command is one more of these, anywhere.
class ScriptCommand {
public:
    using Run = void (*)(Script& script, Script::Words words);

    // The first word of `usage` is the command's name.
    ScriptCommand(std::string_view usage, std::string_view meaning, Run run,
                  const Claim& claim = {});

    static void PrintAll();

private:
    Registered known;
};

// Another way to name objects, by its first word: "cell 3 4". `find` gets the whole name.
class ScriptNames {
public:
    ScriptNames(std::string_view firstWord, SceneObject* (*find)(std::string_view name),
                const Claim& claim = {});

private:
    Registered known;
};

// A value that scripts can expect by name.
class ScriptValue {
public:
    ScriptValue(std::string_view name, std::string (*read)(), const Claim& claim = {});

private:
    Registered known;
};

}  // namespace engine
