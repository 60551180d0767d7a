namespace Pallmere.Core.Json;

/// <summary>The text is no JSON, or not the JSON that a format reads.</summary>
public sealed class JsonFormatException(string message, Exception? cause = null) : FormatException(message, cause);
