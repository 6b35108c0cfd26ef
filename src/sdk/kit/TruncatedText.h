#pragma once

#include "engine/canvas/Label.h"

namespace sdk {

// Shortens its text until it fits into its rectangle, or into so many lines, and ends it with a
// tail.
class TruncatedText : public engine::Label {
    REFLECTED(engine::Label)
    std::string _tail = "…";
    int _truncateStep = 1;
    bool _checkHeight = false;  // else the width
    bool _updateOnRectDimensionsChange = false;
    bool _isTruncateByLine = false;
    int _lineCountMax = 1;

    void SetText(const std::string& text);
    void EachStep() override;

private:
    bool IsTextFit(const std::string& text) const;
    engine::TextLayout LayOut(const std::string& text) const;
    std::string GetTruncatedText(const std::u16string& text) const;
    std::string GetTruncatedByLine(std::u16string text) const;

    std::string _originalText;
    engine::Vec2 _size;
};

}  // namespace sdk
