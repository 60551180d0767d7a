namespace Pallmere.Game.Shop;

/// <summary>Shows certain full-screen offers only when something that the player does makes them useful.</summary>
public interface IRealTimeShopOfferService : IBaseService
{
    bool ShouldShowRealTimeFullscreenOffer(string offerId);

    /// <summary>Activates an offer whose condition is met.</summary>
    void TriggerRealTimeFullscreenOffer(string offerId);

    /// <summary>Deactivates the offer after its screen has closed.</summary>
    void DeactivateCurrentRealTimeFullscreenOffer();
}

public enum RealTimeFullScreenOfferTriggerType
{
    CloseBuildingStageScreen = 0,
    CloseProductionBuildingScreen = 1,
    CloseConversionScreen = 2,
    CloseConversionScreenMaxed = 3,
    EnterStage = 4,
    SpendPremium = 5,
}

/// <param name="DurationInSeconds">The duration of the offer. 0 means that it ends when its screen closes.</param>
/// <param name="CooldownInSeconds">The time between showing the offer and the next time that it can be triggered.</param>
/// <param name="TriggerConditions">The conditions, of which one is enough. Their order is stored on the device.</param>
public sealed record RealTimeFullScreenOfferDefinition(
    string OfferToShow, int DurationInSeconds, int CooldownInSeconds,
    List<RealTimeFullScreenOfferTriggerConditionDefinition> TriggerConditions);

/// <param name="ResourceCondition">The maximum amount of the resource that the player may have.</param>
public sealed record RealTimeFullScreenOfferTriggerConditionDefinition(
    RealTimeFullScreenOfferTriggerTypeDefinition[] Triggers, bool IsOneTimeTrigger = false, EntityId IsOnStageCondition = default,
    ZoneIntData ResourceCondition = default);

public readonly record struct RealTimeFullScreenOfferTriggerTypeDefinition(
    RealTimeFullScreenOfferTriggerType TriggerType, EntityId EntityId);
