/*
 * Shows the star rating rule and passes each row its index as the task to display.
 */
namespace Pallmere.Game.Events;

public sealed class MazeEventStarRatingTasksView : Component
{
    [UiRef] public LocalizedMeshText Rule = null!;
    [UiRef] public MazeEventStarRatingTaskView[] Rows = [];

    public void Show(IZoneMazeEventInfo maze)
    {
        var required = maze.GetTasksRequiredForStarRating();
        // The text gets exactly two numbers: [3] becomes 3 and 0, and a third entry is dropped.
        Rule.SetParameters([.. required.Concat([0, 0]).Take(2).Select(static tasks => StringViewFormatter.IntToStringSeparator(tasks))]);
        foreach (var (index, row) in Rows.Index())
            row.UpdateData(index, maze);
    }
}
