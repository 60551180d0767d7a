namespace Pallmere.Engine.Rendering;

public enum LightShadows
{
    None,
    Hard,
    Soft,
}

/// <summary>A sun, which lights the whole world from one side. It shines along its object's forward direction.</summary>
public class Light : Component
{
    internal static List<Light> Active { get; } = [];

    public Color Color { get; set; } = new(1.3f, 1.2f, 1f);

    /// <summary>The layers that the light shines on. Each camera uses one light for everything it sees.</summary>
    public uint CullingMask { get; set; } = Layers.Everything;

    public LightShadows Shadows { get; set; } = LightShadows.Soft;

    /// <summary>How dark shadows are: 0 leaves them as bright as the light, 1 leaves only the ambient light.</summary>
    public float ShadowStrength { get; set; } = 1;

    /// <summary>The width and height of the shadow map in pixels; 0 uses <see cref="Lighting.ShadowMapSize"/>.</summary>
    public int ShadowMapSize { get; set; }

    protected override void OnEnabled() => Active.Add(this);

    protected override void OnDisabled() => Active.Remove(this);
}
