namespace Pallmere.Pipeline;

/// <summary>Access to required and optional records by their types.</summary>
public abstract partial class ZoneKeyData
{
    public bool HasConfig<TConfig>() where TConfig : IZoneKeyConfig =>
        this is IConfig<TConfig> || OptionalConfigs.Exists(wrapper => wrapper is IZoneKeyConfigWrapper<TConfig>);

    public IEnumerable<TConfig> GetConfigs<TConfig>() where TConfig : IZoneKeyConfig
    {
        if (this is IConfig<TConfig> component)
            yield return component.Config;
        foreach (var wrapper in OptionalConfigs.OfType<IZoneKeyConfigWrapper<TConfig>>())
            yield return wrapper.ToConfig(ZoneKey);
    }

    public bool TryGetConfig<TConfig>([MaybeNullWhen(false)] out TConfig config) where TConfig : IZoneKeyConfig
    {
#if DEBUG
        if (typeof(TConfig).IsDefined(typeof(AllowDuplicateKeyAttribute)))
            Log.Error("Trying to access multi key config with single key accessor");
#endif
        config = GetConfigs<TConfig>().FirstOrDefault();
        return HasConfig<TConfig>();
    }

    public TConfig GetConfig<TConfig>() where TConfig : IZoneKeyConfig => TryGetConfig<TConfig>(out var config)
        ? config
        : throw new KeyNotFoundException($"Config {typeof(TConfig).Name} does not exist in ZoneKey {Name}");

    /// <summary>Replaces the record of this type or, if there can be several, the one with the same secondary key.</summary>
    public void AddConfig<TConfig>(TConfig config) where TConfig : struct, IZoneKeyConfig => AddConfigInternal(config);

    public void AddClassConfig<TConfig>(TConfig config) where TConfig : class, IZoneKeyConfig => AddConfigInternal(config);

    public bool RemoveConfig<TConfig>() where TConfig : struct, IZoneKeyConfig
    {
        if (default(TConfig) is not IConfigSecondaryKey<TConfig>)
            return RemoveConfig(default(TConfig));
        if (HasConfig<TConfig>())
            Log.Error("Can't remove config with secondary key, use RemoveConfig<TConfig>(TConfig config) instead");
        return false;
    }

    /// <summary>Removes a record. Returns false if there is none, and for a required component, which can't be removed.</summary>
    public bool RemoveConfig<TConfig>(TConfig config) where TConfig : struct, IZoneKeyConfig
    {
        if (!TypeConversions.ConfigToWrapper.ContainsKey(typeof(TConfig)))
            throw new InvalidOperationException("Can't find wrapper type for config type - try running code generation again");
        if (this is IConfig<TConfig> || FindOptional(config) is not { } wrapper)
            return false;
        RemoveOptionalConfigAtIndexInternal(OptionalConfigs.IndexOf(wrapper));
        return true;
    }

    public void RemoveOptionalConfigAtIndexInternal(int index)
    {
        OptionalConfigs.RemoveAt(index);
        RuntimeEditorCode.SetAssetDirty(this);
    }

    public void AddConfigDuringMigration<TConfig>(TConfig config, IMigrationContext context) where TConfig : IZoneKeyConfig =>
        AddConfigDuringMigration((IZoneKeyConfigWrapper)context.IdToData.CreateWrapper(config));

    /// <summary>Adds a record without replacing an existing one and without telling the registry.</summary>
    public void AddConfigDuringMigration(IZoneKeyConfigWrapper wrapper)
    {
        if (ComputeSetter(TypeConversions.WrapperToConfig[wrapper.GetType()]) is { } setter)
        {
            setter.Invoke(this, [wrapper]);
            return;
        }

        OptionalConfigs.Add(wrapper);
        RuntimeEditorCode.ApplyContinuousReferenceId(this, wrapper, RuntimeEditorCode.FirstMigratedReferenceId);
    }

    /// <summary>Returns null for a record that isn't a component of this archetype.</summary>
    public MethodInfo? ComputeSetter(Type configType) => GetType().GetMethod("SetData", [TypeConversions.ConfigToWrapper[configType]]);

    private protected TConfig ReadComponent<TConfig>(IZoneKeyConfigWrapper<TConfig>? wrapper) =>
        wrapper is null ? throw new InvalidOperationException($"{Name} has no {typeof(TConfig).Name}.") : wrapper.ToConfig(ZoneKey);

    private void AddConfigInternal<TConfig>(TConfig config) where TConfig : IZoneKeyConfig
    {
        var registry = IdToDataService.Instance;

        // The wrapper is created before anything changes, so that a record that is refused changes nothing.
        var wrapper = (IZoneKeyConfigWrapper)registry.CreateWrapper(config);
        if (this is IConfig<TConfig>)
        {
            ComputeSetter(typeof(TConfig))!.Invoke(this, [wrapper]);
        }
        else if (FindOptional(config) is { } present)
        {
            present.SetValue(config, registry);
        }
        else
        {
            OptionalConfigs.Add(wrapper);
            registry.AddData(Id, this, shouldDirtyCache: true);
        }

        RuntimeEditorCode.SetAssetDirty(this);
    }

    private IZoneKeyConfigWrapper<TConfig>? FindOptional<TConfig>(TConfig config) =>
        OptionalConfigs.OfType<IZoneKeyConfigWrapper<TConfig>>().FirstOrDefault(wrapper =>
            config is not IConfigSecondaryKey<TConfig> keyed || keyed.DoSecondaryKeysMatch(wrapper.ToConfig(ZoneKey)));
}
