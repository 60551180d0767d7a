using static Modules.ZoneSimulation.Config.Quests.QuestLifecycleEvent;

namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key FeastTable = NewKey(), FeastScene = NewKey(), LastScene = NewKey();
}

/// <summary>
/// The long table and its guests, who arrive when the food is ready and stay. They stand on the lane, where the player can't build
/// anything.
/// </summary>
internal sealed class FeastSheet : ISheet
{
    public void Write()
    {
        Thing(FeastTable, ZoneArchetype.Scenery, size: (2, 8)).Height(2.6f);
        CutScene(FeastScene, HomeStage);
        CutScene(LastScene, HomeStage, isSkippable: false);

        var home = StageNamed("Home");
        var guests = home.Quest("Guests").Hidden().AfterGoalsOf(home["Table"]).By(Wilma)
            .Unveils(home.Put(Placed(FeastTable, "FeastTable", hidden: true), 46, 60));
        foreach (var (seat, guest) in Villagers.Where(villager => villager != Wilma).Index())
        {
            guests.Unveils(home.Put(Placed(guest, $"Guest {seat}", turn: ToViewer, hidden: true), seat % 2 == 0 ? 45 : 48, 57 + seat));
            // The ferryman doesn't stay, because he already stands on his ferry.
            if (guest == Ferris)
                home.Quest("FerrymanAboard").Hidden().After(home["Feast"]).By(Wilma).Moves(home[$"Guest {seat}"], when: QuestComplete);
        }

        (string Stage, string Host)[] hosts =
            [("HazelGap", "Anton"), ("Chalkstep", "Nesta"), ("ReedlightFen", "Ilo"), ("BellwetherTop", "Bea")];
        foreach (var (name, host) in hosts)
        {
            var stage = StageNamed(name);
            // These quests are separate from that of the guests, so that they also begin in games in which the guests have already arrived.
            stage.Quest("HostAway").Hidden().After(guests).By(Wilma).Moves(stage[host], when: QuestComplete);
        }
    }
}
