namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>Logs the messages of native classes. Only errors are logged, as everywhere.</summary>
public sealed class AndroidNativeProxy : INativeObject
{
    private const string NativeLogger = "com.tarvosk.core.corelogger.CoreLogger";

    /// <summary>Registers the log with the native logger, if there is one.</summary>
    public static void Connect()
    {
        if (!NativeBridge.Has(NativeLogger))
            return;
        NativeBridge.CallStatic<object>(NativeLogger, "configure", new AndroidNativeProxy());
        CoreLogger.Info("Native classes log through the game now.");
    }

    public object? Call(string method, ReadOnlySpan<object?> arguments)
    {
        switch (method)
        {
            case "verbose" or "log" or "info" or "warning":
                break;
            case "error":
                CoreLogger.Error(Format(arguments[0]?.ToString(), arguments[1]?.ToString()));
                break;
            default:
                Log.Error($"Unsupported method name: {method}");
                break;
        }
        return null;
    }

    public static string Format(string? tag, string? message) => $"{tag} (Native): {message}";
}
