/*
 * Draws one bubble of the group that EnergyBubbleService keeps. Setup subscribes to the messages,
 * fetches the ProximityData of the object and derives price, selection and place from it, so the
 * service must list the object before its overlay is registered. A press confirms an energy price
 * at once or sends a diamond price through ItemDeductionService; both ways end in
 * OnDeductionConfirmed, which plays the feedback and publishes the confirmation. When the feedback
 * is over, the service is asked to remove the bubble.
 */
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Game.Goods;

/// <summary>
/// Shows the price for working on an object, with a button that pays it. The bubbles of neighbouring objects move aside and point back at
/// their objects.
/// </summary>
public sealed class BubbleCostOverlayItemView : GameWorldOverlayItemView
{
    [Install] public IEnergyBubbleService EnergyBubbleService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IWorldAssetService WorldAssetService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public Label AmountText = null!;
    [UiRef] public Button Button = null!;
    [UiRef] public UiDynamicReferenceComponent DynamicEntityReferenceComponent = null!;
    [UiRef(Optional = true)] public Rectangle? ArrowTransform;
    [UiRef(Optional = true)] public PremiumButtonView? PremiumButtonView;
    [UiRef(Optional = true)] public SimpleUiAnimation? BoostedAnimation;
    [UiRef(Optional = true)] public SimpleUiAnimation? FeedbackAnimator;

    /// <summary>
    /// Fetched once in Setup. OverlayType decides the currency and the way of payment,
    /// InitialObjectId the side to which the bubble moves.
    /// </summary>
    private EnergyBubbleService.ProximityData _proximityData;
    private bool _isSelected;

    /// <summary>The prices of the neighbours open with that of the chosen object.</summary>
    public override bool IsInUse => true;

    private Camera Camera => GameWorldReferenceService.GameCamera!.Camera;

    private UiCanvas Canvas => field ??= SceneObject.GetInParents<UiCanvas>()!;

    public override void Setup(GameWorldOverlayView.OverlayId overlayId, IUiData? uiData)
    {
        MessageHub.Subscribe<CostOverlayDeductionConfirmedEvent>(confirmed => SelectionChanged(confirmed.EntityId), this);
        MessageHub.Subscribe<WorldObjectSelectedEvent>(selected => SelectionChanged(selected.EntityId), this);
        MessageHub.Subscribe<ClickedOnWorldObjectEvent>(click => IfOwn(click.ReferenceId, OnClicked), this);
        MessageHub.Subscribe<ZoneInvestEnergyAction>(action => IfOwn(action.Id, UpdateCosts), this);
        MessageHub.Subscribe<ZoneInvestRiftEnergyAction>(action => IfOwn(action.Id, UpdateCosts), this);
        MessageHub.Subscribe<PinchEvent>(_ => UpdateBubbleTransform(), this);
        _proximityData = EnergyBubbleService.GetProximityDataFor(EntityId);
        DynamicEntityReferenceComponent.Reference = new UiReferenceKey(Key.UIEnergyBubble, EntityId, Key.None);
        if (!_proximityData.EntityId.IsValid)
            return;
        UpdateCosts();
        UpdateBoostUI();
        // UpdateBubbleTransform doesn't turn the arrow of a pinned bubble, so an earlier angle is
        // cleared here.
        ArrowTransform?.LocalEulerAngles = Vector3.Zero;
        SelectionChanged(WorldObjectSelectionService.GetSelectedObject());
        // The bubble in the middle of the group stays above its object. This must be set before
        // UpdateBubbleTransform, which returns early for a pinned bubble.
        IsPinned = _proximityData.EntityId == _proximityData.InitialObjectId;
        UpdateBubbleTransform();
    }

    public override void Reposition(Vector2 positionOffset)
    {
        base.Reposition(positionOffset);
        UpdateRotation();
    }

    /// <summary>
    /// Energy prices are what remains to be invested, so the invest messages for this object call
    /// UpdateCosts again.
    /// </summary>
    public ZoneIntData GetCosts() => _proximityData.OverlayType switch
    {
        GameWorldOverlayType.EnergyCost => new(Key.Energy, InfoService.Player.Energy.GetRemainingEnergyInvestment(EntityId)),
        GameWorldOverlayType.RiftEnergyCost =>
            new(Key.Energy, InfoService.Player.RiftEnergy.GetRemainingEnergyInvestment(EntityId)),
        GameWorldOverlayType.PremiumCost =>
            new(Key.HardCurrency, InfoService.Stage.DynamiteInfo.GetHardCurrencyCost(EntityId)),
        var other => throw new InvalidOperationException($"Illegal type:{other}"),
    };

    protected override void OnCreated()
    {
        base.OnCreated();
        Button.Clicked.Add(OnClicked);
        FeedbackAnimator?.OnAnimationFinished += OnFeedbackFinished;
    }

    protected override void OnDisabled()
    {
        _isSelected = false;
        base.OnDisabled();
    }

    private void IfOwn(EntityId entity, Action action)
    {
        if (entity == EntityId)
            action();
    }

    private void UpdateCosts()
    {
        var amount = GetCosts().Value;
        // The confirmation popup takes its price from this button, so it has to carry the same
        // amount as the text.
        PremiumButtonView?.PremiumPrice = amount;
        AmountText.Text = StringViewFormatter.IntToStringSeparator(amount);
    }

    private void UpdateBoostUI()
    {
        // Only the last entry of the total loot decides. An empty list doesn't match the pattern,
        // and a diamond price shows no boost.
        if (BoostedAnimation != null && _proximityData.OverlayType != GameWorldOverlayType.PremiumCost
            && InfoService.Player.LootBrellow.GetTotalLootFor(EntityId) is [.., var last]
            && InfoService.Stage.Boost.IsStageResourceLootBoostActive(last.ZoneType, TimeService.GetDateTimeNow()))
        {
            BoostedAnimation.Play(backwards: false);
        }
    }

    private void SelectionChanged(EntityId entityId)
    {
        _isSelected = entityId == EntityId;
        // As the last sibling, the selected bubble is drawn over its neighbours.
        if (_isSelected)
            SceneObject.SiblingIndex = int.MaxValue;
    }

    private void UpdateBubbleTransform()
    {
        if (WorldAssetService.GetWorldObject(EntityId) is not { } subject)
            return;
        var foot = subject.Transform.Position;
        // The overlay offset in canvas units. Both points are projected before the subtraction,
        // because the same world height covers a different length at another zoom. With a rise of
        // (0, 40) and a content height of 60, the content is placed at (0, 70).
        var rise = OnCanvas(foot + (subject.Get<IOverlayOffset>()?.OverlayOffset ?? Vector3.Zero)) - OnCanvas(foot);
        Content!.LocalPosition = new Vector3(rise.X, rise.Y + Content.Size.Y / 2, 0);
        if (IsPinned)
            return;
        UpdateBubblePosition(subject);
        // Comes after the shift, because the angle follows from the final position. At (0, 70) the
        // arrow keeps pointing down; at (70, 70) it turns by -45 degrees and points down to the
        // left, towards the object.
        UpdateRotation();
    }

    private void UpdateBubblePosition(SceneObject subject)
    {
        if (WorldAssetService.GetWorldObject(_proximityData.InitialObjectId) is not { } chosen)
            return;
        var side = OnCanvas(subject.Transform.Position).X >= OnCanvas(chosen.Transform.Position).X ? 1 : -1;
        var width = ScreenSpaceUtil.GetVirtualCameraSpaceBoundsOfWorldObject(subject, Camera, Canvas).Width;
        // Adds to the position that UpdateBubbleTransform has just set; repeated without that
        // reset, the shifts would pile up. For an object 80 wide and content 100 wide, the shift
        // is (20 + 100) / 2 = 60, to the right if the object is level with the chosen one or right
        // of it.
        Content!.LocalPosition += new Vector3(side * (width / 4 + Content.Size.X) / 2, 0, 0);
    }

    // Turns the arrow, which points down by default.
    private void UpdateRotation() => ArrowTransform?.LocalEulerAngles =
        new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(-Content!.LocalPosition.X, Content.LocalPosition.Y)));

    private Vector2 OnCanvas(Vector3 place) => ScreenSpaceUtil.WorldToVirtualCameraSpace(place, Camera, Canvas);

    private void OnClicked()
    {
        switch (_proximityData.OverlayType)
        {
            case GameWorldOverlayType.EnergyCost or GameWorldOverlayType.RiftEnergyCost:
                OnDeductionConfirmed(false);
                break;
            case GameWorldOverlayType.PremiumCost:
                // The bubble plays its own feedback, so that of the payment is skipped.
                ItemDeductionService.Deduct(new()
                {
                    Costs = [GetCosts()], OnPlayerExecuteDeductionAction = OnDeductionConfirmed, PremiumButton = PremiumButtonView,
                    SkipDeductionFeedback = true, SkipMissingResourcesScreen = true, EntityId = EntityId,
                });
                break;
            default:
                throw new InvalidOperationException($"Illegal overlayType: {_proximityData.OverlayType}");
        }
    }

    private void OnDeductionConfirmed(bool spendHardCurrency)
    {
        // The feedback comes before the message, because the message makes this bubble the
        // selected one. A press on a neighbour that isn't selected yet therefore plays no
        // feedback.
        PlayFeedback();
        MessageHub.Publish(new CostOverlayDeductionConfirmedEvent(EntityId));
    }

    private void PlayFeedback()
    {
        if (!_isSelected)
            return;
        if (FeedbackAnimator != null)
            FeedbackAnimator.Play(backwards: false);
        else
            OnFeedbackFinished();
    }

    private void OnFeedbackFinished() => EnergyBubbleService.HideBubbleOverlay(EntityId);
}
