/*
 * Holds the badges, arrow, sounds, shortcuts and timed tasks that the state chart switches on and
 * off. The indicator states call the show and hide methods in pairs on entry and exit, so a badge
 * lasts as long as its state. In a stage with shortcuts, news already visible on a shortcut is
 * left off the main button, and only there does the arrow appear. Two kinds of task call back into
 * the chart: one reports that the arrow's time is up, the other that a blocked quest has become
 * available.
 */
namespace Pallmere.Game.Story;

/// <summary>
/// Shows what is new about the player's quests without opening a screen. If there are several things, it only shows the most important one.
/// </summary>
public sealed partial class QuestHUDButton : StateChartGameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public ICinematicService CinematicService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;
    [UiRef] public SceneObject Root = null!;
    [UiRef] public SceneObject CompletedIcon = null!;
    [UiRef] public SceneObject NewBadge = null!;
    [UiRef] public SceneObject CompletedBanner = null!;
    [UiRef] public SceneObject RewardBadge = null!;
    [UiRef] public SceneObject Arrow = null!;
    [UiRef] public ZoneTypeImage SpecialQuestIcon = null!;
    [UiRef] public SceneObject QuestShortcutsRoot = null!;
    [UiRef] public UiPooledItemsHandler NormalQuestShortcutButtonPool = null!;
    [UiRef] public UiPooledItemsHandler SpecialQuestShortcutButtonPool = null!;

    /// <summary>The feature that unlocks the button, or none if it is always visible.</summary>
    public Key FeatureUnlock;
    public int QuestShortcutsCount = 2;

    /// <summary>The duration of an arrow in seconds, or 0 for no end.</summary>
    public float ShowArrowDuration = 20;
    public AudioContainer? NewQuestAvailableSound;
    public AudioContainer? QuestCompletableSound;

    /// <summary>
    /// Holds one task for each blocked quest until Unlocked is left. The key stops a second task
    /// for the same quest.
    /// </summary>
    private readonly Dictionary<EntityId, TimedTask> _startedTasks = [];
    private TimedTask _hideArrowTask;

    private IZonePlayerInfo Player => InfoService.Player;

    private IZoneQuestsInfo Quests => Player.QuestsInfo;

    private DateTime Now => TimeService.GetDateTimeNow();

    private bool IsInQuestShortcutsStage => HasShortcuts(Player.Stage.CurrentStage);

    private bool HasShortcuts(EntityId stage) =>
        InfoService.GameDesign.StageConfigs.Get(stage).StageType == ZoneStageType.MultiStageEventStage;

    /// <summary>Returns whether the quest has its own shortcut, which already shows its news.</summary>
    private bool IsShownAsShortcut(EntityId quest) =>
        IsInQuestShortcutsStage && quest.IsValid && HasShortcuts(Quests.GetQuestStageId(quest));

    private void HideAllBadges()
    {
        HideArrow();
        HideCompletedBanner();
        HideNewBadge();
    }

    private void ShowCompletedBanner()
    {
        Play(QuestCompletableSound);
        // The icon is shown in any case, but the banner is left out if the first ready quest has a
        // shortcut.
        CompletedBanner.ActiveSelf = !IsShownAsShortcut(Quests.FindFirstReadyToBeCompletedQuest(null));
        CompletedIcon.ActiveSelf = true;
    }

    private void HideCompletedBanner() => CompletedBanner.ActiveSelf = CompletedIcon.ActiveSelf = false;

    private void ShowNewBadge()
    {
        // In a shortcut stage, one new quest without a shortcut is enough for the badge. An empty
        // list hides it, because All is true for no elements.
        NewBadge.ActiveSelf = !IsInQuestShortcutsStage || !Player.NewUnlocks.GetUnSeenNewQuests(Now).All(IsShownAsShortcut);
        Play(NewQuestAvailableSound);
    }

    private void HideNewBadge() => NewBadge.ActiveSelf = false;

    private void ShowArrow()
    {
        if (!IsInQuestShortcutsStage)
            return;
        // An earlier timer must go first. With 20 seconds and a second arrow after 15, the old
        // timer would end the new arrow after 5.
        HideArrow();
        if (ShowArrowDuration > 0)
            _hideArrowTask = TimedTaskService.AddTask(ShowArrowDuration, _ => Statemachine.Trigger(ArrowTimeoutEvent));
        Arrow.ActiveSelf = true;
    }

    private void HideArrow()
    {
        if (_hideArrowTask.IsValid)
            TimedTaskService.RemoveTask(ref _hideArrowTask);
        Arrow.ActiveSelf = false;
    }

    private void ShowRewardBadge()
    {
        RewardBadge.ActiveSelf = true;
        Play(QuestCompletableSound);
    }

    private void HideRewardBadge() => RewardBadge.ActiveSelf = false;

    private void UpdateSpecialQuestIcon()
    {
        // Needs both an active chest event and a visible active quest with a skin other than
        // Default. Sorting is skipped, because only the existence of such a quest matters.
        var hasEventQuest = Player.ChestEvents.HasActiveEvent()
            && Quests.GetAllActiveQuests(sort: false, excludeHidden: true)
                .Any(quest => Quests.GetQuestSkin(quest) != ZoneQuestSkin.Default);
        SpecialQuestIcon.ShowOrHide(hasEventQuest ? Player.ChestEvents.GetActiveEventCurrency() : Key.None);
    }

    private void HideSpecialQuestIcon() => SpecialQuestIcon.ShowOrHide(Key.None);

    private void HandleQuestShortcuts()
    {
        QuestShortcutsRoot.ActiveSelf = IsInQuestShortcutsStage;
        if (!IsInQuestShortcutsStage)
            return;
        // The buttons are spawned anew on each call, so Setup gets no release callback and
        // DespawnAll returns them here.
        NormalQuestShortcutButtonPool.DespawnAll();
        SpecialQuestShortcutButtonPool.DespawnAll();
        var guided = GuidanceService.CurrentGuidance.GuidedShortcut;
        // With the default of 2, a third shown quest gets no button.
        foreach (var quest in Quests.GetShownQuestsOn(Player.Stage.CurrentStage).Take(QuestShortcutsCount))
        {
            var isSpecial = Quests.GetQuestSkin(quest) == ZoneQuestSkin.MultiStageEventSpecial;
            var button = (isSpecial ? SpecialQuestShortcutButtonPool : NormalQuestShortcutButtonPool).Spawn<QuestShortcutButton>();
            button.Setup(quest, null);
            button.UpdateState();
            if (quest == guided)
                button.ShowGuidanceArrow(ShowArrowDuration);
        }

        // The guidance is used up even if the guided quest got no button.
        if (guided.IsValid)
            GuidanceService.FinishActiveGuidance();
    }

    private void ScheduleTimedTaskForBlockedQuest()
    {
        foreach (var quest in Player.NewUnlocks.GetBlockedQuests(Now))
            ScheduleIfBlocked(quest);
    }

    /// <summary>
    /// The time is rounded up. If the update came a moment too early, the quest would still be blocked, and nothing would appear.
    /// </summary>
    private void ScheduleIfBlocked(EntityId quest)
    {
        // No remaining duration means that the quest is not blocked, so nothing is scheduled.
        if (!_startedTasks.ContainsKey(quest) && Quests.GetRemainingBlockingDuration(quest, Now) is { } wait)
            _startedTasks[quest] = TimedTaskService.AddTask(TimerView.WholeSeconds(wait), _ => Statemachine.Trigger(BlockedQuestAvailable));
    }

    private void RemoveScheduledTimedTasksForBlockedQuests()
    {
        foreach (var started in _startedTasks.Values)
        {
            // A foreach variable cannot be passed by ref, so the task is copied.
            var task = started;
            TimedTaskService.RemoveTask(ref task);
        }

        // Entries left here would keep ScheduleIfBlocked from adding tasks when Unlocked is
        // entered again.
        _startedTasks.Clear();
    }

    private void Play(AudioContainer? sound) => AudioService.PlayAudio(sound, 0, AudioChannel.Effects);
}
