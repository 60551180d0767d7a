namespace Pallmere.Backend.Payment;

public interface IErrorReporter
{
    void SetCustomKey(string key, string value);
    void Log(string message);
    void LogNonFatal(string message);
}

/// <summary>Lets the Android part of the store write to the game's crash reports.</summary>
public sealed class ErrorReporterJavaProxy(IErrorReporter reporter) : INativeObject
{
    public const string NativeClass = "com.tarvosk.core.frontend.payment.ErrorReporting";
    public const string NativeInterface = "com.tarvosk.core.frontend.payment.ErrorReporter";

    public static void Register(IErrorReporter reporter)
    {
        if (Platform.Current == PlatformKind.Android)
            NativeBridge.CallStatic<object>(NativeClass, "configure", new ErrorReporterJavaProxy(reporter));
    }

    public object? Call(string method, ReadOnlySpan<object?> arguments)
    {
        switch (method, arguments.ToArray())
        {
            case ("setCustomKey", [string key, string value]):
                reporter.SetCustomKey(key, value);
                return null;
            case ("log", [string message]):
                reporter.Log(message);
                return null;
            case ("logNonFatalEvent", [string message]):
                reporter.LogNonFatal(message);
                return null;
            default:
                throw new MissingMethodException(NativeInterface, method);
        }
    }
}
