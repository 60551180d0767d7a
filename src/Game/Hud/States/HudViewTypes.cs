namespace Pallmere.Game.Hud;

/// <summary>The views that every chart of the HUD needs.</summary>
public sealed class SharedStateUiViewTypes
{
    public required UiViewType ProfileScreenViewType { get; init; }
    public required UiViewType RenameScreenViewType { get; init; }
    public required UiViewType HardCurrencyShopViewType { get; init; }
    public required UiViewType EnergyShopViewType { get; init; }
    public required UiViewType MainHudHardCurrencyViewType { get; init; }
    public required UiViewType MainHudSoftCurrencyViewType { get; init; }
    public required UiViewType MainHudEnergyViewType { get; init; }
    public required UiViewType MainHudShopViewType { get; init; }
    public required UiViewType MainHudPlayerLevelViewType { get; init; }
    public required UiViewType MainHudHorizontalCurrenciesViewType { get; init; }
    public required UiViewType LowEnergyOfferPopupViewType { get; init; }
    public required UiViewType HighlightOverlayViewType { get; init; }
    public required UiViewType HudHighlightOverlayViewType { get; init; }
    public required UiViewType DummyScreenViewType { get; init; }
    public required UiViewType PlayerControlsViewType { get; init; }
    public required UiViewType MainHUDResourceDropsViewType { get; init; }
    public required UiViewType MainHudSettingsViewType { get; init; }
    public required UiViewType SettingsScreenViewType { get; init; }
    public required UiViewType GameWorldOverlayViewType { get; init; }
    public required UiViewType RewardScreenViewType { get; init; }
    public required UiViewType SettingsAccountSettingsScreenViewType { get; init; }
    public required UiViewType SettingsSignUpLoginScreenViewType { get; init; }
}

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
    public required UiViewType InventoryPopupViewType { get; init; }
    public required UiViewType ChainInfoItemPopupViewType { get; init; }
    public required UiViewType ChainInfoProducerPopupViewType { get; init; }
    public required UiViewType ChainInfoCollectablePopupViewType { get; init; }
    public required UiViewType DailyChallengePopupViewType { get; init; }
    public required UiViewType ShopPopupViewType { get; init; }
    public required UiViewType OutOfEnergyPopupViewType { get; init; }
    public required UiViewType SurveyPopupViewType { get; init; }
    public required UiViewType CinematicSkipButtonViewType { get; init; }
}

/// <summary>The screens that objects in the world open, both at home and elsewhere.</summary>
public sealed class WorldObjectUiViewTypes
{
    public required UiViewType AnimalEncounterScreenViewType { get; init; }
    public required UiViewType BuildingConstructionScreenViewType { get; init; }
    public required UiViewType BuildableTreasureConstructionScreenViewType { get; init; }
    public required UiViewType ConversionScreenViewType { get; init; }
    public required UiViewType LockableTreasureScreenViewType { get; init; }
    public required UiViewType ProductionScreenViewType { get; init; }
    public required UiViewType StarRatingScreenViewType { get; init; }
}

/// <summary>The two collections on a stage with landmarks.</summary>
public sealed class CollectionUiViewTypes
{
    public required UiViewType MainHudCollectionsViewType { get; init; }
    public required UiViewType MainHudCardCollectionViewType { get; init; }
    public required UiViewType CollectionsScreenViewType { get; init; }
    public required UiViewType CardCollectionScreenViewType { get; init; }
}
