namespace Modules.ZoneSimulation;

/// <summary>A view that remembers where its records stand.</summary>
public interface IZoneDataCachedAccess
{
    /// <summary>Must be called after the lists behind the view changed by any other way than the view itself.</summary>
    void InvalidateIndexLookupCache();
}
