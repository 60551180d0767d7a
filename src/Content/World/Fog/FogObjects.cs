namespace Pallmere.Content.World;

/// <summary>Creates the clouds over areas that haven't been discovered.</summary>
internal static class FogObjects
{
    private const int Corners = 8;

    // The shape of a puff. It is larger than its square, so that there are no gaps.
    private static readonly PuffShape Shape = new(Reach: 0.9f, Flatness: 0.45f, Sinking: 0.4f);

    // The direction to the camera. It is slightly more level than the camera's usual direction.
    private static readonly Vector3 ToEye = -Rotation.Euler(27, HomeLand.Heading, 0).Rotate(VectorMaths.Forward);

    private static readonly Mesh Puff = NewPuff();
    private static readonly Material Cloud = NewCloud(Palette.Snow, Color.Lerp(Palette.Ice, Palette.Lavender, 0.3f));
    private static readonly Material SnowCloud =
        NewCloud(Color.Lerp(Palette.Ice, Palette.Lavender, 0.6f), Color.Lerp(Palette.Slate, Palette.Lavender, 0.45f));
    private static readonly KeyCurve Thinning = KeyCurve.Smooth((0, 1), (0.45f, 1), (1, 0));
    private static readonly KeyCurve Swelling = KeyCurve.Smooth((0, 1), (0.3f, 1), (1, 1.25f));

    /// <summary>Creates the fog. Over snow the clouds are dark, because white ones would look like more snow.</summary>
    public static SceneObject Build(bool isOverSnow)
    {
        var fog = new SceneObject("Fog");
        fog.Add(new FogView { FogPatchTemplate = new Template(() => Patch(isOverSnow ? SnowCloud : Cloud)), ToEye = ToEye });
        return fog;
    }

    private static SceneObject Patch(Material cloud)
    {
        var patch = new SceneObject("Fog patch");
        var puffs = patch.Add(new ParticleSystem { IsLocal = true, OpacityOverLife = Thinning, SizeOverLife = Swelling });
        var look = Rotation.Euler(0, HomeLand.Heading, 0).Rotate(VectorMaths.Forward);
        patch.Add(new ParticleRenderer { Mesh = Puff, Material = cloud, SeenAlong = look });
        patch.Add(new FogPatch { ParticleSystem = puffs, Puff = Shape, RollSpeed = 1.2f });
        return patch;
    }

    private static Material NewCloud(Color lit, Color shade)
    {
        var cloud = new Material("Cloud") { Name = "Fog", Queue = Material.TransparentQueue + 10, IsTwoSided = true };
        cloud.Color = lit.WithAlpha(0.9f);
        cloud.Values.Set("_ShadeColor", shade).Set("_Shape", new Vector4(Shape.Flatness, Shape.Sinking, 0, 0));
        return cloud;
    }

    /// <summary>The corners are alternately in front and behind, so that the bounds contain the puff whichever way it faces.</summary>
    private static Mesh NewPuff()
    {
        var radius = Shape.Reach / BaseFogView.SingleCellParticleSize;
        var vertices = new List<Vertex> { new(new Vector3(0, 0, radius), default, 0) };
        var indices = new List<uint>();
        for (var i = 0u; i < Corners; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Corners);
            vertices.Add(new Vertex(new Vector3(cos, sin, i % 2 == 0 ? 1 : -1) * radius, default, 0, new Vector2(cos, sin) * 1.05f));
            indices.AddRange([0, 1 + i, 1 + (i + 1) % Corners]);
        }

        return new Mesh([.. vertices], [.. indices]);
    }
}
