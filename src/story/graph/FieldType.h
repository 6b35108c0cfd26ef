#pragma once

namespace story {

// What a value is that this device keeps.
enum class FieldType { Int, Float, String };

}  // namespace story
