/*
 * Declares two strands that both start after MendWaterwheel: errands at home that end with the
 * sheep, and the work on the cliffs that ends with the channel. Only the sheep are a prerequisite
 * of OpenOven. The cliffs affect the oven through the mortar that Channel gives, so rewards and
 * tasks have to be balanced together.
 */
using static Modules.ZoneSimulation.Config.Quests.QuestLifecycleEvent;
using static Pallmere.Design.Chains;

namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key QuarryTasks = NewKey(), ChannelTasks = NewKey(), OvenTasks = NewKey(), WheelFound = NewKey();
}

/// <summary>Chapter 3. The waterwheel lifts water to Nesta's garden on the cliff, so the clerk blasts a channel through the rock.</summary>
internal sealed class UphillSheet : ISheet
{
    public void Write()
    {
        var home = StageNamed("Home");
        var cliffs = StageNamed("Chalkstep");
        CutScene(WheelFound, Places.Chalkstep);

        var journey = home.Journey("Climb", Places.Chalkstep).After(home["MendWaterwheel"])
            .Pays(level: 9).Talk([Wilma], []);
        var mason = home.Quest("Mason", Build(1, Mason), Collect(1, Bricks)).After(journey).AtLevel(9)
            .By(Nesta).Pays(level: 9).Talk([Nesta], [Nesta]);
        var sugar = home.Quest("Sugar", Collect(4, Sugarcane), Collect(1, Sugar)).After(mason).AtLevel(10)
            .By(Odile).Pays(level: 10).Talk([Odile, Odile], [Wilma]);
        // The channel can bring mortar earlier, but Odile speaks of her oven before it can be opened.
        var sheep = home.Quest("Sheep", Build(1, Sheep), Collect(1, Wool)).After(sugar).AtLevel(11).Unlocks(home["VillageOven"])
            .By(Bea).Pays(level: 11).Talk([Bea, Clerk, Bea], []);

        // Any mix of the three types counts, for example two small, two medium and one large
        // stone. The first type supplies the picture of the goal.
        var scree = cliffs.Quest("Scree", Clear(5, StoneSmall, StoneMedium002, StoneLarge)).After(home["MendWaterwheel"])
            .OnEntering(Places.Chalkstep)
            .By(Nesta).Pays(level: 9).Gives(2 * DynamiteRegular).Talk([Nesta, Clerk, Nesta], [Nesta]);
        // Do counts from the start of the quest, so dynamite used earlier doesn't help. Scree
        // gives two sticks just before, which covers the one needed here.
        var blast = cliffs.Quest("Blast", Do(1, QuestActionUseDynamite, DynamiteRegular)).After(scree).GuidesTo(cliffs["FirstRock"])
            .By(Nesta).Pays(level: 9).Talk([Nesta], [Nesta, Clerk]);
        Tasks(QuarryTasks, after: blast,
            TaskOf([Lights[4], Tools[4]], 1 * DynamiteRegular), TaskOf([Lights[5], Crockery[4]], 2 * DynamiteRegular));
        var stubborn = cliffs.Quest("Stubborn", Clear(GreatRock, cliffs["OldStubborn"])).After(blast).GuidesTo(cliffs["OldStubborn"])
            .Moves(cliffs["Nesta"], cliffs["Quarry"], when: QuestGoalComplete)
            .By(Nesta).Pays(level: 10).Talk([Nesta, Nesta], [Nesta]);
        // Cleared objects count even if they were cleared earlier. The five stones from Scree have
        // the same types, so at most five more are needed for the ten.
        var clay = cliffs.Quest("Clay", Clear(4, ClayMedium001, ClaySmall), Clear(10, StoneMedium002, StoneLarge, StoneSmall)).After(stubborn)
            .By(Nesta).Pays(level: 10).Gives(1 * DynamiteRegular).Talk([Clerk, Nesta], [Clerk, Nesta]);
        // Both goals must be met before the cinematic plays and Nesta moves to the lookout. The
        // empty list of speakers means that the quest has no dialog at its start.
        var garden = cliffs.Quest("Garden", Clear(4, DenseRock), Discover(Channel, cliffs["Site"], icon: BorrowedWheel))
            .After(clay)
            .Unlocks(cliffs["Site"])
            .Cinematics(goalsMet: WheelFound)
            .Moves(cliffs["Nesta"], cliffs["Lookout"], when: QuestGoalComplete)
            .By(Nesta).Pays(level: 11).Talk([], [Nesta, Nesta, Clerk]);
        // The site must have been unlocked by Garden. Nothing below waits for this quest, so its
        // draft isn't kept.
        cliffs.Quest("Channel", Repair(Channel, cliffs["Site"])).After(garden).GuidesTo(cliffs["Site"])
            .By(Nesta).Pays(level: 11).Gives(1 * Mortar).Talk([Clerk, Nesta], [Nesta, Nesta, Nesta]);
        Tasks(ChannelTasks, after: garden, TaskOf([Tools[6]], 2 * Twine), TaskOf([Crockery[5], Lights[5]], 2 * Twine));

        // The last mortar is the reward for the channel. The player can work on the oven in the meantime, but can't finish it before the
        // channel.
        var open = home.OpenLandmark("OpenOven", Landmarks.VillageOven, Mortar, level: 10, sheep)
            .By(Odile).Pays(level: 12).Talk([Odile, Odile], [Odile]);
        home.MendLandmark("MendOven", Landmarks.VillageOven, Places.ReedlightFen, after: open)
            .By(Odile).Pays(level: 12).Gives(15 * HardCurrency).Talk([Odile], [Odile, Wilma, Wilma]);
        // The tasks list 1 + 2 + 2 + 2 = 7 mortar, and the channel adds 1, which makes 8. A change
        // to either amount shifts the point at which the oven can be finished.
        Tasks(OvenTasks, after: open,
            TaskOf([Flowers[2], Tools[5]], 1 * Mortar), TaskOf([Crockery[6]], 2 * Mortar),
            TaskOf([Flowers[3], Lights[5], Tools[4]], 2 * Mortar), TaskOf([Tools[6], Crockery[4]], 2 * Mortar));
    }
}
