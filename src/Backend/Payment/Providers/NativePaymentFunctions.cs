namespace Pallmere.Backend.Payment;

/// <summary>Functions of an iPhone's native code, or of the web page around the game.</summary>
public static class NativePaymentFunctions
{
    public const string Library = "NativePayment";

    internal static object? Call(string function, params ReadOnlySpan<object?> arguments) => NativeBridge.Has(Library)
        ? NativeBridge.CallStatic<object>(Library, function, arguments)
        : throw new EntryPointNotFoundException(function);
}
