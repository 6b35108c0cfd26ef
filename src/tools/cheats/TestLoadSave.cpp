/*
 * Makes one button per prepared save by copying a template, the first time the panel is enabled.
 */
#include "tools/cheats/TestLoadSave.h"

#include "core/util/InstantiateExtension.h"

namespace tools {

FIELDS(TestLoadSave, templateButton)

void TestLoadSave::WhenEnabled() {
    // The template is tested first, so a panel without one doesn't count as filled.
    if (!templateButton || std::exchange(_isInitialize, true)) {
        return;
    }
    for (const std::string& file : TestLoadSaveButton::Files()) {
        core::InstantiateExtension::InstantiateClone(
            *templateButton, *templateButton->Object().Parent(), core::Sibling::SetAsLastSibling,
            core::CopyIs::On)
            .SetSave(file);
    }
}

}  // namespace tools
