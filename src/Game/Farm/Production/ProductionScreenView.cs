namespace Pallmere.Game.Farm;

/// <summary>
/// The screen of a workshop. The player drags recipes into its slots, and finished goods are collected as soon as the screen notices them.
/// </summary>
public sealed partial class ProductionScreenView : GoodsScreenView<ProductionRecipeView>
{
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public Button[] CloseScreenButtons = [];
    [UiRef] public CostButtonWidget SkipProductionWithItemButton = null!;

    /// <summary>The tooltip of an ingredient. The press that closes it must not close the screen too.</summary>
    public UiViewType? IngredientGuidanceTooltip;

    private int _closeTooltipPointer;

    private ZoneProductionInfo Building => InfoService.Stage.ProductionBuilding.GetInfo(BuildingId, Now);

    private ProcessId ActiveProcess => InfoService.Stage.Production.GetActiveProductionProcess(BuildingId, Now);

    public override void SetInitialData(IUiData? data)
    {
        base.SetInitialData(data);
        var name = Translate(UiLoca.LocaName(BuildingType));
        // While the keeper is walking around on the farm, an apprentice works here, so the building doesn't show the keeper's name.
        BuildingName.Text = InfoService.GameDesign.NpcConfigByBuilding.TryGet(BuildingType, out var keeper)
            && !CommutingNpcView.IsAbout(InfoService, keeper.NpcType)
            ? $"{Translate(UiLoca.LocaName(keeper.NpcType))} – {name}"
            : name;
        SetSkipProductionButton();
        InitRecipePanel();
        PreSelectGuidanceTarget();
        Statemachine.Start();
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        foreach (var button in CloseScreenButtons)
            button.Clicked.Add(CloseView);
        MainSlot.Init(SpeedUpProductionClicked);
        foreach (var (index, slot) in QueuedSlots.Index())
            slot.SetInitialData(index, BuySlotAction, UnlockGoldenPassSlot);
    }

    protected override void OnOpenedView()
    {
        base.OnOpenedView();
        MessageHub.Subscribe<ShowTooltipEvent>(OnShowTooltip, this);
        MessageHub.Subscribe<HideTooltipEvent>(OnHideTooltip, this);
    }

    protected override void OnClosed()
    {
        foreach (var slot in QueuedSlots)
            slot.StopTimer();
        IngredientBlimps.Clear();
        TickProvider.Unsubscribe(WaitForTooltipPointerRelease, TriggerType.OncePerLateUpdate);
        Statemachine.Trigger(ScreenClosedEvent);
        RecipePanel.DespawnAll();
        MessageHub.Publish(new CloseProductionBuildingScreenEvent(BuildingId, IsProducing(), ScreenClosedManually));
    }

    private void SetSkipProductionButton()
    {
        var cost = ZoneIntData.None;
        if (Building.GoodInProduction is { IsValid: true } process)
        {
            var good = InfoService.Stage.Production.GetProductionLoot(process).ZoneType;
            var skips = InfoService.Stage.SkipTimerInfo;
            cost = new ZoneIntData(skips.GetConsumableType(good, BuildingType), skips.GetConsumableAmount(good, BuildingType));
        }

        SkipProductionWithItemButton.SceneObject.ActiveSelf = cost.ZoneType != Key.None;
        if (cost.ZoneType != Key.None)
            SkipProductionWithItemButton.SetInitialData(cost, SkipProductionWithItem);
    }

    private void SkipProductionWithItem(ZoneIntData skipCost)
    {
        if (InfoService.Player.Items.GetAmount(skipCost.ZoneType, Now) < skipCost.Value)
            ShowNotificationText(UiLoca.LocaLack(skipCost.ZoneType), seconds: 3);
        else
            PayForSkip(skipCost, null);
    }

    private void SpeedUpProductionClicked()
    {
        MainSlot.UpdateProductionTimeAndPrice(BuildingId);
        PayForSkip(new ZoneIntData(Key.HardCurrency, MainSlot.SpeedUpButton.PremiumPrice), MainSlot.SpeedUpButton);
    }

    private void PayForSkip(ZoneIntData cost, PremiumButtonView? premiumButton)
    {
        if (ActiveProcess is not { IsValid: true } process)
            return;
        ItemDeductionService.Deduct(new()
        {
            Costs = [cost],
            OnPlayerExecuteDeductionAction = _ => PublishSkipTimerAction(useHardCurrency: premiumButton != null),
            PremiumButton = premiumButton,
            TimeOut = InfoService.Stage.Process.GetEndTime(process),
        });
    }

    private void PublishSkipTimerAction(bool useHardCurrency) =>
        MessageHub.Publish(new ZoneSkipTimerAction { Id = BuildingId, PayWithHardCurrency = useHardCurrency });

    private void OnShowTooltip(ShowTooltipEvent tooltip)
    {
        if (tooltip.TooltipType == IngredientGuidanceTooltip)
            SetCloseButtonsInteractable(false);
    }

    private void OnHideTooltip(HideTooltipEvent hidden)
    {
        if (hidden.PointerId == HideTooltipEvent.InvalidPointerId)
        {
            SetCloseButtonsInteractable(true);
            return;
        }

        _closeTooltipPointer = hidden.PointerId;
        TickProvider.Subscribe(WaitForTooltipPointerRelease, SubscriptionOrigin.Zone, TriggerType.OncePerLateUpdate);
    }

    private void WaitForTooltipPointerRelease(float deltaTime)
    {
        // Tooltips use the number 0 for both the first finger and the left mouse button.
        if (InputQueue.IsHeld(_closeTooltipPointer) || InputQueue.IsHeld(PointerId.LeftMouse))
            return;
        SetCloseButtonsInteractable(true);
        TickProvider.Unsubscribe(WaitForTooltipPointerRelease, TriggerType.OncePerLateUpdate);
    }

    private void SetCloseButtonsInteractable(bool interactable)
    {
        foreach (var button in CloseScreenButtons)
            button.Interactable = interactable;
    }
}
