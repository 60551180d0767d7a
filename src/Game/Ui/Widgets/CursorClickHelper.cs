namespace Pallmere.Game.Ui;

/// <summary>Makes the mouse pointer a hand over a button, and a text cursor over an input field.</summary>
public sealed class CursorClickHelper : Component, IUpdate
{
    public void Update() => Cursor.Shape = GetCurrentHoveredSelectable() switch
    {
        InputField => CursorShape.Text,
        Button => CursorShape.Hand,
        _ => CursorShape.Arrow,
    };

    protected override void OnDisabled() => Cursor.Shape = CursorShape.Arrow;

    private static Control? GetCurrentHoveredSelectable() =>
        InputQueue.IsMousePresent ? HitTest.Find(InputQueue.PointerPosition)?.GetInParents<Control>() : null;
}
