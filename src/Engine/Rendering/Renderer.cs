namespace Pallmere.Engine.Rendering;

/// <summary>Something that cameras see.</summary>
public abstract class Renderer : Component
{
    /// <summary>The x value is the opacity of the whole object. A half-transparent object doesn't show its inner faces.</summary>
    public static readonly ShaderProperty FadeProperty = "_FadeParams";

    private Material? _ownMaterial;

    public Material? Material { get; set; }

    /// <summary>A colour that multiplies the mesh's colours for this renderer alone.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>
    /// Shader values for this renderer alone, which override the material's. A renderer that has them is drawn separately.
    /// </summary>
    public ShaderValues? Values { get; set; }

    public bool CastsShadows { get; set; } = true;

    /// <summary>
    /// The distance from which cameras leave the renderer out, for example because blades of grass are smaller than a pixel there.
    /// </summary>
    public float FarthestView { get; set; } = float.PositiveInfinity;

    /// <summary>The box around the renderer in the world.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>The meshes of a single body, each with the transform that places it.</summary>
    public virtual IEnumerable<(Mesh Mesh, Transform Place)> Pieces => [];

    /// <summary>
    /// Whether any camera has the renderer in view. This is computed on demand, so it is right even in frames that aren't drawn.
    /// </summary>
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

    /// <summary>Returns a material for this renderer alone. The first call copies the shared one.</summary>
    public Material? OwnMaterial()
    {
        if (Material != _ownMaterial)
            Material = _ownMaterial = Material?.Copy();
        return _ownMaterial;
    }

    internal float Opacity => Values != null && Values.TryGet(FadeProperty, out var fade) ? Math.Clamp(fade.X, 0, 1) : 1;

    /// <summary>The tint with the renderer's opacity.</summary>
    internal Color FadedTint => Tint.WithAlpha(Tint.A * Opacity);

    /// <summary>Whether the renderer belongs to the layers and the tree. Without a tree, everything in the world does.</summary>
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

    /// <summary>Adds everything that the renderer draws to the list.</summary>
    internal abstract void AddTo(DrawList list);

    protected override void OnEnabled() => WorldRenderer.Renderers.Add(this);

    protected override void OnDisabled() => WorldRenderer.Renderers.Remove(this);
}
