namespace Pallmere.Game.Goods;

/// <summary>Sells a loot boost, or shows its remaining time. It can be opened for the boost's building or for its type.</summary>
public sealed class StageResourceLootBoostScreenView : StateChartGameUiView
{
    private static readonly IStateChartEvent NpcLoadedEvent = StateChartFactory.CreateEvent("evNpcLoadedEvent");

    /// <summary>
    /// The activity of the portrait when the screen opens. The next two are for the time in which the boost is running or isn't.
    /// </summary>
    public int NpcAnimationEntryActivity;

    /// <inheritdoc cref="NpcAnimationEntryActivity"/>
    public int NpcAnimationBoostActiveActivity;

    /// <inheritdoc cref="NpcAnimationEntryActivity"/>
    public int NpcAnimationBoostNotActiveActivity;

    public AudioContainer? ActivateSound;

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public Label BoostName = null!;
    [UiRef] public Label PercentageBoost = null!;
    [UiRef] public ZoneTypeImage[] StageIcons = [];
    [UiRef] public MapIconView[] BoostedResourceIcons = [];
    [UiRef] public ZoneType3dUI NpcPortrait = null!;
    [UiRef] public SceneObject Offer = null!;
    [UiRef] public ZoneTypeImage CostIcon = null!;
    [UiRef] public Label CostText = null!;
    [UiRef] public TooltipSource CostTooltip = null!;
    [UiRef] public Label BoostDurationText = null!;
    [UiRef] public Button ActivateBoostButton = null!;
    [UiRef] public Animator ActivateBoostAnimation = null!;
    [UiRef] public SceneObject Running = null!;
    [UiRef] public TimerWithColor BoostTimer = null!;

    private ZoneStageResourceBoostConfig _boostConfig;

    private DateTime Now => TimeService.GetDateTimeNow();

    public override void SetInitialData(IUiData? data)
    {
        _boostConfig = InfoService.GameDesign.StageResourceBoosts.FirstOrDefault(boost => data switch
        {
            EntityViewData building => boost.BoostBuilding == InfoService.Stage.ZoneType.Get(building.EntityId),
            ZoneTypeUiData type => boost.BoostType == type.ZoneType,
            _ => false,
        });
        if (_boostConfig.BoostType == Key.None)
            return;
        UpdateView();
        BoostName.Text = UiLoca.NameOf(_boostConfig.BoostType);
        PercentageBoost.Text = $"+{_boostConfig.PercentageBoost}%";
        var eventStages = InfoService.Player.MultiStageEventInfo.GetActiveEventInfo()?.EventStages;
        StageIcons.ShowEach(_boostConfig.GetBoostedStageIds(eventStages), static (icon, stage) => icon.SetEntityId(stage));
        BoostedResourceIcons.ShowEach(
            _boostConfig.GetBoostedResourcesOnStage(InfoService.Player.Stage.CurrentStage),
            (icon, type) => icon.SetData(type, EntityId.Invalid, CostTooltip.TooltipView!));
    }

    protected override void OnViewLoaded()
    {
        ActivateBoostButton.Clicked.Add(OnActiveBoostClicked);
        NpcPortrait.ModelLoadedCallback = () =>
        {
            if (Statemachine.Handler.Started)
                Statemachine.TriggerDelayed(NpcLoadedEvent);
        };
    }

    protected override void OnClosingView() => BoostTimer.StopTimerUpdate();

    protected override void SetupGameUiStateChart(IStateChartEditor editor)
    {
        var isLoaded = editor.Choice("LoadingChoice");
        var isActive = editor.Choice("BoostActiveChoice");
        var loading = editor.State("LoadingState");
        var loaded = editor.State("NpcLoaded");
        var active = editor.State("BoostActive");
        var notActive = editor.State("BoostNotActive");
        editor.Initial("Initial").Transition().Target(isLoaded);
        isLoaded.Transition().Condition(() => NpcPortrait.IsLoaded).Target(loaded);
        isLoaded.Transition().ElseCondition().Target(loading);
        loading.Event(NpcLoadedEvent).Target(loaded);
        loaded.Entry(() => NpcPortrait.TriggerActivity(NpcAnimationEntryActivity));
        loaded.TransitionDelayed(isActive, seconds: 1);
        isActive.Transition().Condition(IsBoostActive).Target(active);
        isActive.Transition().ElseCondition().Target(notActive);
        active.Entry(() => NpcPortrait.TriggerActivity(NpcAnimationBoostActiveActivity));
        active.Entry(UpdateView);
        active.EventDelayed<StageResourceLootBoostEndedEvent>().Target(isActive);
        notActive.Entry(() => NpcPortrait.TriggerActivity(NpcAnimationBoostNotActiveActivity));
        notActive.Entry(UpdateView);
        notActive.EventDelayed<ZoneStageResourceLootBoostStartedEvent>().Target(isActive);
    }

    private bool IsBoostActive() => InfoService.Stage.Boost.IsStageResourceLootBoostTypeActive(_boostConfig.BoostType, Now);

    private void UpdateView()
    {
        Running.ActiveSelf = IsBoostActive();
        Offer.ActiveSelf = !IsBoostActive();
        BoostTimer.StopTimerUpdate();
        if (Running.ActiveSelf)
        {
            var end = InfoService.Stage.Boost.GetStageResourceLootBoostEndTime(_boostConfig.BoostType);
            BoostTimer.StartTimerUpdate(() => end - Now);
            return;
        }

        var cost = _boostConfig.BoostActivationCost;
        var owned = InfoService.Player.Items.GetAmount(cost.ZoneType, Now);
        CostIcon.ZoneType = cost.ZoneType;
        CostTooltip.ZoneTypeSource = cost.ZoneType;
        CostText.Text = $"{owned}/{cost.Value}";
        BoostDurationText.Text = Translate("ui.lootBoost.duration", StringViewFormatter.TimeToString(_boostConfig.BoostDuration));
        CostTooltip.Enabled = owned < cost.Value;
        ActivateBoostButton.Interactable = owned >= cost.Value;
    }

    private void OnActiveBoostClicked()
    {
        if (IsBoostActive())
            return;
        ActivateBoostAnimation.SetTrigger("Activate");
        AudioService.PlayAudio(ActivateSound, 0, AudioChannel.Effects);
        MessageHub.Publish(new ZoneAddStageResourceLootBoostAction { BoostType = _boostConfig.BoostType });
    }
}
