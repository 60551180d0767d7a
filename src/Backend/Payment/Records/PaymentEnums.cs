/*
 * Defines the values with which payment records name stores, environments, kinds of offers and
 * subscription periods.
 */
namespace Pallmere.Backend.Payment;

public enum PaymentProviderTag
{
    Mock = 0,
    IOS = 1,
    Android = 2,
    WebGL = 3,
    MobileTkPayment = 4,
}

public enum PaymentEnvironment
{
    None = 0,
    Staging = 1,
    Production = 2,
}

/// <summary>
/// PaymentPurchase.NameOf sends these names in lower case, so renaming one changes what a store
/// receives.
/// </summary>
public enum FeatureMainType
{
    Premium = 0,
    Bundle = 1,
    Package = 2,
}

public enum SubscriptionRuntimeType
{
    Never = 0,
    Minute = 1,
    Hour = 2,
    Day = 3,
    Week = 4,
    Month = 5,
}
