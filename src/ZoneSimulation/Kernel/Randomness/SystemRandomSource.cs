namespace SharpShuffleBag;

/// <summary>Differs at every start, so it is only for what never has to be replayed.</summary>
public sealed class SystemRandomSource : IRandomRangeSource
{
#pragma warning disable RS0030 // Bags whose draws are replayed bring a source of their own.
    private readonly Random _random = new();
#pragma warning restore RS0030

    public int Range(int minInclusive, int maxExclusive) => _random.Next(minInclusive, maxExclusive);
}
