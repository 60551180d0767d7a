/*
 * Compares integers by value, with each number serving as its own hash code.
 */
namespace Modules.ZoneSimulation.Utils;

public sealed class IntEqualityComparer : IEqualityComparer<int>
{
    public static readonly IntEqualityComparer Instance = new();

    public bool Equals(int x, int y) => x == y;

    public int GetHashCode(int value) => value;
}
