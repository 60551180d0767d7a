namespace Pallmere.Game.People;

/// <summary>Shows one home: its guest, the time after a guest has left, or the characters that could move in.</summary>
public sealed class NpcHomeScreenStateChart : CharacterScreen, IStateChartSetup
{
    private const float FocusSeconds = 0.5f;

    private static readonly IStateChartEvent NpcAssignedEvent = StateChartFactory.CreateEvent("OnNpcAssignedEvent");
    private static readonly IStateChartEvent NpcUnassignedEvent = StateChartFactory.CreateEvent("OnNpcUnassignedEvent");
    private static readonly IStateChartEvent LoadedOtherPageEvent = StateChartFactory.CreateEvent("OnLoadedOtherPageEvent");
    private static readonly IStateChartEvent ScreenOpenedEvent = StateChartFactory.CreateEvent("ScreenOpenedEvent");
    private static readonly IStateChartEvent ScreenClosedEvent = StateChartFactory.CreateEvent("ScreenClosedEvent");

    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;

    [UiRef] public LocalizedMeshText BuildingName = null!;
    [UiRef] public Button LeftButton = null!;
    [UiRef] public Button RightButton = null!;
    [UiRef] public NpcHomeNpcAssignedView NpcAssignedView = null!;
    [UiRef] public NpcHomeCooldownRunningView CooldownRunningView = null!;
    [UiRef] public NpcHomeNpcUnassignedView NpcUnassignedView = null!;

    private IStateChart _stateChart = null!;
    private EntityId _npcHomeId;

    private IZoneNpcHomeInfo Homes => InfoService.Stage.NpcHomeInfo;
    private Key HomeType => InfoService.Stage.ZoneType.Get(_npcHomeId);

    public override void SetInitialData(IUiData? data)
    {
        _npcHomeId = ((EntityViewData)data!).EntityId;
        _stateChart.Trigger(ScreenOpenedEvent);
    }

    public void SetupStateChart(IStateChartEditor editor)
    {
        var closed = editor.State("ScreenClosedState");
        var opened = editor.State("ScreenOpenedState");
        editor.Initial().Transition().Target(closed);
        closed.Event(ScreenOpenedEvent).Target(opened);

        opened.Entry(FocusEntityInWorld);
        opened.Entry(InitNpcView);
        opened.Event(LoadedOtherPageEvent).Target(opened);
        opened.Event(ScreenClosedEvent).Target(closed);
        opened.Nest(SetupHomeStates);
    }

    protected override void OnLoaded()
    {
        LeftButton.Clicked.Add(() => OnScroll(-1));
        RightButton.Clicked.Add(() => OnScroll(1));
        NpcAssignedView.DiscardNpcButton.Clicked.Add(OnNpcDiscardedPrompt);
        CooldownRunningView.SkipButton.PremiumButtonView.PremiumButton.Clicked.Add(OnNpcAssignmentTimerSkipped);
        NpcUnassignedView.OnNpcAssignedEvent = OnNpcAssigned;
        _stateChart = StateChartFactory.Create(SetupStateChart);
        _stateChart.Start();
    }

    protected override void OnClosed() => _stateChart.Trigger(ScreenClosedEvent);

    private void SetupHomeStates(IStateChartEditor editor)
    {
        var choice = editor.Choice("StateChoice");
        var assigned = editor.State("NpcAssignedState");
        var cooldown = editor.State("CooldownState");
        var unassigned = editor.State("NpcUnassignedState");

        editor.Initial().Transition().Target(choice);
        choice.Transition().Condition(HasAssignedNpc).Target(assigned);
        choice.Transition().Condition(() => Homes.IsOnCooldown(_npcHomeId, Now)).Target(cooldown);
        choice.Transition().Target(unassigned);

        assigned.Entry(InitNpcAssignedState);
        assigned.Exit(NpcAssignedView.Close);
        assigned.Event(NpcUnassignedEvent).Target(cooldown);
        assigned.Event<NpcHomeProductionReadyEvent>(message => message.NpcHomeId == _npcHomeId).Effect(CollectFriendship);

        cooldown.Entry(() => CooldownRunningView.Show(Homes.GetNpcAssignmentCooldown(_npcHomeId)));
        cooldown.Exit(CooldownRunningView.Close);
        cooldown.Event<NpcHomeAssignmentTimerExpiredEvent>(message => message.NpcHomeId == _npcHomeId).Target(unassigned);

        unassigned.Entry(() => NpcUnassignedView.Show(
            [.. Homes.GetAllUnassignedNpcs().Order(new FriendshipPriorityComparer(InfoService))], Homes.GetConfig(_npcHomeId)));
        unassigned.Exit(NpcUnassignedView.Close);
        unassigned.Event(NpcAssignedEvent).Target(assigned);
    }

    private bool HasAssignedNpc() => Homes.IsNpcAssigned(_npcHomeId);

    private void FocusEntityInWorld() => GameWorldReferenceService.GameCamera?.MoveCameraTarget(
        InfoService.Stage.Location.GetWorldPositionFromEntity(_npcHomeId).ToVector3(), FocusSeconds, Eases.OutQuad);

    private void InitNpcView()
    {
        BuildingName.Key = UiLoca.LocaName(HomeType);
        LeftButton.SceneObject.ActiveSelf = RightButton.SceneObject.ActiveSelf = Homes.HasSeveralHomes();
    }

    private void InitNpcAssignedState() => NpcAssignedView.Show(
        Homes.GetAssignedNpc(_npcHomeId), Homes.GetConfig(_npcHomeId).FriendshipProductionAmount,
        Homes.GetFriendshipProduction(_npcHomeId));

    private void OnScroll(int offset)
    {
        _npcHomeId = Homes.GetNext(_npcHomeId, offset);
        _stateChart.Trigger(LoadedOtherPageEvent);
        CollectFriendship();
    }

    private void CollectFriendship()
    {
        if (!Homes.IsReadyToCollect(_npcHomeId, Now))
            return;

        MessageHub.Publish(new ZoneCollectAction { Id = _npcHomeId, ZoneType = HomeType });
        InitNpcAssignedState();
    }

    private void OnNpcAssigned(Key npc)
    {
        MessageHub.Publish(new ZoneAssignNpcHomeAction { Id = _npcHomeId, NpcType = npc });
        if (HasAssignedNpc())
            _stateChart.TriggerDelayed(NpcAssignedEvent);
    }

    private void OnNpcDiscardedPrompt() => SystemPopupService.OpenGenericPopupWithHeader(
        new GenericPopupViewData("NpcHome.DiscardNpcHeadline", "NpcHome.DiscardNpcConfirmInfo", "ButtonTexts.ok", "no", OnNpcDiscarded));

    private void OnNpcDiscarded()
    {
        MessageHub.Publish(new ZoneUnAssignNpcHomeAction { Id = _npcHomeId });
        if (!HasAssignedNpc())
            _stateChart.Trigger(NpcUnassignedEvent);
    }

    private void OnNpcAssignmentTimerSkipped()
    {
        var home = _npcHomeId;
        var cooldown = Homes.GetNpcAssignmentCooldown(_npcHomeId);
        ItemDeductionService.Deduct(new()
        {
            Costs = [Homes.GetNpcAssignmentSkipCosts(cooldown, Now)],
            OnPlayerExecuteDeductionAction = useDiamonds =>
                MessageHub.Publish(new ZoneSkipTimerAction { Id = home, PayWithHardCurrency = useDiamonds }),
            PremiumButton = CooldownRunningView.SkipButton.PremiumButtonView,
            SkipDeductionFeedback = true,
            TimeOut = InfoService.Stage.Process.GetEndTime(cooldown),
            EntityId = home,
        });
    }
}
