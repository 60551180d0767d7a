/*
 * Shows one star rating task as a row with counter, name and icon, and hides the row if its index
 * has no task.
 */
namespace Pallmere.Game.Events;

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
        // Set in both cases, so that a row hidden earlier reappears once it has a task.
        SceneObject.ActiveSelf = category != Key.None;
        if (category == Key.None)
            return;
        var progress = maze.GetStarRatingTaskProgress(taskIndex);
        var goal = maze.GetStarRatingTaskGoalAmount(taskIndex);
        Counter.Text = $"{progress}/{goal}";
        Description.Text = UiLoca.NameOf(category);
        Icon.ZoneType = category;
        // Reaching the goal is enough: 2/3 is unfinished, 3/3 finished.
        Counter.Color = Description.Color = progress < goal ? UnfinishedColor : FinishedColor;
    }
}
