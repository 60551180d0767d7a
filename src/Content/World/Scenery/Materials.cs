namespace Pallmere.Content.World;

/// <summary>The few materials that all models share.</summary>
public static class Materials
{
    public static readonly Color Outline = Color.FromRgb(0xfff6dd);

    /// <summary>The material of everything that doesn't move.</summary>
    public static Material Solid { get; } = new() { Name = "Solid" };

    /// <summary>The material of things that move in the wind.</summary>
    public static Material Leafy { get; } = new() { Name = "Leafy", Switches = ["WIND"] };

    /// <summary>The material of grass, petals and leaves that consist of a single surface.</summary>
    public static Material Grassy { get; } = new() { Name = "Grassy", Switches = ["WIND"], IsTwoSided = true };

    /// <summary>The material of the plants on a field. They bend away from the farmer, and their colour varies slightly.</summary>
    public static Material Crop { get; } = NewCrop();

    /// <summary>
    /// The material of models that are painted with a <see cref="Dye"/>. Each character sets the colours on its own copy.
    /// </summary>
    public static Material Dyed { get; } = new() { Name = "Dyed", Switches = ["DYED"] };

    /// <summary>The material of smoke and dust, which can fade.</summary>
    public static Material Misty { get; } = new() { Name = "Misty", Queue = Material.TransparentQueue };

    /// <summary>The material of the many small plants on a meadow.</summary>
    public static Material Lawn { get; } = new() { Name = "Lawn", Switches = ["WIND", "LAWN"], IsTwoSided = true };

    /// <summary>The material of water, through which the ground is visible near the shore.</summary>
    public static Material Water { get; } = NewWater(Material.TransparentQueue);

    public static Material DeepWater { get; } = NewWater(Material.OpaqueQueue + 450);

    public static Material Sky { get; } = NewSky();

    /// <summary>The material that marks the cells on which a building can be placed.</summary>
    public static Material Grid { get; } = NewGrid();

    /// <summary>The material that brightens selected objects.</summary>
    public static Material Selected { get; } = NewVeil("Selected", Palette.Cream.WithAlpha(0.1f), SelectionStyle.Selected);

    /// <summary>The material that darkens all objects that are less important at the moment.</summary>
    public static Material Dimmed { get; } = NewVeil("Dimmed", Palette.Coal.WithAlpha(0.4f), SelectionStyle.Dimmed);

    private static Material NewCrop()
    {
        var crop = new Material { Name = "Crop", Switches = ["CROP"], IsTwoSided = true };
        crop.Values.Set("_CropBendStrength", 0.5f);
        return crop;
    }

    private static Material NewWater(int queue) => new("Water") { Name = "Water", Queue = queue };

    private static Material NewSky()
    {
        var sky = new Material("Sky") { Name = "Sky", Queue = Material.LastOpaqueQueue };
        sky.Values.Set("_SkyRange", new Vector4(-0.185f, -0.03f, 0, 0));
        return sky;
    }

    private static Material NewGrid()
    {
        var grid = new Material("Overlay") { Name = "Grid", Switches = ["CELLS"], Queue = Material.TransparentQueue };
        grid.Values.Set("_UsableColor", Palette.Cream.WithAlpha(0.35f)).Set("_PreferredColor", Palette.Corn.WithAlpha(0.6f))
            .Set("_SelectedColor", Color.FromRgb(0x1fc94a).WithAlpha(0.9f)).Set("_ConflictColor", Palette.Tomato.WithAlpha(0.85f))
            .Set("_BlockedColor", Palette.Rust.WithAlpha(0.55f)).Set("_ImmovableColor", Palette.Slate.WithAlpha(0.5f));
        return grid;
    }

    private static Material NewVeil(string name, Color color, SelectionStyle style)
    {
        var veil = new Material("Overlay") { Name = name, Queue = Material.TransparentQueue, IsTwoSided = true, Color = color };
        veil.Values.Set(Material.StencilReadProperty, (int)style);
        return veil;
    }
}
