/*
 * Fills a list with copies of a template element and carries a click back to the list's owner. A
 * click writes the option into the owner's caption, runs the owner's callback, and closes the
 * list. Opening and closing also ask for the back key and give it up again.
 */
#include "tools/cheats/TestDropDown.h"

#include "core/util/InstantiateExtension.h"
#include "engine/input/Input.h"

namespace tools {

FIELDS(TestElement, key, button, empty)
FIELDS(TestDropDown, title, root, FIELD_AS(elementTemplate, "template"))
METHODS(TestDropDown, Open, Close)

void TestDropDown::Open() {
    Object().SetActive(true);
    engine::Input::WantBackKey(*this);
}

void TestDropDown::Close() {
    Object().SetActive(false);
    engine::Input::LeaveBackKey(*this);
}

bool TestDropDown::WhenBackKeyPressed() {
    Close();
    return true;
}

void TestDropDown::Clear() {
    for (auto& child : root->Children()) {
        // The template is off and its copies are on, so this spares the template for the next
        // filling.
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
        element.empty->SetActive(option.empty());
        // The option is captured as a copy, because the caller's vector may be gone by the time of
        // the click. List and caption are captured by reference and must still exist then.
        element.button->clicked.Add(&list, [&list, &caption, option, optionClickCallback] {
            // Must come before the callback: owners read their choice from the caption.
            caption.SetText(option);
            if (optionClickCallback) {
                optionClickCallback();
            }
            list.Close();
        });
    }
}

}  // namespace tools
