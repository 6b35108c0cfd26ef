#include "engine/device/Window.h"

#include <EGL/egl.h>
#include <EGL/eglext.h>
#include <GLES3/gl3.h>
#include <SDL.h>

#include <algorithm>
#include <optional>
#include <stdexcept>

#include "engine/base/Log.h"
#include "engine/draw/Display.h"
#include "engine/draw/GraphicsCard.h"

namespace engine {

namespace {

constexpr long long NoFinger = -1;

[[noreturn]] void GiveUpOnWindow(const char* what) {
    throw std::runtime_error(std::string(what) + ": " + SDL_GetError());
}

void SetWindowHints(Window::Kind kind) {
    if (kind == Window::Kind::Hidden) {
        SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    }
    // Ctrl+C ends the program at once, as everywhere else.
    SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
    // Otherwise each touch also comes as a click, and each click as a touch.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
}

void OpenVideo(Window::Kind kind) {
    SetWindowHints(kind);
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) {
        GiveUpOnWindow("There is no display to open a window on");
    }
    // Where no display answers, SDL draws for nobody, which only a test may have asked for.
    if (kind == Window::Kind::Visible && !SDL_GetHint(SDL_HINT_VIDEODRIVER) &&
        SDL_GetCurrentVideoDriver() == std::string_view("offscreen")) {
        throw std::runtime_error("There is no display to open a window on: none answers.");
    }
}

// Opening the video forgets what was asked for before.
void AskForContext() {
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
}

std::optional<WindowEvent::Kind> KindOf(const SDL_Event& event) {
    using Kind = WindowEvent::Kind;
    switch (event.type) {
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            if (event.button.button != SDL_BUTTON_LEFT) {
                return event.type == SDL_MOUSEBUTTONDOWN ? Kind::KeyDown : Kind::KeyUp;
            }
            return event.type == SDL_MOUSEBUTTONDOWN ? Kind::Press : Kind::Release;
        case SDL_FINGERDOWN:
            return Kind::Press;
        case SDL_MOUSEMOTION:
        case SDL_FINGERMOTION:
            return Kind::Move;
        case SDL_FINGERUP:
            return Kind::Release;
        case SDL_MOUSEWHEEL:
            return Kind::Wheel;
        case SDL_KEYDOWN:
            return Kind::KeyDown;
        case SDL_KEYUP:
            return Kind::KeyUp;
        case SDL_TEXTINPUT:
            return Kind::Text;
        case SDL_APP_WILLENTERBACKGROUND:
            return Kind::Pause;
        case SDL_APP_DIDENTERFOREGROUND:
            return Kind::Resume;
        case SDL_QUIT:
            return Kind::Quit;
        case SDL_WINDOWEVENT:
            switch (event.window.event) {
                case SDL_WINDOWEVENT_SIZE_CHANGED:
                    return Kind::Resize;
                case SDL_WINDOWEVENT_FOCUS_GAINED:
                    return Kind::FocusGained;
                case SDL_WINDOWEVENT_FOCUS_LOST:
                    return Kind::FocusLost;
            }
    }
    return std::nullopt;
}

std::string TextOf(const SDL_Event& event) {
    switch (event.type) {
        case SDL_KEYDOWN:
        case SDL_KEYUP:
            return SDL_GetKeyName(event.key.keysym.sym);
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            return event.button.button == SDL_BUTTON_RIGHT ? "Right Button" : "Middle Button";
        case SDL_TEXTINPUT:
            return event.text.text;
        default:
            return "";
    }
}

bool IsTouch(const SDL_Event& event) {
    return event.type == SDL_FINGERDOWN || event.type == SDL_FINGERMOTION ||
           event.type == SDL_FINGERUP;
}

void DescribeCard() {
    auto say = [](GLenum what) {
        const GLubyte* text = glGetString(what);
        return std::string(text ? reinterpret_cast<const char*>(text) : "");
    };
    GraphicsCard::name = say(GL_RENDERER);
    GraphicsCard::vendor = say(GL_VENDOR);
    GraphicsCard::version = say(GL_VERSION);
    glGetIntegerv(GL_MAX_TEXTURE_SIZE, &GraphicsCard::maxTextureSize);
}

}  // namespace

Window::Window(const std::string& title, int width, int height, Kind kind)
    : kind(kind), size{static_cast<float>(width), static_cast<float>(height)} {
    OpenVideo(kind);
    AskForContext();
    // Keeps the driver loaded when the window closes: the next one then opens sooner.
    SDL_GL_LoadLibrary(nullptr);
    if (IsHidden()) {
        width = height = 1;  // nobody draws into it, only beside it
    }
    Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI;
    window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width,
                              height, flags);
    if (!window) {
        GiveUpOnWindow("The window can't be opened");
    }
    context = SDL_GL_CreateContext(window);
    if (!context) {
        GiveUpOnWindow("OpenGL ES 3 can't be started");
    }
    SDL_GL_SetSwapInterval(IsHidden() ? 0 : 1);
    DescribeCard();
    ReadSize();
}

Window::~Window() {
    SDL_GL_DeleteContext(context);
    SDL_DestroyWindow(window);
}

Vec2 Window::UsualSize() {
    OpenVideo(Kind::Visible);
    SDL_Rect free{};  // of bars and menus
    if (SDL_GetDisplayUsableBounds(0, &free) != 0) {
        GiveUpOnWindow("The size of the screen can't be told");
    }
    return Vec2(free.w * 3 / 4, free.h * 3 / 4);
}

// Without a display, which only one thread may open. The driver stays open: closed, it would be
// read once more for the window.
void Window::ReadDriver() {
    EGLDisplay nowhere = eglGetPlatformDisplay(EGL_PLATFORM_SURFACELESS_MESA, nullptr, nullptr);
    eglInitialize(nowhere, nullptr, nullptr);
}

void Window::OpenLink(const std::string& link) {
    if (SDL_OpenURL(link.c_str()) != 0) {
        Log::Warning("{0} can't be opened: {1}", link, SDL_GetError());
    }
}

std::string Window::CopiedText() {
    char* copied = SDL_GetClipboardText();
    std::string text = copied;
    SDL_free(copied);
    return text;
}

void Window::CopyText(const std::string& text) {
    SDL_SetClipboardText(text.c_str());
}

void Window::Resize(int width, int height) {
    if (IsHidden()) {
        size = {static_cast<float>(width), static_cast<float>(height)};
    } else {
        SDL_SetWindowSize(window, width, height);
        ReadSize();
    }
}

void Window::ReadSize() {
    if (IsHidden()) {
        return;
    }
    int points = 0;
    int width = 0;
    int height = 0;
    SDL_GetWindowSize(window, &points, nullptr);
    SDL_GL_GetDrawableSize(window, &width, &height);
    size = {static_cast<float>(width), static_cast<float>(height)};
    pixelsInPoint = points > 0 ? size.x / points : 1;
}

std::vector<WindowEvent> Window::TakeEvents() {
    std::vector<WindowEvent> events;
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        std::optional<WindowEvent::Kind> kind = KindOf(event);
        if (!kind) {
            continue;
        }
        if (*kind == WindowEvent::Kind::Resize) {
            ReadSize();
        }
        int pointer = IsTouch(event) ? PointerOf(event.tfinger.fingerId) : 0;
        events.push_back({*kind, PlaceOf(event), pointer, TextOf(event)});
        if (event.type == SDL_FINGERUP) {
            fingers[pointer - 1] = NoFinger;
        }
    }
    return events;
}

Vec2 Window::PlaceOf(const SDL_Event& event) const {
    auto pixel = [&](int x, int y) { return Vec2{x * pixelsInPoint, size.y - y * pixelsInPoint}; };
    switch (event.type) {
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            return pixel(event.button.x, event.button.y);
        case SDL_MOUSEMOTION:
            return pixel(event.motion.x, event.motion.y);
        case SDL_MOUSEWHEEL:
            return {event.wheel.preciseX, event.wheel.preciseY};
        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION:
        case SDL_FINGERUP:
            return {event.tfinger.x * size.x, (1 - event.tfinger.y) * size.y};
        default:
            return {};
    }
}

// The lowest number that no other finger has; 0 is the mouse.
int Window::PointerOf(long long finger) {
    auto place = std::ranges::find(fingers, finger);
    if (place == fingers.end()) {
        place = std::ranges::find(fingers, NoFinger);
    }
    if (place == fingers.end()) {
        place = fingers.insert(place, finger);
    }
    *place = finger;
    return static_cast<int>(place - fingers.begin()) + 1;
}

void Window::Swap() {
    if (Display::NeverSleeps()) {
        SDL_DisableScreenSaver();
    } else {
        SDL_EnableScreenSaver();
    }
    SDL_GL_SwapWindow(window);
}

}  // namespace engine
