namespace Pallmere.Game.Story;

public enum GuidanceResponse
{
    NotFound = 0,
    FoundInStage = 1,
    FoundInStageHidden = 2,
    FoundOutsideStage = 3,
    FoundOutsideStageHidden = 4,
    FoundInWorldMap = 5,
    FoundInBuildMenu = 6,
    FoundInCollections = 7,
    FoundInQuestScreen = 8,
    FoundInQuestShortcuts = 9,
    FoundInStorage = 10,
    FoundInRenameScreen = 11,
    FoundInHardCurrencyShop = 12,
    FoundInHardCurrencyShopOffers = 13,
    FoundInRewardOverview = 14,
    FoundInMazeEventShop = 15,
    FoundInTileEventShop = 16,
    FoundInGoldenPassScreen = 17,
    FoundInNpcGachaPackOpeningScreen = 18,
    FoundInRiftsMainScreen = 19,
    FoundInMultiStageEventSceneScreen = 20,
    FoundInMergeOrder = 21,
}

/// <summary>Something to point at.</summary>
/// <param name="EntityId">An object, a marker or a quest; invalid for a whole stage.</param>
/// <param name="IsDynamicallyPlaced">An item that lies on another object.</param>
public readonly record struct GuidanceInfo(
    EntityId EntityId, EntityId StageId, int X, int Y, bool IsUnveiled, ZoneVector3 Offset = default,
    ZoneVector3 CameraMoveOffset = default,
    bool IsDynamicallyPlaced = false);

/// <summary>The answer to a request: targets in the world, or a screen.</summary>
/// <param name="SortByDistanceHint">Where distances are measured from; without it, the player.</param>
public readonly record struct GuidanceResult(
    GuidanceResponse Response, List<GuidanceInfo>? TargetLocations = null, Comparison<GuidanceInfo>? Sort = null,
    Cell? SortByDistanceHint = null)
{
    /// <summary>The quest whose shortcut is to get an arrow; invalid for every other answer.</summary>
    public EntityId GuidedShortcut =>
        this is { Response: GuidanceResponse.FoundInQuestShortcuts, TargetLocations: [var first, ..] } ? first.EntityId : EntityId.Invalid;
}

/// <summary>A guidance has begun whose target is a part of the HUD.</summary>
public readonly record struct GuidanceInHudEvent : IMessage;

public sealed class GuidanceState : IServiceData
{
    public Key SearchedObject;
    public EntityId SearchedObjectId;
    public GuidanceResult CurrentGuidance;

    /// <summary>The running guidance is one that somebody asked for.</summary>
    public bool ActiveGuidance;
    public TimedTask TimeoutTask;
    public IStateChart Statemachine = null!;
    public bool FocusCameraOnNextAutoGuidance;
    public ShopOffer? SearchedOffer;

    public HashSet<EntityId> AutoGuidanceExclusion { get; } = [];
}
