#pragma once

#include <filesystem>
#include <functional>
#include <string>

#include "core/util/MonoSingleton.h"
#include "engine/canvas/Photo.h"
#include "engine/scene/Routine.h"

namespace sharing {

// The way by which the game shows something to people outside: a text or a picture to whomever the
// player chooses, a link on the social network.
class SharingManager : public core::MonoSingleton<SharingManager> {
    REFLECTED(core::MonoSingleton<SharingManager>)

    // A picture by its place in the folder of the saves, or none. `onFocusBack` hears once the
    // player is back, whatever they have done, and may be null.
    void Share(const std::string& title, const std::string& subject, const std::string& body,
               const std::string& path, std::function<void()> onFocusBack);

    // Has the player sign in first. `callback` hears whether it was shared, and may be null.
    void ShareToFaceBook(const std::string& link, std::function<void(bool isShared)> callback);

    // The same for a picture, by its place in the folder of the saves.
    void PostToFaceBook(const std::string& description, const std::string& path,
                        std::function<void(bool isPosted)> callback);

    // What the camera sees, in `photo` and in a file in place of the one before. It ends when the
    // next frame was drawn.
    engine::Routine GetScreenShot(std::string path, engine::Ref<engine::Camera> camera,
                                  engine::Ref<engine::Photo> photo);

    static std::filesystem::path GetFullPath(const std::string& path);

private:
    // `callback` hears false when the player doesn't sign in.
    void SignedIn(std::function<void()> share, std::function<void(bool)> callback);
};

}  // namespace sharing
