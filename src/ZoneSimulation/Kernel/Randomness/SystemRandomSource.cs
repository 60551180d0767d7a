namespace SharpShuffleBag;

/// <summary>Random numbers that are different at every start, for draws that are never replayed.</summary>
public sealed class SystemRandomSource : IRandomRangeSource
{
#pragma warning disable RS0030 // Shuffle bags whose draws are replayed use another source.
    private readonly Random _random = new();
#pragma warning restore RS0030

    public int Range(int minInclusive, int maxExclusive) => _random.Next(minInclusive, maxExclusive);
}
