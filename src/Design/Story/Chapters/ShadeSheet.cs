/*
 * Declares two strands of quests that both start after MendWindmill. The one at home runs from the
 * journey to the dairy, the one in Hazel Gap from the first obstacle to the pergola. They meet in
 * OpenWaterwheel, which takes the last draft of each strand, and MendWaterwheel then leads to the
 * next chapter.
 */
using static Modules.ZoneSimulation.Config.Quests.QuestLifecycleEvent;
using static Pallmere.Design.Chains;

namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key PergolaTasks = NewKey(), WaterwheelTasks = NewKey(), SailsFound = NewKey();
}

/// <summary>Chapter 2. The sails give shade to Anton's secret hazel nursery, so the clerk builds him a pergola.</summary>
internal sealed class ShadeSheet : ISheet
{
    public void Write()
    {
        var home = StageNamed("Home");
        var gap = StageNamed("HazelGap");
        // This only declares the cinematic for its stage, and the player may skip it. It plays
        // through the quest Nursery, which names the same key.
        CutScene(SailsFound, Places.HazelGap);

        var journey = home.Journey("SetOut", Places.HazelGap).After(home["MendWindmill"])
            .Pays(level: 5).Talk([Wilma, Clerk], []);
        var corn = home.Quest("Corn", Collect(6, Corn)).After(journey).AtLevel(5)
            .By(Jory).Pays(level: 5).Talk([Jory, Clerk, Jory], []);
        var cow = home.Quest("Cow", Build(1, Cow), Collect(1, Milk)).After(corn).AtLevel(6)
            .By(Jory).Pays(level: 6).Talk([Jory], [Jory]);
        var dairy = home.Quest("Dairy", Build(1, Dairy), Collect(1, Cream)).After(cow)
            .By(Jory).Pays(level: 7).Talk([Jory], [Jory]);

        // The quest waits for MendWindmill and for the arrival in Hazel Gap, but not for the
        // journey, so an unclaimed reward there doesn't hold it up. Its goal names one placed
        // object, so the amount is 1 and other long grass doesn't count.
        var threshold = gap.Quest("Threshold", Clear(LongGrass, gap["FirstObstacle"])).After(home["MendWindmill"]).OnEntering(Places.HazelGap)
            .GuidesTo(gap["FirstObstacle"])
            .By(Anton).Pays(level: 5).Talk([Anton, Clerk, Anton], []);
        var keepsake = gap.Quest("Keepsake", Clear(WoodenChest, gap["FirstChest"])).After(threshold).GuidesTo(gap["FirstChest"])
            .By(Anton).Pays(level: 5).Talk([Anton], [Clerk, Anton]);
        var bridge = gap.Quest("Footbridge", Repair(FootbridgeSite, gap["BrookBridge"])).After(keepsake).GuidesTo(gap["BrookBridge"])
            .By(Anton).Pays(level: 6).Talk([Anton, Clerk], [Anton, Anton]);
        // Anton walks to the glade when the quest starts, which is the default moment for Moves.
        var fox = gap.Quest("Fox", Encounter(1, AE_fox)).After(bridge).GuidesTo(gap["Doorkeeper"]).Moves(gap["Anton"], gap["Glade"])
            .By(Anton).Pays(level: 6).Talk([Anton, Clerk, Anton], [Anton]);
        // The icon replaces the picture of the pergola in the goal. Anton moves once the site is
        // discovered, and so before the reward is claimed.
        var nursery = gap.Quest("Nursery", Discover(Pergola, gap["Site"], icon: BorrowedSails)).After(fox)
            .Unlocks(gap["Site"]).Cinematics(goalsMet: SailsFound)
            .GuidesTo(gap["Site"]).Moves(gap["Anton"], gap["Lookout"], when: QuestGoalComplete)
            .By(Anton).Pays(level: 6).Talk([Anton], [Clerk, Anton, Anton]);
        var pergola = gap.Quest("Pergola", Repair(Pergola, gap["Site"])).After(nursery).GuidesTo(gap["Site"])
            .By(Anton).Pays(level: 7).Talk([Clerk, Anton], [Anton, Anton]);
        Tasks(PergolaTasks, after: nursery, TaskOf([Tools[4], Lights[3]], 2 * Twine), TaskOf([Tools[5]], 2 * Twine));

        // Both strands must be finished here, so neither the pergola nor the dairy alone is
        // enough.
        var open = home.OpenLandmark("OpenWaterwheel", Landmarks.Waterwheel, Glue, level: 6, pergola, dairy)
            .By(Anton).Pays(level: 7).Talk([Wilma, Anton], [Anton]);
        home.MendLandmark("MendWaterwheel", Landmarks.Waterwheel, Places.Chalkstep, after: open)
            .By(Anton).Pays(level: 8).Gives(15 * HardCurrency).Talk([Anton], [Clerk, Wilma, Wilma]);
        Tasks(WaterwheelTasks, after: open,
            TaskOf([Crockery[3], Tools[4]], 2 * Glue), TaskOf([Crockery[4], Lights[4]], 2 * Glue),
            TaskOf([Crockery[5], Tools[3]], 2 * Glue), TaskOf([Tools[5], Crockery[4]], 2 * Glue));
    }
}
