namespace Pallmere.Engine.Assets;

/// <summary>Settings and shared behaviour that belong to no scene: services, configurations, tables.</summary>
public abstract class ConfiguredAsset : EngineObject
{
    private bool _isAwake;

    public string Name { get; set; } = "";

    /// <summary>Once, when the asset is loaded or copied: all its fields are set.</summary>
    protected virtual void OnCreated() { }

    /// <summary>Right after <see cref="OnCreated"/>.</summary>
    protected virtual void OnEnabled() { }

    /// <summary>
    /// A new asset with the same field values and an id of its own. Lists stay shared: a type that changes its lists renews
    /// them in <see cref="OnCreated"/>.
    /// </summary>
    public ConfiguredAsset Copy()
    {
        var copy = (ConfiguredAsset)MemberwiseClone();
        copy.TakeNewId();
        copy._isAwake = false;
        copy.Wake();
        return copy;
    }

    /// <summary>
    /// Runs the hooks, once. The catalogue does it for what it loads; assets inside other assets are woken by their owner.
    /// </summary>
    public void Wake()
    {
        if (_isAwake)
            return;
        _isAwake = true;
        OnCreated();
        OnEnabled();
    }

    /// <summary>From now on it counts as absent for all who still hold it.</summary>
    public void Destroy() => IsDestroyed = true;
}
