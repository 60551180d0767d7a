namespace Pallmere.Content.Farm;

/// <summary>The models of the marks around the object that the player is placing.</summary>
public static class BuildModeModels
{
    /// <summary>An arrow that points towards -z.</summary>
    public static Sculptor Arrow() => new Sculptor().Glow(0.35f)
        .Paint(Palette.Daisy).At(new(0, 0.05f, 0.01f), default, new(1.3f), static rim => Chevron(rim))
        .Paint(Palette.Corn).At(new(0, 0.07f, 0), static face => Chevron(face));

    public static Sculptor LandingSpot() => new Sculptor().Glow(0.3f)
        .Paint(Palette.Daisy).Post(default, 0.62f, 0.62f, 0.03f, 16)
        .Paint(Palette.Sprout).Post(default, 0.52f, 0.52f, 0.05f, 16);

    private static Sculptor Chevron(Sculptor arrow) => arrow.Thin()
        .Polygon(new(0, 0, -0.22f), new(-0.26f, 0, 0.12f), new(0, 0, 0.04f))
        .Polygon(new(0, 0, -0.22f), new(0, 0, 0.04f), new(0.26f, 0, 0.12f));
}
