namespace Pallmere.Game.Events;

/// <summary>The screen of a maze's exit, with the tasks that earn its stars. The chart of the exit requests the next stage.</summary>
public sealed class StageExitScreenView : EventScreenView
{
    [UiRef] public StageExitFrame Frame = null!;
    [UiRef] public MazeEventStarRatingTasksView Tasks = null!;

    public readonly record struct ConfirmStageExitAction(EntityId EntityId) : IMessage;

    public override void SetInitialData(IUiData? data)
    {
        var (exits, entity) = (InfoService.Stage.StageExit, ((EntityViewData)data!).EntityId);
        var type = InfoService.Stage.ZoneType.Get(entity);
        var price = exits.GetStageExitCosts(type);
        Frame.Show(price, Player.Items.GetAmount(price.ZoneType, Now), () => exits.IsStageExitPossible(type), exit: () =>
        {
            CloseView();
            MessageHub.Publish(new ConfirmStageExitAction(entity));
        });
        Tasks.Show(Player.MazeEvents);
    }
}

public sealed class MazeEventStarRatingTasksView : Component
{
    [UiRef] public LocalizedMeshText Rule = null!;
    [UiRef] public MazeEventStarRatingTaskView[] Rows = [];

    public void Show(IZoneMazeEventInfo maze)
    {
        var required = maze.GetTasksRequiredForStarRating();
        Rule.SetParameters([.. required.Concat([0, 0]).Take(2).Select(static tasks => StringViewFormatter.IntToStringSeparator(tasks))]);
        foreach (var (index, row) in Rows.Index())
            row.UpdateData(index, maze);
    }
}

public sealed class MazeEventStarRatingTaskView : Component
{
    [UiRef] public Label Counter = null!;
    [UiRef] public Label Description = null!;
    [UiRef] public ZoneTypeImage Icon = null!;

    public Color UnfinishedColor;
    public Color FinishedColor;

    public void UpdateData(int taskIndex, IZoneMazeEventInfo maze)
    {
        var category = maze.GetStarRatingTaskItems(taskIndex).ChallengeKey;
        SceneObject.ActiveSelf = category != Key.None;
        if (category == Key.None)
            return;
        var (progress, goal) = (maze.GetStarRatingTaskProgress(taskIndex), maze.GetStarRatingTaskGoalAmount(taskIndex));
        Counter.Text = $"{progress}/{goal}";
        Description.Text = UiLoca.NameOf(category);
        Icon.ZoneType = category;
        Counter.Color = Description.Color = progress < goal ? UnfinishedColor : FinishedColor;
    }
}
