/*
 * Builds the chapter as two branches that both wait for MendLoft from the previous chapter. On
 * Home the quests lead from Snow to Pie, and on BellwetherTop from Camp to Fold. Rounds joins the
 * branches, and Table and Feast follow it. FeastSheet looks up Table and Feast by name to bring in
 * and move its guests, so a new name here must be changed there too.
 */
using static Modules.ZoneSimulation.Config.Quests.QuestLifecycleEvent;
using static Pallmere.Design.Chains;

namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key BeckTasks = NewKey(), FoldTasks = NewKey(), GreatSailFound = NewKey(), BellTowerFound = NewKey();
}

/// <summary>
/// Chapter 5. Bea uses the ferry's sail as a tent for her lambs, so the clerk builds a fold. At the feast, everything is lent out again.
/// </summary>
internal sealed class GreatSailSheet : ISheet
{
    public void Write()
    {
        var home = StageNamed("Home");
        var top = StageNamed("BellwetherTop");
        CutScene(GreatSailFound, Places.BellwetherTop);
        CutScene(BellTowerFound, Places.BellwetherTop);

        var journey = home.Journey("Snow", Places.BellwetherTop).After(home["MendLoft"])
            .Pays(level: 17).Talk([Wilma, Wilma], []);
        var pigs = home.Quest("Pigs", Build(1, Pig), Collect(1, Truffles)).After(journey).AtLevel(17)
            .By(Odile).Pays(level: 17).Talk([Odile, Clerk, Odile], []);
        var pumpkin = home.Quest("Pumpkin", Build(1, GreenHouse), Collect(2, Pumpkin)).After(pigs).AtLevel(18)
            .By(Ilo).Pays(level: 18).Talk([Ilo, Ilo], []);
        var pie = home.Quest("Pie", Collect(1, Pie)).After(pumpkin)
            .By(Odile).Pays(level: 19).Talk([], [Odile, Odile]);

        // MendLoft also unlocks this stage through its hidden quest MendLoftStage. Camp needs only
        // the arrival there, not that Snow has been handed in.
        var camp = top.Quest("Camp", Clear(4, RootPatch), Clear(6, PineTreeSmall)).After(home["MendLoft"]).OnEntering(Places.BellwetherTop)
            .By(Bea).Pays(level: 17).Talk([Bea, Clerk, Bea], []);
        var broth = top.Quest("Broth", Have(2, Broth)).After(camp).AtLevel(17).GuidesTo(top["Stove"])
            .By(Bea).Pays(level: 17).Talk([Bea], [Clerk]);
        // Bell unlocks the bridge that the next quest repairs, as Tent later unlocks the site for
        // Fold, so neither pair can be reordered.
        var bell = top.Quest("Bell", Clear(6, Snowdrift), Discover(BellTower, top["Tower"])).After(broth).Unlocks(top["BeckBridge"])
            .By(Bea).Pays(level: 18).Talk([Bea], [Bea]);
        var bridge = top.Quest("Bridge", Repair(BeckBridge, top["BeckBridge"])).After(bell).GuidesTo(top["BeckBridge"])
            .Moves(top["Bea"], top["Bank"])
            .By(Bea).Pays(level: 18).Talk([Bea, Clerk], [Bea]);
        Tasks(BeckTasks, after: bell, TaskOf([Needlework[6], Tools[5]], 2 * Twine), TaskOf([Crockery[6], Lights[5]], 2 * Twine));
        var tent = top.Quest("Tent", Clear(10, PineTreeLarge), Discover(Fold, top["Site"], icon: BorrowedSail))
            .After(bridge)
            .Unlocks(top["Site"])
            .By(Bea).Pays(level: 19).Talk([], [Bea, Bea, Clerk]);
        // These quests are separate, because the player may see the tower and the sail long before the other goals there are complete.
        top.Quest("TowerSeen", Discover(BellTower, top["Tower"])).Hidden().After(broth).By(Bea).Cinematics(end: BellTowerFound);
        // Tent has the same discovery as a goal but also wants 10 PineTreeLarge cleared. This
        // hidden twin has the discovery alone, so the scene plays and Bea leaves the bank for the
        // lookout without waiting for the trees.
        top.Quest("TentSeen", Discover(Fold, top["Site"])).Hidden().After(bridge).By(Bea).Cinematics(end: GreatSailFound)
            .Moves(top["Bea"], top["Lookout"], when: QuestComplete);
        var fold = top.Quest("Fold", Repair(Fold, top["Site"])).After(tent).GuidesTo(top["Site"])
            .By(Bea).Pays(level: 19).Talk([Clerk], [Bea, Bea]);
        Tasks(FoldTasks, after: tent,
            TaskOf([Tools[6], Needlework[5]], 2 * Twine), TaskOf([Needlework[6], Lights[5], Flowers[4]], 2 * Twine));

        // Waits for building step 4 of the loft (PaidLevels 3 + 1), one beyond the three that
        // MendLoft asked for. The quest is hidden, and Rounds stays closed until it is done.
        var sail = home.AwaitPiece("SailHome", Landmarks.SailLoft, after: fold);
        var rounds = home.Quest("Rounds",
                Do(1, QuestActionCompleteOrder, icon: Orderboard), Do(6, QuestActionCompleteMergeOrder, icon: Tools[2]))
            .After(sail, pie)
            .By(Wilma).Pays(level: 19).Talk([Clerk, Wilma, Wilma], [Wilma, Wilma, Clerk]);
        // The scene is tied to the moment when the food has been delivered, not to the end of the
        // quest. FeastSheet reveals the table and the guests after the same goals, so the two
        // belong together.
        var table = home.Quest("Table", Pay(4, Bread), Pay(1, Cheese), Pay(1, Pie)).After(rounds).AtLevel(Economy.LastLevel)
            .Cinematics(goalsMet: FeastScene)
            .By(Ferris).Pays(level: 20).Talk([Ferris, Ferris, Wilma], [Jory, Wilma, Wilma]);
        home.Quest("Feast", Pay(4, Plank), Pay(1, Lantern)).After(table).Cinematics(end: LastScene)
            .By(Wilma).Pays(level: 20).Gives(15 * HardCurrency).Talk([Anton, Odile, Nesta, Ilo], [Wilma, Clerk, Wilma]);
    }
}
