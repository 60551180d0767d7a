namespace Pallmere.Design;

/// <summary>The stages to which the player can travel, by the names that players see. Larkfield is the farm.</summary>
public static class Places
{
    public static readonly EntityId HazelGap = StageC1S1;
    public static readonly EntityId Chalkstep = StageC1S2;
    public static readonly EntityId ReedlightFen = StageC1S3;
    public static readonly EntityId BellwetherTop = StageC1S4;
}
