/*
 * Defines the animal encounter template: research needed, cost of a spin, wheel values and
 * rewards. Validate checks these, and IKeyTemplateData checks the key name, name and footprint.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolAnimalEncounter()
    : TemplateToolZoneKeyType<TemplateToolAnimalEncounter.TemplateData>(ZoneArchetype.AnimalEncounter)
{
    public int RequiredResearchAmount;
    public TemplateToolZoneInt SpinCost;
    /// <summary>
    /// Each template gets its own list, so editing one wheel doesn't change another.
    /// </summary>
    public List<int>? ResearchWheel = [10, 20, 25, 30, 35, 40];
    public List<TemplateToolZoneInt>? Rewards;

    public override string GetGeneratedDescription() => $"SpinCost: \n* {SpinCost.GetGeneratedDescription()}";

    private protected override void Validate(TemplateChecks check)
    {
        check.That(RequiredResearchAmount >= 1, "Invalid RequiredResearchAmount");
        check.That(SpinCost.ZoneType.IsSet, "Invalid SpinCost Type");
        check.That(SpinCost.Value >= 1, "Invalid SpinCost Value");
        // Also reports a null wheel; five or seven entries fail as well.
        check.That(ResearchWheel is { Count: 6 }, "ResearchWheel has != 6 values");
        ResearchWheel?.ForEach(entry => check.That(entry >= 0, "Invalid ResearchWheel Entry Value"));
        // Needed next to Amounts, which accepts a missing or empty list.
        check.Filled(Rewards, "No Rewards defined");
        check.Amounts(Rewards, "Invalid Reward");
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, TemplateToolFootprintData Footprint)
        : INamedTemplateData, IPlacedTemplateData;
}
