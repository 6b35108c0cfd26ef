/*
 * Sets two texts once at the start: one comes from a field, the other is put together here and has
 * a link in it.
 */
#include "engine/base/Device.h"
#include "sdk/emoji/ActionTextHelper.h"

namespace tools {

// A letter as people write them, and an answer with a link.
class ExampleLetter : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<sdk::TextManager> letter;
    engine::Ref<sdk::ActionTextHelper> answer;
    std::string written;

    void WhenStarted() override {
        letter->SetText(emoji, written);
        // The list holds one callback, for the one link in the text.
        answer->SetData(emoji, {[] { engine::Device::OpenLink("https://example.org"); }},
                        "Dear Mila, the ducks [both of them] say thank you. \U0001F986\U0001F986 "
                        "Here is " +
                            sdk::ActionTextHelper::Link("what they did") +
                            " with <s>your</s> <u>their</u> bread. \u2764");
    }

private:
    // Both texts use this one service, which lives as long as the component.
    sdk::EmojiService emoji;
};

FIELDS(ExampleLetter, letter, answer, written)

}  // namespace tools
