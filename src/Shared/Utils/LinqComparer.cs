namespace Pallmere.Shared.Utils;

/// <summary>Compares by a function. Equal values must have equal hash codes, unless they are arrays.</summary>
[Spare]
public sealed class LinqComparer<T>(Func<T?, T?, bool> compareFunction) : IEqualityComparer<T>
{
    public Func<T?, T?, bool> CompareFunction { get; set; } = compareFunction;

    public bool Equals(T? x, T? y) => CompareFunction(x, y);

    public int GetHashCode(T obj) => obj is null or Array ? 0 : obj.GetHashCode();
}
