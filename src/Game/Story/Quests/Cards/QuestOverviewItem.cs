/*
 * Fills one pooled card from a quest model and reports clicks on it through two events. SetData
 * fills the header, then shows either the waiting layout with a countdown or the playable layout
 * with goals and rewards. A timed task leads from the first to the second when the wait ends, so
 * both paths end in InitNotBlockedByTimer, which reads the stored model again. Disabling the card
 * stops the countdown and the task. Despawning drops the subscribers, so whoever spawns the card
 * must subscribe again.
 */
using Game.Utils;

namespace Pallmere.Game.Story;

/// <summary>The card of a quest. It shows the character, the goals or the button to hand the quest in, and the rewards.</summary>
public sealed class QuestOverviewItem : Component, IDespawnPoolEntity
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [UiRef] public ZoneTypeImage NpcImage = null!;
    [UiRef] public UiDynamicReferenceComponent UiDynamicReference = null!;
    [UiRef] public SceneObject QuestCompleteVFX = null!;
    [UiRef] public LocalizedMeshText QuestHeadline = null!;
    [UiRef] public LocalizedMeshText NextGoalText = null!;
    [UiRef] public QuestOverviewGoalView[] Goals = [];
    [UiRef] public QuestOverviewGoalOrView OrGoals = null!;
    [UiRef] public QuestOverviewRewardView[] Rewards = [];
    [UiRef] public SceneObject CompletionGroup = null!;
    [UiRef] public SceneObject ObjectivesGroup = null!;
    [UiRef] public QuestJourneyView Journey = null!;
    [UiRef] public SceneObject RewardGroup = null!;
    [UiRef] public SceneObject NewBadge = null!;
    [UiRef] public Button ClaimReward = null!;
    [UiRef] public Button ItemButton = null!;
    [UiRef] public UiGuidancePointer GuidanceArrow = null!;
    [UiRef(Optional = true)] public SceneObject? CooldownGroup;
    [UiRef(Optional = true)] public SceneObject? ChestEventBanner;
    [UiRef(Optional = true)] public Label? QuestCounterText;
    [UiRef(Optional = true)] public CountdownView? BlockingTimer;
    [UiRef(Optional = true)] public RiftThemedImageContainer? RiftThemedImages;

    private QuestViewModel _questViewModel;
    private TimedTask _timedTask;

    public event Action<QuestViewModel>? OnItemSelected;

    public event Action<EntityId>? OnQuestCompleteRequested;

    public EntityId QuestId => _questViewModel.QuestId;

    private IZoneQuestsInfo Quests => InfoService.Player.QuestsInfo;

    public void SetData(QuestViewModel model)
    {
        _questViewModel = model;
        NpcImage.ZoneType = model.QuestNpc;
        QuestHeadline.Key = model.QuestNameKey;
        UiDynamicReference.Reference = new UiReferenceKey(Key.None, model.QuestId, Key.None);
        QuestCounterText?.ShowQuestLineCounter(Quests, QuestId);
        if (model.RemainingBlockingDuration is { } wait)
            InitBlockedByTimer(TimeService.GetDateTimeNow() + wait);
        else
            InitNotBlockedByTimer();
        RiftThemedImages?.ApplyActiveTheme(InfoService.Player.RiftInfo);
    }

    public void EnableCardClickActions() => ItemButton.Enabled = true;

    public void DisableCardClickActions() => ItemButton.Enabled = false;

    public void OnDespawn()
    {
        // Pooled cards are used again for other quests, so a subscriber left here would get clicks
        // meant for the next user.
        OnItemSelected = null;
        OnQuestCompleteRequested = null;
        GuidanceArrow.HideGuidanceArrow();
        SceneObject.ActiveSelf = false;
    }

    protected override void OnCreated()
    {
        // These handlers are added once and outlive each despawn. They read the event and the
        // model on click, so they follow the latest SetData.
        ItemButton.Clicked.Add(() => OnItemSelected?.Invoke(_questViewModel));
        ClaimReward.Clicked.Add(() => OnQuestCompleteRequested?.Invoke(QuestId));
    }

    protected override void OnDisabled()
    {
        BlockingTimer?.StopUpdate();
        // A task left running would fill the card after it was disabled, perhaps for another
        // quest.
        if (_timedTask.IsValid)
            TimedTaskService.RemoveTask(ref _timedTask);
    }

    private void InitBlockedByTimer(DateTime end)
    {
        _timedTask = TimedTaskService.AddTask(end, _ => InitNotBlockedByTimer());
        ShowDefaultParts(false);
        BlockingTimer?.StartUpdate(end);
    }

    private void InitNotBlockedByTimer()
    {
        // This turns the default parts on together, so it must come before the lines that turn
        // some of them off again.
        ShowDefaultParts(true);
        Rewards.ShowRewards(_questViewModel.Rewards);
        UpdateConditions();
        NewBadge.ActiveSelf = InfoService.Player.NewUnlocks.IsUnseen(QuestId);
        var isReady = Quests.AreAllConditionsMet(QuestId);
        var isTooFar = Journey.ShowFor(QuestId);
        // A ready quest that is wanted at home shows the effect and the journey view, but neither
        // the completion group nor the goals. If it is not wanted there, readiness picks one of
        // the two groups.
        CompletionGroup.ActiveSelf = isReady && !isTooFar;
        QuestCompleteVFX.ActiveSelf = isReady;
        ObjectivesGroup.ActiveSelf = !isReady && !isTooFar;
    }

    private void ShowDefaultParts(bool show)
    {
        foreach (var part in new[] { CompletionGroup, ObjectivesGroup, RewardGroup, NewBadge, QuestHeadline.SceneObject, QuestCompleteVFX,
            ChestEventBanner })
        {
            part?.ActiveSelf = show;
        }

        CooldownGroup?.ActiveSelf = !show;
    }

    private void UpdateConditions()
    {
        var (places, pair) = _questViewModel.ArrangeGoals(Quests, TimeService.GetDateTimeNow());
        // Places and views are matched by position, and a null place hides its view.
        foreach (var (view, goal) in Goals.Zip(places))
        {
            view.SceneObject.ActiveSelf = goal != null;
            if (goal != null)
                view.SetData(goal);
        }

        if (_questViewModel.Conditions.Find(IsOpen) is var next && next != EntityId.Invalid)
            NextGoalText.Key = Quests.GetConditionDescriptionLocaKey(QuestId, next);

        OrGoals.SceneObject.ActiveSelf = pair != null;
        if (pair is var (first, second))
            OrGoals.SetData(first, second, Quests.IsOrConditionFulfilled(first.Id));

        // An unmet goal of the pair counts as closed once the pair is fulfilled. If goals A and B
        // are fulfilled through B, A is not offered as the next goal.
        bool IsOpen(EntityId goal) => !Quests.IsConditionMet(goal)
            && !(pair is var (one, other) && (goal == one.Id || goal == other.Id) && Quests.IsOrConditionFulfilled(one.Id));
    }
}
