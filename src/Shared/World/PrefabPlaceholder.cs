namespace Pallmere.Shared.World;

public enum PlaceHolderType
{
    Box = 0,
    Cylinder = 1,
}

/// <summary>A plain coloured body with an icon. It stands beside a renderer.</summary>
[Spare]
public sealed class PrefabPlaceholder : Component
{
    private static Texture? _black;

    private MeshRenderer? _renderer;

    public Color Color { get; set; } = new(0.5f, 0.5f, 0.5f);

    public Texture? Icon { get; set; }

    private MeshRenderer Renderer => _renderer ??= Get<MeshRenderer>()
        ?? throw new InvalidOperationException($"The placeholder \"{SceneObject.Name}\" has no renderer.");

    /// <summary>Shows the colour and the icon. An inactive object does this when it is activated.</summary>
    public void UpdatePropertyBlock()
    {
        if (!SceneObject.IsActive)
            return;
        Renderer.Values ??= new ShaderValues();
        Renderer.Values.Set(Material.ColorProperty, Color);
        if (Gpu.IsOpen)
            Renderer.Values.Set("_MainTex", Icon ?? Black());
    }

    /// <summary>Fits the placeholder to its size. Its meshes stand on their origin and are one unit large.</summary>
    public void AdaptPlaceHolderPrefab(
        PrefabPlaceholderConfig placeholderConfig, Mesh placeholderBoxMesh, Mesh placeholderCylinderMesh, Material placeholderMaterial)
    {
        Renderer.Mesh = placeholderConfig.PlaceHolderType == PlaceHolderType.Cylinder ? placeholderCylinderMesh : placeholderBoxMesh;
        Renderer.Material = placeholderMaterial;
        Color = placeholderConfig.Color;
        Icon = placeholderConfig.Icon;
        UpdatePropertyBlock();
        var bounds = placeholderConfig.Bounds;
        Transform.LocalPosition = bounds.Center - new Vector3(0, bounds.Extents.Y, 0);
        Transform.LocalScale = bounds.Size;
    }

    protected override void OnEnabled() => UpdatePropertyBlock();

    private static Texture Black()
    {
        if (_black is { IsValid: true })
            return _black;
        _black = new Texture(1, 1);
        _black.Write([0, 0, 0, 255]);
        return _black;
    }
}
