namespace Pallmere.Game.Shop;

/// <summary>Brings purchases into the zone.</summary>
public interface IShopZoneService : IBaseService
{
    /// <summary>Something is paid, and its goods haven't come yet.</summary>
    bool IsWaitingForZoneConfirmation { get; }
}

public readonly record struct CashShopIsWaitingForZoneConfirmationChanged : IMessage;
