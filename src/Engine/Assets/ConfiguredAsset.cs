namespace Pallmere.Engine.Assets;

/// <summary>Settings and shared behaviour that belong to no scene: services, configurations, tables.</summary>
public abstract class ConfiguredAsset : EngineObject
{
    private bool _isAwake;

    public string Name { get; set; } = "";

    /// <summary>Called once, when the asset has been loaded or copied and all its fields are set.</summary>
    protected virtual void OnCreated() { }

    /// <summary>Called right after <see cref="OnCreated"/>.</summary>
    protected virtual void OnEnabled() { }

    /// <summary>
    /// Returns a new asset with the same field values and its own id. Both share their lists, so a type that changes its lists copies them
    /// in <see cref="OnCreated"/>.
    /// </summary>
    public ConfiguredAsset Copy()
    {
        var copy = (ConfiguredAsset)MemberwiseClone();
        copy.TakeNewId();
        copy._isAwake = false;
        copy.Wake();
        return copy;
    }

    /// <summary>Runs the hooks, once. The catalogue wakes what it loads; an asset inside another asset is woken by its owner.</summary>
    public void Wake()
    {
        if (_isAwake)
            return;
        _isAwake = true;
        OnCreated();
        OnEnabled();
    }

    /// <summary>Marks the asset as gone for everybody who still holds it.</summary>
    public void Destroy() => IsDestroyed = true;
}
