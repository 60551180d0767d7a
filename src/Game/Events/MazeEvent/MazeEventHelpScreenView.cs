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
        if (maze.GetMainPrizeReward(MainPrizeType.Quest) is [var prize, ..])
            Step2Text.SetParameters(UiLoca.NameOf(prize));
    }
}
