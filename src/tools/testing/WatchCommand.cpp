/*
 * Plays a running scene from a script: each round saves a picture, lets one second pass and, after
 * every third, has StoryProgress go on with the given answer.
 */
#include "engine/base/Format.h"
#include "engine/scene/Time.h"
#include "engine/script/Script.h"
#include "story/graph/ActionManager.h"
#include "tools/testing/StoryProgress.h"

namespace tools {

using engine::Script;

// A line is there for three seconds. Behind its end a scene may still pay a present.
static void Watch(Script& script, Script::Words words) {
    constexpr int Longest = 300;
    constexpr int SecondsToRead = 3;
    if (words.empty()) {
        throw engine::ScriptError("a folder for the pictures");
    }
    const int answer = words.size() > 1 ? engine::ScriptNumber<int>(words, 1) : 1;
    for (int second = 0; story::ActionManager::Plays(); ++second) {
        // Seconds 0 to 299 are played; a scene still running at 300 fails the script instead of
        // holding it forever.
        if (second == Longest) {
            throw engine::ScriptError("the scene doesn't end");
        }
        if (script.host.savePicture) {
            // Counted from 100 to 399, so the names have equal length and sort by time.
            script.host.savePicture(engine::Format("{0}/{1}.png", words[0].text, 100 + second));
        }
        script.Step(engine::Time::StepsFor(1));
        // True at seconds 2, 5, 8 and so on.
        if (second % SecondsToRead == SecondsToRead - 1) {
            StoryProgress::GoOn(answer);
        }
    }
}

static const engine::ScriptCommand watch{
    "watch FOLDER [ANSWER]",
    "the player reads the scene that plays to its end; a picture each second", Watch};

}  // namespace tools
