/*
 * Builds the state chart that runs the chest screen. An outer state sets up and tears down the
 * scene, timers and HUD, and nests the states of play. Play starts at a choice that works off
 * queued rewards, then a due grand prize, and only then waits for a chest to be picked. A picked
 * chest leads through the server request, the walk, the collecting, the rewards and the feedback,
 * and back to that choice. Conditions on incoming messages store the chosen type and the collected
 * chest in fields, which later states read.
 */
namespace Pallmere.Game.Events;

public sealed partial class ChestEventScreenView
{
    /// <summary>
    /// Passed to the scene and also used as the delay of the state's transition, so the chart moves
    /// on when the walk should be over.
    /// </summary>
    private const float WalkToChestAnimationDuration = 2;
    /// <summary>
    /// Longer than the reward feedback in which the camera starts: that lasts 1 and the progress
    /// feedback 1.5, so the move of 2 ends during the latter.
    /// </summary>
    private const float MoveCameraToNextStepAnimationDuration = 2;
    private const float CollectChestAnimationDuration = 0.5f;
    private const float ChestRewardFeedbackDuration = 1;
    private const float EventProgressFeedbackDuration = 1.5f;
    private const float WalkToEndPointAnimationDuration = 2;
    private const float SpawnNewChestsAnimationDuration = 1;

    /// <summary>
    /// Raised by GiveUpWaiting, and handled only while a request is in progress.
    /// </summary>
    private readonly IStateChartEvent _openChestFailedEvent = StateChartFactory.CreateEvent("evOpenChestFailed");

    protected override void SetupGameUiStateChart(IStateChartEditor editor)
    {
        // InitEventProgress stands before UpdateEventProgress, because the bar must be bound to
        // its values before it is told to refresh.
        var screen = Entering(
            editor, "InitScreen", StartTimers, UpdateDailyPrize, InitEventProgress, UpdateEventProgress, UpdateNextGrandPrize,
            () => Scene?.ShowChestEventScene(), HideChestOverlays, HideSpinner, SetCharacterPositionIn3dScene);
        editor.Initial().Transition().Target(screen);
        screen.EventDelayed<ChestEventService.DailyPrizeChangedEvent>().Effect(UpdateDailyPrize);
        screen.Nest(SetupPlay);
        screen.Exit(() => Scene?.HideChestEventScene());
        screen.Exit(StopTimers);
        screen.Exit(HideEventCurrencyHud);
    }

    private static IStateChartStateEditor Entering(IStateChartEditor editor, string name, params ReadOnlySpan<StateChartAction> entry)
    {
        var state = editor.State(name);
        foreach (var action in entry)
            state.Entry(action);
        return state;
    }

    private void SetupPlay(IStateChartEditor editor)
    {
        var wait = Entering(editor, "WaitForUserInput", ShowEventCurrencyHud, ShowChestsInScene, ShowChestOverlays);
        var inProgress = Entering(editor, "RequestOpenChestInProgress", ShowSpinner);

        // Rewards in the HUD's queue are shown before the first chests appear. Otherwise each chest would show the reward of the one
        // before.
        var waitingReward = Entering(editor, "InitialRewardScreen", ShowChestRewardScreen);
        // Closing the reward screen leads back to this choice, so it repeats until the HUD has no
        // more reward data, and only then checks for a grand prize.
        var rewardChoice = editor.Choice("InitialRewardChoice");
        var grandPrize = AddGrandPrize(editor, rewardChoice);
        rewardChoice.Transition().Condition(MainHudService.HasRewardData).Target(waitingReward);
        rewardChoice.Transition()
            .Target(editor.Choice("InitialGrandPrizeChoice", () => Info.IsGrandPrizeCollectable(), grandPrize, wait));
        OnRewardScreenClosed(waitingReward).Target(rewardChoice);
        wait.EventDelayed<OpenRewardScreenCommand>().Target(rewardChoice);
        // A request still running when the screen opens is waited for here without sending a
        // second one.
        var oldRequest = editor.Step("InitialRequestInProgress", inProgress, ShowChestsInScene, HideOtherChestsInScene);
        editor.Initial().Transition().Target(
            editor.Choice("PendingRequestChoice", () => InfoService.Server.ChestEventModel.IsRequestInProgress(), oldRequest,
                rewardChoice));

        var request = editor.Step("RequestOpenChest", inProgress, HideOtherChestsInScene, RequestOpenChest);
        // This state has no transition to another one, because the HUD opens this screen again after the shop.
        var shop = Entering(
            editor, "OpenCurrencyShop", () => MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(CurrencyShopViewType)));
        // New progress moves the character, so the chart leaves the waiting state and enters it
        // again. That places the chests anew and also catches a grand prize that has just become
        // due.
        wait.On<ZoneItemAddedOrRemovedEvent>(item => item.ResourceType == Config.EventProgressCurrency)
            .Effect(SetCharacterPositionIn3dScene).Effect(UpdateEventProgress).Target(rewardChoice);
        // StoreChestOpen is a condition that always holds. It runs for its side effect, so that
        // the chosen type is known when IsChestAffordable is evaluated.
        wait.Event<ChestOpenAction>(StoreChestOpen).Target(editor.Choice("IsChestAffordable", IsChestAffordable, request, shop));
        wait.Exit(HideChestOverlays);

        inProgress.Event<ZoneChestEventChestCollectedEvent>(StoreChestRewards).Target(AddOpening(editor, grandPrize, rewardChoice));
        inProgress.Event(_openChestFailedEvent).Target(rewardChoice);
        inProgress.Exit(HideSpinner);
    }

    /// <returns>The first of the states from the walk to the chest until the next chests or the goal.</returns>
    private IStateChartStateEditor AddOpening(IStateChartEditor editor, IStateChartVertexEditor grandPrize, IStateChartVertexEditor next)
    {
        // Progress and chest type are read inside the lambda, so they are those at the time of the
        // walk, not those at the time the chart was built.
        var walk = Entering(
            editor, "WalkToOpenedChest", () => Scene?.MoveToChest(Progress, Info.GetLastChestType(), WalkToChestAnimationDuration));
        var collect = Entering(editor, "PlayCollectAnimation", PlayCollectAnimation);
        var rewards = Entering(editor, "ChestRewardScreen", ShowChestRewardScreen);
        var rewardFeedback = Entering(
            editor, "ChestRewardFeedback", ShowEventCurrencyHud, ShowChestRewardFeedback,
            () => Scene?.MoveCameraToStep(Progress, MoveCameraToNextStepAnimationDuration));
        var progressFeedback = Entering(editor, "EventProgressFeedback", () => Fly(_lastOpenedChest.Progress));
        var walkToGoal = Entering(
            editor, "WalkToEndPoint", () => Scene?.MoveToChest(GoalStep, ChestEventChestType.None, WalkToEndPointAnimationDuration));
        var spawn = editor.State("PlayNextChestSpawnAnimation");

        walk.TransitionDelayed(collect, WalkToChestAnimationDuration);
        collect.TransitionDelayed(rewards, CollectChestAnimationDuration);
        OnRewardScreenClosed(rewards).Target(editor.Choice("ChestRewardChoice", MainHudService.HasRewardData, rewards, rewardFeedback));
        rewardFeedback.TransitionDelayed(progressFeedback, ChestRewardFeedbackDuration);
        progressFeedback.TransitionDelayed(
            editor.Choice("HasGrandPrizeChoice", () => Info.IsGrandPrizeCollectable(), walkToGoal, spawn), EventProgressFeedbackDuration);
        // The bar rises on leaving this state, after the fireflies have had their 1.5 to fly.
        progressFeedback.Exit(UpdateEventProgress);
        walkToGoal.TransitionDelayed(grandPrize, WalkToEndPointAnimationDuration);
        spawn.TransitionDelayed(next, SpawnNewChestsAnimationDuration);
        // Stopping on exit covers an early closing of the screen as well as the normal end of the
        // delay.
        foreach (var moving in new[] { walk, collect, walkToGoal })
            moving.Exit(StopAnimation);
        return walk;
    }

    /// <summary>
    /// Lowers the bar, then shows the prize as an activity. The transition without an event is
    /// taken once that activity completes, and leads by way of the collecting step to the given
    /// vertex.
    /// </summary>
    private IStateChartStateEditor AddGrandPrize(IStateChartEditor editor, IStateChartVertexEditor next)
    {
        var screen = Entering(editor, "GrandPrizeRewardScreen", HideEventCurrencyHud, ResetEventProgress);
        screen.Do(ShowGrandPrizeRewardScreen);
        // Another reward may have been queued before the prize.
        OnRewardScreenClosed(screen).Condition(MainHudService.HasRewardData).Effect(() => UiService.OpenUi(RewardScreenViewType));
        screen.Exit(() => UiService.CloseUi(RewardScreenViewType));
        // The prize is collected first, because the next prize and the character's position are
        // read from the player's state afterwards.
        screen.Transition().Target(editor.Step(
            "CollectGrandPrize", next, () => MessageHub.Publish(new ZoneCollectChestEventGrandPrizeAction()), UpdateNextGrandPrize,
            SetCharacterPositionIn3dScene));
        return screen;
    }

    // The transition waits a moment, because the reward screen reports its closing before it has closed, and the next one can't open until
    // then.
    private IStateChartTransitionEditor OnRewardScreenClosed(IStateChartStateEditor state) =>
        state.EventDelayed<UiHudStateEvents.CloseUiCommand>(command => command.ViewType == RewardScreenViewType);
}
