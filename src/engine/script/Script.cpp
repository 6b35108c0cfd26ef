#include "engine/script/Script.h"

#include <cstdio>
#include <map>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/data/FieldText.h"
#include "engine/draw/Camera.h"
#include "engine/input/HitTest.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"

namespace engine {

namespace {

struct CommandEntry {
    std::string_view usage, meaning;
    ScriptCommand::Run run;
};

std::map<std::string, CommandEntry, std::less<>>& Commands() {
    static std::map<std::string, CommandEntry, std::less<>> commands;
    return commands;
}

std::map<std::string, std::string (*)(), std::less<>>& OfferedValues() {
    static std::map<std::string, std::string (*)(), std::less<>> values;
    return values;
}

std::map<std::string, SceneObject* (*)(std::string_view), std::less<>>& OtherNames() {
    static std::map<std::string, SceneObject* (*)(std::string_view), std::less<>> names;
    return names;
}

// "bar/ok" names scene/panel/bar/ok.
bool EndsWithPath(const std::string& path, std::string_view name) {
    return path.ends_with(name) &&
           (path.size() == name.size() || path[path.size() - name.size() - 1] == '/');
}

// What could have been meant, for whoever mistyped a name.
std::string NamesOnCanvas() {
    std::string names;
    World::Current().Top().EachBelow([&names](SceneObject& object) {
        if (object.IsActive() && object.Rect() && names.size() < 600) {
            names += (names.empty() ? "" : ", ") + object.Name();
        }
    });
    return names;
}

}  // namespace

ScriptCommand::ScriptCommand(std::string_view usage, std::string_view meaning, Run run) {
    Commands()[std::string(usage.substr(0, usage.find(' ')))] = {usage, meaning, run};
}

void ScriptCommand::PrintAll() {
    for (auto& [name, command] : Commands()) {
        std::puts(Format("{0,-36} {1}", command.usage, command.meaning).c_str());
    }
}

ScriptNames::ScriptNames(std::string_view firstWord, SceneObject* (*find)(std::string_view)) {
    OtherNames()[std::string(firstWord)] = find;
}

ScriptValue::ScriptValue(std::string_view name, std::string (*read)()) {
    OfferedValues()[std::string(name)] = read;
}

bool Script::Play(const Outline& outline) {
    while (progress.nextLine < std::ssize(outline.lines)) {
        const OutlineLine& line = outline.lines[progress.nextLine++];
        if (line.Empty()) {
            continue;
        }
        Words words = line.clauses[0].words;
        auto command = Commands().find(words[0].text);
        try {
            if (line.clauses.size() > 1 || !line.below.empty() || !line.name.empty()) {
                throw ScriptError("a line has one command, and nothing behind or below it");
            }
            if (command == Commands().end()) {
                throw ScriptError(Format("there is no command \"{0}\"", words[0].text));
            }
            command->second.run(*this, words.subspan(1));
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
    for (std::int64_t left = Time::StepsFor(seconds); !condition(); --left) {
        if (left == 0) {
            throw ScriptError(
                Format("waited {0} s for {1}; there are: {2}", seconds, what, NamesOnCanvas()));
        }
        Step();
    }
}

SceneObject* Script::TryFind(std::string_view name) const {
    auto other = OtherNames().find(name.substr(0, name.find(' ')));
    if (other != OtherNames().end()) {
        return other->second(name);
    }
    SceneObject* found = nullptr;
    World::Current().Top().EachBelow([&](SceneObject& object) {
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

void Script::Remember(const std::string& name, std::string value) {
    if (OfferedValues().contains(name)) {
        throw ScriptError(Format("\"{0}\" is what the value is now; choose another name", name));
    }
    progress.remembered.Set(name, std::move(value));
}

std::string Script::Value(std::string_view name) const {
    if (const Json* known = progress.remembered.Find(name)) {
        return known->Text();
    }
    auto offered = OfferedValues().find(name);
    if (offered != OfferedValues().end()) {
        return offered->second();
    }
    std::size_t dot = name.rfind('.');
    if (dot == std::string_view::npos) {
        throw ScriptError(Format("nobody offers a value \"{0}\"", name));
    }
    SceneObject& object = Find(name.substr(0, dot));
    for (auto& component : object.Components()) {
        void* record = dynamic_cast<void*>(component.get());
        if (const Field* field = component->GetType().FindField(name.substr(dot + 1), record)) {
            return FieldText(field->type(), field->In(record));
        }
    }
    throw ScriptError(Format("{0} has no \"{1}\"", object.Path(), name.substr(dot + 1)));
}

}  // namespace engine
