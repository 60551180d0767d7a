namespace Pallmere.Game.Farm;

/// <summary>Makes a good and a short text float upwards.</summary>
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
