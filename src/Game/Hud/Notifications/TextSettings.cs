namespace Pallmere.Game.Hud;

/// <summary>The looks of floating texts of one rarity.</summary>
public sealed class TextSettings : Component
{
    public RarityLevel Rarity;

    /// <summary>One colour, or two for a gradient from top to bottom.</summary>
    public Color[] Colors = [Color.White];
    public float FontSize = 64;
    public float Duration = 2;
    public float MoveDistanceYPerSecond = 90;

    /// <summary>The keys of texts, one of which replaces the published text.</summary>
    public string[] TextLocaKeyOverrides = [];
}
