#pragma once

#include <string>

#include "engine/base/Ref.h"
#include "engine/data/Fields.h"

namespace engine {

// Settings that a file holds and the whole game shares: there is one of each while it is loaded,
// and code may change it.
class DataAsset : public Referable {
public:
    static const Type& StaticType();
    virtual const Type& GetType() const { return StaticType(); }

    // That of its file, without folder and ending.
    const std::string& AssetName() const { return assetName; }

    // Its fields have been read.
    virtual void WhenRead() {}

private:
    friend class Assets;
    std::string assetName;
};

}  // namespace engine
