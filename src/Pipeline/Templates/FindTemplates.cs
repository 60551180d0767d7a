/*
 * Defines templates for things found on a stage, such as animals, collectables, chests and
 * treasures. Several of them hold a TemplateToolLootData and leave its checks and its text to that
 * record; the others list their amounts directly. Validate covers these game values, and the
 * nested TemplateData covers the key name, texts and footprint through IKeyTemplateData. Which
 * texts are required follows from the interfaces that TemplateData implements.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolAnimalEncounter()
    : TemplateToolZoneKeyType<TemplateToolAnimalEncounter.TemplateData>(ZoneArchetype.AnimalEncounter)
{
    public int RequiredResearchAmount;
    public TemplateToolZoneInt SpinCost;
    /// <summary>
    /// Starts with six entries, the number Validate demands, so a new template passes until the
    /// wheel is edited.
    /// </summary>
    public List<int>? ResearchWheel = [10, 20, 25, 30, 35, 40];
    public List<TemplateToolZoneInt>? Rewards;

    public override string GetGeneratedDescription() => $"SpinCost: \n* {SpinCost.GetGeneratedDescription()}";

    private protected override void Validate(TemplateChecks check)
    {
        check.That(RequiredResearchAmount >= 1, "Invalid RequiredResearchAmount");
        // Amount makes the same two tests but ends its first message in "ZoneType", so using it
        // here would change the report text.
        check.That(SpinCost.ZoneType.IsSet, "Invalid SpinCost Type");
        check.That(SpinCost.Value >= 1, "Invalid SpinCost Value");
        // Null fails this pattern too, so a missing wheel is reported once and the next line skips
        // it.
        check.That(ResearchWheel is { Count: 6 }, "ResearchWheel has != 6 values");
        // Zero is a valid entry; only negative values are reported, with one issue for each.
        ResearchWheel?.ForEach(entry => check.That(entry >= 0, "Invalid ResearchWheel Entry Value"));
        check.Filled(Rewards, "No Rewards defined");
        // A reward with no type and value 0 adds two issues, "Invalid Reward ZoneType" and
        // "Invalid Reward Value".
        check.Amounts(Rewards, "Invalid Reward");
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, TemplateToolFootprintData Footprint)
        : INamedTemplateData, IPlacedTemplateData;
}

public sealed class TemplateToolBuildableTreasure()
    : TemplateToolZoneKeyType<TemplateToolBuildableTreasure.TemplateData>(ZoneArchetype.BuildableTreasure)
{
    public List<TemplateToolConstructionStepData>? ConstructionSteps;
    public List<TemplateToolZoneInt>? Loot;

    public override string GetGeneratedDescription() =>
        $"Construction Steps: \n* {ConstructionSteps.Describe()}\nLoot: \n* {Loot.Describe()}";

    private protected override void Validate(TemplateChecks check)
    {
        // Steps are optional, so a treasure with loot and no steps passes.
        check.AllValid(ConstructionSteps);
        // Loot is a plain list here, so it needs entries; a loot table can't take its place as it
        // can in TemplateToolLootData.
        check.Filled(Loot, "Missing Loot");
        check.Amounts(Loot, "Invalid Loot");
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description, TemplateToolFootprintData Footprint)
        : IDescribedTemplateData, IPlacedTemplateData;
}

public sealed class TemplateToolCollectable() : TemplateToolZoneKeyType<TemplateToolCollectable.TemplateData>(ZoneArchetype.Collectable)
{
    public TemplateToolLootData Loot;

    public override string GetGeneratedDescription() => $"Loot: \n* {Loot.GetGeneratedDescription()}";

    /// <summary>
    /// The loot record accepts either listed amounts or a loot table ID, and its issues are added
    /// under this template.
    /// </summary>
    private protected override void Validate(TemplateChecks check) => check.Valid(Loot);

    public record struct TemplateData(string? ZoneKeyName, string? Name, TemplateToolFootprintData Footprint)
        : INamedTemplateData, IPlacedTemplateData;
}

public sealed class TemplateToolLockableTreasure()
    : TemplateToolZoneKeyType<TemplateToolLockableTreasure.TemplateData>(ZoneArchetype.LockableTreasure)
{
    /// <summary>
    /// The default value has neither a list nor a table ID, so a template whose loot was never set
    /// is reported with "Missing Loot".
    /// </summary>
    public TemplateToolLootData Loot;
    public List<TemplateToolZoneInt>? RequiredKeys;

    public override string GetGeneratedDescription() =>
        $"Loot: \n* {Loot.GetGeneratedDescription()}\nRequiredKeys: \n* {RequiredKeys.Describe()}";

    private protected override void Validate(TemplateChecks check)
    {
        check.Valid(Loot);
        // At least one key is required, since AllValid-style loops such as Amounts accept an empty
        // list.
        check.Filled(RequiredKeys, "Missing RequiredKeys");
        check.Amounts(RequiredKeys, "Invalid RequiredKey");
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description, TemplateToolFootprintData Footprint)
        : IDescribedTemplateData, IPlacedTemplateData;
}

public sealed class TemplateToolTotemPole() : TemplateToolZoneKeyType<TemplateToolTotemPole.TemplateData>(ZoneArchetype.TotemPole)
{
    public TemplateToolLootData Loot;

    public override string GetGeneratedDescription() => $"Loot: \n* {Loot.GetGeneratedDescription()}";

    private protected override void Validate(TemplateChecks check) => check.Valid(Loot);

    /// <summary>
    /// Has no Name, so the shared check skips the name and looks at the key name and footprint
    /// only.
    /// </summary>
    public record struct TemplateData(string? ZoneKeyName, TemplateToolFootprintData Footprint) : IPlacedTemplateData;
}

public sealed class TemplateToolTreasureChest()
    : TemplateToolZoneKeyType<TemplateToolTreasureChest.TemplateData>(ZoneArchetype.TreasureChest)
{
    public TemplateToolLootData Loot;

    public override string GetGeneratedDescription() => $"Treasure Loot: \n* {Loot.GetGeneratedDescription()}";

    private protected override void Validate(TemplateChecks check) => check.Valid(Loot);

    public record struct TemplateData(string? ZoneKeyName, TemplateToolFootprintData Footprint) : IPlacedTemplateData;
}
