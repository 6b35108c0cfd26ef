#include "tools/story/StepList.h"

#include <algorithm>

#include "core/graph/ConditionNode.h"
#include "engine/base/Format.h"
#include "engine/data/Content.h"
#include "engine/data/FieldText.h"
#include "park/ParkNames.h"
#include "story/dialogue/DialogueObject.h"
#include "story/graph/ActionStageNode.h"
#include "story/mail/Mails.h"
#include "story/scenes/PhraseBook.h"

namespace tools {

using engine::Format;
using engine::Type;

namespace {

// What a text names, so that writers know where to look.
std::string WhoseName(const Type& text) {
    static const std::pair<const Type*, const char*> names[]{
        {&engine::TypeOf<park::PersonName>(), "somebody"},
        {&engine::TypeOf<park::PlaceName>(), "a place of the paths"},
        {&engine::TypeOf<park::BuildingName>(), "a building"},
        {&engine::TypeOf<story::PortraitName>(), "a portrait, as Nora-happy"},
        {&engine::TypeOf<story::MailName>(), "a letter"},
    };
    for (const auto& [type, meaning] : names) {
        if (type == &text) {
            return meaning;
        }
    }
    return "a text";
}

std::string WhatFits(const Type& type) {
    switch (type.kind) {
        case Type::Kind::Bool:
            return "yes or no";
        case Type::Kind::Whole:
            return "a whole number";
        case Type::Kind::Real:
            return "a number";
        case Type::Kind::Text:
            return WhoseName(type);
        case Type::Kind::Enum: {
            std::string names;
            for (const auto& [name, value] : type.Names()) {
                names += (names.empty() ? "" : ", ") + std::string(name);
            }
            return "one of " + names;
        }
        case Type::Kind::Record:
            return type.Is(story::ActionStageNode::StaticType())
                       ? "the steps that follow, below the word action"
                       : "with";
        case Type::Kind::List:
            return "a list, each " + WhatFits(*type.item);
        case Type::Kind::Link:
            return "the name of a line";
        case Type::Kind::Owned:
            return "any of the kinds of " + type.item->shortName;
        case Type::Kind::Calls:
            return "what is called";
    }
    return "";
}

// What a field is when nobody says anything. Empty texts and lists say nothing.
std::string Usual(const Type& type, void* value) {
    switch (type.kind) {
        case Type::Kind::Bool:
        case Type::Kind::Whole:
        case Type::Kind::Real:
        case Type::Kind::Enum:
        case Type::Kind::Text: {
            std::string text = engine::FieldText(type, value);
            return text.empty() || text == "\"\"" ? "" : "; usually " + text;
        }
        default:
            return "";
    }
}

void DescribeFields(const Type& record, const std::string& indent,
                    std::vector<std::string>& lines) {
    void* made = record.make();
    record.EachField(made, [&](const engine::Field& field, void* value) {
        const Type& type = field.type();
        if (field.name == "DoNotWaitForFinish") {
            return;  // told at the top
        }
        lines.push_back(indent +
                        Format("{0,-24} {1}{2}", field.name, WhatFits(type), Usual(type, value)));
        const Type& inner = type.kind == Type::Kind::List ? *type.item : type;
        if (WhatFits(inner) == "with" && inner.make) {
            DescribeFields(inner, indent + "    ", lines);
        }
    });
    record.unmake(made);
}

void Describe(const Type& kind, const story::PhraseBook& book, std::vector<std::string>& lines) {
    lines.push_back("");
    lines.push_back(kind.shortName);
    for (const std::string& sentence : book.SentencesFor(kind.shortName)) {
        lines.push_back("    \"" + sentence + "\"");
    }
    DescribeFields(kind, "    ", lines);
}

void DescribeAll(const Type& base, const story::PhraseBook& book, std::vector<std::string>& lines) {
    std::vector<const Type*> kinds;
    for (const Type* type : Type::All()) {
        if (type->kind == Type::Kind::Record && type->make && type->Is(base) && type != &base) {
            kinds.push_back(type);
        }
    }
    std::ranges::sort(kinds, {}, &Type::shortName);
    for (const Type* kind : kinds) {
        Describe(*kind, book, lines);
    }
}

}  // namespace

std::vector<std::string> StepList() {
    const char* file = "story:story.phrases";
    story::PhraseBook book(engine::ParseOutline(engine::Content::Read(file).value_or(""), file));
    std::vector<std::string> lines{"STEPS OF SCENES",
                                   "In quotes stand the sentences for a step. One without any is "
                                   "written by its name, with its",
                                   "fields behind it: PauseNode Duration 2. With \"meanwhile\" "
                                   "before it the next begins at once."};
    DescribeAll(story::ActionNode::StaticType(), book, lines);
    lines.insert(lines.end(),
                 {"", "", "CONDITIONS",
                  "For deeds in .idle files, and wherever a file has a list of them."});
    DescribeAll(core::ConditionNode::StaticType(), book, lines);
    return lines;
}

}  // namespace tools
