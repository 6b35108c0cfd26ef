#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/canvas/Label.h"
#include "engine/scene/Routine.h"
#include "sdk/emoji/EmojiText.h"

namespace sdk {

// Shows what people wrote, as they wrote it, with pictures for the emoji. It stands beside the
// label, to which it gives the text; a TruncatedText cuts it off.
//
//     message: Label "", align Left, down Top
//       + TextManager place message, lone 96
//
//     message.Get<TextManager>()->SetText(emojiService, letter);
class TextManager : public engine::Graphic {
    REFLECTED(engine::Graphic)
    static constexpr int MAX_REQUEST_COUNT = 5;  // for a picture that doesn't come
    static constexpr const char* EVENT_NAME = "SupportError";

    TextManager() { touchable = false; }

    std::string _emojiPlace;     // where it is, for those who read of pictures that didn't come
    float _bigImageSize = 0;     // of an emoji that is all of the text; 0: as large as in any other
    bool _isEnableTags = false;  // our own texts may have some: see EmojiText
    bool _isBeingWritten = false;  // it is the label of a text field

    void SetText(EmojiService& service, const std::string& text);
    void SetSizeWithCurrentAnchors(engine::Axis axis, float size);

    void WhenEnabled() override { LoadPictures(); }
    void WhenDisabled() override;

protected:
    virtual void Show(const EmojiText& text);
    void AddQuads(std::vector<engine::Quad>& quads) const override;
    // What somebody writes may be longer than its label.
    bool StaysInside() const override { return !_isBeingWritten; }

private:
    engine::Label& Text() const;

    void LoadPictures();
    engine::Routine LoadPicture(std::string emoji);
    void Report(const LoadEmojiResponse& missing) const;

    void AddPictures(std::vector<engine::Quad>& quads) const;
    void AddBars(std::vector<engine::Quad>& quads, const std::vector<TextSpan>& spans,
                 float height) const;

    engine::Ref<EmojiService> _emojiService;
    std::optional<float> _normalImageSize;  // the label's letters
    EmojiText _shown;
    std::map<std::string, engine::ImageId> _pictures;  // white: on its way
};

}  // namespace sdk
