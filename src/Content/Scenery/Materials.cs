namespace Pallmere.Content.Scenery;

/// <summary>The few surfaces that all models share.</summary>
public static class Materials
{
    public static readonly Color Outline = Color.FromRgb(0xfff6dd);

    private static readonly Color Horizon = new(1.25f, 1.12f, 0.92f);

    /// <summary>For everything that stands still.</summary>
    public static Material Solid { get; } = new() { Name = "Solid" };

    /// <summary>For what the wind moves.</summary>
    public static Material Leafy { get; } = new() { Name = "Leafy", Switches = ["WIND"] };

    /// <summary>For blades, petals and leaves that have no back.</summary>
    public static Material Grassy { get; } = new() { Name = "Grassy", Switches = ["WIND"], IsTwoSided = true };

    public static Material Water { get; } = NewWater();

    public static Material Sky { get; } = NewSky();

    private static Material NewWater()
    {
        var water = new Material("Water") { Name = "Water", Queue = Material.TransparentQueue };
        water.Values.Set("_HorizonColor", Horizon);
        return water;
    }

    private static Material NewSky()
    {
        var sky = new Material("Sky") { Name = "Sky", Queue = Material.LastOpaqueQueue, Color = new Color(0.36f, 0.62f, 0.95f) };
        sky.Values.Set("_HorizonColor", Horizon);
        return sky;
    }
}
