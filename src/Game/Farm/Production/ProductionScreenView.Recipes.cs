namespace Pallmere.Game.Farm;

public sealed partial class ProductionScreenView
{
    [UiRef] public ProductionTooltip ProductionTooltip = null!;
    [UiRef] public IngredientBlimps IngredientBlimps = null!;

    private ZoneIntData[] Ingredients => InfoService.GameDesign.Recipes.Get(SelectedRecipe, BuildingType).Ingredients ?? [];

    /// <summary>The missing ingredients. Some are stored with the stage and not in the barn.</summary>
    private List<ZoneIntData> MissingIngredients =>
    [
        .. InfoService.Player.Items.CanDeduct(Ingredients, useHardCurrency: false).Infos.Where(static item => item.MissingAmount > 0)
            .Select(static item => new ZoneIntData(item.ZoneType, item.MissingAmount)),
    ];

    protected override void OnBeginDrag(DraggableView draggable)
    {
        if (IsSelectedDraggableUnlockedAndAvailable(draggable))
            Statemachine.Trigger(DraggingRecipeEvent);
        else if (IsSelected(draggable))
            draggable.ResetDrag();
    }

    protected override void OnDoubleClick(DraggableView draggable)
    {
        if (IsSelectedDraggableUnlockedAndAvailable(draggable))
            Statemachine.Trigger(DoubleClickEvent);
    }

    private bool IsSelectedDraggableUnlockedAndAvailable(DraggableView draggable) =>
        IsSelected(draggable) && SelectedTile is { IsUnlocked: true, IsLimitReached: false };

    private void InitRecipePanel()
    {
        var recipes = InfoService.Player.Unlocks.ConvertToRecipeUnlockList(
            InfoService.Stage.Production.GetRecipes(BuildingType), excludeLocked: true, excludeUnlockedNextLevel: false, Now, BuildingType);
        RecipeListSortUtils.SortRecipeListByLevelUnlockAndPriority(recipes);
        RecipePanel.Show(recipes, (ProductionRecipeView tile, ZoneRecipeUnlockInfo recipe) =>
        {
            tile.Init(recipe, BuildingType, showZeroAmount: false);
            ListenTo(tile);
        });
    }

    private void PreSelectGuidanceTarget()
    {
        var target = GuidanceService.LastSearch;
        if (!InfoService.Stage.Production.GetRecipes(BuildingType).Any(recipe => recipe.ProducedGood == target))
            return;
        GuidanceService.ResetLastSearch();
        SelectedTile = Tiles.FirstOrDefault(tile => tile.CurrentRecipe == target);
        SelectedTile?.SetSelected(true);
    }

    private void ShowSelectedRecipeBubble()
    {
        ProductionTooltip.SceneObject.ActiveSelf = true;
        ProductionTooltip.SetRecipeTooltip(SelectedRecipe, BuildingType, BuyMissingResourceConfirm);
    }

    private void HideSelectedRecipeBubble() => ProductionTooltip.SceneObject.ActiveSelf = false;

    private void UpdateRecipeAmounts()
    {
        foreach (var tile in Tiles)
            tile.UpdateAmountText();
    }

    private void UpdateRecipeLimitReached()
    {
        foreach (var tile in Tiles)
            tile.UpdateLimitReached();
    }

    private bool HasAvailableSlots() =>
        Building is var info && (info.GoodInProduction.IsValid ? 1 : 0) + info.QueuedGoods.Count < info.SlotsUnlocked;

    private bool HasEnoughResources() => MissingIngredients.Count == 0;

    private void ShowMissingSlotsNotification() => ShowNotificationText("productionSlotsFull");

    private void ShowMissingResourcesNotification()
    {
        ShowNotificationText("ui.productionScreen.missing", seconds: 2);
        MessageHub.Publish(new ProductionAttemptWithMissingResourcesEvent(SelectedRecipe, BuildingType, MissingIngredients));
    }

    private void ShowNotificationText(string locaKey, float seconds = 1) => MessageHub.Publish(
        new ShowNotificationTextEvent(Loca.GetText(locaKey), SpawnPositions.Center, DiscardDuplicates: true, FloatingTime: seconds));

    private void StartSelectedRecipeProduction() =>
        ItemDeductionService.Deduct(new() { Costs = Ingredients, OnPlayerExecuteDeductionAction = OnPlayerExecuteDeduction });

    private void OnPlayerExecuteDeduction(bool useHardCurrency)
    {
        MessageHub.Publish(new ZoneProductionStartAction { Id = BuildingId, ZoneType = SelectedRecipe, UseHardCurrency = useHardCurrency });
        var queued = Math.Min(Building.QueuedGoods.Count, QueuedSlots.Length);
        IngredientBlimps.SpawnIngredientsAnimation(Ingredients, queued > 0 ? QueuedSlots[queued - 1].SceneObject : MainSlot.SlotImage);
    }

    /// <summary>The question may still be open when another recipe is selected.</summary>
    private void BuyMissingResourceConfirm()
    {
        var missing = MissingIngredients;
        ItemDeductionService.PayDiamonds(
            ProductionTooltip.BuyMissingResourcesButton,
            () => missing.ForEach(item => MessageHub.Publish(new ZoneBuyItemAction { Item = item })));
    }
}
