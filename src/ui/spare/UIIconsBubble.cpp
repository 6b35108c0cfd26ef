/*
 * The text is split at punctuation and blanks and the icons take the words in order; an icon whose
 * word is missing or names no picture is emptied and switched off.
 */
#include "engine/canvas/Image.h"
#include "engine/draw/Picture.h"
#include "ui/widgets/UIBubble.h"

namespace ui {

// Says it with pictures: each word of the text is the name of one.
class UIIconsBubble : public UIBubble {
    REFLECTED(UIBubble)
    engine::Refs<engine::Image> icons;

    void SetData(const std::string& text) override {
        constexpr const char* Between = ",.!?;: ";
        std::size_t at = 0;
        for (engine::Image* icon : icons) {
            // Once the text is used up, at stays npos and the search finds nothing more, so the
            // icons that are left get empty words.
            at = text.find_first_not_of(Between, at);
            std::size_t end = at == text.npos ? at : text.find_first_of(Between, at);
            std::string word = at == text.npos ? "" : text.substr(at, end - at);
            at = end;
            bool isThere = !word.empty() && engine::Pictures::Find(word);
            icon->picture = isThere ? word : "";
            icon->Object().SetActive(isThere);
        }
    }
};

FIELDS(UIIconsBubble, icons)

}  // namespace ui
