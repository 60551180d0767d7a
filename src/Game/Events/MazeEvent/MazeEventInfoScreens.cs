/*
 * Fills the maze event's help and end screens from the player's event state. The end screen works
 * in two phases: opening shows the player beside an empty ranking panel, and ShowEventEnd later
 * fills in the rewards. Those from the ranking and the rest go to separate panels.
 */
namespace Pallmere.Game.Events;

public sealed class MazeEventHelpScreenView : EventScreenView
{
    /// <summary>A text that contains the name of the currency.</summary>
    [UiRef] public LocalizedMeshText Step1Text = null!;

    /// <summary>A text that contains the name of the grand prize.</summary>
    [UiRef] public LocalizedMeshText Step2Text = null!;

    protected override void OnOpeningView()
    {
        var maze = Player.MazeEvents;
        Step1Text.SetParameters(UiLoca.NameOf(maze.GetActiveEventCurrency()));
        // Uses just the first reward. With an empty list the text keeps the parameters it had.
        if (maze.GetMainPrizeReward(MainPrizeType.Quest) is [var prize, ..])
            Step2Text.SetParameters(UiLoca.NameOf(prize));
    }
}

public sealed class MazeEventEndScreenView : AbstractEventEndScreenView
{
    [UiRef] public MazeEventEndSummary Summary = null!;

    protected override Key EventType => Key.MazeEvent;

    protected override IReadOnlyList<ZoneIntData> GetEndRewards() => Player.MazeEvents.GetEventEndRewardsAfterConversion(Now, false);

    protected override void PublishFinishAction() => MessageHub.Publish(new ZoneFinishMazeEventAction());

    protected override void WaitForEndRanking() => ShowEventEndOn<ZoneMazeEventEndRankingDeterminedEvent>();

    protected override void OnOpeningView()
    {
        Summary.PlayerVisualizationView.OpenView(Player.Customization.Customization);
        // Empties the panel ahead of the base call, so that if the base already shows the end, its
        // rewards aren't wiped afterwards.
        Summary.ClaimableRankingRewardsPanel.Show([]);
        base.OnOpeningView();
    }

    protected override void ShowEventEnd()
    {
        base.ShowEventEnd();
        // Leaves out the ranking rewards because the summary's panel lists them, whereas
        // GetEndRewards keeps them in.
        Window.ClaimableRewardsPanel.Show(Player.MazeEvents.GetEventEndRewardsAfterConversion(Now, excludeRankingRewards: true));
        Summary.ClaimableRankingRewardsPanel.Show(Player.MazeEvents.GetUncollectedRankingRewards());
    }
}

public sealed class MazeEventEndSummary : Component
{
    [UiRef] public PlayerVisualizationView PlayerVisualizationView = null!;
    [UiRef] public EventRewardListView ClaimableRankingRewardsPanel = null!;
}
