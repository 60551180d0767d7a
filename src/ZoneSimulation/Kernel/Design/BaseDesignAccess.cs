/*
 * Gives derived classes helpers that build read-only tables through ZoneDataAccessFactory. They
 * differ in whether a key belongs to one record or several, and in whether the table holds whole
 * records or one value drawn from each.
 */
namespace Modules.ZoneSimulation;

/// <summary>Creates tables from lists of design records.</summary>
public abstract class BaseDesignAccess(ZoneDataAccessFactory.DataCache dataCache)
{
    protected ZoneDataAccessFactory.DataCache DataCache { get; } = dataCache;

    /// <summary>
    /// The list is passed by reference, so the factory works with the caller's own variable and not
    /// just the list it holds now.
    /// </summary>
    protected IZoneListReadAccess<TDataType, TKeyType> Table<TDataType, TKeyType>(
        Func<TDataType, TKeyType> keyResolver, ref List<TDataType> list)
        where TDataType : struct
        where TKeyType : notnull =>
        ZoneDataAccessFactory.CreateSingleContainerListResolver(keyResolver, ref list, DataCache);

    /// <summary>
    /// For records that share a key. It is static because this kind of table doesn't use the data
    /// cache.
    /// </summary>
    protected static IZoneDuplicateKeysListReadAccess<TDataType, TKeyType> SharedKeyTable<TDataType, TKeyType>(
        Func<TDataType, TKeyType> keyResolver, ref List<TDataType> list)
        where TKeyType : notnull =>
        ZoneDataAccessFactory.SingleListDuplicateKey(keyResolver, ref list);

    /// <summary>A table with one value for each stage, by the stage's id.</summary>
    protected IZoneDictionaryReadAccess<EntityId, TDataType> StageValue<TDataType>(
        IReadOnlyList<ZoneStageConfig> stages, Func<ZoneStageConfig, TDataType> value)
        where TDataType : struct =>
        ZoneDataAccessFactory.CreateDictionaryResolverRead(stages, stage => stage.StageId, i => value(stages[i]), DataCache);
}
