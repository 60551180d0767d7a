namespace SharpShuffleBag;

public interface IRandomRangeSource
{
    static IRandomRangeSource Default { get; } = new SystemRandomSource();

    /// <summary>
    /// Returns a number from minInclusive up to, but not including, maxExclusive. If both are equal, it returns minInclusive.
    /// </summary>
    int Range(int minInclusive, int maxExclusive);

    /// <exception cref="ArgumentOutOfRangeException">The source has returned a number outside the range.</exception>
    sealed void Verify(int value, int min, int max)
    {
        if ((value < min || value >= max) && (value != min || min != max))
        {
            throw new ArgumentOutOfRangeException(
                nameof(value),
                $"{GetType().Name} returned {value}. "
                + $"If min is less than max, the value must be between {min} (minInclusive) and {max} (maxExclusive). "
                + "If min and max are equal, the value must be min.");
        }
    }
}
