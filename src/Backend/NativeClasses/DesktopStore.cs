/*
 * Maps the store's calls, given as a method name with loose arguments, to typed calls of the
 * provider. Structured arguments arrive as JSON and are read first. Results other than direct
 * return values go to the callback receiver, which Initialize hands to the provider.
 */
using Pallmere.Backend.Payment;

namespace Pallmere.Backend.NativeClasses;

/// <summary>Stands in for the phone's store and forwards every call to a provider that is written in C#.</summary>
public sealed class DesktopStore(IProviderWrapper provider) : INativeObject
{
    /// <summary>
    /// Name, number and types of the arguments must all match, so a known method with a wrong
    /// argument, such as a null listener, also throws MissingMethodException. The span is copied to
    /// an array because a tuple can't hold a span.
    /// </summary>
    public object? Call(string method, ReadOnlySpan<object?> arguments) => (method, arguments.ToArray()) switch
    {
        ("initialize", [string listener, _]) => Do(() => Initialize(listener)),
        ("connect", [string config]) => Do(() => provider.Connect(Read<PaymentConfiguration>(config))),
        ("disconnect", []) => Do(provider.Disconnect),
        ("isConnected", []) => provider.IsConnected(),
        ("requestProducts", [string ids, ..]) => Do(() => provider.RequestProducts(Read<List<string>>(ids))),
        ("purchase", [string purchase, ..]) => Do(() => provider.Purchase(Read<PaymentPurchase>(purchase))),
        ("consume", [string purchase]) => Do(() => provider.Consume(Read<PaymentPurchase>(purchase))),
        ("requestPendingPurchases", [bool resolves, bool external]) => Do(() => provider.RequestPendingPurchases(resolves, external)),
        ("continuePendingPurchases", []) => Do(provider.ContinuePendingPurchases),
        ("createPaymentSessionTrackingId", []) => provider.CreateSessionTrackingId(),
        ("forceError", []) => Do(provider.ForceNativeError),
        ("setLocale", [string locale]) => Do(() => provider.SetLocale(locale)),
        _ => throw new MissingMethodException(nameof(DesktopStore), method),
    };

    private static T Read<T>(string json)
        where T : class => PaymentJsonSettings.Read<T>(json)!;

    /// <summary>
    /// Lets a method without a result stand in the switch expression, which needs a value;
    /// exceptions pass through to the caller.
    /// </summary>
    private static object? Do(Action action)
    {
        action();
        return null;
    }

    private void Initialize(string listener)
    {
        // The receiver is set before the provider starts, so that it is there for anything
        // reported during initialization. An object must exist at the listener's path.
        provider.SetNativeCallbackReceiver(LoadedScenes.FindAtPath(listener)!.Get<NativeProviderCallbackReceiver>()!);
        provider.Initialize(listener, null);
    }
}
