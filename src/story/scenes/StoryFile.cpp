#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/data/ReadFields.h"
#include "park/characters/IdleObject.h"
#include "story/graph/QuestObject.h"
#include "story/scenes/PhraseBook.h"

namespace story {

using engine::OutlineLine;

// A scene as a script: each line is a sentence of story.phrases, or a node by its kind. The book
// lies beside the scenes, at the top of their bundle.
//
//     Nora walks to gate
//     Nora happy: A gate can look like anything, as long as it opens. You choose.
//     silence
//     gate gets a new look
class StoryReader {
public:
    explicit StoryReader(const engine::Outline& outline)
        : file(outline.file),
          book(Book(outline.file)),
          fields(file, [this](auto&&... asked) { return FindNode(asked...); }) {}

    std::unique_ptr<QuestObject> Read(const engine::Outline& outline) {
        auto scene = std::make_unique<QuestObject>();
        scene->stage.emplace_back();
        bool isOver = false;  // what follows a branch waits for it, in a stage of its own
        for (const OutlineLine& line : outline.lines) {
            if (std::exchange(isOver, false)) {
                scene->stage.emplace_back();
            }
            if (std::unique_ptr<ActionNode> node = ReadNode(line)) {
                isOver = node->Branches();
                scene->stage.back().action.push_back(std::move(node));
            }
        }
        fields.Finish();
        return scene;
    }

    // What somebody does by himself: each deed with how often it comes, and below it when it may be
    // done, and its scene.
    //
    //     nap, weight 2
    //       only once panda-house is new
    //       Kasimir walks to panda-house
    //       Kasimir sleeps
    std::unique_ptr<park::IdleObject> ReadIdle(const engine::Outline& outline) {
        auto idle = std::make_unique<park::IdleObject>();
        for (const OutlineLine& line : outline.lines) {
            park::ActionIdleNode& deed = idle->stage.emplace_back();
            OutlineLine head = line;
            head.below.clear();
            for (const OutlineLine& inner : line.below) {
                ReadDeed(inner, deed);
            }
            deed.stageName = line.Empty() ? "" : line.clauses[0].Key();
            fields.ReadLine(deed.GetType(), &deed, head.BehindFirstWord());
        }
        fields.Finish();
        return idle;
    }

private:
    static PhraseBook Book(const std::string& file) {
        std::string name = file.substr(0, file.find(':')) + ":story.phrases";
        return PhraseBook(
            engine::ParseOutline(engine::Content::Read(name).value_or(""), std::move(name)));
    }

    // Null unless the line is a node of this kind.
    template <class Node>
    std::unique_ptr<Node> Read(const OutlineLine& line) {
        std::optional<OutlineLine> full = InFull(line);
        const engine::Type* kind = full ? engine::Type::Find(full->clauses[0].Key()) : nullptr;
        if (!kind || !kind->make || !kind->Is(Node::StaticType())) {
            return nullptr;
        }
        std::unique_ptr<Node> node(static_cast<Node*>(kind->asReferable(kind->make())));
        void* record = dynamic_cast<void*>(node.get());
        fields.ReadLine(*kind, record, full->BehindFirstWord());
        fields.AskForFault(*kind, record, line);
        return node;
    }

    void ReadDeed(const OutlineLine& line, park::ActionIdleNode& deed) {
        if (auto condition = Read<core::ConditionNode>(line)) {
            deed.condition.push_back(std::move(condition));
        } else if (std::unique_ptr<ActionNode> node = ReadNode(line)) {
            deed.action.push_back(std::move(node));
        }
    }

    std::unique_ptr<ActionNode> ReadNode(const OutlineLine& line) {
        std::unique_ptr<ActionNode> node = Read<ActionNode>(line);
        if (!node) {
            ReportUnknown(line);
            return nullptr;
        }
        if (!line.name.empty()) {
            named[line.name] = node.get();
        }
        return node;
    }

    // Sentences stand in branches, too.
    std::optional<OutlineLine> InFull(const OutlineLine& line) {
        if (line.Empty()) {
            return std::nullopt;
        }
        for (const engine::OutlineWord& word : line.clauses[0].words) {
            if (word.quoted) {
                core::Language::KnowSpoken(word.text);
            }
        }
        std::optional<OutlineLine> full = book.InFull(line);
        if (full) {
            Expand(*full);
        }
        return full;
    }

    void Expand(OutlineLine& line) {
        bool isBranch = !line.Empty() && line.clauses[0].Key() == "action";
        for (OutlineLine& inner : line.below) {
            if (inner.mark == OutlineLine::Mark::Item && !inner.Empty() &&
                inner.clauses[0].words[0].quoted) {
                inner = Choice(inner);
            }
            if (isBranch && inner.mark == OutlineLine::Mark::None) {
                if (std::optional<OutlineLine> full = InFull(inner)) {
                    inner = *full;
                    inner.mark = OutlineLine::Mark::Item;
                } else {
                    ReportUnknown(inner);
                }
            } else {
                Expand(inner);
            }
        }
    }

    // - "Ten minutes."
    //   what happens then
    static OutlineLine Choice(const OutlineLine& said) {
        engine::Outline told = engine::ParseOutline("- text \"\"\n  node\n    action\n", "");
        OutlineLine choice = told.lines[0];
        choice.number = said.number;
        core::Language::KnowSpoken(said.clauses[0].words[0].text);
        choice.clauses[0].words[1] = said.clauses[0].words[0];
        if (said.below.empty()) {
            choice.below.clear();
        } else {
            choice.below[0].below[0].below = said.below;
        }
        return choice;
    }

    void ReportUnknown(const OutlineLine& line) const {
        std::string words;
        for (const engine::OutlineWord& word :
             line.Empty() ? std::vector<engine::OutlineWord>() : line.clauses[0].words) {
            words += (words.empty() ? "" : " ") + word.text;
        }
        std::string nearest = line.Empty() ? "" : book.Nearest(line);
        engine::ReportData(
            file, line.number,
            engine::Format("\"{0}\" is neither a sentence nor a node{1}", words,
                           nearest.empty() ? "" : "; do you mean \"" + nearest + "\"?"));
    }

    // "stroll: Emil walks to road", "stop stroll after 3"
    bool FindNode(const engine::OutlineWord& word, const engine::Type&,
                  const engine::FieldReader::Take& take) {
        auto node = named.find(word.text);
        return take(node == named.end() ? engine::Assets::Load(word.text) : node->second);
    }

    const std::string& file;
    PhraseBook book;
    engine::FieldReader fields;
    std::map<std::string, ActionNode*> named;
};

static std::unique_ptr<engine::DataAsset> ReadStory(const engine::Outline& outline) {
    return StoryReader(outline).Read(outline);
}

static std::unique_ptr<engine::DataAsset> ReadIdle(const engine::Outline& outline) {
    return StoryReader(outline).ReadIdle(outline);
}

static const engine::Assets::KnownKind storyFiles(".story", ReadStory);
static const engine::Assets::KnownKind idleFiles(".idle", ReadIdle);

}  // namespace story
