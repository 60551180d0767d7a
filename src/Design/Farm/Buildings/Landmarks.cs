namespace Pallmere.Design;

/// <summary>The farm's great ruins, by the names that players read: their keys are older than the story.</summary>
public static class Landmarks
{
    public const Key Windmill = PGB_Feedmill;
    public const Key Waterwheel = PGB_SawMill;
    public const Key VillageOven = PGB_Bakery;
    public const Key SailLoft = PGB_Tailor;
}
