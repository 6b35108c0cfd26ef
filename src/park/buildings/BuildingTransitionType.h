#pragma once

namespace park {

// How a building comes to its next look. What is seen and heard of the change goes by it.
enum class BuildingTransitionType {
    None,  // at once
    Progress,
    FreeCustomization,
    MakeCustomizable,
    FromCustomize,
    InCustomize,
    ToDefault
};

}  // namespace park
