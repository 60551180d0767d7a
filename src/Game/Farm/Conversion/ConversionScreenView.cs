/*
 * Connects the conversion screen with the game data and supplies the steps that the state charts
 * run. SetInitialData prepares the texts, tiles and bar for one building and then sets the charts
 * going, which OnLoaded must have created before. Pointer callbacks trigger events, and the charts
 * answer by calling the methods for counting, preview and conversion. These share _currentAmount,
 * the number of items in the player's hand, which ConvertItems finally sends. When the view
 * closes, an event reports how the visit ended.
 */
namespace Pallmere.Game.Farm;

/// <param name="ClosedManually">False when the screen has closed itself to lead somewhere else.</param>
/// <param name="HasProducedGood">Whether a milestone was reached while the screen was open.</param>
public readonly record struct CloseConversionBuildingScreenEvent(
    EntityId BuildingId, bool ClosedManually, bool IsOnCooldown, bool HasProducedGood)
    : IMessage;

/// <summary>
/// The screen of a building that converts goods. The player holds a good to count how many to take, and drops them into the bar.
/// </summary>
public sealed partial class ConversionScreenView : GoodsScreenView<ConversionResourceSlotView>
{
    private const float NotificationFloatingTime = 2;

    [Install] public IFeatureFlagService FeatureFlagService = null!;
    [Install] public ITrackingService TrackingService = null!;
    [Install] public INetworkService NetworkService = null!;

    [UiRef] public ConversionProgressView ProgressItem = null!;
    [UiRef] public ZoneTypeImage TargetResourceImage = null!;
    [UiRef] public DropTargetProgress DropTargetProgress = null!;
    [UiRef] public BrellowResourceDropTarget ResourceDropTarget = null!;
    [UiRef] public ConversionFlights Flights = null!;
    [UiRef] public SceneObject TooltipPanel = null!;
    [UiRef] public LocalizedMeshText TooltipName = null!;
    [UiRef] public LocalizedMeshText TooltipDesc = null!;
    [UiRef] public Button TooltipButton = null!;
    [UiRef] public FriendReferralCardView FriendReferralCardView = null!;

    public int InitialAmount = 1;
    public int Incrementation = 1;
    public AudioContainer? AmountIncreaseAudio;

    private readonly HoldCounter _counter = new();
    private ZoneConversionBuildingConfig _buildingConfig;
    private int _currentAmount;
    private bool _hasProducedGood;

    private IZoneConversionBuildingDataProvider Buildings => InfoService.Stage.ConversionBuildings;

    /// <summary>
    /// Can be 0, so each division by it needs a check first.
    /// </summary>
    private int PointsPerItem => Buildings.GetConversionConfig(_buildingConfig, SelectedRecipe).Value;

    private int PointsMissing => ConversionProgressView.MaxFillAmount - Buildings.GetFillAmount(BuildingId);

    private int Stock => InfoService.Player.Storage.GetAmount(SelectedRecipe);

    public override void SetInitialData(IUiData? data)
    {
        base.SetInitialData(data);
        // Cleared for each opening, otherwise the closing event could report a milestone from an
        // earlier visit.
        _hasProducedGood = false;
        _buildingConfig = Buildings.GetConversionBuildingConfig(BuildingType);
        BuildingName.Text = Translate(UiLoca.LocaName(BuildingType));
        TooltipPanel.ActiveSelf = false;
        // The image and the drop target show the final result of the conversion chain, while the
        // bar below is given the direct target of this building.
        ShowTargetResource(ConversionProgressView.GetFinalConvertedResource(InfoService, _buildingConfig.TargetResource).ZoneType);
        ProgressItem.Init(_buildingConfig.TargetResource, BuildingId);
        RecipePanel.Show(_buildingConfig.SourceResources, (ConversionResourceSlotView tile, ZoneIntData source) =>
        {
            tile.Init(source.ZoneType);
            ListenTo(tile);
        });
        _animationStatemachine.Start();
        // This comes last because it enters the screen state, whose effects need the building, the
        // tiles and the panels from above.
        Statemachine.Trigger(_screenOpenedEvent);
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        _animationStatemachine = StateChartFactory.Create(SetupAnimationStateChart);
        TooltipButton.Clicked.Add(GuideToSelectedSource);
        WatchVideoAdButton.Clicked.Add(() => Statemachine.Trigger(_watchVideoAdRequestedEvent));
        // The main chart starts here once and rests in its closed state until SetInitialData
        // triggers the opening event.
        Statemachine.Start();
    }

    protected override void OnOpenedView()
    {
        base.OnOpenedView();
        MessageHub.Subscribe<ZoneConversionBuildingRefundBoostSuccessEvent>(OnRefundBoostSuccess, this);
        // Once true, the flag stays true, even if later changes of the fill amount produce
        // nothing.
        MessageHub.Subscribe<ZoneConversionBuildingFillAmountChangedEvent>(change => _hasProducedGood |= change.HasProducedGood, this);
    }

    protected override void OnClosingView()
    {
        base.OnClosingView();
        Flights.CancelRefundAnimation();
        MessageHub.Publish(new CloseConversionBuildingScreenEvent(BuildingId, ScreenClosedManually, IsOnCooldown(), _hasProducedGood));
    }

    protected override void OnClosed()
    {
        // Both charts need the event: the animation chart leaves its open state, and the main
        // chart returns to the closed state, where it can accept the next opening.
        _animationStatemachine.Trigger(ScreenClosedEvent);
        Statemachine.Trigger(ScreenClosedEvent);
        CooldownTimer.StopUpdate();
    }

    protected override void OnBeginDrag(DraggableView draggable)
    {
        // Dragging a tile that isn't selected triggers nothing, because the charts work with the
        // selected good.
        if (IsSelected(draggable))
            Statemachine.Trigger(DraggingRecipeEvent);
    }

    /// <summary>Takes one more than the bar needs, so that it is full in any case. The building only accepts what fits.</summary>
    protected override void OnDoubleClick(DraggableView draggable)
    {
        // PointsPerItem looks up the configuration of the selected good, so there has to be one.
        if (!HasRecipeSelected())
            return;
        // With 25 points missing and 10 per item, 25 / 10 gives 2 and the result is 3, which
        // covers the rest. With 20 missing it is also 3, one more than needed. A stock of 2 limits
        // both to 2, and a good worth 0 points gives 1.
        _currentAmount = Math.Min((PointsPerItem == 0 ? 0 : PointsMissing / PointsPerItem) + 1, Stock);
        Statemachine.Trigger(DoubleClickEvent);
    }

    private void ShowTargetResource(Key resource)
    {
        TargetResourceImage.ZoneType = resource;
        ConversionFlights.Aim(ResourceDropTarget, resource);
        // The function is handed over instead of a number, so the amount can be read again later.
        DropTargetProgress.Init<ZoneStorageChangedEvent>(ResourceDropTarget.ResourceCategory, resource, AmountOfTarget);
        DropTargetProgress.Display(AmountOfTarget());

        int AmountOfTarget() => InfoService.Player.Items.GetAmount(resource, Now);
    }

    private bool IsOnCooldown() => Buildings.IsOnCooldown(BuildingId, Now);

    /// <summary>
    /// With 10 points per item, 25 missing and enough stock, 2 items give 20 and counting goes on,
    /// while 3 give 30 and stop it. A good worth 0 points counts as finished at once.
    /// </summary>
    private bool IsMaximumReached() => _currentAmount >= Stock || PointsPerItem == 0 || _currentAmount * PointsPerItem >= PointsMissing;

    private void ResetCounter() => _currentAmount = InitialAmount;

    /// <summary>
    /// Needs a selected tile. The chart calls it on entering the selected state and on leaving the
    /// conversion, where a good is chosen.
    /// </summary>
    private void HideDragAmount() => SelectedTile!.HideDragAmount();

    private void StartCounting()
    {
        ResetCounter();
        // Tells the counter how many items a full bar takes, from which it derives its fast speed.
        // With its default settings, 200 items give 200 / 2 = 100 steps per second, and 10 or
        // fewer stay at the basic 5. CanCountChoice has already ruled out a division by 0.
        _counter.Start(ConversionProgressView.MaxFillAmount / PointsPerItem);
        SelectedTile!.ShowDragAmount(_currentAmount);
        TickProvider.Subscribe(CountingTick, SubscriptionOrigin.Zone);
    }

    private void StopCounting() => TickProvider.Unsubscribe(CountingTick);

    private void CountingTick(float deltaTime)
    {
        // Advance is called on every tick because it also moves the press duration and the sound
        // pause on. The maximum is checked before adding, so the count stops at the first value
        // that reaches it.
        if (_counter.Advance(deltaTime) && !IsMaximumReached())
        {
            _currentAmount += Incrementation;
            SelectedTile!.ShowDragAmount(_currentAmount);
            UpdatePreview();
        }

        // TakeSound begins a new pause when it returns true, so it is asked last. Sounds follow
        // their own rhythm: at 5 steps per second one is due every 0.2 seconds, but at 100 steps
        // the default minimum of 0.1 seconds applies.
        if (!IsMaximumReached() && _counter.TakeSound())
            AudioService.PlayAudio(AmountIncreaseAudio, 0, AudioChannel.Effects);
    }

    private void UpdatePreview()
    {
        // The animation chart calls this after a fill too, when possibly nothing is selected and
        // no points could be looked up.
        if (HasRecipeSelected())
            ProgressItem.SetPreviewAmount(Buildings.GetFillAmount(BuildingId) + _currentAmount * PointsPerItem);
    }

    private void ConvertItems()
    {
        Flights.CancelRefundAnimation();
        MessageHub.Publish(
            new ZoneConversionBuildingConvertItemAction { Id = BuildingId, ItemType = SelectedRecipe, Amount = _currentAmount });
        // The amount is still intact here, because the chart clears it when it exits the
        // conversion state.
        Flights.FlyIn(SelectedTile!, _currentAmount, _currentAmount * PointsPerItem);
    }

    private void OnRefundBoostSuccess(ZoneConversionBuildingRefundBoostSuccessEvent refund)
    {
        if (refund.BuildingId == BuildingId)
            Flights.AwaitRefund(SelectedTile!, refund.Amount, refund.SuccessfulRefundAmount);
    }

    private void UpdateResourcePanel()
    {
        // The tile with a running refund is left out, so this update doesn't overwrite its number.
        foreach (var tile in Tiles.Where(tile => tile != Flights.RefundedTile))
            tile.UpdateAmountText();
    }

    private void ShowTooltip()
    {
        TooltipName.Key = UiLoca.LocaName(SelectedRecipe);
        TooltipDesc.Key = GameEnum.GetName(SelectedRecipe) + ".locationHint";
        TooltipPanel.ActiveSelf = true;
    }

    private void GuideToSelectedSource()
    {
        // The screen stays open if the guidance declines.
        if (GuidanceService.GuideMeTo(SelectedRecipe, TooltipButton.Rectangle))
            CloseByItself();
    }

    private void ShowMissingItemsMessage() =>
        Notify(Loca.GetPluralText("Conversion.NoItemsDropped", 1, Loca.GetText(UiLoca.LocaName(SelectedRecipe))));

    private void ShowAllSlotsOnCooldownMessage() => Notify(Loca.GetText("Conversion.BuildingOnCooldown"));

    private void Notify(string text) =>
        MessageHub.Publish(new ShowNotificationTextEvent(text, SpawnPositions.Center, FloatingTime: NotificationFloatingTime));

    private void UpdateFriendReferralElement()
    {
        // The invitation link is requested last, so it isn't asked for when the feature is off or
        // another building is open. Without a link the card is hidden.
        var isOffered = FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.FRIEND_REFERRAL) && BuildingType == Key.SweetShop
            && TrackingService.GetInvitationLink(NetworkService) != null;
        FriendReferralCardView.SceneObject.ActiveSelf = isOffered;
        if (isOffered)
            FriendReferralCardView.SetSource("SweetshopScreen");
    }
}
