namespace Pallmere.Content.Scenery;

/// <summary>The few surfaces that all models share.</summary>
public static class Materials
{
    public static readonly Color Outline = Color.FromRgb(0xfff6dd);

    private static readonly Color Horizon = new(1.42f, 1.08f, 0.72f);

    /// <summary>For everything that stands still.</summary>
    public static Material Solid { get; } = new() { Name = "Solid" };

    /// <summary>For what the wind moves.</summary>
    public static Material Leafy { get; } = new() { Name = "Leafy", Switches = ["WIND"] };

    /// <summary>For blades, petals and leaves that have no back.</summary>
    public static Material Grassy { get; } = new() { Name = "Grassy", Switches = ["WIND"], IsTwoSided = true };

    /// <summary>For the many small plants of a meadow.</summary>
    public static Material Lawn { get; } = new() { Name = "Lawn", Switches = ["WIND", "LAWN"], IsTwoSided = true };

    /// <summary>Shows the ground near the shore.</summary>
    public static Material Water { get; } = NewWater(Material.TransparentQueue);

    public static Material DeepWater { get; } = NewWater(Material.OpaqueQueue + 450);

    public static Material Sky { get; } = NewSky();

    private static Material NewWater(int queue)
    {
        var water = new Material("Water") { Name = "Water", Queue = queue };
        water.Values.Set("_HorizonColor", Horizon);
        return water;
    }

    private static Material NewSky()
    {
        var sky = new Material("Sky") { Name = "Sky", Queue = Material.LastOpaqueQueue, Color = new Color(0.5f, 0.72f, 0.86f) };
        sky.Values.Set("_HorizonColor", Horizon).Set("_SkyRange", new Vector4(-0.185f, -0.03f, 0, 0));
        return sky;
    }
}
