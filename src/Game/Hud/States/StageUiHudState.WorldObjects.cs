namespace Pallmere.Game.Hud;

// The screens of things in the world, which the home stage and the stages beyond it share.
public abstract partial class StageUiHudState
{
    /// <summary>None for a stage without such things.</summary>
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
            var screen = AddScreen(name, view, [HideAll, .. entry]);
            Leave(screen, exit);
            CreateHardCurrencyShopSubScreen(screen, view);
            return screen;
        }
    }

    private void ShowAnimalEncounterHud()
    {
        if (NextUiData is not EntityViewData { EntityId: var encounter })
            return;
        var cost = InfoService.GameDesign.AnimalEncounters.Get(InfoService.Stage.ZoneType.Get(encounter)).SpinCost;
        if (cost.ZoneType is Key.Energy or Key.RiftEnergy)
            ShowEnergyHud(false, true);
    }

    private void ActivatePlayerCharacter() => InteractionQueueService.SetPlayerCharactersActive(true);

    private void DeactivatePlayerCharacter() => InteractionQueueService.SetPlayerCharactersActive(false);
}
