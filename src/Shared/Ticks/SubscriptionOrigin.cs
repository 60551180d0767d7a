namespace Modules.Services.TickProviders;

/// <summary>The owner of a subscription, which decides how long it lasts.</summary>
public enum SubscriptionOrigin
{
    /// <summary>The subscription lasts until it is removed.</summary>
    System = 0,

    /// <summary>The subscription lasts until the zone unloads.</summary>
    Zone = 1,
}
