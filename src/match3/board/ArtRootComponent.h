#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace match3 {

// Owns what is seen of a piece.
class ArtRootComponent : public engine::Component {
    REFLECTED(engine::Component)

    virtual const std::string& GetLayer() const = 0;  // the sorting layer's name
    virtual void SetLayer(const std::string& layer) = 0;
    virtual int GetOrderLayer() const = 0;
    virtual void SetOrderLayer(int order) = 0;
    virtual void Fade(engine::Colour to, float seconds, float delay) = 0;
};

}  // namespace match3
