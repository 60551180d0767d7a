namespace Pallmere.Engine.Rendering;

public enum LightShadows
{
    None,
    Hard,
    Soft,
}

/// <summary>A sun: light from one side for the whole world. It shines along its object's forward direction.</summary>
public class Light : Component
{
    internal static List<Light> Active { get; } = [];

    public Color Color { get; set; } = new(1.3f, 1.2f, 1f);

    /// <summary>Layers that it shines on. Each camera has one light for all it sees.</summary>
    public uint CullingMask { get; set; } = Layers.Everything;

    public LightShadows Shadows { get; set; } = LightShadows.Soft;

    /// <summary>0 leaves shadows as bright as the light, 1 leaves them only the ambient light.</summary>
    public float ShadowStrength { get; set; } = 1;

    /// <summary>Pixels along a side of the shadow map; 0 leaves the choice to <see cref="Lighting.ShadowMapSize"/>.</summary>
    public int ShadowMapSize { get; set; }

    protected override void OnEnabled() => Active.Add(this);

    protected override void OnDisabled() => Active.Remove(this);
}
