namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    // The height at which an empty plot can be clicked. A taller box would cover the plot behind it.
    private const float BareHeight = 0.15f;
    private const float GrowingHeight = 0.35f;
    private const float RipeHeight = 0.65f;
    private const float GlassHeight = 2;

    public static ObjectKind Field(SoundEffects sounds) => subject =>
    {
        var isUnderGlass = subject.ZoneType == Key.GreenHouse;
        var plot = new FarmPlotStateChoice
        {
            PlantableState = Swept(Target(BareHeight),
                InTurn(new SeedActionStateChart(), Effect(VisualEffects.Seeds, 0.3f), new SweepSoundStateChart { Notes = sounds.Sowings })),
            GrowingState = Selected(SkipTimer(sounds, new SelectNextFarmPlotStateChart()), Target(GrowingHeight)),
            HarvestableState = Swept(Target(RipeHeight),
                InTurn(new CollectActionStateChart(), new HarvestFeedbackStateChart(),
                    new SweepSoundStateChart { Notes = sounds.Harvests })),
        };
        var crops = new FarmPlotUpdateCropStateChart
        {
            CropUpdateState = plot,
            CropSizeCollider = new ColliderDefinition(ColliderType.Box, new Vector3(FieldModels.PlantedWidth, 0, FieldModels.PlantedWidth)),
        };
        return Built(subject, Standing(crops, isInTheWay: isUnderGlass));

        ColliderDefinitionConfig Target(float height) => Box(subject.FootprintSize, isUnderGlass ? GlassHeight : height);
    };

    /// <summary>
    /// Opens the panel with the tools when the player clicks the object. The action is carried out when the player moves a tool over the
    /// object.
    /// </summary>
    private static CropFarmingStateActiveChoice Swept(ColliderDefinitionConfig target, BaseStateChart deed) => new()
    {
        ActiveState = new SwipeableStateChart { SwipedStateChart = deed, ColliderConfig = target },
        InactiveState = Selected(new StartCropFarmingStateChart(), target),
    };
}
