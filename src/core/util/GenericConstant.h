#pragma once

#include <string>

#include "core/util/KeyPair.h"

namespace core {

// A value that designers have given a name: where a purchase came from, say.
template <class T>
struct GenericConstant : KeyPair<std::string, T> {
    GenericConstant(std::string key, T value)
        : KeyPair<std::string, T>{std::move(key), std::move(value)} {}
};

struct IntConstant : GenericConstant<int> {
    IntConstant(std::string key = "none", int value = -1)
        : GenericConstant(std::move(key), value) {}
};

struct FloatConstant : GenericConstant<float> {
    FloatConstant(std::string key = "none", float value = -1)
        : GenericConstant(std::move(key), value) {}
};

struct StringConstant : GenericConstant<std::string> {
    StringConstant(std::string key = "none", std::string value = "none")
        : GenericConstant(std::move(key), std::move(value)) {}
};

}  // namespace core
