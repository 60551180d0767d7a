/*
 * Fills the shared panel for each kind of object. Every update method first calls Begin, which
 * stores the entity, process and callbacks, hides the optional groups and moves the camera. It
 * then shows the good and switches on just the parts that its kind needs. ShowGood and the button
 * helpers read the fields stored by Begin, so they can't run before it. The other half of the
 * class uses the same fields for the price, the payment and the closing.
 */
namespace Pallmere.Game.Farm;

public sealed partial class SkipTimerView
{
    [UiRef] public LocalizedMeshText ZoneTypeNameText = null!;
    [UiRef] public ZoneTypeImage GoodIcon = null!;
    [UiRef] public TooltipSource GoodTooltip = null!;
    [UiRef] public Label GoodAmount = null!;
    [UiRef] public SceneObject ProductionGroup = null!;
    [UiRef] public SceneObject ProductionLeftGroup = null!;
    [UiRef] public Label ProductionsLeftAmount = null!;
    [UiRef] public SceneObject ProgressCounterGroup = null!;
    [UiRef] public ProgressBarSizeDeltaView AnimalGiftProgress = null!;
    [UiRef] public LocalizedMeshText RefuelHint = null!;
    [UiRef] public NpcGachaBuildingAssignmentView[] NpcGachaBuildingAssignmentViews = [];

    public void UpdateGeneric(SkipTimerViewData data)
    {
        // The data come complete from the state chart here, whereas the animal and auto production
        // variants look up their good and amount themselves.
        Begin(data.EntityId, data.ProcessId, data.SkipTimerAction, data.OnDeclineAction);
        ShowGood(UiLoca.LocaName(data.GoodType), data.GoodType, $"{data.GoodAmount}x");
        UpdateConsumableButton(data.GoodType);
    }

    public void UpdateForAnimal(SkipTimerAnimalViewData data)
    {
        Begin(data.EntityId, data.ProcessId, data.SkipTimerAction, data.OnDeclineAction);
        var animal = Stage.Animal.GetInfo(_entityId, Now);
        ShowGood(UiLoca.LocaName(animal), animal.ProductionType, $"x{Stage.Production.GetProductionAmount(animal.ProductionProcessId)}");
        UpdateConsumableButton(animal.ProductionType);
        ProgressCounterGroup.ActiveSelf = true;
        // Starts the bar at zero so that it fills up from there, even if the panel last showed
        // another animal. With 3 of 4 gifts it runs to 0.75 and reads "3 / 4"; without the cast to
        // float, the integer division would give 0.
        AnimalGiftProgress.SetPercentageInstantly(0);
        AnimalGiftProgress.SetPercentage((float)animal.GiftCounter / animal.MaxGiftCounter);
        AnimalGiftProgress.SetText($"{animal.GiftCounter} / {animal.MaxGiftCounter}");
    }

    public void UpdateForAutoProduction(TimerAutoProductionViewData data)
    {
        // The missing accept action makes Begin hide the button group, which ShowRefuelButton
        // turns on again if fuel is needed.
        Begin(data.EntityId, data.ProcessId, null, data.OnDeclineAction);
        var recipe = Stage.AutoProduction.GetRecipe(_entityId);
        ShowGood(UiLoca.LocaName(_worldObjectZoneType), recipe.ProducedGood, $"+{recipe.ProducedGoodsAmount}");
        // A limit of 0 means that there is nothing to count down, so the group stays hidden.
        if (Stage.AutoProduction.GetLifeTimeProductionLimit(_entityId) is not 0 and var limit)
        {
            // Productions that exist already count as left, in addition to the harvest cycles
            // still to come. With 3 cycles, 2 productions and a limit of 10, the label reads
            // "5/10".
            var left = Stage.AutoProduction.GetRemainingHarvestCycles(_entityId) + Stage.Production.GetProductionCount(_entityId);
            ProductionLeftGroup.ActiveSelf = true;
            ProductionsLeftAmount.Text = $"{left}/{limit}";
        }

        ShowRefuelButton();
    }

    public void UpdateForResourceFactory(SkipTimerResourceFactory data)
    {
        Begin(data.EntityId, data.ProcessId, data.SkipTimerAction, data.OnDeclineAction);
        // The name belongs to the resource type, but the icon shows the first entry of its loot,
        // so the loot list must not be empty.
        ShowGood(UiLoca.LocaName(data.ResourceType), InfoService.GameDesign.CollectableLoot.Get(data.ResourceType).Loot[0].Resource, "");
        UpdateConsumableButton(data.ResourceType);
        // Only what a factory grows by itself can be skipped with diamonds.
        SkipTimerButton.SceneObject.ActiveSelf &= Stage.ResourceFactory.IsFarmedCollectableResourceFactory(_entityId);
    }

    /// <summary>Resets the panel, because all kinds of objects use the same one.</summary>
    private void Begin(EntityId entity, ProcessId process, Action? onAccept, Action? onDecline)
    {
        _entityId = entity;
        _onAcceptCallback = onAccept;
        _onDeclineCallback = onDecline;
        // Without this reset, a skip made for an earlier object would suppress the decline
        // callback of the next one.
        _timerSkipped = false;
        // Stored before the calls below, since UpdateNpcAssignView chooses by this type.
        _worldObjectZoneType = Stage.ZoneType.Get(entity);
        ProductionGroup.ActiveSelf = true;
        ButtonGroup.ActiveSelf = onAccept != null;
        ProductionLeftGroup.ActiveSelf = ProgressCounterGroup.ActiveSelf = false;
        UseConsumableButton.SceneObject.ActiveSelf = RefuelButton.SceneObject.ActiveSelf = RefuelHint.SceneObject.ActiveSelf = false;
        InitProcess(process);
        SetPosition(entity);
        UpdateNpcAssignView();
    }

    private void ShowGood(string nameKey, Key good, string amount)
    {
        ZoneTypeNameText.Key = nameKey;
        GoodIcon.ZoneType = good;
        GoodAmount.Text = amount;
        GoodTooltip.ZoneTypeSource = good;
        GoodTooltip.ReferenceId = _entityId;
        // The tooltip works only for goods that have a recipe for this type of object.
        GoodTooltip.Enabled = InfoService.GameDesign.Recipes.TryGet(good, Stage.ZoneType.Get(_entityId)) != null;
    }

    private void UpdateConsumableButton(Key good)
    {
        // Key.None means that no item can skip this timer, and the button then stays hidden as
        // Begin left it.
        var type = Stage.SkipTimerInfo.GetConsumableType(good, _worldObjectZoneType);
        if (type == Key.None)
            return;
        var cost = new ZoneIntData(type, Stage.SkipTimerInfo.GetConsumableAmount(good, _worldObjectZoneType));
        UseConsumableButton.SceneObject.ActiveSelf = true;
        // The button stays visible when the player has too few items, but can't be clicked: a cost
        // of 2 with 1 in stock disables it.
        UseConsumableButton.Interactable = InfoService.Player.Items.GetAmount(type, Now) >= cost.Value;
        UseConsumableButton.SetInitialData(cost, ConsumeItemButtonClicked);
    }

    private void ShowRefuelButton()
    {
        // One refuel always costs a single unit of the building's fuel item.
        var fuel = new ZoneIntData(Stage.AutoProduction.GetRefuelItem(_entityId), 1);
        var needsFuel = Stage.AutoProduction.NeedRefuel(_entityId);
        // The production and the refuelling share the panel in turn. A building that needs fuel
        // hides its production, and its buttons appear only if a fuel item is defined.
        ProductionGroup.ActiveSelf = !needsFuel;
        ButtonGroup.ActiveSelf = needsFuel && fuel.ZoneType != Key.None;
        if (!ButtonGroup.ActiveSelf)
            return;
        // Hard currency is left out of the check, so a player without the item sees the hint
        // instead of the button.
        var hasFuel = InfoService.Player.Items.CanDeduct(fuel, useHardCurrency: false).HasEnough;
        RefuelButton.SceneObject.ActiveSelf = hasFuel;
        RefuelHint.SceneObject.ActiveSelf = !hasFuel;
        if (hasFuel)
            RefuelButton.SetInitialData(fuel, PublishRefuelAction);
        else
            RefuelHint.Key = UiLoca.LocaHint(fuel.ZoneType);
    }

    private void UpdateNpcAssignView()
    {
        var archetype = ZoneKeyLookUp.GetArchetype(_worldObjectZoneType);
        // Only animals and farm plots can show assigned NPCs, and only while the feature is
        // enabled.
        var isShown = archetype is ZoneArchetype.Animals or ZoneArchetype.FarmPlotType
            && InfoService.Player.NpcGachaInfo.IsFeatureEnabled();
        foreach (var view in NpcGachaBuildingAssignmentViews)
        {
            isShown &= archetype != ZoneArchetype.Animals
                || view.BoostType is ZoneArchetype.ProcessSpeedBoost or ZoneArchetype.ProductionAmountBoost;
            view.SceneObject.ActiveSelf = isShown;
            if (isShown)
                view.ShowAssignedNpc(_worldObjectZoneType, null);
        }
    }
}
