using static Pallmere.Game.Farm.BoatWindowCrateBubble;

namespace Pallmere.Game.Farm;

/// <summary>Covers the close-up of the ferry with a bubble over each crate, the rewards for full ones, and the remaining time.</summary>
public sealed class BoatWindow : BoatView, IEndOfFrameUpdate
{
    private const float BubbleGap = 16;
    private const float RibbonHeight = 96;

    // A click beside the window doesn't close it for some seconds, because it may still be meant for what was there before.
    private const float SecondsAfterOpening = 1.5f;
    private const float SecondsAfterLoading = 0.5f;

    private static readonly IStateChartEvent DepositWidgetOpenEvent = StateChartFactory.CreateEvent("DepositWidgetOpenEvent");
    private static readonly IStateChartEvent OnBackgroundClickedEvent = StateChartFactory.CreateEvent("OnBackgroundClickedEvent");
    private static readonly IStateChartEvent OnSendNowButtonClicked = StateChartFactory.CreateEvent("OnSendNowButtonClicked");
    private static readonly IStateChartEvent OnCloseWindowTrigger = StateChartFactory.CreateEvent("OnCloseWindowTrigger");

    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IUiServiceWrapper UiServiceWrapper = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;
    [Install] public IUIHighlightService UIHighlightService = null!;

    [UiRef] public Button CloseBackground = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public BoatWindowCrateBubble[] Bubbles = [];
    [UiRef] public Rectangle Card = null!;
    [UiRef] public BoatWindowRewardListItem[] Rewards = [];
    [UiRef] public Graphic[] RewardLevelArrows = [];
    [UiRef] public Button SendNowButton = null!;
    [UiRef] public Label TimerText = null!;
    [UiRef] public LocalizedMeshText SendBoatText = null!;
    [UiRef] public SceneObject ClaimRewardHighlight = null!;

    public UiViewType SendConfirmationPopUp = null!;
    public UiViewType BoatDepositWidget = null!;
    public Color ArrowActiveColor;
    public Color ArrowInactiveColor;

    private Transform[] _worldAnchors = [];
    private IStateChart _stateMachine = null!;
    private BoatDepositWidget.BoatDepositWidgetData? _widgetData;
    private BoatWindowCrateItem? _selectedItem;
    private double _closesFrom;

    /// <summary>The bubbles follow the crates after the camera has moved.</summary>
    public void EndOfFrameUpdate()
    {
        if (GameWorldReferenceService.GameCamera is not { } camera
            || _worldAnchors is not [_, var middle, _]
            || !middle.SceneObject.IsAlive())
        {
            return;
        }

        var room = (Rectangle)Bubbles[0].SceneObject.Parent!.Transform;
        var size = ((Rectangle)Bubbles[0].Transform).Size;
        var centre = PlaceOf(middle);
        var card = Card.Rect;
        var cardPlace = Card.LocalPosition.AsVector2();
        // The card lies beside the bubbles, or below them in a narrow window.
        if (room.Size.X < Split.WideCanvas)
            centre.Y = Math.Max(centre.Y, cardPlace.Y + card.Max.Y + RibbonHeight);
        else
            centre.X = Math.Min(centre.X, cardPlace.X + card.X - BubbleGap - size.X / 2 - AsideOf(Bubbles.Length - 1));
        foreach (var (crate, bubble) in Bubbles.Index())
            bubble.Transform.LocalPosition = new Vector3(centre.X + AsideOf(crate), centre.Y, 0);

        // In a narrow window, the distance between the crates is smaller than the width of the bubbles.
        float AsideOf(int crate) =>
            (crate - 1) * Math.Max(size.X + BubbleGap, MathF.Abs(PlaceOf(_worldAnchors[crate]).X - PlaceOf(middle).X));

        Vector2 PlaceOf(Transform anchor) => room.ToElement(ScreenSpaceUtil.WorldToDeviceSpace(anchor.Position, camera.Camera));
    }

    protected override void OnLoaded()
    {
        _stateMachine = StateChartFactory.Create(SetupStateChart);
        SendNowButton.Clicked.Add(() => _stateMachine.Trigger(OnSendNowButtonClicked));
        CloseBackground.Clicked.Add(() => _stateMachine.Trigger(OnBackgroundClickedEvent));
        CloseButton.Clicked.Add(() => _stateMachine.Trigger(OnCloseWindowTrigger));
        foreach (var (crate, bubble) in Bubbles.Index())
        {
            foreach (var (request, item) in bubble.Items.Index())
            {
                item.Button.Clicked.Add(() => OnItemClickedHandler(item, crate, request));
                item.GuidanceButton.Clicked.Add(() => OnItemGuidanceClickedHandler(item));
                item.OnDropdownAnimationComplete += () => OnDropdownAnimationCompleteHandler(crate);
            }
        }
    }

    // The window is filled before its opening animation, which would otherwise show the last order.
    protected override void OnOpeningView()
    {
        foreach (var (crate, bubble) in Bubbles.Index())
        {
            bubble.SceneObject.ActiveSelf = !Boat.IsCrateFilled(crate);
            bubble.ResetInternalState(RequestsOf(crate));
        }

        UpdateUI();
        TickProvider.Subscribe(UpdateOrderTimer, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);
        MessageHub.Subscribe<ZoneBoatDataChangedEvent>(_ => UpdateUI(), this);
        _stateMachine.Stop();
        _stateMachine.Start();
    }

    protected override void OnClosingView()
    {
        TickProvider.Unsubscribe(UpdateOrderTimer, TriggerType.OncePerSecondRealTime);
        CloseDepositWidget();
    }

    protected override void OnClosed() => _stateMachine.Stop();

    private void SetupStateChart(IStateChartEditor editor)
    {
        var opened = editor.State("UIOpenedState");
        var widget = editor.State("DepositWidgetOpenedState");
        var filled = editor.State("BoatCompletelyFilled");
        var confirm = editor.State("ShowConfirmationPopUp");
        var send = editor.Choice("SendNowChoice");
        var close = editor.State("CloseUiState");
        var final = editor.Final("Final");
        editor.Initial("Initial").Transition().Effect(() => StayOpen(SecondsAfterOpening)).Target(opened);
        opened.Entry(UpdateAnchors);
        opened.Entry(() => UIHighlightService.RemoveHighlightMarker(BoatData.Entity));
        opened.Event(OnBackgroundClickedEvent).Condition(() => Time.SinceStart >= _closesFrom).Target(close);

        widget.Entry(OpenDepositWidget);
        widget.Exit(CloseDepositWidget);
        widget.Event(OnBackgroundClickedEvent).Target(opened);
        widget.Event<ZoneBoatDepositCrateAction>().Effect(() => StayOpen(SecondsAfterLoading)).Target(opened);
        foreach (var state in (IStateChartStateEditor[])[opened, widget])
        {
            state.Event(DepositWidgetOpenEvent).Target(widget);
            state.Event(OnSendNowButtonClicked).Target(send);
            state.Event(OnCloseWindowTrigger).Target(close);
        }

        send.Transition().Condition(() => Boat.IsBoatCompletelyFilled()).Target(filled);
        send.Transition().ElseCondition().Target(confirm);
        filled.Entry(ShowOrderRewardWindow);
        filled.Transition().Target(close);
        confirm.Entry(() => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(SendConfirmationPopUp)));
        confirm.Transition().Target(final);
        close.Entry(CloseView);
        close.Transition().Target(final);
    }

    private void StayOpen(float seconds) => _closesFrom = Time.SinceStart + seconds;

    private List<BoatWindowCrateItemData> RequestsOf(int crate) =>
    [
        .. BoatData.OrderConfig.Requests.Select(static entry => entry.Request).Select((goods, index) =>
            new BoatWindowCrateItemData(goods.ZoneType, AmountOf(goods.ZoneType), goods.Value, Boat.IsItemInCrateFilled(crate, index))),
    ];

    private void UpdateUI()
    {
        var tiers = Tiers;
        var completed = Boat.GetFullCrateCount();
        var isFull = Boat.IsBoatCompletelyFilled();
        Rewards.ShowEach(tiers, (row, tier) => row.SetData(tier.Rewards, tier.Crates, completed));
        RewardLevelArrows.ShowEach(
            tiers[..^1], (arrow, tier) => arrow.Color = tier.Crates <= completed ? ArrowActiveColor : ArrowInactiveColor);
        foreach (var (crate, bubble) in Bubbles.Index())
            bubble.SetData(RequestsOf(crate));

        SendBoatText.Key = isFull ? "ButtonTexts.claimReward" : "ButtonTexts.SendBoat";
        ClaimRewardHighlight.ActiveSelf = isFull;

        // Until something has been delivered for the very first order, there is no time limit and the boat can't be sent.
        SendNowButton.Interactable = Boat.GetBoatState(Now) != BoatState.Tutorial;
        ShowTime();
    }

    private void ShowTime() => TimerText.Text = StringViewFormatter.TimeToString(
        Boat.GetBoatState(Now) == BoatState.Tutorial
            ? InfoService.GameDesign.ZoneBoatConfig.BoardingTimeSeconds
            : TimerView.WholeSeconds(Processes.GetTimeUntilProcessFinished(BoatData.BoardingProcess, Now)));

    private void UpdateOrderTimer(float deltaTime)
    {
        ShowTime();
        if (Boat.GetBoatState(Now) is not (BoatState.Tutorial or BoatState.BoardingStarted))
            _stateMachine.Trigger(OnCloseWindowTrigger);
    }

    private void UpdateAnchors() =>
        _worldAnchors =
            [.. GameWorldReferenceService.GetWorldReference(BoatData.Entity).SceneObject.GetInChildren<FerryView>()!.GetCrateUIAnchors()];

    private void OnItemClickedHandler(BoatWindowCrateItem item, int crateIndex, int requestIndex)
    {
        var beside = crateIndex == Bubbles.Length - 1 ? item.TooltipPositionLeft : item.TooltipPositionRight;
        _widgetData = new(crateIndex, requestIndex, beside);
        _stateMachine.Trigger(DepositWidgetOpenEvent);
    }

    private void OnItemGuidanceClickedHandler(BoatWindowCrateItem item)
    {
        if (GuidanceService.GuideMeTo(item.Resource, (Rectangle)item.GuidanceButton.Transform, item.NeededAmount))
            _stateMachine.Trigger(OnCloseWindowTrigger);
    }

    private void OnDropdownAnimationCompleteHandler(int crateIndex)
    {
        if (Boat.IsCrateFilled(crateIndex))
            Bubbles[crateIndex].PlayHideAnimation();
    }

    private void OpenDepositWidget()
    {
        UiServiceWrapper.OpenUi(BoatDepositWidget, _widgetData);
        _selectedItem = Bubbles[_widgetData!.CrateId].Items[_widgetData.ItemId];
        _selectedItem.SetItemSelected(true);
    }

    private void CloseDepositWidget()
    {
        if (_selectedItem == null)
            return;

        _selectedItem.SetItemSelected(false);
        _selectedItem = null;
        UiServiceWrapper.CloseUi(BoatDepositWidget);
    }
}
