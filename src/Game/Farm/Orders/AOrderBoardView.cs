using System.Diagnostics.CodeAnalysis;
using static Pallmere.Game.Farm.TaskboardOrderView;

namespace Pallmere.Game.Farm;

/// <summary>Published when a board closes, with the goods of all orders that the player has looked at.</summary>
public readonly record struct ResourcesSeenInTheOrderboard(Key[] Resources) : IMessage;

/// <summary>
/// The screen of an order board, with a note for each slot and the details of the selected one. A subclass defines which board it is, and
/// sends the board's actions.
/// </summary>
public abstract partial class AOrderBoardView : GameUiView
{
    protected const int NoSlot = -1;

    [Install] public ITimeProvider TimeService = null!;
    [Install] public IInfoService ZoneInfoService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IMarketChallengeService MarketChallengeService = null!;

    /// <summary>The notes. Each shows the slot with the same index, and the last one is reserved for the video.</summary>
    [UiRef] public TaskboardOrderView[] Orders = [];

    [UiRef] public ScrollView Notes = null!;
    [UiRef] public SceneObject OrderInfoPanel = null!;
    [UiRef] public SceneObject TimerPanel = null!;
    [UiRef] public SceneObject RequiredResourcesContainer = null!;
    [UiRef] public TaskboardResourceRequirementIcon[] RequiredResources = [];
    [UiRef] public BoostAmountView[] SelectedOrderReward = [];
    [UiRef] public ZoneTypeImage[] SelectedOrderRareMaterials = [];
    [UiRef] public SceneObject MarketOrderPortrait = null!;
    [UiRef] public ZoneTypeImage OrdererPortrait = null!;
    [UiRef] public Label OrderSourceText = null!;
    [UiRef] public Button DeliverButton = null!;
    [UiRef] public SceneObject DeliverHighlight = null!;
    [UiRef] public Button DeleteButton = null!;
    [UiRef] public TaskboardSkipTimerView SkipTimer = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef(Optional = true)] public SceneObject? MarketOrderGroup;
    [UiRef(Optional = true)] public SceneObject? MarketChallengePanel;
    [UiRef(Optional = true)] public SceneObject? MarketChallengeProgressReward;
    [UiRef(Optional = true)] public SceneObject? ChallengeBannerGroup;

    private readonly HashSet<Key> _resourcesSeen = [];
    private List<ITaskBoardSubView> _taskBoardSubViews = [];
    private bool _isInMarketChallenge;

    /// <summary>The selected slot, which is kept until the screen opens again.</summary>
    public int SelectedSlotIndex { get; protected set; } = NoSlot;

    /// <summary>The orders that were shown before. All others appear as new ones.</summary>
    protected HashSet<ZoneOrderBoardSlotState> CurrentOrders { get; } = [];

    protected ITaskboardViewModel Model { get; set; } = null!;

    protected EntityId BuildingId { get; set; }

    protected bool CompleteForHardCurrency { get; private set; }

    protected DateTime Now => TimeService.GetDateTimeNow();

    protected ZoneOrderConfigData SelectedOrder => Model.GetSlotData(SelectedSlotIndex).OrderConfigData;

    private IEnumerable<TaskboardOrderView> ShownCards => Orders.Where(static card => card.SceneObject.ActiveSelf);

    /// <summary>Fills the screen. The subclass must have set <see cref="BuildingId"/> and <see cref="Model"/> before.</summary>
    public override void SetInitialData(IUiData? data)
    {
        var challenge = ZoneInfoService.Player.MarketChallengeInfo;
        _isInMarketChallenge = MarketChallengePanel != null && challenge.HasActiveEvent() && !challenge.IsActiveEventOver(Now);
        _resourcesSeen.Clear();
        _taskBoardSubViews.ForEach(view => view.SetData(BuildingId, Model));
        _stateMachine.Stop();
        _stateMachine.Start();
        ScrollToSelectedNote();
        MessageHub.Subscribe<AndroidBackButtonPressedEvent>(_ => _stateMachine.Trigger(OnCloseEvent), this);
    }

    public bool TryGetSubView<T>([MaybeNullWhen(false)] out T subView)
    {
        subView = _taskBoardSubViews.OfType<T>().FirstOrDefault();
        return _taskBoardSubViews.Exists(static view => view is T);
    }

    protected abstract TaskStates GetSlotState(int slotIndex);

    protected abstract bool HasActiveOrderGuidance();

    protected abstract void SelectGuidedOrderSlot();

    protected abstract void PublishOrderCompleteAction(int slotIndex);

    protected abstract void DeleteOrder();

    protected override void OnLoaded()
    {
        _stateMachine = StateChartFactory.Create(SetupStateChart);
        _taskBoardSubViews = SceneObject.GetAllInChildren<ITaskBoardSubView>(includeInactive: true);
        DeliverButton.Clicked.Add(OnDeliverClicked);
        DeleteButton.Clicked.Add(() => _stateMachine.Trigger(OnDeleteClickedEvent));
        CloseButton.Clicked.Add(() => _stateMachine.Trigger(OnCloseEvent));
        SkipTimer.SetOnSkippedAction(SkipSelectedTimer);
        foreach (var card in Orders)
        {
            card.OnOrderViewSelected += OnItemSelected;
            card.OnNoteFadeInFinished += OnNoteFadeInAnimationFinishedReceived;
            card.OnTimerFadeInFinished += slot => CardOf(slot).SetState(GetSlotState(slot));
        }
    }

    protected override void OnClosed()
    {
        MessageHub.Publish(new ResourcesSeenInTheOrderboard([.. _resourcesSeen]));
        _stateMachine.Stop();
        HideSkipTimerPanel();
    }

    protected void UpdateCachedbuildingId(IUiData? data) => BuildingId = data is EntityViewData { EntityId.IsValid: true } board
        ? board.EntityId
        : GameWorldReferenceService.GetClosestWorldReferenceOfType(Key.Orderboard).EntityId;

    protected TaskboardOrderView CardOf(int slot) => slot == Model.GetSlotsAmount() ? Orders[^1] : Orders[slot];

    protected void SelectOrderAtSlotIndex(int index)
    {
        SelectedSlotIndex = index;
        foreach (var card in ShownCards)
            card.SetState(GetSlotState(card.SlotIndex));
    }

    protected void ReloadView()
    {
        UpdateOrderBoard();
        TrySelectOrder();
        ScrollToSelectedNote();
    }

    protected virtual void UpdateOrderBoard()
    {
        MarketChallengePanel?.ActiveSelf = _isInMarketChallenge;
        MarketOrderGroup?.ActiveSelf = !_isInMarketChallenge;
        foreach (var (slot, card) in Orders.Index())
        {
            card.SceneObject.Name = $"TaskButton{slot}";
            if (slot < Model.GetSlotsAmount() && Model.GetSlotData(slot).OrderConfigData.OrderId.IsValid)
                ShowCard(card, slot);
            else
                card.SceneObject.ActiveSelf = false;
        }
    }

    protected void ShowCard(TaskboardOrderView card, int slot)
    {
        var record = Model.GetSlotData(slot);
        card.SceneObject.ActiveSelf = true;
        card.IsInteractable = true;
        card.SetState(GetSlotState(slot));
        card.SetData(slot, record, Model.IsOrderFulfillable(slot, Now));
        card.UpdateMarketChallengeSkin(_isInMarketChallenge);
        CurrentOrders.Add(record);
    }

    protected virtual void ResetOrderDetails() => OrderInfoPanel.ActiveSelf = false;

    protected virtual void ShowOrderDetails()
    {
        var order = SelectedOrder;
        var items = ZoneInfoService.Player.Items;
        var isVideo = order.OrderType == ZoneOrderType.VideoAd;
        var needed = (order.Stacks ?? [])
            .ConvertAll(stack => (Good: stack.ZoneType, Held: items.GetAmount(stack.ZoneType, Now), stack.Value));
        CardOf(SelectedSlotIndex).SetState(GetSlotState(SelectedSlotIndex));
        OrderInfoPanel.ActiveSelf = true;

        RequiredResourcesContainer.ActiveSelf = needed.Count > 0;
        RequiredResources.ShowEach(needed, static (icon, need) => icon.SetData(need.Good, EntityId.Invalid, need.Held, need.Value));
        _resourcesSeen.UnionWith(needed.Select(static need => need.Good));
        ShowOrderer(order);
        PopulateRewards(order.Reward);
        ChallengeBannerGroup?.ActiveSelf = _isInMarketChallenge;
        MarketChallengeProgressReward?.ActiveSelf = _isInMarketChallenge;

        DeliverButton.SceneObject.ActiveSelf = DeleteButton.SceneObject.ActiveSelf = !isVideo;
        DeliverButton.Interactable = true;
        DeleteButton.Interactable = order.CanBeDeleted;
        DeliverHighlight.ActiveSelf = needed.TrueForAll(static need => need.Held >= need.Value);
    }

    /// <summary>Shows the remaining time of a selected slot that is waiting for its next order.</summary>
    protected virtual void ShowSkipTimerPanel()
    {
        var record = Model.GetSlotData(SelectedSlotIndex);
        ChallengeBannerGroup?.ActiveSelf = false;
        TimerPanel.ActiveSelf = record.OrderConfigData.OrderType != ZoneOrderType.VideoAd;
        if (!TimerPanel.ActiveSelf)
            return;

        SkipTimer.SetData(ZoneInfoService.Stage.Process.GetEndTime(record.CooldownProcessId));
        SkipTimer.StartTimer();
    }

    protected virtual void HideSkipTimerPanel() => TimerPanel.ActiveSelf = false;

    private void ShowOrderer(ZoneOrderConfigData order)
    {
        var (portrait, text) = order switch
        {
            { Npc: not Key.None } => (order.Npc, Translate("ui.orderBoard.OrdererNPC", UiLoca.NameOf(order.Npc))),
            { OrderType: ZoneOrderType.VideoAd } => (Key.VideoAd, Translate("ui.orderBoard.watchVideoAd")),
            _ => (Key.None, Translate("ui.orderBoard.OrdererNeutral")),
        };
        OrderSourceText.Text = text;
        MarketOrderPortrait.ActiveSelf = portrait == Key.None;
        OrdererPortrait.SceneObject.ActiveSelf = portrait != Key.None;
        if (portrait != Key.None)
            OrdererPortrait.ZoneType = portrait;
    }

    private void PopulateRewards(List<ZoneIntData> rewards)
    {
        var boosts = Model.GetBuildingBoostData(SelectedSlotIndex);
        SelectedOrderReward.ShowEach(rewards.FindAll(IsRegularReward), (view, reward) =>
            view.SetData(new BoostedTooltipViewData("ui.orderBoard.baseSkillValue", reward.Value, reward.ZoneType, boosts)));
        SelectedOrderRareMaterials.ShowEach(
            rewards.FindAll(static reward => !IsRegularReward(reward)), static (image, reward) => image.ZoneType = reward.ZoneType);
    }

    private void OnItemSelected(TaskboardOrderView order)
    {
        if (order.SlotIndex == SelectedSlotIndex)
            return;

        SelectOrderAtSlotIndex(order.SlotIndex);
        _stateMachine.TriggerDelayed(OnOrderSelected);
    }

    /// <summary>Selects the first order that can be delivered, or else the first slot that isn't waiting.</summary>
    private void TrySelectOrder()
    {
        SelectedSlotIndex = NoSlot;
        OnItemSelected(ShownCards.FirstOrDefault(CanDeliver)
            ?? ShownCards.FirstOrDefault(card => !Model.IsTimerActive(card.SlotIndex, Now))
            ?? Orders[0]);

        // The slot after the last order is the video's. A player who has come to fill an order would take it for one.
        bool CanDeliver(TaskboardOrderView card) =>
            card.SlotIndex < Model.GetSlotsAmount() && Model.IsOrderFulfillable(card.SlotIndex, Now);
    }

    /// <summary>Makes the selected note visible, because a small window doesn't show all notes at once.</summary>
    private void ScrollToSelectedNote()
    {
        LayoutQueue.RebuildNow(Canvas.Rectangle);
        Notes.ScrollTo((Rectangle)CardOf(SelectedSlotIndex).Transform);
    }

    private void SkipSelectedTimer()
    {
        CurrentOrders.Remove(Model.GetSlotData(SelectedSlotIndex));
        MessageHub.Publish(new ZoneSkipTimerAction { Id = Model.GetGeneratedSlotEntityId(SelectedSlotIndex), PayWithHardCurrency = true });
    }
}
