namespace Pallmere.Game.Farm;

/// <summary>A good and a few signs that float up for a moment.</summary>
public sealed class ProductionBlimp : Component
{
    [UiRef(Own = true)] public SimpleUiAnimation Animation = null!;
    [UiRef] public ZoneTypeImage Image = null!;
    [UiRef] public Label Label = null!;

    public void SetData(string text, Key type)
    {
        Label.Text = text;
        Image.ZoneType = type;
    }
}
