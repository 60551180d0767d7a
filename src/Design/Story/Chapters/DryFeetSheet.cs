using static Modules.ZoneSimulation.Config.Quests.QuestLifecycleEvent;
using static Pallmere.Design.Chains;

namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key WeirTasks = NewKey(), LoftTasks = NewKey(), DoorFound = NewKey();
}

/// <summary>
/// Chapter 4. Ilo uses the oven door as a sluice that keeps the ducks' nests dry, so the clerk lights the lanterns in the fen and builds a
/// weir.
/// </summary>
internal sealed class DryFeetSheet : ISheet
{
    public void Write()
    {
        var home = StageNamed("Home");
        var fen = StageNamed("ReedlightFen");
        CutScene(DoorFound, Places.ReedlightFen);

        var journey = home.Journey("Dusk", Places.ReedlightFen).After(home["MendOven"])
            .Pays(level: 13).Talk([Wilma, Wilma], []);
        var loom = home.Quest("Loom", Build(1, Loom), Collect(1, Yarn)).After(journey)
            .By(Bea).Pays(level: 13).Talk([Bea, Clerk, Bea], []);
        var glass = home.Quest("Glass", Build(1, GlassBlower), Collect(1, Glass)).After(loom).AtLevel(13)
            .By(Ilo).Pays(level: 14).Talk([Ilo], [Ilo]);
        // Screws may be left over from the windmill, but Ferris bids welcome before he shows his loft.
        var lantern = home.Quest("Lantern", Collect(1, Lantern)).After(glass).AtLevel(14).Unlocks(home["SailLoft"])
            .By(Wilma).Pays(level: 15).Talk([Wilma], [Wilma]);

        var first = fen.Quest("FirstLight", Solve(LandingLanterns, icon: Lantern)).After(home["MendOven"]).OnEntering(Places.ReedlightFen)
            .Unveils(fen["Diary"])
            .By(Ilo).Pays(level: 13).Talk([Ilo, Ilo], [Ilo]);
        var waypost = fen.Quest("Waypost", Do(1, QuestActionActivateTotems, Waypost, at: fen["Diary"])).After(first)
            .GuidesTo(fen["Diary"])
            .By(Ilo).Pays(level: 13).Talk([Ilo], [Clerk, Ilo]);
        var second = fen.Quest("SecondLight", Clear(8, ReedBed), Solve(MiddleLanterns, icon: Lantern)).After(waypost)
            .By(Ilo).Pays(level: 14).Talk([Ilo], []);
        var salvage = fen.Quest("Salvage", Clear(5, SandLarge, SandSmall), Repair(SunkenChest, fen["Wreck"]))
            .After(second)
            .Moves(fen["Ilo"], fen["Shore"])
            .By(Ilo).Pays(level: 14).Gives(6 * LP_PlumTree_Fragments).Talk([Ilo], [Clerk, Ilo]);
        var sluice = fen.Quest("Sluice", Solve(FarLanterns, icon: Lantern), Discover(Weir, fen["Site"], icon: BorrowedDoor)).After(salvage)
            .Unlocks(fen["Site"]).Cinematics(goalsMet: DoorFound).Moves(fen["Ilo"], fen["Lookout"], when: QuestGoalComplete)
            .By(Ilo).Pays(level: 15).Talk([], [Ilo, Ilo, Clerk, Ilo]);
        fen.Quest("Weir", Repair(Weir, fen["Site"])).After(sluice).GuidesTo(fen["Site"])
            .By(Ilo).Pays(level: 15).Gives(1 * Screws).Talk([Clerk], [Ilo, Ilo]);
        Tasks(WeirTasks, after: sluice,
            TaskOf([Lights[5], Crockery[5]], 1 * LampOil), TaskOf([Tools[6], Flowers[3]], 1 * LampOil),
            TaskOf([Crockery[6], Lights[4]], 2 * LampOil));

        // The last screws are the reward for the weir. The player can work on the loft in the meantime, but can't finish it before the
        // weir.
        var open = home.OpenLandmark("OpenLoft", Landmarks.SailLoft, Screws, level: 14, lantern)
            .By(Ferris).Pays(level: 16).Talk([Ferris, Clerk, Ferris], [Ferris]);
        home.MendLandmark("MendLoft", Landmarks.SailLoft, Places.BellwetherTop, after: open)
            .By(Ferris).Pays(level: 16).Gives(15 * HardCurrency).Talk([Ferris], [Wilma, Wilma]);
        Tasks(LoftTasks, after: open,
            TaskOf([Needlework[4], Tools[5]], 1 * Screws), TaskOf([Needlework[5], Crockery[5]], 2 * Screws),
            TaskOf([Needlework[6], Flowers[3]], 2 * Screws), TaskOf([Tools[6], Needlework[5]], 2 * Screws));
    }
}
