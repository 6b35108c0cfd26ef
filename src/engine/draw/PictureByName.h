#pragma once

#include <string>

#include "engine/draw/Picture.h"

namespace engine {

// What a component's picture name stands for, looked up only when the name has changed. "white" is
// a plain area that takes on any colour.
class PictureByName {
public:
    // Null, and said once, when there is no such picture.
    const Picture* Find(const std::string& name);

private:
    std::string known;
    const Picture* picture = nullptr;
};

}  // namespace engine
