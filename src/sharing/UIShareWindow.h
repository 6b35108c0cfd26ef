#pragma once

#include <string>

#include "engine/canvas/Photo.h"
#include "ui/windows/UIBaseWindow.h"

namespace sharing {

// Shows a picture and shares it.
class UIShareWindow : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)

    engine::Ref<engine::Photo> mainImage;
    std::string title;
    std::string subject;
    std::string body;
    std::string path;  // of the picture, in the folder of the saves

    virtual void SetData(const std::string& newTitle, const std::string& newSubject,
                         const std::string& newBody, const std::string& newPath);

    void OpenWindow() override;
    void TryCloseWindowByEscapeButton() override;

    virtual void OnOpenWindow() {}
    virtual void OnCloseWindow() {}
    virtual void OnShareButtonAction();
    virtual void OnPostToFacebookButtonAction();
    virtual void OnShareCallback() { OnCloseWindow(); }  // the player is back
    virtual void OnPostToFacebookCallback(bool isPosted);
};

}  // namespace sharing
