namespace Modules.ZoneSimulation.Logic;

/// <summary>The contents of a shuffle bag. The entries must come out the same every time.</summary>
public interface IShuffleBagDelegate
{
    ZoneTypeNames.Key ShuffleBagId { get; }
    IEnumerable<ZoneTypeNames.Key> ShuffleBagEntries { get; }
}
