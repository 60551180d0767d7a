namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>Built in steps from materials, and then only looked at.</summary>
    public static BaseStateChart Site(WorldObjectComponent subject) => Built(subject, Decoration(subject));

    /// <summary>Walked over, and deaf to clicks, so that they reach the ground.</summary>
    public static BaseStateChart Bridge(WorldObjectComponent subject) => Standing(new EmptyStateChart(), isInTheWay: false);

    /// <summary>The first click shows what the step costs, the second sends the farmer. After its last step it becomes another type.</summary>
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
