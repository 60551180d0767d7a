namespace Modules.ZoneSimulation.Logic;

/// <summary>The contents of a shuffle bag. They must be the same every time.</summary>
public interface IShuffleBagDelegate
{
    Key ShuffleBagId { get; }
    IEnumerable<Key> ShuffleBagEntries { get; }
}
