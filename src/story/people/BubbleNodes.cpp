#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/data/FieldText.h"
#include "game/TextUtils.h"
#include "park/ParkNames.h"
#include "park/characters/Characters.h"
#include "story/dialogue/UIDialogueBubble.h"
#include "story/graph/TimedNode.h"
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

private:
    void Hide() {
        if (ui::UIBubble* shown = std::exchange(bubble, nullptr)) {
            shown->Hide();
        }
    }

    engine::Ref<ui::UIBubble> bubble;
};

class ShowBubbleTextNode : public BubbleNode {
    REFLECTED(BubbleNode)

    std::string TextKey;
    Side showSide = Side::Right;

    void Start() override {
        BubbleNode::Start();
        std::string text = Phrase(TextKey);
        if (text.empty()) {
            Finish();
        } else {
            Show<UIDialogueBubble>(text, showSide);
        }
    }
};

// What several say, each in words of their own: of the line "Hello" Emil has "Emil.Hello". Who has
// none is silent.
class ShowOwnBubbleTextNode : public BubbleNode {
    REFLECTED(BubbleNode)

    std::string Line;

    void Start() override {
        BubbleNode::Start();
        const std::string key = engine::Format("{0}.{1}", Whose(CharacterName), Line);
        if (core::Language::Has(key, "Phrases")) {
            Show<UIDialogueBubble>(Phrase(key), Side::Right);
        } else {
            Finish();
        }
    }
};

// One of several phrases.
class ShowRandomBubbleTextNode : public BubbleNode {
    REFLECTED(BubbleNode)

    std::vector<std::string> TextKeys;

    void Start() override {
        BubbleNode::Start();
        if (!TextKeys.empty()) {
            Show<UIDialogueBubble>(Phrase(engine::Random::Decoration().Pick(TextKeys)),
                                   Side::Right);
        }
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
FIELDS(ShowBubbleTextNode, TextKey, showSide)
FIELDS(ShowOwnBubbleTextNode, Line)
FIELDS(ShowRandomBubbleTextNode, TextKeys)
FIELDS(ShowBubbleIconsNode, icons)

}  // namespace story
