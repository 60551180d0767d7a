namespace Pallmere.Pipeline;

/// <summary>Settings for how the land is divided into areas, and for the fences of obstacles between them.</summary>
public sealed class UnveilGenerationSettings : ConfiguredAsset
{
    public Key RiftTheme;
    public int UnveilSeedSpacing;
    public int MainPathSegmentWidth;
    public int MainPathWidth;
    public int FenceWidth;
    public float MinFenceLength;
    public float MaxFenceLength;
    public int FencePushSteps;
    public bool FloodUnveilFenceConnections;
    public bool FloodUnveilCombineSmallFences;
}
