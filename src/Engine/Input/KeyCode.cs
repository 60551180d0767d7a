using SDL;

namespace Pallmere.Engine.Input;

/// <summary>Keys by their labels. Letters, digits and signs have the code of their lower-case character.</summary>
public enum KeyCode : uint
{
    None = 0,
    Enter = SDL_Keycode.SDLK_RETURN,
    KeypadEnter = SDL_Keycode.SDLK_KP_ENTER,
    Escape = SDL_Keycode.SDLK_ESCAPE,
    Backspace = SDL_Keycode.SDLK_BACKSPACE,
    Delete = SDL_Keycode.SDLK_DELETE,
    Tab = SDL_Keycode.SDLK_TAB,
    Space = SDL_Keycode.SDLK_SPACE,
    Left = SDL_Keycode.SDLK_LEFT,
    Right = SDL_Keycode.SDLK_RIGHT,
    Up = SDL_Keycode.SDLK_UP,
    Down = SDL_Keycode.SDLK_DOWN,
    Home = SDL_Keycode.SDLK_HOME,
    End = SDL_Keycode.SDLK_END,
    PageUp = SDL_Keycode.SDLK_PAGEUP,
    PageDown = SDL_Keycode.SDLK_PAGEDOWN,
    A = 'a',
    C = 'c',
    V = 'v',
    X = 'x',
    Z = 'z',
    F1 = SDL_Keycode.SDLK_F1,
    F3 = SDL_Keycode.SDLK_F3,
    F4 = SDL_Keycode.SDLK_F4,
    F5 = SDL_Keycode.SDLK_F5,
    F12 = SDL_Keycode.SDLK_F12,
}

[Flags]
public enum KeyModifiers
{
    None = 0,
    Shift = 1,
    /// <summary>Control, or the command key on a Mac.</summary>
    Command = 2,
    Alt = 4,
}
