namespace Pallmere.Pipeline;

/// <summary>Its writes leave the list of GetList as it was.</summary>
public class EntityAccessor<TConfig> : ConfigAccessor<TConfig, EntityId> where TConfig : struct, IEntityConfig
{
    public override IEnumerable<TConfig> GetAll() => Registry.GetEntityConfigs<TConfig>();

    public override IEnumerable<EntityId> GetKeys() => GetAll().Select(config => config.KeyId);

    public override bool Contains(EntityId referenceId) =>
        referenceId.IsValid && (Registry.GetEntity(referenceId)?.HasConfig<TConfig>() ?? false);

    public override bool TryGet(EntityId key, out TConfig result)
    {
        result = default;
        return Registry.TryGetEntity(key, out var asset) && asset.TryGetConfig(out result);
    }

    public override void Add(TConfig data) => Registry.GetEntity(data.KeyId)?.AddConfig(data);

    public override void Set(TConfig data) => Registry.GetEntity(data.KeyId)?.SetConfig(data);

    public override void Remove(EntityId referenceId)
    {
        if (Registry.GetEntity(referenceId) is { } asset && !asset.RemoveConfig<TConfig>())
            throw new InvalidOperationException($"Try to remove non-existent config {typeof(TConfig).Name} in entity config {asset.Name}");
    }

    public override void RemoveIfPresent(EntityId referenceId) => Registry.GetEntity(referenceId)?.RemoveConfig<TConfig>();

    protected override string NameOf(EntityId key) => GameIdMeta.GetName(key, nameof(EntityId));
}

/// <summary>Also reads the records of the objects that are placed on its stages.</summary>
[Spare]
public sealed class WorldObjectConfigAccessor<TConfig>(IEnumerable<EntityId> stageIds) : EntityAccessor<TConfig>
    where TConfig : struct, IWorldObjectConfig
{
    private readonly HashSet<EntityId> _stageIds = [.. stageIds];

    public override IEnumerable<TConfig> GetAll() => DavoTransitioningDesignAccess.GetWorldObjectConfigs<TConfig>(_stageIds);

    /// <summary>The registry doesn't know placed objects, so the stages are searched.</summary>
    public override bool TryGet(EntityId key, out TConfig result)
    {
        var objects = _stageIds.SelectMany(stage => Registry.GetStageData(stage).WorldObjConfigs);
        if (objects.FirstOrDefault(x => x.Id == key.Key) is not { } placed)
            return base.TryGet(key, out result);
        result = placed.GetConfigs<TConfig>().FirstOrDefault();
        return placed.GetConfigs<TConfig>().Any();
    }
}
