using System.Collections.Concurrent;

namespace Pallmere.Engine.Device;

/// <summary>Calls native classes by class and method name, and brings their messages back to scene objects.</summary>
public static class NativeBridge
{
    private static readonly Dictionary<string, Func<INativeObject>> Classes = [];
    private static readonly Dictionary<string, INativeObject> Statics = [];
    private static readonly ConcurrentQueue<(string Receiver, string Method, string Text)> Messages = new();

    /// <summary>Registers a class by name. A later registration of the same name replaces it.</summary>
    public static void Register(string className, Func<INativeObject> create)
    {
        Classes[className] = create;
        Statics.Remove(className);
    }

    public static bool Has(string className) => Classes.ContainsKey(className);

    public static INativeObject Create(string className) => Classes.TryGetValue(className, out var create)
        ? create()
        : throw new PlatformNotSupportedException($"There is no native class {className} on this machine.");

    /// <summary>Calls a static method. All static calls of a class go to the same object.</summary>
    public static T? CallStatic<T>(string className, string method, params ReadOnlySpan<object?> arguments)
    {
        if (!Statics.TryGetValue(className, out var target))
            Statics[className] = target = Create(className);
        return target.Call<T>(method, arguments);
    }

    public static T? Call<T>(this INativeObject target, string method, params ReadOnlySpan<object?> arguments) =>
        (T?)target.Call(method, arguments);

    /// <summary>
    /// Sends a message to the object with that name or path, which gets it in the next frame. May be called from any thread.
    /// </summary>
    public static void Send(string receiver, string method, string text) => Messages.Enqueue((receiver, method, text));

    internal static void DeliverMessages()
    {
        while (Messages.TryDequeue(out var message))
        {
            if (LoadedScenes.FindAtPath(message.Receiver)?.Get<INativeMessageReceiver>() is { } receiver)
                Guard.Call((receiver, message), static call => call.receiver.OnNativeMessage(call.message.Method, call.message.Text));
            else
                Log.Warning($"Nobody takes the native message {message.Method} for \"{message.Receiver}\".");
        }
    }
}
