using System.Text.Json;
using System.Text.Json.Serialization;

namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>Logs messages of native code under the game's tags. A message without a tag is dropped.</summary>
[Spare]
public sealed class CoreLoggerNativeBridge : Component, INativeMessageReceiver
{
    private readonly Dictionary<string, Type> _loggerTagType = [];

    public void OnNativeMessage(string method, string text)
    {
        var (tag, message) = ParseMessage(text);
        if (tag == null)
            return;
        switch (method)
        {
            case CoreLoggerNativeExposedApi.Verbose:
                CoreLogger.Verbose(tag, message);
                break;
            case CoreLoggerNativeExposedApi.Log:
                CoreLogger.Log(tag, message);
                break;
            case CoreLoggerNativeExposedApi.Info:
                CoreLogger.Info(tag, message);
                break;
            case CoreLoggerNativeExposedApi.Warning:
                CoreLogger.Warning(tag, message);
                break;
            case CoreLoggerNativeExposedApi.Error:
                CoreLogger.Error(tag, message);
                break;
        }
    }

    /// <summary>
    /// Splits a message. The tag is null if the message doesn't name an existing one; both are null if the message is incomplete.
    /// </summary>
    public (Enum? Tag, string? Message) ParseMessage(string? nativeMessage)
    {
        if (string.IsNullOrEmpty(nativeMessage))
            return default;
        var (typeName, tag, message) = JsonSerializer.Deserialize<NativeLoggerMessage>(nativeMessage)!;
        if (typeName == null || tag == null || message == null)
            return default;
        return Enum.TryParse(GetEnumType(typeName) ?? typeof(None), tag, out var value) ? ((Enum)value, message) : (null, message);
    }

    /// <summary>Searches only code that is loaded already, because a name must not load any.</summary>
    public Type? GetEnumType(string enumClassFullName)
    {
        if (_loggerTagType.TryGetValue(enumClassFullName, out var known))
            return known;
        var type = AppDomain.CurrentDomain.GetAssemblies()
            .Select(assembly => assembly.GetType(enumClassFullName))
            .FirstOrDefault(type => type is { IsEnum: true });
        if (type != null)
            _loggerTagType.Add(enumClassFullName, type);
        return type;
    }

    private enum None;

    private sealed record NativeLoggerMessage(
        [property: JsonPropertyName("type")] string? TypeName,
        [property: JsonPropertyName("tag")] string? Tag,
        [property: JsonPropertyName("message")] string? Message);
}
