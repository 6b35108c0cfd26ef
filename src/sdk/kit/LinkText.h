#pragma once

#include <functional>
#include <vector>

#include "engine/canvas/Label.h"
#include "engine/input/Pointer.h"
#include "sdk/kit/TextSpan.h"

namespace sdk {

// A text in which the words in [brackets] can be pressed; the brackets aren't shown.
class LinkText : public engine::Label, public engine::TakesClick {
    REFLECTED(engine::Label)
    engine::Vec2 _boundsOffset;  // how far beyond its letters a word can be pressed

    LinkText() { touchable = true; }
    void SetText(const std::string& text);
    // Shown as it is, brackets too.
    void SetText(const std::string& text, std::vector<TextSpan> links);

    void WhenCreated() override;
    void WhenClicked(const engine::Pointer& pointer) override;

protected:
    virtual void Follow(std::size_t link) = 0;  // the first is 0

private:
    bool Covers(const TextSpan& span, engine::Vec2 place) const;

    std::vector<TextSpan> _spans;
};

// Opens web pages.
class HyperlinkText : public LinkText {
    REFLECTED(LinkText)
    std::vector<std::string> _links;

protected:
    void Follow(std::size_t link) override;
};

// Does what code wants.
class ActionText : public LinkText {
    REFLECTED(LinkText)
    void SetActions(std::vector<std::function<void()>> actions) { _actions = std::move(actions); }

protected:
    void Follow(std::size_t link) override;

private:
    std::vector<std::function<void()>> _actions;
};

}  // namespace sdk
