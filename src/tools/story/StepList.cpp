#include "tools/story/StepList.h"

#include <algorithm>

#include "core/graph/ConditionNode.h"
#include "engine/base/Format.h"
#include "engine/data/Content.h"
#include "engine/data/FieldText.h"
#include "story/graph/ActionNode.h"
#include "story/scenes/PhraseBook.h"

namespace tools {

using engine::Format;
using engine::Type;

namespace {

std::string WhatFits(const Type& type) {
    switch (type.kind) {
        case Type::Kind::Bool:
            return "yes or no";
        case Type::Kind::Whole:
            return "a whole number";
        case Type::Kind::Real:
            return "a number";
        case Type::Kind::Text:
            return "a text";
        case Type::Kind::Enum: {
            std::string names;
            for (const auto& [name, value] : type.Names()) {
                names += (names.empty() ? "" : ", ") + std::string(name);
            }
            return "one of " + names;
        }
        case Type::Kind::Record:
            return "a " + type.shortName;
        case Type::Kind::List:
            return "a list, each " + WhatFits(*type.item);
        case Type::Kind::Link:
            return "the name of a " + type.item->shortName;
        case Type::Kind::Owned:
            return "any " + type.item->shortName;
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

void Describe(const Type& kind, const story::PhraseBook& book, std::vector<std::string>& lines) {
    lines.push_back("");
    lines.push_back(kind.shortName);
    for (const std::string& sentence : book.SentencesFor(kind.shortName)) {
        lines.push_back("    \"" + sentence + "\"");
    }
    void* made = kind.make();
    kind.EachField(made, [&](const engine::Field& field, void* value) {
        if (field.name != "DoNotWaitForFinish") {  // told at the top
            lines.push_back(Format("    {0,-24} {1}{2}", field.name, WhatFits(field.type()),
                                   Usual(field.type(), value)));
        }
    });
    kind.unmake(made);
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
    std::vector<std::string> lines{
        "STEPS OF SCENES. What stands in quotes is the sentence for it. With the word "
        "\"meanwhile\"",
        "before it (DoNotWaitForFinish) the next step begins at once."};
    DescribeAll(story::ActionNode::StaticType(), book, lines);
    lines.insert(lines.end(), {"", "", "CONDITIONS"});
    DescribeAll(core::ConditionNode::StaticType(), book, lines);
    return lines;
}

}  // namespace tools
