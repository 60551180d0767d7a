namespace Pallmere.Design;

/// <summary>The large ruins on the farm, by the names that players see. Their keys are older than the story and have other names.</summary>
public static class Landmarks
{
    public const Key Windmill = PGB_Feedmill;
    public const Key Waterwheel = PGB_SawMill;
    public const Key VillageOven = PGB_Bakery;
    public const Key SailLoft = PGB_Tailor;
}
