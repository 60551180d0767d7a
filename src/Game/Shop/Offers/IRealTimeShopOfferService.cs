namespace Pallmere.Game.Shop;

/// <summary>Keeps some full-screen offers back until the player does something that calls for one.</summary>
public interface IRealTimeShopOfferService : IBaseService
{
    bool ShouldShowRealTimeFullscreenOffer(string offerId);

    /// <summary>Activates an offer that is due.</summary>
    void TriggerRealTimeFullscreenOffer(string offerId);

    /// <summary>Its screen has closed.</summary>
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

/// <param name="DurationInSeconds">0: only while its screen is open.</param>
/// <param name="CooldownInSeconds">From one showing to the next trigger.</param>
/// <param name="TriggerConditions">Any of them will do. Their order is stored.</param>
public sealed record RealTimeFullScreenOfferDefinition(
    string OfferToShow, int DurationInSeconds, int CooldownInSeconds,
    List<RealTimeFullScreenOfferTriggerConditionDefinition> TriggerConditions);

/// <param name="ResourceCondition">The most that the player may have of it.</param>
public sealed record RealTimeFullScreenOfferTriggerConditionDefinition(
    RealTimeFullScreenOfferTriggerTypeDefinition[] Triggers, bool IsOneTimeTrigger = false, EntityId IsOnStageCondition = default,
    ZoneIntData ResourceCondition = default);

public readonly record struct RealTimeFullScreenOfferTriggerTypeDefinition(
    RealTimeFullScreenOfferTriggerType TriggerType, EntityId EntityId);
