namespace Pallmere.Engine.Input;

/// <summary>
/// Switches typed text on and off. While it is on, <see cref="InputKind.Text"/> events bring finished text and <see
/// cref="InputKind.Composing"/> events what an input method is still putting together.
/// </summary>
public static class TextInput
{
    public static bool IsActive { get; private set; }

    /// <summary>
    /// Switches typed text on. The system's own windows keep clear of the field, given by its lower left corner and size in window pixels.
    /// </summary>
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
