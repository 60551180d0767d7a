namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key SnowChallenge = NewKey(), PineChallenge = NewKey(), RootChallenge = NewKey();
}

/// <summary>The stage of chapter 5, whose map is <see cref="BellwetherTopMap"/>.</summary>
internal sealed class BellwetherTopSheet : ISheet
{
    public void Write()
    {
        var top = WildStage("BellwetherTop", Places.BellwetherTop, BellwetherTopMap.Drawing,
                ('A', Placed(Bea, "Bea", turn: ToViewer)), ('O', Placed(CampStove, "Stove")), ('T', Placed(BellTower, "Tower")),
                ('|', Placed(BeckBridge, "BeckBridge", step: 0)), ('S', Placed(Fold, "Site", step: 0)),
                ('I', GiftBox), ('u', RootPatch), ('U', Snowdrift),
                ('2', WoodenChest), ('5', WoodenChest), ('3', SilverChest), ('4', Placed(SilverChest, "HiddenChest")))
            .Weather(Frost)
            .Edit(meta => meta.Theme = AssetVariation.Snowy);
        LootBoost(BellBoost, at: BellTower, percent: 50, minutes: 10, 1 * HayBale, [Places.BellwetherTop], [WoodLogs, Stones, Roots]);
        top.Marker("Bank", 51, 43);
        top.Marker("Lookout", 73, 84);

        top.Stars(level: 17, Fold, Landmarks.SailLoft, EndQuestC1S4, finalRewards: [15 * HardCurrency, 2 * DynamiteRegular],
            ("Drifts", Clear(9, Snowdrift)),
            ("Pot", Collect(12, Broth)),
            ("Ring", Do(1, QuestActionActivateStageResourceLootBoost, BellBoost, icon: BellTower)),
            ("Beck", Repair(BeckBridge, top["BeckBridge"])),
            ("Hollow", Clear(SilverChest, top["HiddenChest"])));
        top.Challenges([5 * HardCurrency],
            Challenge(SnowChallenge, 12, 300 * SoftCurrency, Snowdrift),
            Challenge(PineChallenge, 32, 50 * Energy, PineTreeSmall, PineTreeLarge),
            Challenge(RootChallenge, 30, 3 * Hourglass, RootPatch));
    }
}
