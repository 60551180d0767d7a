/*
 * Decides when the quest button is hidden, quiet or showing news. The outer chart checks the
 * feature unlock, then whether a cinematic plays, and only then enters Unlocked, which refreshes
 * the icon and shortcuts and starts tasks for blocked quests. Inside Unlocked, a nested chart
 * shows one indicator at a time. Its choice checks the indicators in order and falls back to
 * waiting, and quest events lead back to the choice or straight to another indicator. The two
 * events declared here are triggered by timed tasks that the show and schedule methods start.
 */
namespace Pallmere.Game.Story;

public sealed partial class QuestHUDButton
{
    private static readonly IStateChartEvent ArrowTimeoutEvent = StateChartFactory.CreateEvent("ArrowTimeoutEvent");
    private static readonly IStateChartEvent BlockedQuestAvailable = StateChartFactory.CreateEvent("BlockedQuestAvailable");

    protected override void SetupGameUiStateChart(IStateChartEditor editor)
    {
        var isUnlocked = editor.Choice("UnlockedChoice");
        var locked = editor.State("Locked");
        var isPlaying = editor.Choice("CinematicChoice");
        var cinematic = editor.State("CinematicState");
        var unlocked = editor.State("Unlocked");

        editor.Initial().Transition().Target(isUnlocked);
        isUnlocked.Transition().Condition(IsFeatureUnlocked).Target(isPlaying);
        isUnlocked.Transition().Target(locked);
        locked.Entry(() => Root.ActiveSelf = false);
        locked.Entry(HideSpecialQuestIcon);
        // Any feature unlock leads back to the check, which returns here if it was a different
        // feature.
        locked.Event<ZoneFeatureUnlockedEvent>().Target(isUnlocked);

        isPlaying.Transition().Condition(() => CinematicService.IsCinematicPlaying()).Target(cinematic);
        isPlaying.Transition().Target(unlocked);
        // Root keeps its state here: hidden if the button was locked before, visible if it was
        // unlocked.
        cinematic.Entry(HideAllBadges);
        cinematic.Entry(HideSpecialQuestIcon);
        // The check runs again, so a second cinematic that is already playing keeps the button
        // quiet.
        cinematic.EventDelayed<ZoneCinematicFinishedEvent>().Target(isPlaying);

        unlocked.Entry(() => Root.ActiveSelf = true);
        unlocked.Entry(HideAllBadges);
        unlocked.Entry(UpdateSpecialQuestIcon);
        unlocked.Entry(ScheduleTimedTaskForBlockedQuest);
        unlocked.Entry(HandleQuestShortcuts);
        unlocked.Exit(RemoveScheduledTimedTasksForBlockedQuests);
        unlocked.Event<CinematicStartedEvent>().Target(cinematic);
        unlocked.EventEffect<ZoneQuestCompletedEvent>(_ => UpdateSpecialQuestIcon());
        unlocked.EventEffect<ZoneQuestStartedEvent>(started => ScheduleIfBlocked(started.QuestId));
        // The shortcuts are rebuilt through an event of their own, triggered with a delay, instead
        // of inside the quest events.
        var shortcuts = StateChartFactory.CreateEvent("ShortcutsChanged");
        unlocked.Event(shortcuts).Effect(HandleQuestShortcuts);
        unlocked.EventEffect<ZoneQuestGoalsCompletedEvent>(_ => Statemachine.TriggerDelayed(shortcuts));
        unlocked.EventEffect<ZoneQuestCompletedEvent>(_ => Statemachine.TriggerDelayed(shortcuts));
        unlocked.EventEffect<ZoneQuestConditionCompletedEvent>(_ => Statemachine.TriggerDelayed(shortcuts));
        unlocked.Nest(SetupQuestButtonStateChart);
    }

    private void SetupQuestButtonStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("QuestButtonChoice");
        editor.Initial().Transition().Target(choice);
        // The order of these calls is the priority, because each adds a transition to the choice.
        // If one quest is ready and another is new, the completed banner wins.
        var reward = Indicator("RewardAvailableState", HasRewardAvailable, ShowRewardBadge, HideRewardBadge);
        var ready = Indicator("QuestsReadyToCompleteState", HasQuestsToBeCompleted, ShowCompletedBanner, HideCompletedBanner);
        var newQuests = Indicator("NewQuestsAvailableState", HasNewQuestsAvailable, ShowNewBadge, HideNewBadge);
        var newGoals = Indicator("NewCompletedGoalsState", HasNewCompletedGoals, ShowArrow, HideArrow);
        var payable = Indicator("NewQuestCanBePaid", HasQuestPayConditionReady, ShowArrow, HideArrow);
        var waiting = editor.State("WaitingState");
        // This transition has no condition, so it comes after the indicators as the fallback.
        choice.Transition().Target(waiting);

        // The transition is delayed, because the message is the action itself, and the simulation may handle it after this button.
        reward.EventDelayed<ZoneCollectTimedStageQuestMilestoneAction>().Target(choice);
        ready.Event<ZoneQuestCompletedEvent>().Target(choice);

        newQuests.Entry(UpdateSpecialQuestIcon);
        newQuests.Event<ZoneQuestGoalsCompletedEvent>(IsShown).Target(ready);
        // Only the icon is updated. The state is not entered again, so the sound is not repeated.
        newQuests.Event<ZoneQuestStartedEvent>(IsQuestVisibleAndPlayable).Effect(UpdateSpecialQuestIcon);
        newQuests.Event(BlockedQuestAvailable).Effect(UpdateSpecialQuestIcon);

        newGoals.Event<ZoneQuestGoalsCompletedEvent>(IsShown).Target(ready);
        newGoals.Event<ZoneQuestStartedEvent>(IsQuestVisibleAndPlayable).Target(newQuests);
        // Entering the state again restarts the arrow and its timeout.
        newGoals.Event<ZoneQuestConditionCompletedEvent>().Target(newGoals);
        newGoals.Event(BlockedQuestAvailable).Target(newQuests);
        // The goals are still unseen when the time is up. Going to the choice could pick this
        // state again and bring the arrow straight back.
        newGoals.Event(ArrowTimeoutEvent).Target(waiting);

        waiting.Event<ZoneQuestCompletedEvent>().Target(choice);
        foreach (var state in new[] { payable, waiting })
        {
            state.Event<ZoneQuestGoalsCompletedEvent>().Target(choice);
            state.Event<ZoneQuestStartedEvent>(IsQuestVisibleAndPlayable).Target(choice);
            state.Event<ZoneQuestConditionCompletedEvent>().Target(choice);
            state.Event<ZoneQuestConditionUpdatedEvent>().Target(choice);
            state.Event(BlockedQuestAvailable).Target(choice);
        }

        IStateChartStateEditor Indicator(string name, StateChartConditionDelegate isDue, StateChartAction show, StateChartAction hide)
        {
            var state = editor.State(name);
            choice.Transition().Condition(isDue).Target(state);
            state.Entry(show);
            state.Exit(hide);
            return state;
        }
    }

    private bool IsFeatureUnlocked() => FeatureUnlock == Key.None || Player.Unlocks.IsFeatureUnlocked(FeatureUnlock);

    private bool HasRewardAvailable() =>
        Player.TimedStageEvents.HasActiveEvent() && Player.TimedStageEvents.GetUncollectedQuestMilestoneRewards().Count > 0;

    private bool HasQuestsToBeCompleted() => Quests.FindFirstReadyToBeCompletedQuest(null).IsValid;

    private bool HasNewQuestsAvailable() => Player.NewUnlocks.GetUnSeenNewQuests(Now).Count > 0;

    private bool HasNewCompletedGoals() => Player.NewUnlocks.GetUnseenCompletedGoals(Now).Count > 0;

    private bool HasQuestPayConditionReady() => Quests.FindFirstReadyToPayQuest(Now).IsValid;

    private bool IsShown(ZoneQuestGoalsCompletedEvent done) => !Quests.IsQuestHidden(done.QuestId);

    /// <summary>
    /// A quest that is still delayed is not announced here. Its timed task triggers
    /// BlockedQuestAvailable when the wait is over.
    /// </summary>
    private bool IsQuestVisibleAndPlayable(ZoneQuestStartedEvent started) =>
        !Quests.IsQuestHidden(started.QuestId) && !Quests.IsQuestBlockedByStartDelay(started.QuestId, Now);
}
