namespace Modules.ZoneSimulation;

/// <summary>A view that caches the places of its records.</summary>
public interface IZoneDataCachedAccess
{
    /// <summary>Must be called after the lists behind the view were changed without using the view.</summary>
    void InvalidateIndexLookupCache();
}
