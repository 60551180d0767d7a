namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>A building that is built in steps from materials, and has no function afterwards.</summary>
    public static BaseStateChart Site(WorldObjectComponent subject) => Built(subject, Decoration(subject));

    /// <summary>A bridge. It ignores clicks, so that the player can click the ground to walk over it.</summary>
    public static BaseStateChart Bridge(WorldObjectComponent subject) => Standing(new EmptyStateChart(), isInTheWay: false);

    /// <summary>
    /// A building whose steps cost energy. The first click shows the price of the step, and the second sends the farmer. After its last
    /// step it is replaced with another type.
    /// </summary>
    public static ObjectKind EnergySite(SoundEffects sounds) => subject =>
    {
        var work = new EnergyCostInteractionStateChart
        {
            ShowEnergyOverlay = true,
            OverlayPosition = TopOf(subject),
            ShowCosts = Clicked(new EmptyStateChart { BlockForever = false }),
            Interaction =
                Work(subject, Interactions.Of(HumanActivity.Build), new WorkOnStepStateChart(), feedback: Sound(sounds.BuildingStep)),
        };
        return new ConstructionStageChoiceStateChart
        {
            PreviewStateChart = new EmptyStateChart(),
            UnderConstructionStateChart =
                new LoadConstructionStageViewStateChart { LoadedStateChart = OnCells(OnceUnlocked(Priced(work))) },
            ConstructionCompleteStateChart = Bridge(subject),
            UpgradeVisualEffectDefinition = VisualEffects.Raising,
        };
    };
}
