/*
 * Lets the player share a picture with its texts, by the share sheet or on Facebook. SetData
 * stores what to share, and the two button actions read it when pressed, so it has to be called
 * before them. The results come back through callbacks tied to the window's life, as it may be
 * gone by then.
 */
#include "sharing/UIShareWindow.h"

#include "engine/base/IfAlive.h"
#include "sharing/SharingManager.h"

namespace sharing {

FIELDS(UIShareWindow, mainImage, title, subject, body, path)
METHODS(UIShareWindow, OnShareButtonAction, OnPostToFacebookButtonAction)

void UIShareWindow::SetData(const std::string& newTitle, const std::string& newSubject,
                            const std::string& newBody, const std::string& newPath) {
    title = newTitle;
    subject = newSubject;
    body = newBody;
    path = newPath;
}

void UIShareWindow::OpenWindow() {
    // The base class opens the window before the window's own opening step runs.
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

void UIShareWindow::OnPostToFacebookButtonAction() {
    // A post has no title or subject: the body serves as its description.
    SharingManager::Instance()->PostToFaceBook(
        body, path, engine::IfAlive(this, &UIShareWindow::OnPostToFacebookCallback));
}

// Whoever changed their mind, or has no connection, still has the picture before them.
void UIShareWindow::OnPostToFacebookCallback(bool isPosted) {
    if (isPosted) {
        OnCloseWindow();
    }
}

}  // namespace sharing
