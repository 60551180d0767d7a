namespace Pallmere.Design;

/// <summary>What there is to find in Hazel Gap.</summary>
internal sealed class HazelGapFindsSheet : ISheet
{
    public void Write()
    {
        var gap = StageNamed("HazelGap");
        gap.Put(Placed(WoodenChest, "FirstChest"), 12, 11);
        gap.Put(Placed(GiftBox, "Gift"), 17, 2);
        gap.Put(Placed(LockedChest, "LockedChest"), 9, 3);
        gap.Put(Placed(SilverChest, "HiddenChest"), 36, 2);
        gap.Put(Placed(SunkenChest, "SunkenChest", step: 0), 1, 0);
        gap.Put(Placed(AE_fox, "Fox"), 33, 7);
        gap.Put(Placed(DenseRock, "DenseRock"), 28, 0);
        gap.Put(Placed(DynamitePremiumSmall, "PowderKeg"), 33, 1);
        gap.Put(Placed(BellTower, "BellTower"), 5, 9);
        LootBoost(BellBoost, at: BellTower, percent: 50, minutes: 10, 1 * Broth, [StageC1S1], [WoodLogs, Stones, Roots]);

        gap.Put(Placed(FenLantern, "Lantern1"), 16, 10);
        gap.Put(Placed(FenLantern, "Lantern2"), 16, 6);
        gap.Put(Placed(Boardwalk, "Boardwalk"), 20, 6);
        gap.LanternPuzzle("FirstLights", "Boardwalk", ("Lantern1", 1), ("Lantern2", 2));
    }
}
