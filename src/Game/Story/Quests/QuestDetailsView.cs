using Modules.ZoneSimulation.Actions.Quests;

namespace Pallmere.Game.Story;

/// <summary>Shows one quest with all details. For each goal the player can be led to it, pay for it, or skip it.</summary>
public sealed class QuestDetailsView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public ICinematicService CinematicService = null!;
    [UiRef] public LocalizedMeshText QuestHeadline = null!;
    [UiRef] public LocalizedMeshText QuestDetails = null!;
    [UiRef] public Button BackButton = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Button ClaimRewardButton = null!;
    [UiRef] public QuestJourneyView Journey = null!;
    [UiRef] public PlayerVisualizationView PlayerPortrait = null!;
    [UiRef] public ZoneType3dUI NpcPortrait = null!;
    [UiRef] public Label NpcName = null!;
    [UiRef] public QuestOverviewRewardView[] Rewards = [];
    [UiRef] public ConditionItemView[] Objectives = [];
    [UiRef] public QuestOrConditionView OrConditionView = null!;
    [UiRef(Optional = true)] public Label? QuestCounterText;
    [UiRef(Optional = true)] public QuestOverviewRewardView? RewardPortrait;
    [UiRef(Optional = true)] public RiftThemedImageContainer? RiftThemedImages;
    public Color ConditionDefaultColor;
    public Color ConditionFulfilledColor;
    public int PlayerAnimationActivity = 1;

    private readonly Dictionary<ConditionItemView, QuestGoalModel> _goals = [];
    private QuestViewModel _questData;
    private bool _isDirty;

    /// <summary>Whether the player is too far away to hand anything over.</summary>
    private bool _isTooFar;

    private IZoneQuestsInfo Quests => InfoService.Player.QuestsInfo;

    private EntityId Quest => _questData.QuestId;

    public ConditionItemView RowOf(EntityId goal) => _goals.First(row => row.Value.Id == goal).Key;

    public override void SetInitialData(IUiData? data)
    {
        _questData = (QuestViewModel)data!;
        ShowQuestGiver();
        UpdateView();
    }

    protected override void OnLoaded()
    {
        ClaimRewardButton.Clicked.Add(ClaimReward);
        BackButton.Clicked.Add(() => MessageHub.Publish(new UiHudStateEvents.CloseUiCommand((UiViewType)UiDefinition)));
        CloseButton.Clicked.Add(CloseAllQuestViews);
        foreach (var row in Objectives.Append(OrConditionView.Condition1).Append(OrConditionView.Condition2))
        {
            row.GuidanceButton.Clicked.Add(() => GuideTo(row));
            row.PremiumButton.PremiumButton.Clicked.Add(() => Skip(row));
            row.PayButton.Clicked.Add(() => Pay(_goals[row]));
        }
    }

    protected override void OnOpeningView() => MessageHub.Subscribe<ZoneQuestConditionUpdatedEvent>(_ => SetDirty(), this);

    private void SetDirty()
    {
        if (!_isDirty)
            TickProvider.TriggerDelayed(UpdateView);
        _isDirty = true;
    }

    private void UpdateView()
    {
        _isDirty = false;
        if (Quests.IsQuestCompleted(Quest))
            return;
        QuestHeadline.Key = _questData.QuestNameKey;
        QuestDetails.Key = _questData.QuestDescriptionKey;
        if (_questData.Rewards is [var main, ..])
            RewardPortrait?.SetData(main.ZoneType, main.Value);
        Rewards.ShowRewards(_questData.Rewards);
        _isTooFar = Journey.ShowFor(Quest);
        UpdateConditions();
        ClaimRewardButton.SceneObject.ActiveSelf = Quests.AreAllConditionsMet(Quest) && !_isTooFar;
        QuestCounterText?.ShowQuestLineCounter(Quests, Quest);
        RiftThemedImages?.ApplyActiveTheme(InfoService.Player.RiftInfo);
    }

    private void ShowQuestGiver()
    {
        var isPlayer = _questData.QuestNpc == Key.PlayerCharacter;
        PlayerPortrait.SceneObject.ActiveSelf = isPlayer;
        NpcPortrait.SceneObject.ActiveSelf = !isPlayer;
        NpcName.Text = isPlayer ? InfoService.Player.Customization.CharacterName : Loca.GetText(UiLoca.LocaName(_questData.QuestNpc));
        if (isPlayer)
        {
            PlayerPortrait.OpenView(InfoService.Player.Customization.Customization);
            PlayerPortrait.TriggerActivity(PlayerAnimationActivity);
        }
        else
        {
            NpcPortrait.ZoneType = _questData.QuestNpc;
        }
    }

    private void UpdateConditions()
    {
        _goals.Clear();
        var (places, pair) = _questData.ArrangeGoals(Quests, TimeService.GetDateTimeNow());
        foreach (var (row, goal) in Objectives.Zip(places))
        {
            row.SceneObject.ActiveSelf = goal != null;
            if (goal != null)
                ShowGoal(row, goal, isDisabled: false);
        }

        OrConditionView.SceneObject.ActiveSelf = pair != null;
        if (pair is not var (first, second))
            return;
        ShowGoal(OrConditionView.Condition1, first, isDisabled: second.IsMet && !first.IsMet);
        ShowGoal(OrConditionView.Condition2, second, isDisabled: first.IsMet && !second.IsMet);
    }

    private void ShowGoal(ConditionItemView row, QuestGoalModel goal, bool isDisabled)
    {
        _goals[row] = goal;
        var isOpen = !goal.IsMet && !isDisabled;
        var subject = Quests.GetConditionInfo(goal.Id).GetGuidanceZoneType(goal.Id);
        row.SetView(
            goal.Icon.Type, goal.Icon.Entity, goal.Current, goal.Required, goal.IsMet, isDisabled,
            Quests.GetConditionDescriptionLocaKey(Quest, goal.Id));
        var isDelivered = goal is { IsMet: true, PayPrice: not null };
        if (isDelivered)
            row.AmountText.Text = Loca.GetText(LocaKeys.ui.quests.Delivered);
        row.AmountText.Color = isDelivered || goal.Current >= goal.Required ? ConditionFulfilledColor : ConditionDefaultColor;
        row.IconOverlay.ShowOrHide(
            subject == Key.QuestActionCompleteQuestGoals ? Key.Icon_Task : goal.PayPrice != null ? Key.CreateIcon : Key.None);

        row.GuidanceButton.SceneObject.ActiveSelf = isOpen && !goal.CanBePaid;
        if (row.GuidanceButton.SceneObject.ActiveSelf)
            row.GuidanceButtonReference.Reference = new UiReferenceKey(Key.UIGuidanceButton, EntityReference.Invalid, subject);

        var skipPrice = isDisabled ? null : Quests.GetSkipPrice(goal.Id);
        row.PremiumButton.SceneObject.ActiveSelf = skipPrice != null;
        row.PremiumButton.PremiumPrice = skipPrice ?? 0;

        row.PayButton.SceneObject.ActiveSelf = isOpen && goal.PayPrice != null && !_isTooFar;
        row.PayButton.Interactable = goal.PayPrice is { } price && ItemDeductionService.IsPayButtonInteractable([price]);
        row.GuidanceArrow.ActiveSelf = isOpen && goal.CanBePaid && !_isTooFar;
    }

    private void GuideTo(ConditionItemView row)
    {
        if (GuidanceService.GuideMeToQuestCondition(_goals[row].Id, Quest, (Rectangle)row.GuidanceButton.Transform))
            CloseAllQuestViews();
    }

    private void Skip(ConditionItemView row)
    {
        var goal = _goals[row].Id;
        ItemDeductionService.Deduct(new()
        {
            Costs = [new ZoneIntData(Key.HardCurrency, row.PremiumButton.PremiumPrice)],
            PremiumButton = row.PremiumButton,
            SkipDeductionFeedback = true,
            OnPlayerExecuteDeductionAction = _ => Execute(new ZoneSkipStepAction { ConditionId = goal }),
        });
    }

    private void Pay(QuestGoalModel goal) => ItemDeductionService.Deduct(new()
    {
        Costs = [goal.PayPrice!.Value],
        OnPlayerExecuteDeductionAction = useHardCurrency =>
            Execute(new ZonePayConditionFromInventoryAction { ConditionId = goal.Id, UseHardCurrency = useHardCurrency }),
        OnPlayerMissingBuildingAction = CloseAllQuestViews,
    });

    private void Execute<T>(T action) where T : ISinglePlayerAction
    {
        MessageHub.Publish(action);
        UpdateView();
        // If the last goal has scheduled a cinematic, it comes before the dialog about it.
        if (CinematicService.HasPendingCinematic() && !CinematicService.HasPendingInGameCinematic())
            CloseAllQuestViews();
    }

    private void ClaimReward()
    {
        CloseAllQuestViews();
        MessageHub.Publish(new ZoneCompleteQuestAction { Quest = Quest });
    }

    private void CloseAllQuestViews() => MessageHub.Publish(new UiHudStateEvents.ReturnToMainHudScreenCommand());
}
