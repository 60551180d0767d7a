/*
 * Adds the screens of world objects if the stage supplies their view types. A local helper builds
 * them all alike: the HUD is hidden, the screen's own actions show what it needs, and a hard
 * currency shop can be opened from it. The conversion screen can show rewards as well, and the
 * encounter screen chooses its energy counter by the object that it was opened for.
 */
namespace Pallmere.Game.Hud;

// The screens of objects in the world, both on the farm and on the stages beyond it.
public abstract partial class StageUiHudState
{
    /// <summary>The views, or null for a stage without such objects.</summary>
    public WorldObjectUiViewTypes? WorldObjectViewTypes { get; init; }

    private void SetupWorldObjectScreens(WorldObjectUiViewTypes views)
    {
        StateChartAction diamonds = ShowHorizontalCurrenciesHudForHardCurrency;
        Screen("LockableTreasureScreen", views.LockableTreasureScreenViewType, [], []);
        Screen(
            "AnimalEncounterScreen", views.AnimalEncounterScreenViewType, [DeactivatePlayerCharacter, ShowAnimalEncounterHud, diamonds],
            [HideEnergyHud, ActivatePlayerCharacter, HideHorizontalCurrenciesHud]);
        Screen("BuildingConstructionScreen", views.BuildingConstructionScreenViewType, [diamonds], [HideHorizontalCurrenciesHud]);
        Screen("BuildableTreasureConstructionScreen", views.BuildableTreasureConstructionScreenViewType, [diamonds],
            [HideHorizontalCurrenciesHud]);
        Screen(
            "ProductionScreen", views.ProductionScreenViewType,
            [DeactivatePlayerCharacter, ShowHorizontalCurrenciesHudForHardCurrencyWithButtonSpace],
            [HideHorizontalCurrenciesHud, ActivatePlayerCharacter, SwitchToDefaultCamera]);
        Screen("StarRatingScreen", views.StarRatingScreenViewType, [], []);
        var conversion = Screen(
            "ConversionScreen", views.ConversionScreenViewType, [DeactivatePlayerCharacter],
            [ActivatePlayerCharacter, SwitchToDefaultCamera]);
        CreateRewardSubScreen(conversion, views.ConversionScreenViewType);

        IStateChartStateEditor Screen(string name, UiViewType view, StateChartAction[] entry, StateChartAction[] exit)
        {
            // HideAll has to come first, or it would hide the counters that the screen's own entry
            // actions show.
            var screen = AddScreen(name, view, [HideAll, .. entry]);
            // The exit list must undo its entry list. A screen that deactivates the player
            // character, for example, has to activate it again here.
            Leave(screen, exit);
            CreateHardCurrencyShopSubScreen(screen, view);
            return screen;
        }
    }

    private void ShowAnimalEncounterHud()
    {
        // The pattern also fails on null, so without an entity the energy counter stays hidden.
        if (NextUiData is not EntityViewData { EntityId: var encounter })
            return;
        // The entity leads to its type on the stage, and the type to the design data with the cost
        // of a spin.
        var cost = InfoService.GameDesign.AnimalEncounters.Get(InfoService.Stage.ZoneType.Get(encounter)).SpinCost;
        // A cost in Key.Energy or Key.RiftEnergy shows the second energy counter; with any other
        // currency both stay as HideAll left them.
        if (cost.ZoneType is Key.Energy or Key.RiftEnergy)
            ShowEnergyHud(false, true);
    }

    private void ActivatePlayerCharacter() => InteractionQueueService.SetPlayerCharactersActive(true);

    private void DeactivatePlayerCharacter() => InteractionQueueService.SetPlayerCharactersActive(false);
}
