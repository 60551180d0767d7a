namespace Pallmere.Pipeline;

/// <summary>Settings for what is placed in a rift.</summary>
public sealed class StageWorldObjectGenerationSettings : ConfiguredAsset
{
    public Key RiftTheme;
    public StageGenerationWeightedOption[] FenceOptions = [];
    public StageGenerationWeightedOption[] NonFenceOptions = [];
    public StageGenerationWeightedOption[] TreasureOptions = [];
    public StageGenerationOption SmallRiftEnergyOption;
    public StageGenerationOption MediumRiftEnergyOption;
    public StageGenerationOption LargeRiftEnergyOption;
    public StageGenerationWeightedOption[] LockedChestOptions = [];
    public StageGenerationOption LockedChestKeyOption;
    public StageGenerationTreasurePocketOption[] TreasurePocketOptions = [];

    /// <summary>Objects that must be placed. The record doesn't contain them, because a rift takes them from its missions.</summary>
    public StageGenerationRequiredWorldObject[] RequiredWorldObjects = [];

    public record struct StageGenerationOption(Key ZoneType, int Spacing);

    public record struct StageGenerationWeightedOption(Key ZoneType, int Weight, int Spacing, int UpperEdge);

    public record struct StageGenerationTreasurePocketOption(StageGenerationOption[] PockedObjects, int Weight);
}
