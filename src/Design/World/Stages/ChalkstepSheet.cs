namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key StoneChallenge = NewKey(), ClayChallenge = NewKey(), BlastChallenge = NewKey();
}

/// <summary>The stage of chapter 3, whose map is <see cref="ChalkstepMap"/>.</summary>
internal sealed class ChalkstepSheet : ISheet
{
    public void Write()
    {
        var cliffs = WildStage("Chalkstep", Places.Chalkstep, ChalkstepMap.Drawing,
                ('A', Placed(Nesta, "Nesta", turn: ToViewer)), ('1', Placed(DenseRock, "FirstRock")), ('B', Placed(GreatRock, "OldStubborn")),
                ('I', GiftBox), ('Y', DynamitePremiumSmall), ('K', DenseRock), ('S', Placed(Channel, "Site", step: 0)),
                ('3', WoodenChest), ('5', WoodenChest), ('2', Placed(SilverChest, "HiddenChest")), ('4', SilverChest))
            .Weather(Noon)
            .Edit(meta => meta.Theme = AssetVariation.Desert);
        cliffs.Marker("Quarry", 63, 21);
        cliffs.Marker("Lookout", 58, 62);

        cliffs.Stars(level: 9, Channel, Landmarks.Waterwheel, EndQuestC1S2,
            ("Rocks", Clear(12, StoneSmall, StoneMedium002, StoneLarge)),
            ("Bangs", Do(3, QuestActionUseDynamite, DynamiteRegular)),
            ("Crags", Clear(GreatRock, cliffs["OldStubborn"])),
            ("Ledge", Clear(SilverChest, cliffs["HiddenChest"])),
            ("Gift", Clear(1, GiftBox)));
        cliffs.Challenges([5 * HardCurrency],
            Challenge(StoneChallenge, 24, 150 * SoftCurrency, StoneSmall, StoneMedium002, StoneLarge),
            Challenge(ClayChallenge, 14, 30 * Energy, ClaySmall, ClayMedium001, SandSmall, SandLarge),
            Challenge(BlastChallenge, 6, 2 * DynamiteRegular, DenseRock));
    }
}
