namespace Pallmere.Engine.Device;

/// <summary>A desktop object that stands in for a native class. Its methods are called by name.</summary>
public interface INativeObject
{
    /// <summary>Throws <see cref="MissingMethodException"/> for a name that it doesn't know.</summary>
    object? Call(string method, ReadOnlySpan<object?> arguments);
}
