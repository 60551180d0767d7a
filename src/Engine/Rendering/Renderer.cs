namespace Pallmere.Engine.Rendering;

/// <summary>Something that cameras see.</summary>
public abstract class Renderer : Component
{
    /// <summary>Its x is the opacity of the whole object; what is half faded shows no inner faces.</summary>
    public static readonly ShaderProperty FadeProperty = "_FadeParams";

    private Material? _ownMaterial;

    public Material? Material { get; set; }

    /// <summary>Multiplies the mesh's colours, for this renderer alone.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Values for this renderer alone; they go before the material's. A renderer with values is drawn by itself.</summary>
    public ShaderValues? Values { get; set; }

    public bool CastsShadows { get; set; } = true;

    /// <summary>Cameras farther away leave it out: blades of grass are smaller than a pixel there.</summary>
    public float FarthestView { get; set; } = float.PositiveInfinity;

    /// <summary>In the world.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>The meshes of a single body, each with what places it.</summary>
    public virtual IEnumerable<(Mesh Mesh, Transform Place)> Pieces => [];

    /// <summary>Some camera has it in view. Worked out when asked, so it holds in frames that aren't drawn too.</summary>
    public bool IsVisible
    {
        get
        {
            foreach (var camera in WorldRenderer.Cameras)
            {
                if (IsRunning && IsAmong(camera.CullingMask, null)
                    && new Frustum(camera.ViewProjection).Sees(Horizon.Bend(Bounds, camera.Transform.Position)))
                {
                    return true;
                }
            }

            return false;
        }
    }

    /// <summary>The material for this renderer alone: the first call copies the shared one.</summary>
    public Material? OwnMaterial()
    {
        if (Material != _ownMaterial)
            Material = _ownMaterial = Material?.Copy();
        return _ownMaterial;
    }

    internal float Opacity => Values != null && Values.TryGet(FadeProperty, out var fade) ? Math.Clamp(fade.X, 0, 1) : 1;

    /// <summary>The tint of what is left to see.</summary>
    internal Color FadedTint => Tint.WithAlpha(Tint.A * Opacity);

    /// <summary>Without a tree, all of the world's.</summary>
    internal bool IsAmong(uint layers, SceneObject? tree)
    {
        if (!Layers.Contains(layers, SceneObject.Layer))
            return false;
        var subject = tree == null ? null : SceneObject;
        while (subject != null && subject != tree)
            subject = subject.Parent;
        return subject == tree;
    }

    internal virtual int CountAt(float distance) => 1;

    /// <summary>Hands what there is to draw to the list.</summary>
    internal abstract void AddTo(DrawList list);

    protected override void OnEnabled() => WorldRenderer.Renderers.Add(this);

    protected override void OnDisabled() => WorldRenderer.Renderers.Remove(this);
}
