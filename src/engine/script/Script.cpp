/*
 * Plays an outline line by line: the first word picks a command from a registry, and the command
 * calls back into Script to step the world, find objects and read values. Commands, offered values
 * and special names for objects are registered by constructing small objects elsewhere. What must
 * survive a change of process, the next line and the remembered values, sits in `progress`.
 * Exceptions from commands end in Play, which logs them with file and line and stops.
 */
#include "engine/script/Script.h"

#include <cstdio>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/data/FieldText.h"
#include "engine/draw/Camera.h"
#include "engine/input/HitTest.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"

namespace engine {

namespace {

// The views hold no copy, so the texts must live as long as the registry, as string literals do.
struct CommandEntry {
    std::string_view usage, meaning;
    ScriptCommand::Run run;
};

// Made on the first call, so entries constructed before main can register whatever the order in
// which source files are initialized.
Registry<std::string_view, CommandEntry>& Commands() {
    static Registry<std::string_view, CommandEntry> commands("the script's command");
    return commands;
}

Registry<std::string_view, std::string (*)()>& OfferedValues() {
    static Registry<std::string_view, std::string (*)()> values("the script's value");
    return values;
}

Registry<std::string_view, SceneObject* (*)(std::string_view)>& OtherNames() {
    static Registry<std::string_view, SceneObject* (*)(std::string_view)> names(
        "the script's name for objects");
    return names;
}

// "bar/ok" names scene/panel/bar/ok.
bool EndsWithPath(const std::string& path, std::string_view name) {
    // The character before the match must be a slash, so "ok" fits "bar/ok" but not "bar/book".
    // Equal lengths are tested first, since there is no character before the match then.
    return path.ends_with(name) &&
           (path.size() == name.size() || path[path.size() - name.size() - 1] == '/');
}

// What could have been meant, for whoever mistyped a name.
std::string NamesOnCanvas() {
    std::string names;
    World::Current().Top().EachBelow([&names](SceneObject& object) {
        // The length is tested before a name is added, so the list can end somewhat beyond 600
        // characters.
        if (object.IsActive() && object.Rect() && names.size() < 600) {
            names += (names.empty() ? "" : ", ") + object.Name();
        }
    });
    return names;
}

}  // namespace

// A usage without a space, such as "kill", is its own name, because substr then takes the whole
// text.
ScriptCommand::ScriptCommand(std::string_view usage, std::string_view meaning, Run run,
                             const Claim& claim)
    : known(Commands().Add(usage.substr(0, usage.find(' ')), {usage, meaning, run}, claim)) {}

void ScriptCommand::PrintAll() {
    Commands().Each([](std::string_view, const CommandEntry& command) {
        std::puts(Format("{0,-36} {1}", command.usage, command.meaning).c_str());
    });
}

ScriptNames::ScriptNames(std::string_view firstWord, SceneObject* (*find)(std::string_view),
                         const Claim& claim)
    : known(OtherNames().Add(firstWord, find, claim)) {}

ScriptValue::ScriptValue(std::string_view name, std::string (*read)(), const Claim& claim)
    : known(OfferedValues().Add(name, read, claim)) {}

bool Script::Play(const Outline& outline) {
    while (progress.nextLine < std::ssize(outline.lines)) {
        // Counted up before the command runs, so whoever takes over during "kill" goes on with the
        // line after it and doesn't kill itself again.
        const OutlineLine& line = outline.lines[progress.nextLine++];
        if (line.Empty()) {
            continue;
        }
        Words words = line.clauses[0].words;
        const CommandEntry* command = Commands().Find(words[0].text);
        // The checks of the line's form throw inside the try too, so they are reported the same
        // way as a command's own failure.
        try {
            if (line.clauses.size() > 1 || !line.below.empty() || !line.name.empty()) {
                throw ScriptError("a line has one command, and nothing behind or below it");
            }
            if (!command) {
                throw ScriptError(Format("there is no command \"{0}\"", words[0].text));
            }
            command->run(*this, words.subspan(1));
        } catch (const std::exception& error) {
            Log::Error("{0}:{1}: {2}", outline.file, line.number, error.what());
            return false;
        }
    }
    return true;
}

void Script::Step(std::int64_t steps) {
    for (std::int64_t i = 0; i < steps; ++i) {
        World::Current().Step();
        if (host.eachStep) {
            host.eachStep();
        }
    }
}

void Script::StepUntil(const std::function<bool()>& condition, const std::string& what,
                       double seconds) {
    // The condition is asked once more after the last step, before time is declared up.
    for (std::int64_t left = Time::StepsFor(seconds); !condition(); --left) {
        if (left == 0) {
            throw ScriptError(
                Format("waited {0} s for {1}; there are: {2}", seconds, what, NamesOnCanvas()));
        }
        Step();
    }
}

SceneObject* Script::TryFind(std::string_view name) const {
    // A registered first word decides alone: if its function returns null, the tree isn't
    // searched. A name without a space counts as a first word as a whole.
    if (auto* other = OtherNames().Find(name.substr(0, name.find(' ')))) {
        return (*other)(name);
    }
    SceneObject* found = nullptr;
    World::Current().Top().EachBelow([&](SceneObject& object) {
        // The object's own name is compared first, which spares most objects the test of the whole
        // path. The first fit in the order of the walk wins, and later ones are passed over.
        bool mayFit = !found && name.ends_with(object.Name());
        if (mayFit && object.IsActive() && EndsWithPath(object.Path(), name)) {
            found = &object;
        }
    });
    return found;
}

SceneObject& Script::Find(std::string_view name) const {
    SceneObject* found = TryFind(name);
    if (!found) {
        throw ScriptError(Format("there is no \"{0}\", only: {1}", name, NamesOnCanvas()));
    }
    return *found;
}

Vec2 Script::PlaceOf(std::string_view name) const {
    SceneObject& object = Find(name);
    if (object.Rect()) {
        return PlaceOnScreen(*object.Rect());
    }
    Camera* camera = Camera::Main();
    if (!camera) {
        throw ScriptError("there is no camera that sees " + object.Path());
    }
    return camera->ToScreen(object.WorldPosition());
}

void Script::HandOver() const {
    if (!host.handOver) {
        throw ScriptError("whoever plays this script can't go on after the game's end");
    }
    host.handOver();
}

void Script::Remember(const std::string& name, std::string value) {
    // Value looks at remembered names first, so one that is also offered would hide the current
    // value.
    if (OfferedValues().Find(name)) {
        throw ScriptError(Format("\"{0}\" is what the value is now; choose another name", name));
    }
    progress.remembered.Set(name, std::move(value));
}

std::string Script::Value(std::string_view name) const {
    if (const Json* known = progress.remembered.Find(name)) {
        return known->Text();
    }
    if (auto* read = OfferedValues().Find(name)) {
        return (*read)();
    }
    // The last dot divides object and field, so an object's name may hold dots itself: "a.b.text"
    // is the field "text" of "a.b".
    std::size_t dot = name.rfind('.');
    if (dot == std::string_view::npos) {
        throw ScriptError(Format("nobody offers a value \"{0}\"", name));
    }
    SceneObject& object = Find(name.substr(0, dot));
    for (auto& component : object.Components()) {
        // Casting to void* gives the start of the whole component, whatever its class, and the
        // field is read from there. The first component that has the field answers.
        void* record = dynamic_cast<void*>(component.get());
        if (const Field* field = component->GetType().FindField(name.substr(dot + 1), record)) {
            return FieldText(field->type(), field->In(record));
        }
    }
    throw ScriptError(Format("{0} has no \"{1}\"", object.Path(), name.substr(dot + 1)));
}

}  // namespace engine
