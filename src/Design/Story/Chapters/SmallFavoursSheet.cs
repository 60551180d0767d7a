/*
 * Declares a side quest that follows Bread at home, and quests around the departure to Hazel Gap
 * that build on MendWindmill.
 */
namespace Pallmere.Design;

/// <summary>A favour for the baker, and the first steps beyond the farm.</summary>
internal sealed class SmallFavoursSheet : ISheet
{
    public void Write()
    {
        var (home, gap) = (StageNamed("Home"), StageNamed("HazelGap"));

        // EitherGoal joins the first two goals by position, so twigs and logs must stay in front.
        // Two twigs and three grass are enough, for example, and only the grass can be skipped for
        // diamonds.
        home.Quest("Kindling", Pay(2, DryTwigs), Pay(2, WoodLogs), Collect(3, Grass, isSkippable: true)).EitherGoal().After(home["Bread"])
            .By(Odile).Pays(level: 4).Gives(10 * Energy).Talk([Odile, Clerk, Odile], [Odile]);

        home.Quest("SetOut", Do(1, QuestActionSwitchStage, stage: StageC1S1, icon: Waypost)).After(home["MendWindmill"])
            .By(Wilma).Pays(level: 5).Talk([Wilma], []);
        var threshold = gap.Quest("Threshold", Clear(LongGrass, gap["FirstObstacle"])).After(home["MendWindmill"]).OnEntering(StageC1S1)
            .GuidesTo(gap["FirstObstacle"])
            .By(Anton).Pays(level: 5).Talk([Anton, Clerk, Anton], []);
        // Any one discovered tree of this type on the stage counts.
        gap.Quest("Beyond", Discover(1, AshTreeSmall)).After(threshold)
            .By(Anton).Pays(level: 5).Talk([Anton], [Anton, Clerk]);
    }
}
