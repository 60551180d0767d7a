namespace SharpShuffleBag;

public interface IRandomRangeSource
{
    /// <summary>A number in [minInclusive, maxExclusive), or minInclusive where the two are equal.</summary>
    int Range(int minInclusive, int maxExclusive);
}
