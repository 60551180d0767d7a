namespace Pallmere.Game.Diagnostics;

/// <summary>A logged error with the place where it was logged.</summary>
public sealed class EngineLogException(string message, string stackTrace) : Exception(message)
{
    public override string StackTrace => stackTrace;
}
