#include "social/sharing/UIShareWindow.h"

#include "engine/base/IfAlive.h"
#include "social/sharing/SharingManager.h"

namespace social {

FIELDS(UIShareWindow, mainImage, title, subject, body, path)
METHODS(UIShareWindow, OnShareButtonAction)

void UIShareWindow::SetData(const std::string& newTitle, const std::string& newSubject,
                            const std::string& newBody, const std::string& newPath) {
    title = newTitle;
    subject = newSubject;
    body = newBody;
    path = newPath;
}

void UIShareWindow::OpenWindow() {
    UIBaseWindow::OpenWindow();
    OnOpenWindow();
}

void UIShareWindow::TryCloseWindowByEscapeButton() {
    UIBaseWindow::TryCloseWindowByEscapeButton();
    OnCloseWindow();
}

void UIShareWindow::OnShareButtonAction() {
    SharingManager::Instance()->Share(title, subject, body, path,
                                      engine::IfAlive(this, &UIShareWindow::OnShareCallback));
}

}  // namespace social
