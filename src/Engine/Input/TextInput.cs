namespace Pallmere.Engine.Input;

/// <summary>
/// Typed text arrives only while somebody asks for it. Then <see cref="InputKind.Text"/> brings finished text and
/// <see cref="InputKind.Composing"/> what an input method is still putting together.
/// </summary>
public static class TextInput
{
    public static bool IsActive { get; private set; }

    /// <summary>The field's lower left corner and size in window pixels: the system's own windows keep clear of it.</summary>
    public static void Start(Vector2 corner, Vector2 size)
    {
        IsActive = true;
        Window.StartTextInput(corner, size);
    }

    public static void Stop()
    {
        IsActive = false;
        Window.StopTextInput();
    }
}
