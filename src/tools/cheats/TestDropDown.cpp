#include "tools/cheats/TestDropDown.h"

#include "core/util/InstantiateExtension.h"

namespace tools {

FIELDS(TestElement, key, button)
FIELDS(TestDropDown, title, root, FIELD_AS(elementTemplate, "template"))
METHODS(TestDropDown, Open, Close)

void TestDropDown::Open() {
    Object().SetActive(true);
}

void TestDropDown::Close() {
    Object().SetActive(false);
}

void TestDropDown::Clear() {
    for (auto& child : root->Children()) {
        if (child->IsOn()) {
            child->Destroy();
        }
    }
}

void TestDropDownExtensions::SetOptions(TestDropDown& list, const std::vector<std::string>& options,
                                        engine::Label& caption,
                                        std::function<void()> optionClickCallback) {
    for (const std::string& option : options) {
        TestElement& element = core::InstantiateExtension::InstantiateClone(
            *list.elementTemplate, *list.root, core::Sibling::SetAsLastSibling, core::CopyIs::On);
        element.Object().SetName(option);
        element.key->SetText(option);
        element.button->clicked.Add(&list, [&list, &caption, option, optionClickCallback] {
            caption.SetText(option);
            if (optionClickCallback) {
                optionClickCallback();
            }
            list.Close();
        });
    }
}

}  // namespace tools
