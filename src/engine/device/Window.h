#pragma once

#include <string>
#include <vector>

#include "engine/base/Vector.h"

struct SDL_Window;
union SDL_Event;

namespace engine {

// What a person did, or what the machine did to the window.
struct WindowEvent {
    enum class Kind {
        Press,
        Move,
        Release,
        Wheel,
        KeyDown,
        KeyUp,
        Text,
        Resize,
        FocusGained,
        FocusLost,
        Pause,
        Resume,
        Quit
    };

    Kind kind;
    Vec2 place;        // in pixels, origin bottom left; Wheel: how far it was turned
    int pointer = 0;   // 0 is the mouse with its left button, fingers count from 1
    std::string text;  // what was typed, or the key's name: "Escape", "A", "Right Button"
};

// A window, or without a display a picture in memory, with OpenGL ES 3 ready for drawing into it.
class Window {
public:
    enum class Kind { Visible, Hidden };

    // Without a window the game can't go on: throws std::runtime_error that says why.
    Window(const std::string& title, int width, int height, Kind kind = Kind::Visible);
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    // Three quarters of the screen. Throws without one, as a window does.
    static Vec2 UsualSize();

    // The graphics driver, which takes longer to read than a window to open. In any thread, beside
    // other work.
    static void ReadDriver();

    // In the browser or the mail program.
    static void OpenLink(const std::string& link);

    // What was copied last, here or in another program.
    static std::string CopiedText();
    static void CopyText(const std::string& text);

    bool IsHidden() const { return kind == Kind::Hidden; }
    Vec2 Size() const { return size; }  // in pixels
    void Resize(int width, int height);

    // Everything since the last call, in order.
    std::vector<WindowEvent> TakeEvents();

    // Shows what was drawn.
    void Swap();

private:
    void ReadSize();
    Vec2 PlaceOf(const SDL_Event& event) const;
    int PointerOf(long long finger);

    Kind kind;
    SDL_Window* window = nullptr;
    void* context = nullptr;
    Vec2 size;
    float pixelsInPoint = 1;         // windows of dense screens are measured in points
    std::vector<long long> fingers;  // those that are down, by pointer number; -1: free
};

}  // namespace engine
