/*
 * Turns what was written into a text with wide blanks, gives it to the label or its TruncatedText,
 * and draws pictures and bars over it. SetText parses and then starts a routine for each picture
 * not yet known here; the routines fill _pictures, and AddQuads draws from it whatever has come. A
 * white entry there stands for a picture that is awaited or didn't come, and keeps it from being
 * asked for again.
 */
#include "sdk/emoji/TextManager.h"

#include "engine/scene/SceneObject.h"
#include "sdk/core/CoreSDK.h"
#include "sdk/core/KorvaneDebug.h"
#include "sdk/kit/TruncatedText.h"

namespace sdk {

using engine::Quad;
using engine::Rect;
using engine::TextLayout;
using engine::Vec2;

FIELDS(TextManager, FIELD_AS(_emojiPlace, "place"), FIELD_AS(_bigImageSize, "lone"),
       FIELD_AS(_isEnableTags, "tags"))

engine::Label& TextManager::Text() const {
    return Object().Need<engine::Label>();
}

void TextManager::SetText(EmojiService& service, const std::string& text) {
    engine::Label& label = Text();
    // Kept from the first call, because letterSize may hold the lone size later. With letters of
    // 30 and a lone size of 96, a single emoji sets 96 and the next longer text goes back to 30.
    if (!_normalImageSize) {
        _normalImageSize = label.letterSize;
    }
    _emojiService = &service;
    _shown = EmojiText(text, service, engine::Font::Find(label.Look().font),
                       _isEnableTags ? EmojiText::Tags::Count : EmojiText::Tags::AreText,
                       _isBeingWritten ? EmojiText::Units::Stay : EmojiText::Units::MayGo);
    const bool isBig = _shown.IsLoneEmoji() && _bigImageSize > 0;
    label.letterSize = isBig ? _bigImageSize : *_normalImageSize;
    label.markup = false;  // what stands in angle brackets is part of the letter
    Show(_shown);
    LoadPictures();
}

void TextManager::Show(const EmojiText& text) {
    if (auto* cut = Object().Get<TruncatedText>()) {
        cut->SetText(text.text);
    } else {
        Text().SetText(text.text);
    }
}

void TextManager::SetSizeWithCurrentAnchors(engine::Axis axis, float size) {
    Object().Rect()->SetSize(axis, size);
}

// --- pictures that come over the net

void TextManager::LoadPictures() {
    // SetText and WhenEnabled both lead here, in either order; the one that finds both conditions
    // met does the loading.
    if (!TakesPart() || !_emojiService) {
        return;
    }
    for (const EmojiPosition& one : _shown.emoji) {
        // True only for a name that is new to the map, so an emoji written three times starts one
        // routine.
        if (_pictures.try_emplace(one.emoji, engine::WhiteImage).second) {
            LoadPicture(one.emoji).Start();
        }
    }
}

engine::Routine TextManager::LoadPicture(std::string emoji) {
    Promise<LoadEmojiResponse> picture = _emojiService->LoadEmojiTexture(emoji);
    if (picture.IsPlaying()) {
        co_await picture;
    }
    // Stands before the loop, so a missing picture is reported once by this routine and not after
    // each attempt.
    if (!picture.Result().HasTexture()) {
        Report(picture.Result());
    }
    // The first repeat goes out at once and the other four wait a second each, so a picture that
    // never comes costs five repeats and four pauses.
    for (int asked = 0; asked < MAX_REQUEST_COUNT && !picture.Result().HasTexture(); ++asked) {
        if (asked > 0) {
            co_await engine::Seconds(1);
        }
        picture = _emojiService->ReloadEmojiTexture(emoji);
        co_await picture;
    }
    // If all attempts failed this is white again, and stays so until WhenDisabled drops it and
    // WhenEnabled starts anew.
    _pictures[emoji] = picture.Result().texture;
}

void TextManager::Report(const LoadEmojiResponse& missing) const {
    CustomParams params;
    params.PutString("Type", "Emoji");
    params.PutString("Place", _emojiPlace);
    params.PutString("Url", missing.url);
    params.PutInt("ServerError", missing.code);
    CoreSDK::SendEvent(EVENT_NAME, params);
    KorvaneDebug::LogError("SUPPORT",
                           engine::Format("Emoji didn`t load! Place: {0} Url {1} ServerError {2}",
                                          _emojiPlace, missing.url, missing.code));
}

// Whoever comes back may have a connection again.
void TextManager::WhenDisabled() {
    std::erase_if(_pictures, [](const auto& one) { return one.second == engine::WhiteImage; });
}

// --- what lies over the text

void TextManager::AddQuads(std::vector<Quad>& quads) const {
    AddPictures(quads);
    AddBars(quads, _shown.links, -0.14f);
    AddBars(quads, _shown.underlined, -0.14f);
    AddBars(quads, _shown.struck, 0.24f);
}

void TextManager::AddPictures(std::vector<Quad>& quads) const {
    const engine::Label& label = Text();
    const TextLayout& layout = label.Layout();
    const Vec2 corner = Area().Min();
    const float side = layout.LetterSize();
    // With letters of 100 and capitals 0.7 high this is 15: the picture reaches from 15 under the
    // base line to 85 above it, which is 15 over the capitals.
    const float below = (1 - layout.CapitalHeight()) / 2 * side;  // as far as above the capitals
    for (const EmojiPosition& one : _shown.emoji) {
        const auto unit = static_cast<std::size_t>(one.position);
        const engine::Letter* letter =
            unit < layout.Units().size() ? layout.Units()[unit].letter : nullptr;
        // Emoji are stored in the order of the text, so once one has lost its blank, those after
        // it need no look.
        if (!letter || letter->letter != EmojiText::EMOJI_SPACE) {
            break;  // the rest was cut off
        }
        const auto picture = _pictures.find(one.emoji);
        // Until the picture comes its blank stays empty; the layout already has the room, so no
        // letter moves when it arrives.
        if (picture != _pictures.end() && picture->second != engine::WhiteImage) {
            const Vec2 place = corner + layout.Units()[unit].pen - Vec2(0, below);
            quads.push_back({.image = picture->second,
                             .corners = Rect{place.x, place.y, side, side}.Corners(),
                             .colours = engine::Colour{1, 1, 1, label.colour.a}});
        }
    }
}

// `height` is above the base line, in parts of the letters.
void TextManager::AddBars(std::vector<Quad>& quads, const std::vector<TextSpan>& spans,
                          float height) const {
    constexpr float Thickness = 0.06f;
    const engine::Label& label = Text();
    const TextLayout& layout = label.Layout();
    const Vec2 corner = Area().Min();
    const float size = layout.LetterSize();
    for (const TextSpan& span : spans) {
        // A span can have several parts, and each gets its own bar at the height of its first
        // unit. With letters of 50, a height of -0.14 puts the bar's lower edge 7 under the base
        // line, and the bar is 3 thick.
        for (const TextSpan::Part& part : span.Parts(layout)) {
            const float y = layout.Units()[part.first].pen.y + height * size;
            quads.push_back({.corners = Rect{corner.x + part.left, corner.y + y,
                                             part.right - part.left, Thickness * size}
                                            .Corners(),
                             .colours = label.colour});
        }
    }
}

}  // namespace sdk
