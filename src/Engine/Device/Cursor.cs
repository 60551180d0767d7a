/*
 * Switches the mouse pointer between system cursors through SDL, keeping the one it created in a
 * field until the next change of shape destroys it.
 */
using SDL;

namespace Pallmere.Engine.Device;

public enum CursorShape
{
    Arrow,
    Hand,
    Text,
}

/// <summary>The mouse pointer, in the system's own pictures.</summary>
public static unsafe class Cursor
{
    private static SDL_Cursor* _shown;

    public static CursorShape Shape
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            var old = _shown;
            _shown = value switch
            {
                CursorShape.Hand => SDL3.SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER),
                CursorShape.Text => SDL3.SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT),
                _ => null,
            };
            // Null, for the arrow or a cursor that couldn't be created, selects SDL's default,
            // which isn't kept and so isn't destroyed here. The old cursor goes only after its
            // successor is set.
            SDL3.SDL_SetCursor(_shown != null ? _shown : SDL3.SDL_GetDefaultCursor());
            if (old != null)
                SDL3.SDL_DestroyCursor(old);
        }
    }
}
