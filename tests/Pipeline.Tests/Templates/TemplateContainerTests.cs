/*
 * Tests how a template container keeps its data map in step with the templates that its stages
 * reach. The constructor builds one chain, in which the stage Glade holds the quest Chop and Chop
 * rewards Wood, and each test bends that chain or the map before it calls the container. Store,
 * Registry and the helpers come from EditorTests.
 */
namespace Pallmere.Pipeline.Tests;

public sealed class TemplateContainerTests : EditorTests
{
    private readonly TemplateToolResource _wood = new() { Name = "Wood" };
    private readonly TemplateToolQuest _quest = new() { Name = "Chop" };
    private readonly TemplateToolMseStage _stage = new() { Name = "Glade" };
    private readonly TemplateToolMseDataContainer _container = new();

    public TemplateContainerTests()
    {
        Create(_container, "Fair");
        // Wood is named twice here and Glade twice below, so the map must drop repeats.
        _quest.Rewards = [new(_wood, 1), new(_wood, 2)];
        _stage.Areas = [new([_quest])];
        _container.Stages = [_stage, _stage];
    }

    private List<string> Map => _container.DataMap.Select(entry => entry.Template!.Name);

    [Fact]
    public void The_map_follows_what_the_roots_reach_and_keeps_good_entries_in_place()
    {
        _container.UpdateDataMap();
        // A template comes after those it refers to: Wood, then Chop, then Glade.
        Assert.Equal(["Wood", "Chop", "Glade"], Map);

        Store.Save();
        _container.UpdateDataMap();
        // An update that finds nothing to change must not mark the saved container as dirty.
        Assert.False(Store.IsDirty(_container));

        // Wood now carries data of a stage's type. The update drops that entry and adds a fresh
        // one at the end, while Chop and Glade move up in their old order. The totem pole goes
        // because no stage reaches it.
        _container.DataMap[0] = _container.DataMap[0] with { Data = _stage.CreateData() };
        _container.Add(new TemplateToolTotemPole { Name = "Unused" }, new TemplateToolTotemPole.TemplateData());
        _container.UpdateDataMap();
        Assert.Equal(["Chop", "Glade", "Wood"], Map);
        Assert.True(Store.IsDirty(_container));
    }

    [Fact]
    public void A_circle_is_refused_by_name()
    {
        // Glade holds Chop, and Chop now rewards Glade.
        _quest.Rewards = [new(_stage, 1)];

        Fails("These templates name each other in a circle: Glade > Chop > Glade.", _container.UpdateDataMap);
    }

    [Fact]
    public void A_doubled_entry_fails_the_update_before_it_changes_anything()
    {
        _container.Add(_wood, _wood.CreateData());
        _container.Add(_wood, _wood.CreateData());
        // This entry has no data, and Glade has no entry at all, so an update that began its work
        // before the check would show in the map.
        _container.DataMap.Add(new() { Template = _quest });

        Fails("The template Wood has two entries in Fair.", _container.UpdateDataMap);
        Assert.Equal(["Wood", "Wood", "Chop"], Map);
    }

    [Fact]
    public void An_existing_key_wins_over_what_its_template_has_made()
    {
        var made = AddKey<IconTypeData>(Key.Wheat);
        var existing = AddKey<IconTypeData>(Key.Corn);
        // Generated data can only be stored in an entry that is there already, which is why the
        // same call succeeds after the update.
        Fails("Could not find TemplateData for template Wood in Fair", () => _container.SetGeneratedData(_wood, made));
        _container.UpdateDataMap();
        Assert.Equal(Key.None, Resolve(null));

        _container.SetGeneratedData(_wood, made);
        Assert.Equal((Key.Wheat, Key.Corn), (Resolve(null), Resolve(existing)));

        // Maps a failed lookup to Key.None, so that one comparison covers both outcomes.
        Key Resolve(ZoneKeyData? key) =>
            _container.TryGetExistingOrGeneratedForTemplate(
                new TemplateToolZoneKeyParameter<ZoneKeyData, TemplateToolType>(key, _wood), out var found)
                ? found.ZoneKey
                : Key.None;
    }

    [Fact]
    public void The_full_report_names_only_templates_with_issues()
    {
        // Chop is left out of the report with this hidden data, though its texts are empty too.
        _container.Add(_quest, new TemplateToolQuest.TemplateData { Hidden = true });

        Assert.Equal(["Wood", "Glade"], _container.CreateFullValidationReport().FoundIssues.Select(issue => issue.Template.Name));
    }
}
