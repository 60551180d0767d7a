namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>Cleared with a click.</summary>
    public static BaseStateChart Obstacle(WorldObjectComponent subject) =>
        Standing(new ClickableStateChart { ClickedStateChart = Work(subject, Interactions.For(subject), new CollectActionStateChart()) });

    /// <summary>Gives its loot once, and stays.</summary>
    public static BaseStateChart Totem(WorldObjectComponent subject) => Standing(new CollectableChoiceStateChart
    {
        CollectableStateChart = new ClickableStateChart { ClickedStateChart = new CollectActionStateChart() },
        CollectedStateChart = new BlockClickStateChart(),
    });
}
