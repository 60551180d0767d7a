using static Pallmere.Shared.Ui.ViewTypes.UiViewTypes;

namespace Pallmere.Content.Hud;

/// <summary>Contains the templates of the views that the charts use directly.</summary>
internal static class HudViews
{
    public static SharedStateUiViewTypes Shared { get; } = new()
    {
        ProfileScreenViewType = Get("ProfileScreenView"),
        RenameScreenViewType = Get("CharacterNameView"),
        HardCurrencyShopViewType = Get("CashShopView"),
        EnergyShopViewType = Get("EnergyShopView"),
        MainHudHardCurrencyViewType = Get("HudHardCurrencyView"),
        MainHudSoftCurrencyViewType = Get("HudSoftCurrencyView"),
        MainHudEnergyViewType = Get("EnergyBarHudView"),
        MainHudShopViewType = Get("HudShopView"),
        MainHudPlayerLevelViewType = Get("HudProfileView"),
        MainHudHorizontalCurrenciesViewType = Get("HudHorizontalCurrenciesView"),
        LowEnergyOfferPopupViewType = Get("BuyLowEnergyOfferPopupView"),
        HighlightOverlayViewType = Get("GameWorldGuidancePointerView"),
        HudHighlightOverlayViewType = Get("HudGuidancePointerView"),
        DummyScreenViewType = Get("DummyScreen"),
        PlayerControlsViewType = Get("PlayerControlsHudView"),
        MainHUDResourceDropsViewType = Get("MainHUDResourceDropsView"),
        MainHudSettingsViewType = Get("HudSettingsView"),
        SettingsScreenViewType = Get("SettingsView"),
        GameWorldOverlayViewType = Get("GameWorldOverlayView"),
        RewardScreenViewType = Get("RewardScreenView"),
        SettingsAccountSettingsScreenViewType = Get("AccountSettingsPopupPresenter"),
        SettingsSignUpLoginScreenViewType = Get("SignUpLoginPopupView"),
    };

    public static StageStateUiViewTypes Stage { get; } = new()
    {
        FlyingResourcesFallbackTargetViewType = Get("FlyingResourcesFallbackTarget"),
        DynamiteScreenViewType = Get("DynamiteHudView"),
        KickOutOfStageViewType = Get("KickOutOfStageView"),
        MainHudProfileViewType = Get("HudAvatarButton"),
        MainHudStorageViewType = Get("HudStorageButton"),
        // No screen has this name, because HudDock places the elements.
        MainHudUiAnchorsViewType = Get("HudAnchors"),
        MainHudDynamiteShopViewType = Get("DynamiteShopHudView"),
        MainHudMergeTwoViewType = Get("HudMergeTwoButtonView"),
        StorageScreenViewType = Get("StorageScreenView"),
        DynamiteShopScreenViewType = Get("DynamiteShopView"),
        MergeTwoViewType = Get("MergeTwoGameView"),
        // No screen has this name, and nothing opens it.
        MergeHelpScreenViewType = Get("MergeHelpScreen"),
        // The first shows what a character says in a lesson, and the second the dialogs of the story.
        DialogScreenViewType = Get("NpcDialogView"),
        DialogChatScreenViewType = Get("DialogScreenView"),
        SpeechBubbleViewType = Get("NpcSpeechbubbleView"),
        InfoPanelViewViewType = Get("InfoPanelView"),
        StarRatingRewardScreenViewType = Get("StageStarRatingRewardScreen"),
        LevelUpScreenViewType = Get("LevelUpScreenView"),
        BlockedPopupViewType = Get("BlockedByQuestPopupView"),
        AdvancedBlockedPopupViewType = Get("BlockedByQuestPopUpAdvancedView"),
        OnExitWindowViewType = Get("ExitGameView"),
        InventoryPopupViewType = Get("MergeTwoInventoryView"),
        ChainInfoItemPopupViewType = Get("MergeTwoChainInfoItemView"),
        ChainInfoProducerPopupViewType = Get("MergeTwoChainInfoProducerView"),
        ChainInfoCollectablePopupViewType = Get("MergeTwoChainInfoCollectableView"),
        DailyChallengePopupViewType = Get("MergeTwoDailyChallengeView"),
        ShopPopupViewType = Get("MergeTwoShopView"),
        OutOfEnergyPopupViewType = Get("MergeTwoOutOfEnergyView"),
        SurveyPopupViewType = Get("SurveyPopupView"),
        CinematicSkipButtonViewType = Get("CinematicSkipButtonView"),
    };

    public static WorldObjectUiViewTypes WorldObjects { get; } = new()
    {
        AnimalEncounterScreenViewType = Get("AnimalEncounterScreen"),
        BuildingConstructionScreenViewType = Get("BuildingStagesScreen"),
        BuildableTreasureConstructionScreenViewType = Get("BuildableTreasureBuildingStagesScreen"),
        ConversionScreenViewType = Get("ConversionScreenView"),
        LockableTreasureScreenViewType = Get("LockableTreasureScreenView"),
        ProductionScreenViewType = Get("ProductionScreenView"),
        StarRatingScreenViewType = Get("StageStarRatingMainScreen"),
    };

    public static CollectionUiViewTypes Collections { get; } = new()
    {
        MainHudCollectionsViewType = Get("HudCardCollectionButtonView"),
        MainHudCardCollectionViewType = Get("HudCollectionsButtonView"),
        CollectionsScreenViewType = Get("CollectionsView"),
        CardCollectionScreenViewType = Get("MergeTwoCollectionsScreenView"),
    };
}
