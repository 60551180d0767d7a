namespace Pallmere.Engine.Canvas.Pointers;

/// <summary>The one element that receives keys and typed text.</summary>
public static class Selection
{
    public static SceneObject? Selected { get; private set; }

    public static void Set(SceneObject? subject)
    {
        if (subject == Selected)
            return;
        var old = Selected;
        Selected = subject;
        if (old.IsAlive())
            old.Get<IKeyHandler>()?.OnDeselected();
        // The element that was deselected may have selected another one itself.
        if (Selected == subject)
            subject?.Get<IKeyHandler>()?.OnSelected();
    }

    internal static void Send(in InputEvent input)
    {
        if (!Selected.IsAlive() || !Selected.IsActive)
            Set(null);
        else
            Selected.Get<IKeyHandler>()?.OnKey(input);
    }
}
