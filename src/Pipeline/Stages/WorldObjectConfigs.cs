/*
 * Collects entity records of different types for one object and gives them back by type. Records
 * are stored as wrappers that the registry creates, and the object's id is supplied when they are
 * read.
 */
namespace Pallmere.Pipeline;

/// <summary>The entity records of one placed object. They are stored in its stage's asset.</summary>
public sealed class WorldObjectConfigs(int id) : IEntityConfigData, IIdData
{
    private readonly List<IEntityConfigWrapper> _configs = [];

    public int Id { get; private set; } = id;

    public IReadOnlyList<IEntityConfigWrapper> Configs => _configs;

    /// <summary>
    /// Changes only the number here. DavoStageData.ReplaceId calls it when the object itself is
    /// renumbered.
    /// </summary>
    public void SetId(int newId) => Id = newId;

    public void AddConfig<TConfig>(TConfig config) where TConfig : IEntityConfig => AddConfigInternal(config, IdToDataService.Instance);

    public void AddConfigDuringMigration<TConfig>(TConfig config, IMigrationContext context, DavoStageData parent)
        where TConfig : IEntityConfig =>
        RuntimeEditorCode.ApplyContinuousReferenceId(
            parent, AddConfigInternal(config, context.IdToData), RuntimeEditorCode.FirstMigratedReferenceId);

    /// <summary>
    /// The current id is passed to each wrapper, so records read after SetId are made with the new
    /// one. Without a matching wrapper the result is empty.
    /// </summary>
    public IEnumerable<TConfig> GetConfigs<TConfig>() where TConfig : IEntityConfig =>
        _configs.OfType<IEntityConfigWrapper<TConfig>>().Select(wrapper => wrapper.ToConfig(new EntityId(Id)));

    /// <summary>
    /// Returns the stored wrapper because the migration still has to give it a reference id.
    /// </summary>
    private IEntityConfigWrapper AddConfigInternal(IEntityConfig config, IIdToDataService registry)
    {
        _configs.Add((IEntityConfigWrapper)registry.CreateWrapper(config));
        return _configs[^1];
    }
}
