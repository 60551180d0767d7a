namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key GrassChallenge = NewKey(), TreeChallenge = NewKey(), BushChallenge = NewKey();
}

/// <summary>The stage of chapter 2, whose map is <see cref="HazelGapMap"/>.</summary>
internal sealed class HazelGapSheet : ISheet
{
    public void Write()
    {
        var gap = WildStage("HazelGap", Places.HazelGap, HazelGapMap.Drawing,
                ('A', Placed(Anton, "Anton", turn: ToViewer)), ('W', Waypost), ('1', Placed(LongGrass, "FirstObstacle")), ('F', Placed(AE_fox, "Doorkeeper")),
                ('|', Placed(FootbridgeSite, "BrookBridge", step: 0)), ('-', Placed(FootbridgeSite, "DellBridge", turn: 1, step: 0)),
                ('S', Placed(Pergola, "Site", step: 0)),
                ('5', Placed(WoodenChest, "FirstChest")), ('2', Placed(SilverChest, "HiddenChest")), ('3', SilverChest), ('4', WoodenChest))
            .Weather(SpringMorning)
            .Edit(meta => meta.Theme = AssetVariation.Forest);
        gap.Marker("Glade", 38, 35);
        gap.Marker("Lookout", 43, 53);

        gap.Stars(level: 5, Pergola, Landmarks.Windmill, EndQuestC1S1,
            ("Trail", Clear(5, LongGrass)),
            ("Brook", Repair(FootbridgeSite, gap["BrookBridge"])),
            ("Clearing", Clear(6, AshTreeSmall)),
            ("Brambles", Clear(SilverChest, gap["HiddenChest"])),
            ("Dell", Repair(FootbridgeSite, gap["DellBridge"])));
        gap.Challenges([5 * HardCurrency],
            Challenge(GrassChallenge, 12, 60 * SoftCurrency, LongGrass, TallGrass),
            Challenge(TreeChallenge, 16, 25 * Energy, AshTreeSmall, AshTreeMedium, AshTreeLarge),
            Challenge(BushChallenge, 10, 2 * Fertilizer, BushSmall, CommonBushMedium001, BushLarge, Bramble));
    }
}
