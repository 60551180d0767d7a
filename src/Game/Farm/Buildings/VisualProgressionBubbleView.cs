namespace Pallmere.Game.Farm;

/// <summary>Shows the progress of a landmark. A click on the bubble or on the landmark opens the card for the next step.</summary>
public sealed class VisualProgressionBubbleView : GameWorldOverlayItemView, IUpdate
{
    /// <summary>The only item whose progress the bar shows.</summary>
    private const Key ProgressionType = Key.SoftCurrency;

    /// <summary>
    /// The distance in world units between the view and the landmark at which the card closes. By then, half of the card is outside the
    /// screen.
    /// </summary>
    private const float CardReach = 13;

    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IVisualProgressionUpgradeService VisualProgressionUpgradeService = null!;

    [UiRef] public Button Button = null!;
    [UiRef] public UiDynamicReferenceComponent ReferenceComponent = null!;
    [UiRef] public Label UnlockLevelText = null!;
    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;
    [UiRef] public ZoneTypeImage BuildingIcon = null!;
    [UiRef] public SceneObject LockIcon = null!;
    [UiRef] public SceneObject KeyIcon = null!;
    [UiRef] public SceneObject MapIcon = null!;
    [UiRef] public SceneObject FinishedCheckmark = null!;
    [UiRef] public SceneObject StarsGroup = null!;
    [UiRef] public Image[] StarRewardFills = [];

    /// <summary>Visible while the player can pay for the next step.</summary>
    [UiRef] public SceneObject UpgradableBackground = null!;

    [UiRef] public VisualProgressionUnlockBuilding UnlockView = null!;
    [UiRef] public VisualProgressionUpgradeBuildingView UpgradeView = null!;
    [UiRef] public VisualProgressionStageView StageView = null!;

    private Key _type;
    private Vector3 _place;

    public readonly record struct VisualProgressionBuildingOverlayItemViewData(Key Type, Transform Transform) : IUiData;

    /// <summary>Published when the card of a landmark opens, so that all others close.</summary>
    public readonly record struct SwitchedDetailViewEvent(Key Building) : IMessage;

    public override bool IsCard => Content != Button.Transform;

    public override bool IsInUse => IsCard;

    private IZoneVisualProgressionBuildingInfo Buildings => InfoService.Stage.VisualProgressionBuildingInfo;

    private VisualProgressionDetailView[] Cards => [UnlockView, UpgradeView, StageView];

    public override void Setup(GameWorldOverlayView.OverlayId overlayId, IUiData? uiData)
    {
        var landmark = (VisualProgressionBuildingOverlayItemViewData)uiData!;
        _type = landmark.Type;
        _place = landmark.Transform.Position;
        ShowOverlayState();
        RefreshView();
        ReferenceComponent.Reference = new UiReferenceKey(Key.UIVisualProgressionBubble, EntityReference.Invalid, _type);
        if (Button.Interactable && VisualProgressionUpgradeService.GetSelectedBuilding() == _type)
            ShowDetailView();
    }

    public void Update()
    {
        if (_type == Key.None || !IsCard)
            return;
        if (GameWorldReferenceService.GameCamera is { } camera && !camera.IsCurrentlyMovingToTarget()
            && Vector3.Distance(camera.BuildModeCursor, _place) >= CardReach)
        {
            VisualProgressionUpgradeService.SetSelectedBuilding(Key.None);
        }

        if (VisualProgressionUpgradeService.GetSelectedBuilding() != _type)
            ShowOverlayState();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Button.Clicked.Add(OnOverlayClicked);
    }

    protected override void OnEnabled()
    {
        MessageHub.Subscribe<ZoneProgressionBuildingLevelIncreasedEvent>(OnBuildingLevelIncreased, this);
        MessageHub.Subscribe<ZoneItemAddedOrRemovedEvent>(_ => RefreshView(), this);
        MessageHub.Subscribe<ZoneCharacterLevelUpInfoEvent>(_ => RefreshView(), this);
        MessageHub.Subscribe<ClickedOnWorldObjectEvent>(OnEntityClicked, this);
        MessageHub.Subscribe<SwitchedDetailViewEvent>(OnDetailViewSwitched, this);
        MessageHub.Subscribe<ClickedOnGameWorldEvent>(_ => ShowOverlayState(), this);
        MessageHub.Subscribe<FinishedBuildingUpgradeAnimationEvent>(OnStepFinished, this);
    }

    protected override void OnDisabled()
    {
        _type = Key.None;
        base.OnDisabled();
    }

    private void RefreshView()
    {
        if (_type == Key.None)
            return;

        var level = Buildings.GetLevel(_type);
        var unlocks = InfoService.Player.Unlocks;
        var isExplorable = Buildings.IsExplorationStageUnlocked(_type);
        var isBuilding = !isExplorable && Buildings.IsUnderConstruction(_type);
        var hasLevel = unlocks.IsTypeUnlocked(_type);
        var isAwaited = level == 0 && (!unlocks.IsEntityUnlocked(EntityId) || IsFittingAwaited());
        var isLocked = isBuilding && (!hasLevel || isAwaited);
        var isOpen = isBuilding && !isLocked;

        FinishedCheckmark.ActiveSelf = level >= Buildings.GetMaxLevel(_type);
        MapIcon.ActiveSelf = isExplorable;
        LockIcon.ActiveSelf = isLocked;
        KeyIcon.ActiveSelf = isOpen && level == 0;
        BuildingIcon.SceneObject.ActiveSelf = !isExplorable && !isLocked && level > 0;
        if (BuildingIcon.SceneObject.ActiveSelf)
            BuildingIcon.ZoneType = _type;

        Button.Interactable = !isLocked;
        UnlockLevelText.SceneObject.ActiveSelf = isLocked;
        UnlockLevelText.Text = hasLevel
            ? Loca.GetText("VisualProgression.later")
            : Loca.GetText("VisualProgression.unlockLevel", $"{unlocks.GetUnlockLevel(_type)}");
        UpgradableBackground.ActiveSelf = isOpen && Buildings.CanProgress(_type);
        ProgressBar.SceneObject.ActiveSelf = isOpen;
        if (isOpen)
            ShowCoins();

        StarsGroup.ActiveSelf = isExplorable
            && VisualProgressionStageView.ShowStars(InfoService, Buildings.GetExplorationStage(_type), StarRewardFills);
    }

    /// <summary>The quest that unlocks a landmark also gives the player its fitting. Until then, there is nothing to do here.</summary>
    private bool IsFittingAwaited() => Buildings.GetUnlockCost(_type).Any(cost =>
        ZoneKeyLookUp.IsInGroup(cost.ZoneType, ZoneTypeNames.Group.MergeTwoVisualProgressionResource)
        && !InfoService.Player.Items.CanDeduct([cost], useHardCurrency: false).HasEnough && !InfoService.HasTaskFor(cost.ZoneType));

    private void ShowCoins()
    {
        var cost = Buildings.GetNextStepCost(_type).Where(static item => item.ZoneType == ProgressionType).Sum(static item => item.Value);
        ProgressBar.SetPercentageInstantly(cost < 1 ? 0 : (float)InfoService.Player.SoftCurrency.GetAmount() / cost);
    }

    private void ShowOverlayState() => Unfold(null);

    private void Unfold(VisualProgressionDetailView? chosen)
    {
        foreach (var card in Cards)
            card.SceneObject.ActiveSelf = card == chosen;

        // Only the visible part has to keep clear of the HUD.
        Content = (Rectangle)(chosen?.Transform ?? Button.Transform);
    }

    private void ShowDetailView()
    {
        VisualProgressionDetailView? wanted =
            Buildings.GetLevel(_type) == 0 ? UnlockView
            : Buildings.IsExplorationStageUnlocked(_type) ? StageView
            : Buildings.IsUnderConstruction(_type) ? UpgradeView
            : null;
        Unfold(wanted);
        if (wanted != null)
        {
            wanted.Set(_type);
        }
        else
        {
            MessageHub.Publish(
                new ShowNotificationTextEvent(Loca.GetText("VisualProgression.moreSoon"), SpawnPositions.Center, FloatingTime: 1));
        }

        MessageHub.Publish(new SwitchedDetailViewEvent(_type));
    }

    private void OnOverlayClicked()
    {
        VisualProgressionUpgradeService.MoveCameraToBuilding(_type);
        ShowDetailView();
    }

    private void OnEntityClicked(ClickedOnWorldObjectEvent click)
    {
        if (!InfoService.Stage.ZoneType.TryGet(click.ReferenceId, out var type))
            return;

        if (type != _type)
            ShowOverlayState();
        else if (Button.Interactable)
            OnOverlayClicked();
    }

    private void OnDetailViewSwitched(SwitchedDetailViewEvent message)
    {
        if (message.Building != _type)
            ShowOverlayState();
    }

    private void OnBuildingLevelIncreased(ZoneProgressionBuildingLevelIncreasedEvent message)
    {
        if (message.BuildingType != _type)
            return;

        RefreshView();
        OnOverlayClicked();
    }

    /// <summary>
    /// Opens the card again. It was closed when its button was pressed, and no other message follows a step within a level.
    /// </summary>
    private void OnStepFinished(FinishedBuildingUpgradeAnimationEvent message)
    {
        RefreshView();
        if (_type != Key.None && VisualProgressionUpgradeService.GetSelectedBuilding() == _type)
            ShowDetailView();
    }
}
