namespace Pallmere.Design;

/// <summary>A page of the design, written in <see cref="Words"/>. It may name what any other sheet declares, in any order.</summary>
public interface ISheet
{
    void Write();
}

/// <summary>The keys that the code doesn't name. Each feature adds its own in its folder.</summary>
public static partial class NewKeys;

/// <summary>A mistake in the design, and the line of the sheet that it comes from.</summary>
public sealed class DesignException(string message, Place? place = null, Exception? cause = null) : Exception(message, cause)
{
    public Place? Place { get; } = place;
}
