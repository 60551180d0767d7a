/*
 * Copies the material and shader values of a renderer into properties, and writes changed values
 * back. Refresh reads from the renderer into Block, while SetValue changes Block and passes the
 * result to the renderer through Apply. Refresh has to run first, directly or from Update, because
 * Renderer is null until then and SetValue changes only Block.
 */
namespace Pallmere.Game.Diagnostics;

/// <summary>Lets a debugger view and change the material and the shader values of the renderer on the same object.</summary>
public sealed class MPBViewer : Component, IUpdate
{
    private int _autoRefreshCount;

    public Renderer? Renderer { get; private set; }
    public Material? SharedMaterial { get; private set; }
    public ShaderValues Block { get; } = new();
    public bool AutoRefresh { get; set; }

    /// <summary>The number of frames between two updates.</summary>
    public int AutoRefreshFreq { get; set; } = 10;

    public void Refresh()
    {
        Renderer = Get<Renderer>();
        SharedMaterial = Renderer?.Material;
        // Cleared before the checks, so that Block doesn't keep old values if the renderer has
        // none.
        Block.Clear();
        if (SharedMaterial == null)
        {
            CoreLogger.Warning($"GameObject:{SceneObject.Name}. MPBViewer: "
                + (Renderer == null ? "No Renderer Component Found." : "No Shared Material Found."));
        }
        else if (Renderer!.Values is { } values)
        {
            Block.CopyFrom(values);
        }
    }

    public void SetValue(string name, float value) => Apply(Block.Set(name, value));

    public void SetValue(string name, Vector4 value) => Apply(Block.Set(name, value));

    public void SetValue(string name, Color value) => Apply(Block.Set(name, value));

    public void SetValue(string name, Texture value) => Apply(Block.Set(name, value));

    public void Update()
    {
        // Counts only while AutoRefresh is on. With 10, ten frames pass and the eleventh
        // refreshes.
        if (!AutoRefresh || ++_autoRefreshCount <= AutoRefreshFreq)
            return;
        _autoRefreshCount = 0;
        Refresh();
    }

    private void Apply(ShaderValues values)
    {
        if (Renderer != null)
            (Renderer.Values ??= new ShaderValues()).CopyFrom(values);
    }
}
