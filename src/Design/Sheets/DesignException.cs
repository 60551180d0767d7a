namespace Pallmere.Design;

/// <summary>A mistake in the design, with the line of the sheet that has caused it.</summary>
public sealed class DesignException(string message, Place? place = null, Exception? cause = null) : Exception(message, cause)
{
    public Place? Place { get; } = place;
}
