namespace Pallmere.Game.Shop;

/// <summary>Fetches the campaigns' content.</summary>
public interface ICRMServiceWrapper : IBaseService
{
    /// <summary>Raised after each start, once all has come.</summary>
    event Action? OnContentAndPlaceholdersDataReceived;

    bool HasCrmContentToShow(CrmContentKind kind);

    bool HasCrmLowEnergyOfferContentToShow();
}

public enum CrmContentKind
{
    InterstitialModel,
    HiddenModel,
    ScreenModel,
}
