/*
 * Reads and writes one kind of record on the entities of the registry. The base class here goes to
 * the registry on every call and keeps no state of its own, and the derived class turns reading
 * towards objects placed on a fixed set of stages. Writes in both go to the registry's entities.
 */
namespace Pallmere.Pipeline;

/// <summary>A table of records by entity. Writing doesn't update the list that GetList has returned.</summary>
public class EntityAccessor<TConfig> : ConfigAccessor<TConfig, EntityId> where TConfig : struct, IEntityConfig
{
    public override IEnumerable<TConfig> GetAll() => Registry.GetEntityConfigs<TConfig>();

    public override IEnumerable<EntityId> GetKeys() => GetAll().Select(config => config.KeyId);

    /// <summary>
    /// An invalid id is refused before the registry is asked, and an unknown entity counts as
    /// having no record.
    /// </summary>
    public override bool Contains(EntityId referenceId) =>
        referenceId.IsValid && (Registry.GetEntity(referenceId)?.HasConfig<TConfig>() ?? false);

    public override bool TryGet(EntityId key, out TConfig result)
    {
        // Needed because the out parameter stays unassigned when the entity isn't found and the
        // second call is skipped.
        result = default;
        return Registry.TryGetEntity(key, out var asset) && asset.TryGetConfig(out result);
    }

    /// <summary>
    /// An id that the registry doesn't know is skipped without a message, here and in Set.
    /// </summary>
    public override void Add(TConfig data) => Registry.GetEntity(data.KeyId)?.AddConfig(data);

    public override void Set(TConfig data) => Registry.GetEntity(data.KeyId)?.SetConfig(data);

    /// <summary>
    /// Throws only if the entity exists but has no such record. An unknown entity is passed over,
    /// and RemoveIfPresent accepts both cases.
    /// </summary>
    public override void Remove(EntityId referenceId)
    {
        if (Registry.GetEntity(referenceId) is { } asset && !asset.RemoveConfig<TConfig>())
            throw new InvalidOperationException($"Try to remove non-existent config {typeof(TConfig).Name} in entity config {asset.Name}");
    }

    public override void RemoveIfPresent(EntityId referenceId) => Registry.GetEntity(referenceId)?.RemoveConfig<TConfig>();

    protected override string NameOf(EntityId key) => GameIdMeta.GetName(key, nameof(EntityId));
}

/// <summary>Also reads the records of objects that are placed on the given stages.</summary>
[Spare]
public sealed class WorldObjectConfigAccessor<TConfig>(IEnumerable<EntityId> stageIds) : EntityAccessor<TConfig>
    where TConfig : struct, IWorldObjectConfig
{
    private readonly HashSet<EntityId> _stageIds = [.. stageIds];

    /// <summary>
    /// GetKeys of the base class is built on GetAll, so it lists the keys of these records too.
    /// </summary>
    public override IEnumerable<TConfig> GetAll() => DavoTransitioningDesignAccess.GetWorldObjectConfigs<TConfig>(_stageIds);

    /// <summary>Searches the stages, because the registry doesn't know placed objects.</summary>
    public override bool TryGet(EntityId key, out TConfig result)
    {
        var objects = _stageIds.SelectMany(stage => Registry.GetStageData(stage).WorldObjConfigs);
        // A placed object takes precedence over the registry. Once it is found, its answer is
        // final: without such a record the method returns false and doesn't try the base class.
        if (objects.FirstOrDefault(x => x.Id == key.Key) is not { } placed)
            return base.TryGet(key, out result);
        result = placed.GetConfigs<TConfig>().FirstOrDefault();
        return placed.GetConfigs<TConfig>().Any();
    }
}
