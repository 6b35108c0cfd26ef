#pragma once

#include "assets/AssetDataBase.h"
#include "engine/canvas/Label.h"

namespace assets {

// One thing that a text's look is made of: a colour, a size, a font; or several of them together.
class TextStyleBase : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    virtual void ApplyStyle(engine::Label& text) const = 0;

protected:
    // Gives a text letters of its own, like those that it has but for what `change` does to them.
    template <class Change>
    static void ChangeLook(engine::Label& text, Change change) {
        engine::TextStyle look = text.Look();
        look.colour = text.colour;
        change(look);
        text.SetLook(look);
    }
};

}  // namespace assets
