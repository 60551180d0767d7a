/*
 * Declares the quests of the Home stage from the ledger to the mended windmill. Write keeps the
 * drafts in locals and hands each to the After call of the next quest, so a single chain runs from
 * Ledger to OpenWindmill. There it splits into the sawmill and bakery quests, the mending of the
 * windmill and a set of tasks. Other chapters refer to Bread and MendWindmill by name, so a new
 * name must be changed there too.
 */
using static Modules.ZoneSimulation.Config.Quests.QuestLifecycleEvent;
using static Pallmere.Design.Chains;

namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key WindmillTasks = NewKey();
}

/// <summary>Chapter 1. The clerk clears the yard, opens the ledger and repairs a windmill that turns out to have no sails.</summary>
internal sealed class OverdueSheet : ISheet
{
    public void Write()
    {
        var home = StageNamed("Home");

        // Each quest gives enough experience for the level that the next quest needs. The ledger gives so little that the second level
        // comes after the bushes. Otherwise the screen of the level would hide how the fog disappears for the first time.
        var ledger = home.Quest("Ledger", Do(1, QuestActionChangePlayerName, icon: Clerk))
            .By(Wilma).Gives(10 * SoftCurrency, 1 * CharacterXp).Talk([], [Wilma, Wilma]).Cinematics(ArrivalScene, goalsMet: LedgerLesson);
        // Have counts wheat that the player already owns and doesn't take it. Collect would only
        // count wheat gained after the quest starts.
        var harvest = home.Quest("Harvest", Have(6, Wheat)).After(ledger)
            .By(Wilma).Pays(level: 1).Talk([Wilma, Clerk, Wilma], []).Cinematics(HarvestLesson);
        var sow = home.Quest("Sow", Do(3, QuestActionProductionStarted, Wheat)).After(harvest)
            .By(Wilma).Pays(level: 1).Talk([Wilma], []).Cinematics(SowLesson);
        // The area is unveiled as soon as both bushes are cleared, before the player claims the
        // reward, because the trigger replaces the default QuestComplete. A quest with this
        // trigger can't have a skippable goal, or the check of the design throws.
        var bushes = home.Quest("Bushes", Clear(2, CommonBushMedium001)).After(sow).Unveils(home.Area('b'), QuestGoalComplete)
            .By(Wilma).Pays(level: 1).Talk([Wilma, Wilma], [Clerk, Wilma]).Cinematics(BushesLesson);

        var mill = home.Quest("FeedMill", Build(1, FeedMill)).After(bushes)
            .By(Wilma).Pays(level: 2).Talk([Wilma, Clerk, Wilma], []).Cinematics(FeedMillLesson);
        var hens = home.Quest("Hens", Collect(1, ChickenFeed), Do(1, QuestActionFeedAnimal, Chicken), Have(3, Eggs)).After(mill)
            .By(Wilma).Pays(level: 2).Talk([Wilma, Wilma], []).Cinematics(HensLesson);
        var order = home.Quest("Order", Do(1, QuestActionCompleteOrder, icon: Orderboard)).After(hens).GuidesTo(home["Orderboard"])
            .By(Odile).Pays(level: 2).Talk([Odile, Odile, Wilma], [Odile, Wilma]).Cinematics(OrderLesson);
        var workbench =
            home.Quest("Workbench", Do(1, QuestActionMergeItem, icon: Tools[1]), Do(1, QuestActionCompleteMergeOrder, icon: Tools[2]))
            .After(order).Unlocks(home["Windmill"])
            .By(Wilma).Pays(level: 2).Gives(1 * Screws).Talk([Wilma, Wilma], [Wilma]).Cinematics(WorkbenchLesson);
        // Workbench has to come first, since it unlocks the windmill that this goal waits for.
        // Area c keeps the default trigger and only appears when the quest is complete.
        var windmill = home.Quest("OpenWindmill", Do(1, QuestActionProgressionBuildingUnlocked, Landmarks.Windmill)).After(workbench)
            .Unveils(home.Area('c')).GuidesTo(home["Windmill"])
            .By(Wilma).Pays(level: 2).Talk([Wilma, Clerk, Wilma], [Wilma, Wilma, Wilma]).Cinematics(WindmillLesson);

        var sawmill = home.Quest("RepairSawmill", Repair(Sawmill, home["Sawmill"]), Collect(1, Plank)).After(windmill).AtLevel(3)
            .GuidesTo(home["Sawmill"])
            .By(Anton).Pays(level: 3).Talk([Anton, Wilma, Anton], [Anton, Clerk, Anton]);
        home.Quest("Bread", Build(1, Bakery), Collect(1, Bread)).After(sawmill).AtLevel(4)
            .By(Odile).Pays(level: 4).Talk([Odile, Clerk, Odile], [Odile, Odile]);

        home.MendLandmark("MendWindmill", Landmarks.Windmill, Places.HazelGap, after: windmill)
            .By(Wilma).Pays(level: 4).Gives(15 * HardCurrency).Talk([Wilma], [Clerk, Wilma, Wilma, Anton]);
        // The four tasks list 2 screws each, which makes 8, and Workbench gives 1 more, so 9 are
        // available by then.
        Tasks(WindmillTasks, after: windmill,
            TaskOf([Tools[3]], 2 * Screws), TaskOf([Tools[3], Lights[2]], 2 * Screws), TaskOf([Tools[4]], 2 * Screws),
            TaskOf([Tools[3], Lights[3]], 2 * Screws));
    }
}
