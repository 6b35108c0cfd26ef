#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/data/FieldText.h"
#include "game/TextUtils.h"
#include "park/ParkNames.h"
#include "park/characters/Characters.h"
#include "story/dialogue/UIDialogueBubble.h"
#include "story/graph/TimedNode.h"
#include "story/people/SmallTalk.h"
#include "ui/screen/IGameScreen.h"
#include "ui/widgets/UIIconsBubble.h"

namespace story {

using Side = ui::UIBubble::ShowSide;

static std::string Phrase(const std::string& key) {
    return game::TextUtils::ReplaceDialogueTextByUserInput(core::Language::Get(key, "Phrases"));
}

// Something in a bubble over somebody's head, for a while.
class BubbleNode : public TimedNode {
    REFLECTED(TimedNode)

    park::PersonName CharacterName;
    bool isAnswer = false;  // to the player, who has touched him

    // What somebody else has interrupted is free for the next who speaks.
    void Update() override {
        if (bubble && !bubble->Object().IsActive()) {
            bubble = nullptr;
        }
        TimedNode::Update();
    }
    void Finish() override {
        TimedNode::Finish();
        Hide();
    }
    void ForceFinish() override {
        TimedNode::ForceFinish();
        Hide();
    }

protected:
    template <class Bubble>
    void Show(const std::string& text, Side side) {
        Hide();
        park::BaseCharacter* speaker = park::Characters::GetCharacterByName(Whose(CharacterName));
        ui::IGameScreen* screen = ui::IGameScreen::Find();
        if (speaker && screen && screen->Bubbles()) {
            bubble = &screen->Bubbles()->ShowBubble<Bubble>(speaker->Speaker(), text, side);
            if (isAnswer) {
                bubble->GoFirst();
            }
        }
    }

    // In another language.
    void Rewrite(const std::string& text) {
        if (bubble) {
            bubble->SetData(text);
        }
    }

private:
    void Hide() {
        core::Language::OnSuccessSwitch().RemoveAll(this);
        if (ui::UIBubble* shown = std::exchange(bubble, nullptr)) {
            shown->Hide();
        }
    }

    engine::Ref<ui::UIBubble> bubble;
};

// Words. Who talks to himself does so in a deed that names nobody, and doesn't repeat himself.
class BubbleTextNode : public BubbleNode {
    REFLECTED(BubbleNode)

protected:
    void Say(const std::string& phrase, Side side) {
        const bool mutters = CharacterName.empty() && !isAnswer;
        if (Phrase(phrase).empty() || (mutters && !SmallTalk::MaySay(phrase))) {
            return Finish();
        }
        if (mutters) {
            SmallTalk::Note(phrase);
        }
        Show<UIDialogueBubble>(Phrase(phrase), side);
        core::Language::OnSuccessSwitch().Add(this, [this, phrase] { Rewrite(Phrase(phrase)); });
    }
    void SayOneOf(const std::vector<std::string>& phrases) {
        if (phrases.empty()) {
            Finish();
        } else {
            Say(SmallTalk::Freshest(phrases), Side::Right);
        }
    }
};

class ShowBubbleTextNode : public BubbleTextNode {
    REFLECTED(BubbleTextNode)

    std::string TextKey;
    Side showSide = Side::Right;

    void Start() override {
        BubbleTextNode::Start();
        Say(TextKey, showSide);
    }
};

// What several say, each in words of their own: of the line "Hello" Emil has "Emil.Hello", and
// "Emil.Hello2" where he has more of them. Who has none is silent.
class ShowOwnBubbleTextNode : public BubbleTextNode {
    REFLECTED(BubbleTextNode)

    std::string Line;

    void Start() override {
        BubbleTextNode::Start();
        const std::string first = engine::Format("{0}.{1}", Whose(CharacterName), Line);
        std::vector<std::string> keys;
        for (std::string key = first; core::Language::Has(key, "Phrases");
             key = first + std::to_string(keys.size() + 1)) {
            keys.push_back(key);
        }
        SayOneOf(keys);
    }
};

// One of several phrases.
class ShowRandomBubbleTextNode : public BubbleTextNode {
    REFLECTED(BubbleTextNode)

    std::vector<std::string> TextKeys;

    void Start() override {
        BubbleTextNode::Start();
        SayOneOf(TextKeys);
    }
};

// What somebody has in mind, as a row of pictures.
class ShowBubbleIconsNode : public BubbleNode {
    REFLECTED(BubbleNode)

    enum class Icon { none, house, meat, warning };

    std::vector<Icon> icons;

    std::string Icons() const {
        std::string names;
        for (Icon icon : icons) {
            names += (names.empty() ? "" : " ") + engine::NameOf(icon);
        }
        return names;
    }

    void Start() override {
        BubbleNode::Start();
        Show<ui::UIIconsBubble>(Icons(), Side::Right);
    }
};

NAMES(ShowBubbleIconsNode::Icon, none, house, meat, warning)
FIELDS(BubbleNode, CharacterName, isAnswer)
FIELDS(BubbleTextNode)
FIELDS(ShowBubbleTextNode, TextKey, showSide)
FIELDS(ShowOwnBubbleTextNode, Line)
FIELDS(ShowRandomBubbleTextNode, TextKeys)
FIELDS(ShowBubbleIconsNode, icons)

}  // namespace story
