namespace Modules.Services.TickProviders;

/// <summary>On whose behalf something ticks, and so how long.</summary>
public enum SubscriptionOrigin
{
    /// <summary>Until it unsubscribes.</summary>
    System = 0,

    /// <summary>Until the zone unloads.</summary>
    Zone = 1,
}
