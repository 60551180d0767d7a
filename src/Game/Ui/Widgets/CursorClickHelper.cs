namespace Pallmere.Game.Ui;

/// <summary>Changes the mouse pointer to a hand over buttons and to a text cursor over input fields.</summary>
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
