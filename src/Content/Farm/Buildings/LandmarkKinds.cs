using Group = Modules.GameEnums.ZoneTypeNames.Group;

namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    private static readonly float[] LandmarkBubbleHeights = [3.2f, 3.2f, 5.6f, 6, 6.2f, 7.4f];

    /// <summary>A landmark, whose model shows its current level. Its bubble leads to the next step.</summary>
    public static BaseStateChart Landmark(WorldObjectComponent subject)
    {
        // Paid goods fly to the landmark instead of the HUD, but only while a step is being paid for.
        foreach (var costs in (Group[])[Group.UserResources, Group.MergeTwoVisualProgressionResource, Group.Resources, Group.Goods])
        {
            subject.SceneObject.Add(
                new BrellowResourceWorldDropTarget
                {
                    ResourceCategory = costs,
                    PriorityOrder = -1,
                    Offset = new(0, 2, 0),
                    Enabled = false,
                });
        }

        // A bubble can show the level that is missing, but not the quest.
        var waitsForLevel = subject.InfoService.Player.Unlocks.GetUnlockLevel(subject.ZoneType) > 1;
        return new ConstructionStageChoiceStateChart
        {
            PreviewStateChart = new EmptyStateChart(), UnderConstructionStateChart = AtItsLevel(),
            ConstructionCompleteStateChart = AtItsLevel(),
        };

        BaseStateChart AtItsLevel() =>
            new LoadConstructionStageViewStateChart { LoadedStateChart = OnCells(waitsForLevel ? Bubble() : OnceUnlocked(Bubble())) };

        static BaseStateChart Bubble() => new VisualProgressionBuildingStateChart
        {
            OverlayPosition = VectorMaths.Up * LandmarkBubbleHeights[0],
            Heights = LandmarkBubbleHeights,
            OverlayVisibleStateChart = Clicked(new EmptyStateChart { BlockForever = false }),
        };
    }
}
