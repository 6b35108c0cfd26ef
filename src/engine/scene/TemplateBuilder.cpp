#include "engine/scene/TemplateBuilder.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/scene/Placement.h"

namespace engine {

namespace {

// What a part's "with" line declares, with the values in force.
struct Setting {
    std::string name;
    std::vector<OutlineWord> values;
};
using Settings = std::vector<Setting>;

Settings ReadSettings(const OutlineLine& with) {
    Settings settings;
    for (const OutlineClause& clause : with.clauses) {
        auto first = clause.words.begin() + (&clause == &with.clauses[0] ? 1 : 0);
        if (first != clause.words.end()) {
            settings.push_back({first->text, {first + 1, clause.words.end()}});
        }
    }
    return settings;
}

// The setting that a text behind a $ begins with: "kind" in "kindButton", unless there is a
// "kindButton" too.
const Setting* SettingAt(std::string_view text, const Settings& settings) {
    const Setting* longest = nullptr;
    for (const Setting& setting : settings) {
        if (text.starts_with(setting.name) &&
            (!longest || setting.name.size() > longest->name.size())) {
            longest = &setting;
        }
    }
    return longest;
}

void FillIn(std::string& text, const Settings& settings) {
    std::size_t dollar = 0;
    while ((dollar = text.find('$', dollar)) != text.npos) {
        const Setting* setting = SettingAt(std::string_view(text).substr(dollar + 1), settings);
        if (setting && !setting->values.empty()) {
            const std::string& value = setting->values[0].text;
            text.replace(dollar, 1 + setting->name.size(), value);
            dollar += value.size();
        } else {
            ++dollar;
        }
    }
}

// "$size" becomes its values, "button-$colour" takes the first one into the word.
void FillIn(std::vector<OutlineWord>& words, const Settings& settings) {
    std::vector<OutlineWord> filled;
    for (OutlineWord& word : words) {
        auto whole = std::ranges::find_if(
            settings, [&](const Setting& setting) { return word.text == "$" + setting.name; });
        if (whole != settings.end()) {
            filled.insert(filled.end(), whole->values.begin(), whole->values.end());
        } else {
            FillIn(word.text, settings);
            filled.push_back(std::move(word));
        }
    }
    words = std::move(filled);
}

void FillIn(OutlineLine& line, const Settings& settings) {
    for (OutlineClause& clause : line.clauses) {
        FillIn(clause.words, settings);
    }
    std::erase_if(line.clauses, [](const OutlineClause& clause) { return clause.words.empty(); });
    for (OutlineLine& below : line.below) {
        FillIn(below, settings);
    }
}

// The one object of a scene file, and what its "with" line declares. Null, and reported, when it
// holds something else.
const OutlineLine* FindObject(const Outline& file, Settings& settings) {
    bool declares = !file.lines.empty() && file.lines[0].name.empty() && !file.lines[0].Empty() &&
                    file.lines[0].clauses[0].Key() == "with";
    if (file.lines.size() != 1u + declares) {
        ReportData(file.file, 1,
                   "a scene file holds one object, all others stand indented below it");
        return nullptr;
    }
    if (declares) {
        settings = ReadSettings(file.lines[0]);
    }
    return &file.lines.back();
}

// The nearest object of that name: itself, below, then the same from its parent on.
SceneObject* FindNearest(SceneObject& object, std::string_view name) {
    for (SceneObject* from = &object; from; from = from->Parent()) {
        if (from->Name() == name) {
            return from;
        }
        if (SceneObject* found = from->FindByName(name)) {
            return found;
        }
    }
    return nullptr;
}

// An object's component may also lie below it: a button's label is on a child. An asset may have
// the name of an object.
bool FindLink(SceneObject& object, const OutlineWord& word, const FieldReader::Take& take) {
    SceneObject* found = FindNearest(object, word.text);
    if (!found) {
        return take(Assets::Load(ReadName(word, &Assets::Find)));
    }
    bool taken = take(found);
    found->EachBelow([&](SceneObject& below) {
        taken = taken || std::ranges::any_of(below.Components(), [&take](auto& component) {
                    return take(component.get());
                });
    });
    std::string name = taken ? "" : ReadName(word, &Assets::Find);
    return taken || (Assets::Has(name) && take(Assets::Load(name)));
}

// For a method that takes objects a word may name one.
Value ReadCallValue(SceneObject& object, const Method& method, const OutlineWord& word) {
    bool mayBeObject = method.takesObject && !word.quoted;
    SceneObject* named = mayBeObject ? FindNearest(object, word.text) : nullptr;
    if (method.findName) {
        return ReadName(word, method.findName);
    }
    return named ? Ref<Referable>(named) : ReadAnyValue(word);
}

bool WireTo(Referable& target, const Type& type, std::string_view name, WiredCall& call) {
    call.target = &target;
    call.method = type.FindMethod(name, call.offset);
    return call.method;
}

// "door.Open" means that one's method, "Open" that of the nearest here or above.
bool FindCall(SceneObject& object, const OutlineWord& word, WiredCall& call) {
    std::string_view name = word.text;
    std::size_t dot = name.rfind('.');
    std::string owner(dot == name.npos ? "" : name.substr(0, dot));
    name.remove_prefix(dot + 1);  // npos + 1 is 0
    SceneObject* from = owner.empty() ? &object : FindNearest(object, owner);
    std::string named = from || owner.empty() ? "" : Assets::Find(owner, word.Bundle()).name;
    if (!named.empty()) {
        DataAsset* asset = Assets::Load(named);
        return asset && WireTo(*asset, asset->GetType(), name, call);
    }
    for (SceneObject* at = from; at; at = owner.empty() ? at->Parent() : nullptr) {
        for (auto& component : at->Components()) {
            if (WireTo(*component, component->GetType(), name, call)) {
                return true;
            }
        }
    }
    return false;
}

bool WireCall(SceneObject& object, std::vector<WiredCall>& calls, FieldReader::Words words) {
    WiredCall call;
    if (words.empty() || !FindCall(object, words[0], call)) {
        return false;
    }
    if (words.size() > 1) {
        call.argument = ReadCallValue(object, *call.method, words[1]);
    }
    calls.push_back(std::move(call));
    return true;
}

}  // namespace

std::unique_ptr<Template> TemplateBuilder::Begin(const Outline& outline) {
    Settings settings;
    const OutlineLine* told = FindObject(outline, settings);
    if (!told) {
        return nullptr;
    }
    OutlineLine object = *told;
    FillIn(object, settings);
    auto made = std::make_unique<Template>();
    made->builder = std::make_shared<TemplateBuilder>();
    made->builder->BuildObject(object, outline.file, nullptr);
    made->root = std::move(made->builder->root);
    return made;
}

void TemplateBuilder::Finish(SceneObject& built) {
    for (auto& reader : readers) {
        reader->Finish();
    }
    built.EachBelow([](SceneObject& object) {
        for (auto& component : object.Components()) {
            component->TakeIn();
        }
    });
}

SceneObject& TemplateBuilder::NewObject(const std::string& name, SceneObject* parent) {
    std::unique_ptr<SceneObject> made(new SceneObject);
    SceneObject& object = *made;
    object.SetName(name);
    object.parent = parent;
    if (parent) {
        parent->children.push_back(std::move(made));
    } else {
        root = std::move(made);
    }
    return object;
}

SceneObject& TemplateBuilder::BuildObject(const OutlineLine& line, const std::string& file,
                                          SceneObject* parent) {
    if (line.name.empty()) {
        ReportData(file, line.number, "an object begins with its name and a colon");
    }
    OutlineLine rest = line;
    bool hasKind = !line.Empty() && !IsPlacement(line.clauses[0]);
    std::string partFile = hasKind ? FindPart(line.clauses[0].words[0]) : "";
    SceneObject* object = nullptr;
    if (std::optional<std::string> text =
            partFile.empty() ? std::nullopt : Content::Read(partFile)) {
        parts.push_back(std::make_unique<Outline>(ParseOutline(*text, partFile)));
        object = &BuildPart(*parts.back(), rest, parent);
        object->SetName(line.name);
    } else {
        object = &NewObject(line.name, parent);
        if (hasKind) {
            OutlineLine component = line;
            component.clauses.resize(1);
            component.below.clear();
            AddComponent(*object, component, file);
            rest.clauses.erase(rest.clauses.begin());
        }
    }
    ReadClauses(*object, rest, file);
    for (const OutlineLine& below : line.below) {
        if (below.mark == OutlineLine::Mark::Component) {
            AddComponent(*object, below, file);
        } else {
            BuildObject(below, file, object);
        }
    }
    return *object;
}

// Empty when the word is no part but a component.
const std::string& TemplateBuilder::FindPart(const OutlineWord& kind) {
    auto [found, isNew] = partFiles.try_emplace({kind.Bundle(), kind.text});
    if (isNew) {
        Meaning meaning = Content::FindFile(InFolder("parts", kind.text) + ".scene", kind.Bundle());
        if (!meaning.fault.empty()) {
            ReportData(kind, meaning.fault);
        }
        found->second = meaning.name;
    }
    return found->second;
}

SceneObject& TemplateBuilder::BuildPart(const Outline& part, OutlineLine& line,
                                        SceneObject* parent) {
    Settings settings;
    const OutlineLine* told = FindObject(part, settings);
    constexpr int MostLevels = 100;
    if (told && level == MostLevels) {
        ReportData(part.file, told->number, "this part holds itself");
    }
    if (!told || level == MostLevels) {
        return NewObject(line.name, parent);
    }
    std::vector<OutlineWord>& values = line.clauses[0].words;
    values.erase(values.begin());
    if (!values.empty() && settings.empty()) {
        ReportData(values[0], part.file + " takes no value");
    } else if (!values.empty()) {
        settings[0].values = values;
    }
    line.clauses.erase(line.clauses.begin());
    std::erase_if(line.clauses, [&settings](const OutlineClause& clause) {
        auto setting = std::ranges::find(settings, clause.Key(), &Setting::name);
        if (setting != settings.end()) {
            setting->values.assign(clause.words.begin() + 1, clause.words.end());
        }
        return setting != settings.end();
    });
    OutlineLine object = *told;
    FillIn(object, settings);
    ++level;
    SceneObject& built = BuildObject(object, part.file, parent);
    --level;
    return built;
}

// "+ Pulse seconds 2", and the kind of an object.
void TemplateBuilder::AddComponent(SceneObject& object, const OutlineLine& line,
                                   const std::string& file) {
    if (line.Empty()) {
        return ReportData(file, line.number, "a component is missing behind the +");
    }
    const Type* type = Type::Find(line.clauses[0].Key());
    if (!type || !type->makeComponent) {
        return ReportData(
            file, line.number,
            Format("\"{0}\" is neither a component nor a file in parts/", line.clauses[0].Key()));
    }
    Component& component = object.Add(*type);
    component.file = line.clauses[0].words[0].file;
    component.line = line.number;
    void* record = dynamic_cast<void*>(&component);
    FieldReader& reader = ReaderFor(object, file);
    OutlineLine fields = line.BehindFirstWord();
    // "+ Pulse 2": the first told field may go without its name.
    bool hasValue = line.clauses[0].words.size() > 1;
    void* owner = record;
    if (hasValue &&
        (fields.clauses[0].words[0].quoted || !type->FindField(fields.clauses[0].Key(), owner))) {
        if (type->fields.empty()) {
            return reader.Report(line, type->shortName + " takes no value");
        }
        const Field& main = type->fields[0];
        reader.ReadValue(main.type(), main.In(record), fields.clauses[0].words, line);
        fields.clauses.erase(fields.clauses.begin());
    }
    reader.ReadLine(*type, record, fields);
}

void TemplateBuilder::ReadClauses(SceneObject& object, const OutlineLine& line,
                                  const std::string& file) {
    std::vector<OutlineClause> places;
    for (const OutlineClause& clause : line.clauses) {
        if (IsPlacement(clause)) {
            places.push_back(clause);
        } else if (!ReadField(object, clause, line, file)) {
            ReportData(file, line.number,
                       Format("{0} has no \"{1}\"", object.Name(), clause.Key()));
        }
    }
    PlaceObject(object, places, file, line.number);
}

bool TemplateBuilder::ReadField(SceneObject& object, const OutlineClause& clause,
                                const OutlineLine& line, const std::string& file) {
    return std::ranges::any_of(object.Components(), [&](auto& component) {
        return ReaderFor(object, file)
            .ReadClause(component->GetType(), dynamic_cast<void*>(component.get()), clause, line);
    });
}

FieldReader& TemplateBuilder::ReaderFor(SceneObject& object, const std::string& file) {
    readers.push_back(std::make_unique<FieldReader>(
        file,
        [&object](const OutlineWord& word, const Type&, const FieldReader::Take& take) {
            return FindLink(object, word, take);
        },
        [&object](std::vector<WiredCall>& calls, FieldReader::Words words) {
            return WireCall(object, calls, words);
        }));
    return *readers.back();
}

}  // namespace engine
