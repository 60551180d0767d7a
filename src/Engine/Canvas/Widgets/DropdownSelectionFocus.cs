namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>Scrolls a drop-down's list to the chosen option whenever it opens.</summary>
public sealed class DropdownSelectionFocus : Component
{
    public required Dropdown Dropdown { get; init; }

    public required ScrollView ScrollRect { get; init; }

    protected override void OnCreated() => Dropdown.Opened.Add(Focus);

    private void Focus()
    {
        if (Dropdown.Value >= 0)
            ScrollRect.NormalizedPosition = new Vector2(1 - Dropdown.Value / Math.Max(1f, Dropdown.Options.Count - 1));
    }
}
