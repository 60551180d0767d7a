namespace Pallmere.Game.Shop;

/// <summary>Keeps the server's campaigns up to date, and knows which of them fits the player's situation.</summary>
public interface ICRMServiceWrapper : IBaseService, ICallToActionHandler
{
    /// <summary>Raised once after each start: when all has come or failed, or when the wait has been too long.</summary>
    event Action? OnContentAndPlaceholdersDataReceived;

    /// <summary>Where the last question found content.</summary>
    string CurrentDisplayPoint { get; }

    /// <summary>The first question uses up "login", and the first after each homecoming "home", whatever kind it asks for.</summary>
    bool HasCrmContentToShow<TModel>(string? forDisplayPoint = null)
        where TModel : IContentModel;

    bool HasCrmLowEnergyOfferContentToShow();

    IContentModel? GetContentForDisplayPoint(string displayPoint);

    void Open(IContentModel contentModel, string displayPoint);

    void AcceptCRMOffer(IContentModel contentModel, string displayPoint);

    void DeclineCRMOffer(IContentModel contentModel, string displayPoint);

    void LoadDataIntoScreenElements(IReadOnlyList<CRMScreenElementBase> elements, ScreenVO screenVo);

    /// <summary>Asks the server a little later for the reward that an accepted campaign may bring.</summary>
    void SchedulePendingActionsRequest();
}

public static class CrmDisplayPointsConstants
{
    public const string None = "none";
    public const string Login = "login";
    public const string Home = "home";
    public const string UIClosedHome = "ui_closed_home";
    public const string RiftStage = "rift_stage";
    public const string ChapterStage = "chapter_stage";
    public const string MultiStageEventStage = "multi_stage_event_stage";
    public const string HomeOrChapterStageLowEnergy = "home_or_chapter_stage_low_energy";
    public const string HomeChapterMazeTsmStageLowEnergy = "home_chapter_maze_tsm_stage_low_energy";
}

/// <summary>The server has a new campaign.</summary>
public sealed record CrmTargetCreated(
    string? TargetId, List<string>? DisplayPoints, List<string>? ValidPlatforms, List<string>? ValidDevices);

/// <summary>Says which product's price a placeholder stands for.</summary>
public sealed record CrmPlaceholderDefinition(string? Id, string? ExternalProductId);
