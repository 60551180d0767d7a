namespace Pallmere.Game.Shop;

/// <summary>Loads the server's campaigns and finds those that fit the player's situation.</summary>
public interface ICRMServiceWrapper : IBaseService, ICallToActionHandler
{
    /// <summary>Raised once after each start, when everything has loaded or failed, or when the maximum waiting time is over.</summary>
    event Action? OnContentAndPlaceholdersDataReceived;

    /// <summary>The display point for which content was found last.</summary>
    string CurrentDisplayPoint { get; }

    /// <summary>
    /// Returns whether there is content of this kind. The first call uses up the display point "login", and the first call after each
    /// return to the farm uses up "home", whatever the kind is.
    /// </summary>
    bool HasCrmContentToShow<TModel>(string? forDisplayPoint = null)
        where TModel : IContentModel;

    bool HasCrmLowEnergyOfferContentToShow();

    IContentModel? GetContentForDisplayPoint(string displayPoint);

    void Open(IContentModel contentModel, string displayPoint);

    void AcceptCRMOffer(IContentModel contentModel, string displayPoint);

    void DeclineCRMOffer(IContentModel contentModel, string displayPoint);

    void LoadDataIntoScreenElements(IReadOnlyList<CRMScreenElementBase> elements, ScreenVO screenVo);

    /// <summary>Asks the server after a short time for the reward that an accepted campaign may give.</summary>
    void SchedulePendingActionsRequest();
}

/// <summary>Sent by the server when it has a new campaign.</summary>
public sealed record CrmTargetCreated(
    string? TargetId, List<string>? DisplayPoints, List<string>? ValidPlatforms, List<string>? ValidDevices);

/// <summary>Defines the product whose price replaces a placeholder.</summary>
public sealed record CrmPlaceholderDefinition(string? Id, string? ExternalProductId);
