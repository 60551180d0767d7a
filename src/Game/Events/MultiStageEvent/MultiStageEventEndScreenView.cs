/*
 * Runs the end of the event in two phases. While the end ranking is missing, WaitForEndRanking
 * hides the results and offers the way home if the player is on an event stage. ShowEventEnd then
 * removes that button and shows either the achievements or a text that there are none.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the player's stages, stars and gates at the end. While it waits for the ranks, the player can only go home.</summary>
public sealed class MultiStageEventEndScreenView : AbstractEventEndScreenView
{
    [UiRef] public PlayerVisualizationView PlayerVisualizationView = null!;
    [UiRef] public Button LeaveStageButton = null!;
    [UiRef] public SceneObject NoAchievementsText = null!;
    [UiRef] public SceneObject AchievementsContainer = null!;
    [UiRef] public LocalizedMeshText CompletedMapsText = null!;
    [UiRef] public LocalizedMeshText CompletedGoalsText = null!;
    [UiRef] public LocalizedMeshText GatesOpenedText = null!;
    [UiRef] public MultiStageEventMapIconView[] MapIcons = [];

    protected override Key EventType => Key.MultiStageEvent;

    protected override bool IsMissingEndRanking => Info.IsMissingEventEndRanking();

    private IZoneMultiStageEventInfo Info => Player.MultiStageEventInfo;

    /// <summary>
    /// Empty when there is no active event, which hides the leave button and yields no map icons.
    /// </summary>
    private List<EntityId> Stages => Info.GetActiveEventInfo()?.EventStages ?? [];

    protected override IReadOnlyList<ZoneIntData> GetEndRewards() => Info.GetEventEndRewardsAfterConversion(Now);

    protected override void PublishFinishAction() => MessageHub.Publish(new ZoneFinishMultiStageEventAction());

    protected override void OnLoaded()
    {
        base.OnLoaded();
        LeaveStageButton.Clicked.Add(() =>
        {
            MessageHub.Publish(new ZoneState.RequestStageSwitchAction(EntityIdConstants.HomeStage));
            CloseView();
        });
    }

    protected override void WaitForEndRanking()
    {
        NoAchievementsText.ActiveSelf = AchievementsContainer.ActiveSelf = false;
        // Only someone on one of the event's stages needs to be taken home from here.
        LeaveStageButton.SceneObject.ActiveSelf = Stages.Contains(Player.Stage.CurrentStage);
        ShowEventEndOn<ZoneMultiStageEventEndRankingDeterminedEvent>();
    }

    protected override void ShowEventEnd()
    {
        base.ShowEventEnd();
        var stars = Info.GetCollectedFallingStars();
        var gates = Info.GetGatesOpenedCount();
        var visited = Info.GetVisitedStagesCount();
        // Must follow the base call, which may change the ranking button read here. Visited stages
        // alone don't count as an achievement: with no stars, no gates and no ranking button, the
        // other text appears.
        var hasAchieved = stars > 0 || gates > 0 || Window.ShowRankingButton.SceneObject.ActiveSelf;
        LeaveStageButton.SceneObject.ActiveSelf = false;
        AchievementsContainer.ActiveSelf = hasAchieved;
        NoAchievementsText.ActiveSelf = !hasAchieved;
        if (!hasAchieved)
            return;

        PlayerVisualizationView.OpenView(Player.Customization.Customization);
        Count(CompletedGoalsText, stars);
        Count(GatesOpenedText, gates);
        Count(CompletedMapsText, visited);
        // Unlocked and visited are counts, while completed holds stage ids.
        var unlocked = Info.GetUnlockedStagesCount();
        var completed = Info.GetCompletedStages(Now);
        // Compares each index with the counts, which relies on stages being unlocked and visited
        // in list order. With three unlocked and two visited, indexes 0 to 2 show as unlocked and
        // 0 and 1 as visited.
        MapIcons.ShowEach([.. Stages.Index()], (MultiStageEventMapIconView icon, (int Index, EntityId Item) stage) =>
            icon.Show(stage.Item, stage.Index < unlocked, stage.Index < visited, completed.Contains(stage.Item)));

        // The second argument is one less than the amount, while the displayed parameter is the
        // amount itself: for 1 they are 0 and 1.
        static void Count(LocalizedMeshText text, int amount) => text.Set(text.Key, amount - 1, [amount]);
    }
}
