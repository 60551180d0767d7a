/*
 * Names the Android provider classes; RegisterDefaultProviders passes ActiveProvider, here Google
 * Play, to its wrapper.
 */
namespace Pallmere.Backend.Payment;

public static class AndroidProviderNames
{
    public const string GooglePlay = "com.tarvosk.core.frontend.payment.provider.google.ProviderGoogle";
    public const string Amazon = "com.tarvosk.core.frontend.payment.provider.amazon.ProviderAmazon";
    public const string ActiveProvider = GooglePlay;
}
