namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>Shows the level that it has reached.</summary>
    public static BaseStateChart Landmark(WorldObjectComponent subject) =>
        new LoadConstructionStageViewStateChart { LoadedStateChart =
            new EntityExistsChoiceStateChart { Exists = OnceUnlocked(new BlockClickStateChart()) } };
}
