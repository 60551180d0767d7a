namespace Pallmere.Design;

/// <summary>
/// A page of the design, written with <see cref="Words"/>. It can refer to everything that other sheets declare, whatever their order is.
/// </summary>
public interface ISheet
{
    void Write();
}

/// <summary>Contains the keys that aren't used in code. Each feature adds its own in its folder.</summary>
public static partial class NewKeys;

/// <summary>A mistake in the design, with the line of the sheet that has caused it.</summary>
public sealed class DesignException(string message, Place? place = null, Exception? cause = null) : Exception(message, cause)
{
    public Place? Place { get; } = place;
}
