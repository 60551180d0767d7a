/*
 * Compares and hashes process ids by key alone, through one shared instance without state.
 */
namespace Modules.ZoneSimulation.Ids;

public sealed class ProcessIdKeyComparer : IEqualityComparer<ProcessId>
{
    public static readonly ProcessIdKeyComparer Instance = new();

    public bool Equals(ProcessId x, ProcessId y) => x.Key == y.Key;

    public int GetHashCode(ProcessId id) => id.Key;
}
