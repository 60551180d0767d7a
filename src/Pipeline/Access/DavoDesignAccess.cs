/*
 * Extends the asset-backed design data with one operation, which hands a caller's list and key
 * function to the shared table factory and returns a writable table.
 */
namespace Pallmere.Pipeline;

public sealed class DavoDesignAccess(IEnumerable<EntityId> stageIds) : DavoTransitioningDesignAccess(stageIds), IZoneGameDesignBootstrap
{
    public IZoneDuplicateKeysListWriteAccess<TDataType, TKeyType> SingleListDuplicateKey<TDataType, TKeyType>(
        Func<TDataType, TKeyType> referenceIdResolver, List<TDataType> list)
        where TKeyType : notnull =>
        ZoneDataAccessFactory.SingleListDuplicateKey(referenceIdResolver, ref list);
}
