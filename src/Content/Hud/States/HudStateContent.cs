using static Pallmere.Shared.Ui.ViewTypes.UiViewTypes;

namespace Pallmere.Content.Hud;

/// <summary>Adds the charts of the HUD and their services.</summary>
internal static class HudStateContent
{
    public static void AddTo(ContentBuilder content)
    {
        content.Services.MainHudService = new MainHudService
        {
            NetworkStatusScreen = Get(nameof(NetworkStatusScreen)),
            GfxDebugScreen = Get(nameof(GfxDebugScreen)),
            StatisticsScreen = Get(nameof(GameStatsView)),
            MissingResourcesPopUp = Get("MissingResourcesPopUp"),
            MissingBuildingPopUp = Get("MissingBuildingPopUp"),
            PremiumConfirmPopUp = Get("ButtonConfirmView"),
            HorizontalCurrenciesHud = HudViews.Shared.MainHudHorizontalCurrenciesViewType,
        };
        content.Services.MergeTwoPopupService = new MergeTwoPopupService { Views = HudViews.Stage };
        content.Services.DialogService = new DialogService { DialogViewType = HudViews.Stage.DialogScreenViewType };
        content.Hud.Screen(HudViews.Stage.OutOfEnergyPopupViewType.Name).AsSubScreen();
        content.Hud.ChooseAgainOn<EventEndedGeneralEvent>();
    }

    public static HomeStageUiHudState Home(HudWires wires, GameWorldInteractionState world) => new()
    {
        Wires = wires, GameWorldInteractionState = world, SharedStateViewTypes = HudViews.Shared, StageStateViewTypes = HudViews.Stage,
        WorldObjectViewTypes = HudViews.WorldObjects, CollectionViewTypes = HudViews.Collections,
    };

    public static VisualProgressionStageUiHudState VisualProgression(HudWires wires, GameWorldInteractionState world) => new()
    {
        Wires = wires, GameWorldInteractionState = world, SharedStateViewTypes = HudViews.Shared, StageStateViewTypes = HudViews.Stage,
        WorldObjectViewTypes = HudViews.WorldObjects, CollectionViewTypes = HudViews.Collections,
    };

    public static ExplorationStageUiHudState Exploration(HudWires wires, GameWorldInteractionState world) => new()
    {
        Wires = wires, GameWorldInteractionState = world, SharedStateViewTypes = HudViews.Shared, StageStateViewTypes = HudViews.Stage,
        WorldObjectViewTypes = HudViews.WorldObjects,
        MainHudQuestsViewType = Get("HudExplorationQuestsView"),
        MainHudHomeStageButtonViewType = Get("HomeStageButtonView"),
        MainHudInventoryButtonViewType = Get("HudInventoryButton"),
        MainHudStarRatingButtonViewType = Get("HudStarRatingButton"),
    };
}
