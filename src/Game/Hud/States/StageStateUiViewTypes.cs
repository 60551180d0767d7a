/*
 * Carries the view types that StageUiHudState reads through its Views property to open, show, hide
 * and preload parts of the UI. The object has no behaviour: its properties are required and can be
 * set only during initialization, so whoever creates it must name every view at once. Some views
 * are lasting pieces of the HUD, while others are screens or popups with a state of their own in
 * the chart.
 */
namespace Pallmere.Game.Hud;

/// <summary>The views that every stage needs.</summary>
public sealed class StageStateUiViewTypes
{
    public required UiViewType FlyingResourcesFallbackTargetViewType { get; init; }
    public required UiViewType DynamiteScreenViewType { get; init; }
    public required UiViewType KickOutOfStageViewType { get; init; }
    public required UiViewType MainHudProfileViewType { get; init; }
    public required UiViewType MainHudStorageViewType { get; init; }
    public required UiViewType MainHudUiAnchorsViewType { get; init; }
    public required UiViewType MainHudDynamiteShopViewType { get; init; }
    public required UiViewType MainHudMergeTwoViewType { get; init; }
    public required UiViewType StorageScreenViewType { get; init; }
    public required UiViewType DynamiteShopScreenViewType { get; init; }
    public required UiViewType MergeTwoViewType { get; init; }
    public required UiViewType MergeHelpScreenViewType { get; init; }
    public required UiViewType DialogScreenViewType { get; init; }
    public required UiViewType DialogChatScreenViewType { get; init; }
    public required UiViewType SpeechBubbleViewType { get; init; }
    public required UiViewType InfoPanelViewViewType { get; init; }
    public required UiViewType StarRatingRewardScreenViewType { get; init; }
    public required UiViewType LevelUpScreenViewType { get; init; }
    public required UiViewType BlockedPopupViewType { get; init; }
    public required UiViewType AdvancedBlockedPopupViewType { get; init; }
    public required UiViewType OnExitWindowViewType { get; init; }
    /// <summary>
    /// This popup, the one for missing energy and the shop each get two states: one among the
    /// stage's screens and one over the merge board, with different counters beside them.
    /// </summary>
    public required UiViewType InventoryPopupViewType { get; init; }
    /// <summary>
    /// The three chain infos can be opened from the merge board itself or from the inventory popup
    /// over it.
    /// </summary>
    public required UiViewType ChainInfoItemPopupViewType { get; init; }
    public required UiViewType ChainInfoProducerPopupViewType { get; init; }
    public required UiViewType ChainInfoCollectablePopupViewType { get; init; }
    public required UiViewType DailyChallengePopupViewType { get; init; }
    public required UiViewType ShopPopupViewType { get; init; }
    public required UiViewType OutOfEnergyPopupViewType { get; init; }
    public required UiViewType SurveyPopupViewType { get; init; }
    public required UiViewType CinematicSkipButtonViewType { get; init; }
}
