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
    FoundInDynamite = 22,
    FoundInTileEventBoard = 23,
}

/// <summary>The answer to a request: either targets in the world or a screen.</summary>
/// <param name="SortByDistanceHint">The position from which distances are measured. Without it, they are measured from the player.</param>
public readonly record struct GuidanceResult(
    GuidanceResponse Response, List<GuidanceInfo>? TargetLocations = null, Comparison<GuidanceInfo>? Sort = null,
    Cell? SortByDistanceHint = null)
{
    /// <summary>The quest whose shortcut gets an arrow, or an invalid id for other answers.</summary>
    public EntityId GuidedShortcut =>
        this is { Response: GuidanceResponse.FoundInQuestShortcuts, TargetLocations: [var first, ..] } ? first.EntityId : EntityId.Invalid;
}
