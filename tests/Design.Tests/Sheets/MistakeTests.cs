/*
 * Exports one deliberate mistake at a time and checks that the export fails with the right
 * message, file and line. The table of cases maps each expected message to the faulty lines and to
 * the place where they stand. The messages are the test data, and the test looks up the rest by
 * them. The helpers at the end build the maps and template quests that some cases need.
 */
using System.Runtime.CompilerServices;

namespace Pallmere.Design.Tests;

/// <summary>This class is a sheet, so that the exported mistakes refer to the lines of its test cases.</summary>
public sealed class MistakeTests : ISheet
{
    /// <summary>
    /// Jam and Pot stay undeclared unless a case declares them, while the test declares Log before
    /// each case.
    /// </summary>
    private static readonly Key Jam = NewKey("TestJam"), Pot = NewKey("TestPot"), Log = NewKey("TestLog");

    /// <summary>
    /// Each case must stay on one line, because the line of the call to Case is compared with the
    /// line of the mistake inside the lambda. The messages are keys, so a repeated one makes the
    /// dictionary throw.
    /// </summary>
    private static readonly Dictionary<string, (Action Lines, int Line)> Cases = new(
    [
        Case("\"TestPot\" is used, but no sheet declares it.", () => Recipe(Jam, at: Pot, seconds: 1)),
        Case("\"TestJam\" is used, but no sheet declares it.", () => Add(UnlockOf(Jam, 2))),
        Case("\"TestLog\" is declared twice.", () => Resource(Log)),
        Case("\"Other\" has the same id as \"Home\".", () => Entity("Other", HomeStage)),
        Case("belongs to a member of an enumeration", () => Entity("Other", new((int)Group.Crops))),
        Case("TestJam (Scenery) has no ZoneFootprintConfig.", () => Declare(Jam, ZoneArchetype.Scenery)),
        Case("Expected type: DialogTypeData", () => StageNamed("Home").Quest("Test").Dialogs(start: Log)),
        Case("\"Home/Nowhere\" is used, but no sheet declares it.", () => _ = StageNamed("Home")["Nowhere"]),
        Case("The stage \"Moon\" is used, but no sheet declares it.", () => StageNamed("Moon").Quest("Test")),
        Case("TestLog at 1,0 overlaps TestLog at 0,0 on Test.", () => Maps.Draw("ll.@")),
        Case("TestLog at 1,0 leaves the map of Test.", () => Maps.Draw("@l")),
        Case("TestLog's cell (2, 0 is positioned in the wrong unveil group.", () => Maps.Draw("@l..", areas: "ab")),
        Case("The letter 'x' at 1,0 isn't in the legend.", () => Maps.Draw("@x")),
        Case("Row 2 of the things has 1 cells, the first has 2.", () => Maps.Draw("@.\n.")),
        Case("The map needs one @ for the start, not 0.", () => Maps.Draw("..")),
        Case("which doesn't divide the map's 3 x 1.", () => Maps.Draw("@..", areas: "ab")),
        Case("none of them may be skippable", () => StageNamed("Home").Quest("Test", Collect(1, Wheat, isSkippable: true)).Hidden()),
        Case("Could not find StageMetaData for id 5", () => StageNamed("Home").Quest("Test").OnEntering(new(5))),
        Case("'ZoneChestEventConfig.EventCurrency' to Wheat", () => Add(new ZoneChestEventConfig { ZoneType = Log, EventCurrency = Wheat })),
        Case("Chop: Invalid Reward Value.", () => Templates("Test", all => Maps.Plan(all, reward: new(Existing(Wheat), 0)))),
        Case("Pole: nothing is generated from a TemplateToolTotemPole", () => Templates("Test", all => Maps.Plan(all, Maps.Pole(all)))),
        Case("Level 99 is too high", () => StageNamed("Home").Quest("Test").AtLevel(99)),
        Case("Level 98 is too high", () => Recipe(Jam, at: Bakery, seconds: 1).Level(98)),
        Case("Trying to add amount 0", () => InNewGame(game => game.ItemLogic.Add(0 * SoftCurrency, HomeStage))),
    ]);

    public static TheoryData<string> Messages => [.. Cases.Keys];

    [Theory, MemberData(nameof(Messages))]
    public void A_bad_line_fails_the_export_and_is_named(string message)
    {
        var mistake = Assert.Throws<DesignException>(() => new ExportedGame(() =>
        {
            Thing(Log, ZoneArchetype.Scenery, size: (2, 1));
            Cases[message].Lines();
        }));

        // Some cases give just a part of the message, so this looks for the text within it.
        Assert.Contains(message, mistake.Message);
        // The file is compared by name, since its folder depends on where the tests were built.
        Assert.Equal(("MistakeTests.cs", Cases[message].Line), (Path.GetFileName(mistake.Place?.File), mistake.Place?.Line));
        // A failed export must not leave its store behind as the current one.
        Assert.Null(AssetStore.Current);
    }

    /// <summary>
    /// The interface serves to mark the type, and the cases run through the lambda instead.
    /// </summary>
    void ISheet.Write() => throw new NotSupportedException();

    /// <summary>
    /// The compiler fills in the line of the caller, so no case should pass it.
    /// </summary>
    private static KeyValuePair<string, (Action, int)> Case(string message, Action lines, [CallerLineNumber] int line = 0) =>
        new(message, (lines, line));
}

file static class Maps
{
    /// <summary>
    /// The legend knows just the letter l, which is why an x on the map is a mistake.
    /// </summary>
    public static void Draw(string things, string areas = "a") =>
        Stage("Test", default, Exploration, open: "", things, areas, ('l', NewKey("TestLog")));

    /// <summary>
    /// Puts a hidden quest with the given reward into the one area of a Home stage. The quest is
    /// added first, because the area holds what Add returns for it.
    /// </summary>
    public static void Plan(TemplateToolMseDataContainer all, TemplateToolZoneInt reward)
    {
        var quest = all.Add(
            new TemplateToolQuest { Name = "Chop", Rewards = [reward] }, new TemplateToolQuest.TemplateData { Hidden = true });
        all.Stages.Add(all.Add(new TemplateToolMseStage { Areas = [new([quest])] }, new TemplateToolMseStage.TemplateData("Home")));
    }

    /// <summary>
    /// Returns the pole as a reward of amount 1, so that Plan can hand it to a quest.
    /// </summary>
    public static TemplateToolZoneInt Pole(TemplateToolMseDataContainer all) => new(
        all.Add(new TemplateToolTotemPole { Name = "Pole", Loot = new([], 0, "Table") },
            new TemplateToolTotemPole.TemplateData("Pole", new(1, 1))),
        Value: 1);
}
