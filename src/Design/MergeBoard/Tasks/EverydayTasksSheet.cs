using static Pallmere.Design.Chains;

namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key EverydayTasks1 = NewKey(), EverydayTasks2 = NewKey(), EverydayTasks3 = NewKey();
    public static readonly Key MediumTasks = NewKey(), LargeTasks = NewKey(), LargestTasks = NewKey();
}

/// <summary>
/// The tasks repeat in a ring, so that the player can always earn coins. From the second chapter on, a longer task in each round leaves a choice,
/// and later levels add a large one.
/// </summary>
internal sealed class EverydayTasksSheet : ISheet
{
    public void Write()
    {
        Tasks(EverydayTasks1, after: EverydayTasks3, TaskOf([Tools[2]]), TaskOf([Tools[3], Lights[2]]));
        Tasks(EverydayTasks2, after: EverydayTasks1, TaskOf([Lights[3]]), TaskOf([Tools[3], Tools[2]]));
        Tasks(EverydayTasks3, after: EverydayTasks2, TaskOf([Tools[3]]), TaskOf([Tools[2], Tools[2], Lights[2]]));
        Tasks(MediumTasks, after: EverydayTasks1, TaskOf([Tools[4], Lights[3]])).AtTheLatestAfter(StageNamed("Home")["MendWindmill"]);
        Tasks(LargeTasks, after: EverydayTasks2, TaskOf([Tools[5], Lights[4]])).FromLevel(10);
        Tasks(LargestTasks, after: EverydayTasks3, TaskOf([Tools[6], Lights[5]])).FromLevel(16);
    }
}
