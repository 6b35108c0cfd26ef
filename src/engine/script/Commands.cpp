/*
 * Turns the words of a script's line into touches, keys and steps of the world. A command reads
 * its words through Word and ScriptNumber, which throw ScriptError for what is missing or no
 * number, then feeds Input, Display or Random and lets the script step so that the game can
 * answer. Steps between a press and its release let the world run while the finger is down, so
 * their order is part of the gesture. The table at the end ties the functions to their names and
 * help texts.
 */
#include <unistd.h>

#include <csignal>

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/data/Assets.h"
#include "engine/draw/Display.h"
#include "engine/input/HitTest.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "engine/script/Script.h"

namespace engine {

namespace {

using Words = Script::Words;

// The result refers to the text inside the outline, so it stays good as long as the outline does.
// `what` begins the message, as in "a key is missing".
const std::string& Word(Words words, std::size_t index, std::string_view what) {
    if (index >= words.size()) {
        throw ScriptError(Format("{0} is missing", what));
    }
    return words[index].text;
}

// "wait 0.5", "wait for panel", "wait without panel"
void RunWait(Script& script, Words words) {
    const std::string& first = Word(words, 0, "how long, or for what,");
    if (first == "for") {
        std::string name = Word(words, 1, "a name");
        // StepUntil asks before it steps, so a thing that is already there costs no game time.
        script.StepUntil([&] { return script.TryFind(name) != nullptr; }, "\"" + name + "\"");
    } else if (first == "without") {
        std::string name = Word(words, 1, "a name");
        script.StepUntil([&] { return !script.TryFind(name); }, "the end of \"" + name + "\"");
    } else {
        script.Step(Time::StepsFor(ScriptNumber<double>(words, 0)));
    }
}

// No finger reaches beyond the screen.
Vec2 PlaceToTouch(const Script& script, const std::string& name) {
    Vec2 place = script.PlaceOf(name);
    Vec2 screen = Display::Size();
    if (!Rect{0, 0, screen.x, screen.y}.Contains(place)) {
        throw ScriptError(Format("\"{0}\" lies outside the screen", name));
    }
    return place;
}

// Empty means that nothing hinders. For an object with a Rect the hit test gives the reason; for
// one in the world, whatever piece of the interface lies at its place is the hindrance.
// PlaceToTouch throws for a world object outside the screen, which ends the press at once instead
// of waiting.
std::string WhatHindersPress(const Script& script, const std::string& name) {
    const SceneObject& wanted = script.Find(name);
    if (wanted.Rect()) {
        return WhatHinders(wanted);
    }
    const SceneObject* above = InterfaceAt(PlaceToTouch(script, name));
    return above ? above->Path() + " lies over it" : "";
}

// What is hidden behind something else can't be pressed by a person either. What is only just
// coming they look at first.
Vec2 PlaceToPress(Script& script, const std::string& name) {
    constexpr double ToLook = 1;
    std::string hindrance = WhatHindersPress(script, name);
    // Looks again after each step, for one second of game time at most. If the object vanishes
    // meanwhile, Find throws and the wait ends with that error.
    for (std::int64_t left = Time::StepsFor(ToLook); left > 0 && !hindrance.empty(); --left) {
        script.Step();
        hindrance = WhatHindersPress(script, name);
    }
    if (!hindrance.empty()) {
        throw ScriptError(Format("\"{0}\" can't be pressed: {1}", name, hindrance));
    }
    // Asked for only now, since the steps above may have moved the object.
    return PlaceToTouch(script, name);
}

// The finger comes up where it went down, even if the control moves during the four steps between.
// The two steps after it give the game time to react before the next line runs.
void RunPress(Script& script, Words words) {
    Vec2 place = PlaceToPress(script, Word(words, 0, "what to press"));
    Input::Press(place);
    script.Step(4);
    Input::Release(place);
    script.Step(2);
}

// Unlike a press by name, this asks neither what lies at the place nor whether it is on the
// screen.
void RunClick(Script& script, Words words) {
    Vec2 place{ScriptNumber<float>(words, 0), ScriptNumber<float>(words, 1)};
    Input::Press(place);
    script.Step(4);
    Input::Release(place);
    script.Step(2);
}

void DragBetween(Script& script, Vec2 from, Vec2 to) {
    constexpr int Steps = 12;
    Input::Press(from);
    script.Step();
    // Counting from 1 to 12 makes the last move end at `to`, before the release there. From x 100
    // to x 220 the finger passes 110, 120 and so on up to 220.
    for (int i = 1; i <= Steps; ++i) {
        Input::Move(from + (to - from) * (static_cast<float>(i) / Steps));
        script.Step();
    }
    Input::Release(to);
    script.Step(2);
}

// "drag knob 200 0", "drag apple to basket"
void RunDrag(Script& script, Words words) {
    Vec2 from = PlaceToTouch(script, Word(words, 0, "what to drag"));
    // The word "to" decides between an object and a distance. From 300 100, "200 0" leads to 500
    // 100. Both ends are fixed before the finger goes down, so a target that moves during the drag
    // isn't followed.
    bool toObject = Word(words, 1, "where to") == "to";
    Vec2 to = toObject ? PlaceToTouch(script, Word(words, 2, "where to"))
                       : from + Vec2(ScriptNumber<float>(words, 1), ScriptNumber<float>(words, 2));
    DragBetween(script, from, to);
}

void RunPicture(Script& script, Words words) {
    // The name is asked for before the host, so a line without one fails even where pictures are
    // passed over.
    const std::string& file = Word(words, 0, "a file's name");
    if (script.host.savePicture) {
        script.host.savePicture(file);
    }
}

void RunFrames(Script& script, Words words) {
    const int count = ScriptNumber<int>(words, 0);
    // A count of 0 or less does nothing, but a word that is no number still ends the script.
    if (script.host.timeFrames && count > 0) {
        script.host.timeFrames(count);
    }
}

// A thing that is held down answers otherwise than one that is pressed.
void RunHold(Script& script, Words words) {
    Vec2 place = PlaceToPress(script, Word(words, 0, "what to hold"));
    Input::Press(place);
    script.Step(Time::StepsFor(ScriptNumber<double>(words, 1)));
    // The picture is taken before the release, so it shows the thing held down. Cutting off two
    // words puts the file's name first, where RunPicture looks for it.
    if (words.size() > 2) {
        RunPicture(script, words.subspan(2));
    }
    Input::Release(place);
    script.Step(2);
}

// "swipe 900 500 -300 0"
void RunSwipe(Script& script, Words words) {
    // The last two numbers are a distance, not a place: "900 500 -300 0" ends at 600 500.
    Vec2 from{ScriptNumber<float>(words, 0), ScriptNumber<float>(words, 1)};
    DragBetween(script, from,
                from + Vec2(ScriptNumber<float>(words, 2), ScriptNumber<float>(words, 3)));
}

// "pinch 900 500 100 400"
void RunPinch(Script& script, Words words) {
    constexpr int Steps = 24;
    Vec2 middle{ScriptNumber<float>(words, 0), ScriptNumber<float>(words, 1)};
    auto from = ScriptNumber<float>(words, 2);
    auto to = ScriptNumber<float>(words, 3);
    // The numbers are the whole distance between the fingers, so each one stands half of it from
    // the middle. "900 500 100 400" starts them at x 850 and 950 and ends them at 700 and 1100.
    // The second argument of the Input calls keeps the two fingers apart.
    Vec2 half{from / 2, 0};
    Input::Press(middle - half, 1);
    Input::Press(middle + half, 2);
    // Starting at 0 gives the game one step with both fingers still at their first places, 25
    // steps in all.
    for (int i = 0; i <= Steps; ++i) {
        half.x = Mix(from, to, static_cast<float>(i) / Steps) / 2;
        Input::Move(middle - half, 1);
        Input::Move(middle + half, 2);
        script.Step();
    }
    Input::Release(middle - half, 1);
    Input::Release(middle + half, 2);
    script.Step(2);
}

void RunWheel(Script& script, Words words) {
    Input::TurnWheel({0, ScriptNumber<float>(words, 0)});
    script.Step(2);
}

void RunType(Script& script, Words words) {
    Input::Type(Word(words, 0, "a text"));
    script.Step();
}

// The step between gives the world one turn with the key down.
void RunKey(Script& script, Words words) {
    const std::string& key = Word(words, 0, "a key");
    Input::PressKey(key);
    script.Step();
    Input::ReleaseKey(key);
    script.Step();
}

void RunExpect(Script& script, Words words) {
    const std::string& name = Word(words, 0, "a name");
    std::string wanted;
    // The remaining words are joined by single spaces, so a text of several words needs no quotes.
    // With none left, the value has to be empty. The comparison is one of text: "1.0" isn't "1".
    for (const OutlineWord& word : words.subspan(1)) {
        wanted += (wanted.empty() ? "" : " ") + word.text;
    }
    std::string there = script.Value(name);
    if (there != wanted) {
        throw ScriptError(Format("{0} is \"{1}\", expected \"{2}\"", name, there, wanted));
    }
}

void RunRemember(Script& script, Words words) {
    const std::string& name = Word(words, 0, "a name");
    script.Remember(name, script.Value(Word(words, 1, "a value")));
}

// Labels show rewards as "+40".
int Amount(const Script& script, const std::string& word) {
    // A word of digits alone stands for itself; anything else is looked up as a value's name.
    bool isNumber = word.find_first_not_of("0123456789") == std::string::npos;
    const std::string text = isNumber ? word : script.Value(word);
    std::optional<int> amount = ParseNumber<int>(text.substr(text.starts_with('+') ? 1 : 0));
    if (!amount) {
        throw ScriptError(Format("{0} is \"{1}\", no number", word, text));
    }
    return *amount;
}

// "compare coins with before", "compare coins with before + reward - price"
void RunCompare(Script& script, Words words) {
    const std::string there = script.Value(Word(words, 0, "a value"));
    const std::string& first = Word(words, 2, "what to compare it with");
    // With a single value to compare with, both are compared as text, so they needn't be numbers.
    // Longer lines are sums and go through Amount.
    if (words.size() == 3) {
        if (std::string wanted = script.Value(first); there != wanted) {
            throw ScriptError(
                Format("{0} is \"{1}\", but {2} is \"{3}\"", words[0].text, there, first, wanted));
        }
        return;
    }
    int sum = Amount(script, first);
    // Signs and amounts come in pairs from word 3 on. With before at 100, reward at "+40" and
    // price at 30, "before + reward - price" gives 110. A sign with nothing behind it throws.
    for (std::size_t i = 3; i < words.size(); i += 2) {
        int amount = Amount(script, Word(words, i + 1, "an amount"));
        sum += words[i].text == "-" ? -amount : amount;
    }
    if (Amount(script, words[0].text) != sum) {
        throw ScriptError(Format("{0} is \"{1}\", expected {2}", words[0].text, there, sum));
    }
}

void RunKill(Script& script, Words) {
    // Comes first because it throws where nobody can go on, and then the process lives. SIGKILL
    // can't be caught, so no destructor runs and nothing buffered is written after it.
    script.HandOver();
    kill(getpid(), SIGKILL);
}

void RunScreen(Script& script, Words words) {
    Display::Set({ScriptNumber<float>(words, 0), ScriptNumber<float>(words, 1)});
    script.Step(5);  // until everything has found its new place
}

// What the scene before has left in the log or in preferences stays.
void RunScene(Script& script, Words words) {
    const std::string& name = Word(words, 0, "a scene file");
    // Loaded before anything is touched, so a wrong name leaves the present scene as it was.
    Template* file = Assets::Get<Template>(name);
    if (!file) {
        throw ScriptError(Format("\"{0}\" can't be opened", name));
    }
    World& world = World::Current();
    SceneObject& before = world.ActiveScene();
    // The new scene becomes active before the old one is destroyed, so there is an active scene
    // throughout and what the file makes lands in the new one. The step between lets the old
    // objects go before the new ones come.
    world.SetActiveScene(world.AddScene(name));
    before.Destroy();
    script.Step();
    file->Make();
    script.Step();
}

void RunSeed(Script&, Words words) {
    Random::Seed(ScriptNumber<std::uint64_t>(words, 0));
}

// Whoever plays the script has looked at it before its first step.
void RunStart(Script& script, Words) {
    script.Step();
}

// Constructing these entries is what registers the commands, before main runs. The first word of a
// usage is what Play looks for; the rest is help.
const ScriptCommand commands[] = {
    {"start", "as the first line: the whole game from its first screen on", RunStart},
    {"wait SECONDS | for NAME | without NAME", "lets the game go on", RunWait},
    {"press NAME", "presses a control", RunPress},
    {"click X Y", "presses a place, in pixels from the lower left", RunClick},
    {"drag NAME X Y | NAME to NAME", "drags so far, or there", RunDrag},
    {"hold NAME SECONDS [FILE]", "presses a thing for so long; saves what is seen by then",
     RunHold},
    {"swipe X Y RIGHT UP", "moves a finger from a place, so many pixels far", RunSwipe},
    {"pinch X Y FROM TO", "two fingers around a place, so many pixels apart", RunPinch},
    {"wheel NOTCHES", "turns the mouse's wheel; up counts above 0", RunWheel},
    {"type TEXT", "types into the field that has the keys", RunType},
    {"key NAME", "presses a key: Escape, Return, A", RunKey},
    {"expect VALUE TEXT", "fails when object.field, or a known value, isn't so", RunExpect},
    {"remember NAME VALUE", "keeps what a value is now, under a name of its own", RunRemember},
    {"compare VALUE with VALUE + VALUE - ...", "fails when they differ", RunCompare},
    {"kill", "ends the game as a crash would, and starts it again on the same files", RunKill},
    {"picture FILE", "saves what the player sees now", RunPicture},
    {"frames COUNT", "shows so many, and tells how long one takes to draw", RunFrames},
    {"screen WIDTH HEIGHT", "another screen, in pixels", RunScreen},
    {"scene NAME", "opens another scene file in place of what is there", RunScene},
    {"seed NUMBER", "the same chance in every run", RunSeed},
};

}  // namespace

}  // namespace engine
