namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key LandingLanterns = NewKey(), MiddleLanterns = NewKey(), FarLanterns = NewKey();
    public static readonly Key ReedChallenge = NewKey(), SandChallenge = NewKey(), DriftwoodChallenge = NewKey();
}

/// <summary>The stage of chapter 4, whose map is <see cref="ReedlightFenMap"/>.</summary>
internal sealed class ReedlightFenSheet : ISheet
{
    public void Write()
    {
        var fen = WildStage("ReedlightFen", Places.ReedlightFen, ReedlightFenMap.Drawing,
                ('A', Placed(Ilo, "Ilo", turn: ToViewer)), ('V', Placed(Waypost, "Diary", hidden: true)), ('W', Waypost), ('i', FenLantern),
                ('x', Placed(Boardwalk, "FirstWalk", turn: 1)), ('y', Placed(Boardwalk, "SecondWalk", turn: 1)),
                ('z', Placed(Boardwalk, "ThirdWalk", turn: 1)),
                ('P', Placed(SunkenChest, "Wreck", step: 0)), ('S', Placed(Weir, "Site", step: 0)),
                ('5', Placed(WoodenChest, "KeyChest")), ('2', Placed(LockedChest, "LockedChest")), ('3', Placed(SilverChest, "HiddenChest")),
                ('4', WoodenChest))
            .Weather(Dusk)
            .Edit(meta => meta.Theme = AssetVariation.Sea);
        Light(LandingLanterns, "FirstWalk", farSide: (29, 11), (8, 15, 1), (13, 16, 2), (18, 14, 1));
        Light(MiddleLanterns, "SecondWalk", farSide: (23, 33), (35, 37, 2), (40, 38, 3), (45, 36, 1), (45, 28, 2));
        Light(FarLanterns, "ThirdWalk", farSide: (32, 57), (8, 56, 3), (11, 61, 1), (16, 62, 2), (21, 60, 3), (20, 52, 2));
        fen.Marker("Shore", 18, 33);
        fen.Marker("Lookout", 60, 64);

        fen.Stars(level: 13, Weir, Landmarks.VillageOven, EndQuestC1S3,
            ("Reeds", Clear(12, ReedBed)),
            ("Marks", Do(3, QuestActionActivateTotems, Waypost)),
            ("Islet", Clear(SilverChest, fen["HiddenChest"])),
            ("Lock", Do(1, QuestActionOpenChests, LockedChest)),
            ("Lights", Solve(FarLanterns, icon: Lantern)));
        fen.Challenges([5 * HardCurrency],
            Challenge(ReedChallenge, 22, 220 * SoftCurrency, ReedBed, LongGrass, TallGrass),
            Challenge(SandChallenge, 14, 40 * Energy, SandSmall, SandLarge),
            Challenge(DriftwoodChallenge, 12, 1 * Coupon, FallenTree, TreeStump));

        void Light(Key puzzle, string boardwalk, (int X, int Y) farSide, params (int X, int Y, int Turns)[] lanterns)
        {
            fen.LanternPuzzle(
                puzzle, fen[boardwalk], [.. lanterns.Select(lantern => (fen.At(FenLantern, lantern.X, lantern.Y), lantern.Turns))]);
            fen.Quest($"Over{boardwalk}", Solve(puzzle)).Hidden().OnEntering(Places.ReedlightFen).By(Ilo)
                .Unveils(fen.Clearing($"beyond {boardwalk}", farSide.X, farSide.Y));
        }
    }
}
