namespace Pallmere.Core.Json;

/// <summary>Thrown when a text isn't JSON, or isn't the JSON that a format expects.</summary>
public sealed class JsonFormatException(string message, Exception? cause = null) : FormatException(message, cause);
