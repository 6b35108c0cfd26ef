#pragma once

#include <string>

#include "core/localization/Language.h"
#include "core/localization/TextKey.h"
#include "engine/canvas/Label.h"

namespace assets {

// Writes a text in the player's language into the label on its object:
//
//     title: Label
//       + TMPLocalize Quit.Title, sheetTitle Match3
class TMPLocalize : public engine::Component, public core::ILocalize {
    REFLECTED(engine::Component)
    core::TextKey textKey;       // empty: the label keeps what it says
    core::SheetName sheetTitle;  // empty: Common

    // The text follows with the next UpdateLocalizedText().
    void SetTextKey(const std::string& key, const std::string& sheet);
    void UpdateLocalizedText();

    void WhenStarted() override { UpdateLocalizedText(); }
    void OnLanguageSwitch() override { UpdateLocalizedText(); }

protected:
    // What a deriving one makes of the text that was looked up.
    virtual std::string Finish(std::string text) const { return text; }
};

}  // namespace assets
